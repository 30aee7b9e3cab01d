/*
 * Builds the headings, options, buttons and spinner that help lists are made of, as finished views
 * with their own margins. The two kinds of button share itemWithButton() and differ in font and
 * colours alone. Nothing is kept here: the caller gets the view, and the view takes over the
 * action, so whatever an action captures has to be there for as long as the view can be tapped.
 */
#include "iPhoneUI/ViewControllers/Help/Centre/HelpItems.h"

#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIScreen.h"
#include "UI/Confirmation/CustomerService/ConfirmationLabels.h"
#include "UI/Confirmation/CustomerService/ContactRow.h"
#include "UI/DesignSystem/Buttons/RZButton.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static std::shared_ptr<UIView> itemWithButton(TranslationTag title, const UIFont &font, const QColor &titleColor,
                                              const QColor &background, const QColor &border,
                                              std::function<void()> action)
{
    const auto button = std::make_shared<RZButton>();
    showTranslation(*button, title);
    button->setTitleColor(titleColor);
    button->titleLabel()->setFont(font);
    // Zero means no limit, so a long translation wraps. The height below is a minimum of 44 rather
    // than a fixed value for the same reason.
    button->titleLabel()->setNumberOfLines(0);
    button->titleLabel()->setTextAlignment(TextAlignment::Center);
    button->setContentEdgeInsets({10, 12, 10, 12});
    button->setBackgroundColor(background);
    button->layer()->setCornerRadius(3);
    button->layer()->setBorderColor(border);
    // One pixel of the screen: a third of a point at a scale of 3.
    button->layer()->setBorderWidth(1 / UIScreen::main().scale());
    button->onTap(std::move(action));
    activate({button->height() >= 44});
    return withMargins(button, {8, 16, 8, 16});
}

std::shared_ptr<UIView> helpHeader(TranslationTag text)
{
    // Translates the text once. HelpListViewController builds its items anew when the language
    // changes, which is what keeps this heading up to date.
    const auto label = confirmationLabel(translatedStringForTag(text), resvanaBodyBold(), resvanaGrayColor());
    label->setAccessibilityTraits(TraitHeader);
    return withMargins(label, {12, 16, 8, 16});
}

std::shared_ptr<UIView> helpOption(TranslationTag title, const QString &glyph, std::function<void()> action)
{
    const QColor color = resvanaBrightBlueColor();
    const auto row = std::make_shared<ContactRow>(
        iconImage(glyph, 20, color),
        std::vector{confirmationLabel(translatedStringForTag(title), resvanaSubtitleLight(), color)},
        ContactRow::Accessory::Disclosure);
    row->onTap(std::move(action));
    return row;
}

std::shared_ptr<UIView> helpButton(TranslationTag title, std::function<void()> action)
{
    const QColor blue = resvanaBrightBlueColor();
    return itemWithButton(title, resvanaSystemSeventeen(), Qt::white, blue, blue, std::move(action));
}

std::shared_ptr<UIView> helpOutlineButton(TranslationTag title, std::function<void()> action)
{
    const QColor gray = resvanaGrayColor();
    // The fill is the colour that HelpListViewController gives the list's background, so just the
    // border and the title stand out.
    return itemWithButton(title, resvanaSubtitle(), gray, resvanaGrayColor05(), gray, std::move(action));
}

std::shared_ptr<UIView> helpLoadingItem()
{
    const auto spinner = std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray);
    spinner->startAnimating();
    const auto item = withMargins(spinner, {22, 0, 22, 0});
    // The colour goes on the wrapper, not the spinner, so that it covers the margins too.
    item->setBackgroundColor(Qt::white);
    return item;
}
