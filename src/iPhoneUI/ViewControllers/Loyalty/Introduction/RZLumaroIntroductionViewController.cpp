/*
 * Shows the loyalty programme as one scrolling column of coloured sections. Small helpers build
 * the fixed sections, while memberSection depends on the route's settings and the signed-in
 * profile. showContent assembles them all and replaces what the view held before. Leaving is by
 * the bar button of a presented screen or by the search button, which also passes on the route's
 * callback.
 */
#include "iPhoneUI/ViewControllers/Loyalty/Introduction/RZLumaroIntroductionViewController.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/Aspiring/LumaroSuitcasesView.h"
#include "UI/Loyalty/LoyaltyText.h"
#include "UI/Loyalty/RZDotLumaroIcon.h"
#include "UI/ViewUtilities/ViewTree.h"

namespace {

constexpr double sideMargin = 30;

std::shared_ptr<UIView> section(const QColor &background, const UIEdgeInsets &margins,
                                const std::vector<std::shared_ptr<UIView>> &views, double spacing)
{
    // The margins lie inside the view that gets the background, so the colour reaches the edges
    // and neighbouring sections touch.
    auto view = withMargins(columnOf(views, spacing), margins);
    view->setBackgroundColor(background);
    return view;
}

std::shared_ptr<UIView> centered(const std::shared_ptr<UIView> &view)
{
    // A column would otherwise stretch the view to its own width; centred, it keeps its natural
    // size.
    return columnOf({view}, 0, UIStackViewAlignment::Center);
}

std::shared_ptr<UILabel> paragraph(const UIFont &font, const QColor &color, TranslationTag tag, double lineSpacing)
{
    const auto label = styledLabel(font, color, 0);
    // Line spacing is part of a paragraph style, which needs attributed text.
    label->setAttributedText(
        AttributedString(loyaltyText(tag), {.paragraphStyle = ParagraphStyle{.lineSpacing = lineSpacing}}));
    return label;
}

std::shared_ptr<UIView> logoSection()
{
    // The logo is two glyphs in one label, so each part can have its own colour and they still sit
    // on one line.
    AttributedString logo(IconGlyph::loyaltyName, {.color = resvanaGrayColor()});
    logo.append(AttributedString(IconGlyph::loyalty, {.color = resvanaYellowColor()}));
    const auto name = labelWithCustomFont(resvanaFontWithSize(30), {});
    name->setAttributedText(logo);
    const auto slogan = centeredLabel({}, resvanaSubtitle(), resvanaGrayColor());
    slogan->setAttributedText(AttributedString(translatedStringForTag("lu_product_slogan"), {.kerning = 1}));
    return section(Qt::white, {40, 10, 40, 10}, {centered(name), slogan}, 8);
}

// The margins above and below are separate because these sections follow each other in one colour.
// Where two meet, 15 + 15 gives the same 30 as at the outer ends, and they read as a single block.
std::shared_ptr<UIView> benefitSection(TranslationTag title, TranslationTag text, double top, double bottom)
{
    const auto heading = paragraph(UIFont::boldSystemFont(20), resvanaNavyBlueColor(), title, 0);
    heading->setAccessibilityTraits(TraitHeader);
    return section(resvanaYellowColor(), {top, sideMargin, bottom, sideMargin},
                   {heading, paragraph(resvanaSubtitle(), resvanaNavyBlueColor(), text, 4)}, 4);
}

std::shared_ptr<UIView> howToBecomeSection()
{
    const auto suitcases = std::make_shared<LumaroSuitcasesView>(LumaroSuitcasesView::Style{
        .suitcase = 38, .number = 38, .spacing = 10, .starRadius = 45, .starColor = Qt::white});
    return section(
        resvanaGrayColor05(), {25, sideMargin, 25, sideMargin},
        {paragraph(resvanaSystemEighteen(), resvanaNavyBlueColor(), "lu_product_terms"_tag, 3), centered(suitcases)},
        40);
}

} // namespace

