/*
 * Shows the button classes of the design system, along with switches, segmented controls and a
 * stack of buttons. The helpers build the controls, put them into the state to be shown, such as
 * destructive, disabled or with a badge, and add them to the sheet card by card. Nothing here
 * reacts to a tap: the buttons get no handlers, so the page is about looks only. Row heights come
 * from RUIButtonTraits, or from a button's own size where the round ones are shown.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Controls/UILabel.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/Buttons/P2GSpecialRequestKeyboardButton.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Buttons/RZBlackButton.h"
#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"
#include "UI/DesignSystem/Buttons/RZCircularButton.h"
#include "UI/DesignSystem/Buttons/RZFlatButton.h"
#include "UI/DesignSystem/Buttons/RZOutlineButton.h"
#include "UI/DesignSystem/Buttons/RZRoundedRectButton.h"
#include "UI/DesignSystem/Buttons/RZStackedButtonsView.h"
#include "UI/DesignSystem/Controls/RUISegmentedControl.h"
#include "UI/DesignSystem/Controls/SwitchControl.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"

// The title may be left out, in which case the button is given an empty one.
static std::shared_ptr<RUIButton> buttonWithTitle(RUIButtonStyle style, const QString &title = {})
{
    auto button = std::make_shared<RUIButton>(style);
    button->setTitle(title);
    return button;
}

static void addButtonStyles(CatalogueSheet &sheet)
{
    sheet.card("Styles");
    // Walks through the enumeration by number, which needs the styles to have consecutive values.
    // A style added between the two bounds appears here without further work; one added after
    // RUIButtonStyleTertiaryRegular needs a new upper bound.
    for (unsigned style = RUIButtonStylePrimary; style <= RUIButtonStyleTertiaryRegular; ++style)
        sheet.add(buttonWithTitle(RUIButtonStyle(style)));

    const auto remove = buttonWithTitle(RUIButtonStylePrimary, "Cancel stay");
    const auto soldOut = buttonWithTitle(RUIButtonStylePrimary, "Sold out");
    const auto removeRoom = buttonWithTitle(RUIButtonStylePrimaryOutlined, "Cancel room");
    const auto noRoom = buttonWithTitle(RUIButtonStylePrimaryOutlined, "No rooms");
    remove->setDestructive(true);
    removeRoom->setDestructive(true);
    soldOut->setEnabled(false);
    noRoom->setEnabled(false);
    sheet.card("Destructive and disabled");
    // Each row keeps to one style, filled above and outlined below, with the destructive button
    // beside the disabled one.
    sheet.addRow({remove, soldOut}, RUIButtonTraits::defaultButtonHeight);
    sheet.addRow({removeRoom, noRoom}, RUIButtonTraits::defaultButtonHeight);
}

static void addPlainButtons(CatalogueSheet &sheet)
{
    const auto reserve = std::make_shared<RZCallToActionButton>();
    const auto later = std::make_shared<RZOutlineButton>();
    const auto map =
        std::make_shared<RZRoundedRectButton>(resvanaBrightBlueColor(), Qt::white, resvanaBrightBlueColor());
    const auto list = std::make_shared<RZRoundedRectButton>(Qt::white, resvanaNavyBlueColor());
    const auto photo = std::make_shared<RZBlackButton>();
    const auto dates = std::make_shared<RZFlatButton>(), guests = std::make_shared<RZFlatButton>();
    reserve->setTitle("Reserve");
    later->setTitle("Later");
    map->setTitle("Map");
    list->setTitle("List");
    photo->setTitle("Photo");
    // Only the two left corners are asked for, which shows that the corners can be chosen one by
    // one.
    photo->setRoundedCorners(RZCornerTopLeft | RZCornerBottomLeft);
    // Turns an icon name into a white image of size 20, since setIcon is given an image here and
    // not a glyph.
    const auto icon = [](const QString &glyph) { return iconImage(glyph, 20, Qt::white); };
    dates->setTitle("Change dates");
    dates->setIcon(icon("ricon-halfmoon"));
    guests->setTitle("Guests");
    guests->setIcon(icon("ricon-occupancy"));
    guests->setEnabled(false);
    // Both get the same background, so the only difference in state between them is that guests is
    // disabled.
    for (const auto &button : {dates, guests})
        button->setBackgroundColor(resvanaBrightBlueColor01());

    sheet.card("For single places");
    sheet.addRow({reserve, later}, RUIButtonTraits::defaultButtonHeight);
    sheet.addRow({map, list, photo}, RUIButtonTraits::minimumButtonHeight);
    sheet.addRow({dates, guests}, RUIButtonTraits::defaultButtonHeight);
}

static void addRequestButtons(CatalogueSheet &sheet)
{
    using Style = P2GSpecialRequestKeyboardButtonStyle;
    // The lists hold plain views because that is what addRow takes. Both get one button per style
    // in the same order, so a column shows one style in its enabled and its disabled form.
    std::vector<std::shared_ptr<UIView>> buttons, disabled;
    for (const Style style : {Style::Blue, Style::Green, Style::Orange, Style::Red}) {
        const auto button = std::make_shared<P2GSpecialRequestKeyboardButton>(style);
        button->setTitleAndSubtitle("Accept", "€ 12");
        buttons.push_back(button);
        disabled.push_back(std::make_shared<P2GSpecialRequestKeyboardButton>(style));
        // The list knows its elements only as views, so the button has to be cast back. The
        // unchecked cast holds because the line before has just added an element of exactly this
        // class; keep the two together.
        static_cast<P2GSpecialRequestKeyboardButton &>(*disabled.back()).setIconAndTitle("ricon-tickfull", "Sent");
        static_cast<UIControl &>(*disabled.back()).setEnabled(false);
    }
    sheet.card("Requests to a property");
    sheet.addRow(buttons, RUIButtonTraits::defaultButtonHeight);
    sheet.addRow(disabled, RUIButtonTraits::defaultButtonHeight);
}

static void addCircles(CatalogueSheet &sheet)
{
    // Glyph, title and badge. The badges are none, one digit and three digits long, to show how
    // the circle copes with each.
    const std::tuple<const char *, const char *, const char *> actions[] = {
        {"ricon-wifi", "Wi-Fi", ""}, {"ricon-heart", "Saved", "3"}, {"ricon-occupancy", "Guests", "120"}};
    std::vector<std::shared_ptr<UIView>> buttons;
    for (const auto &[glyph, title, badge] : actions) {
        const auto button = std::make_shared<RZCircularButton>();
        button->setTintColor(resvanaBrightBlueColor());
        button->circleTitleLabel()->setText(glyph);
        button->titleLabel()->setText(title);
        button->setBadgeString(badge);
        buttons.push_back(button);
    }
    sheet.card("Round");
    // The height is taken from the first button, so the list must not be empty, and the others are
    // expected to need no more than it does. With the fixed table above there are always three.
    sheet.addRow(buttons, buttons.front()->intrinsicContentSize().height());
}

static void addYesNoChoices(CatalogueSheet &sheet)
{
    const auto smoking = std::make_shared<SwitchControl>(), parking = std::make_shared<SwitchControl>();
    parking->setOn(true);
    sheet.card("Choices");
    sheet.addNamed("Smoking room", smoking);
    sheet.addNamed("Parking", parking);
    // The same three segments in both styles, so that only the style differs.
    for (const auto style : {RUISegmentedControlStyleLightBlue, RUISegmentedControlStyleGray})
        sheet.add(std::make_shared<RUISegmentedControl>(QStringList{"Price", "Distance", "Rating"}, style));
}

void showButtons(CatalogueSheet &sheet)
{
    addButtonStyles(sheet);
    addPlainButtons(sheet);
    addRequestButtons(sheet);
    addCircles(sheet);
    addYesNoChoices(sheet);

    // Each inner pair of braces makes one model from its title alone. The stack is added directly
    // in this function, after the helpers, which makes it the last card.
    const auto stack = std::make_shared<RZStackedButtonsView>(
        std::vector<RZStackedButtonModel>{{"Show on map"}, {"Share"}, {"Save to a list"}});
    stack->setBackgroundColor(resvanaNavyBlueColor05());
    sheet.card("Stacked");
    sheet.add(stack);
}