RZLumaroIntroductionViewController::RZLumaroIntroductionViewController(const LumaroIntroductionRoute &settings)
    : settings_(settings)
{
    showTranslation(*this, "lu_product_title");
    // A pushed screen is left by going back, so it gets no button of its own.
    if (settings_.isPushed)
        return;
    const auto close = [this] { dismissViewController(true); };
    navigationItem(*this).setRightBarButtonItem(settings_.fixedNavigationItem
                                                    ? barButton("ios_misc_close", close)
                                                    : barButton("cancel", close, UIBarButtonItemStyle::Done));
}

void RZLumaroIntroductionViewController::viewDidLoad()
{
    view()->setBackgroundColor(Qt::white);
    showContent();
}

void RZLumaroIntroductionViewController::showContent()
{
    const auto container = columnOf({
        logoSection(),
        benefitSection("lu_product_discount_header"_tag, "lu_product_discount_text"_tag, 30, 15),
        benefitSection("lu_product_service_header"_tag, "lu_product_service_text"_tag, 15, 15),
        benefitSection("lu_product_freebies_header"_tag, "lu_product_freebies_text"_tag, 15, 30),
        howToBecomeSection(),
        memberSection(),
    });
    const auto scroller = std::make_shared<UIScrollView>(view()->bounds());
    scroller->setAutoresizingMask(FlexibleSize);
    // Makes the method repeatable: without this, a second call would stack a new scroller on the
    // old one.
    removeAllSubviews(*view());
    view()->addSubview(scroller);
    addFillingSubview(*scroller, container);
    // Fixes the width so that long texts wrap and the column scrolls just up and down. The height
    // stays free and follows the content.
    activate({container->width() == view()->width()});
}

std::shared_ptr<UIView> RZLumaroIntroductionViewController::memberSection()
{
    const auto badge =
        columnOf({centered(std::make_shared<UIImageView>(RZDotLumaroIcon(40, RZDotLumaroIcon::Style::White).image())),
                  centeredLabel("lu_product_slogan"_tag, resvanaSubtitle(), resvanaNavyBlueColor())},
                 8);
    // Someone who isn't a member yet sees the badge alone, without a greeting.
    if (settings_.forAspiringLumaro)
        return section(resvanaYellowColor(), {50, sideMargin, 50, sideMargin}, {badge}, 0);

    const QString firstName = signedInProfile().firstName;
    // Trimming removes a space left at either end when the first name is empty.
    const auto greeting = centeredLabel(translatedStringForTag("lu_product_you_are_lumaro", firstName).trimmed(),
                                        resvanaHeading1(), resvanaNavyBlueColor());
    // A long name shrinks to as little as half the font size instead of wrapping.
    greeting->setNumberOfLines(1);
    greeting->setMinimumScaleFactor(0.5);
    const auto plate = centeredLabel("lu_product_look_for_plate"_tag, resvanaSubtitle(), resvanaNavyBlueColor());
    const auto texts = columnOf({columnOf({greeting, plate}, 5), badge}, 40);
    // The search button needs a callback to pass on, and tablets go without it. The lower margin
    // is 50 without the button and 40 with it.
    if (!settings_.didSelectSearchNow || Device::isTablet())
        return section(resvanaYellowColor(), {20, sideMargin, 50, sideMargin}, {texts}, 0);
    return section(resvanaYellowColor(), {20, sideMargin, 40, sideMargin}, {texts, searchButton()}, 30);
}

std::shared_ptr<UIView> RZLumaroIntroductionViewController::searchButton()
{
    const QString text = translatedStringForTag("ios_lumaro_pp_search_cta");
    // The icon is a character of the icon font, so it and the words need different fonts within
    // one title.
    AttributedString title(IconGlyph::search, {.font = resvanaFontWithSize(15), .color = Qt::white});
    title.append(AttributedString(' ' + text, {.font = UIFont::systemFont(16), .color = Qt::white}));
    const auto button = std::make_shared<UIButton>();
    button->setAttributedTitle(title);
    // Gives the words alone, since the icon's character has no meaning when read aloud.
    button->setAccessibilityLabel(text);
    button->setBackgroundColor(resvanaBrightBlueColor());
    button->layer()->setCornerRadius(3);
    // The callback is handed to the dismissal instead of being called here, which ties the search
    // to the closing of this screen.
    button->onTap([this] { dismissViewController(true, settings_.didSelectSearchNow); });
    activate({button->height() >= 44});
    return button;
}
