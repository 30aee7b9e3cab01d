/*
 * Builds the table cell for one way of getting around: a white card with a symbol, a name, a
 * description and a link for each provider that has a web page. The constructor makes everything,
 * so a cell belongs to one transport for good. Constraints tie the parts together from the top of
 * the card to its bottom, which lets the text decide the height of the row.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Transport/GuideTransportTableViewCell.h"

#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Text/AttributedString.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIApplication.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/GuideLinks.h"
#include "UI/Guides/GuideSymbols.h"
#include "UI/ViewUtilities/ButtonAdditions.h"

namespace {

const QColor symbolBlue(53, 94, 151), darkGrey(64, 74, 85);

// Stacks the provider's name above a row with the link icon and an underlined button.
std::shared_ptr<UIView> makeProviderView(const QString &name, const QUrl &page)
{
    constexpr QChar linkGlyph(0xe67a);
    const auto icon = labelWithCustomFont(cityGuideFontWithSize(15), linkGlyph, symbolBlue);
    keepNaturalWidth(*icon);
    const auto link = std::make_shared<UIButton>();
    link->setAttributedTitle({translatedStringForTag("ios_guide_website_link_title"),
                              {.font = resvanaSans().withSize(14), .color = darkGrey, .underline = true}});
    // The visible title is the same for all providers, so the spoken label starts with the name to
    // tell the links apart.
    link->setAccessibilityLabel(name + listSeparator() + translatedStringForTag("ios_guide_website_link_title"));
    alignContentToLeadingEdge(*link);
    // The page is captured by value, because the tap comes after the caller's variable is gone.
    link->onTap([page] { UIApplication::shared().openURL(page); });
    activate({link->height() == 30});
    return columnOf({styledLabel(name, resvanaSansSemiBold().withSize(14), darkGrey, 0),
                     rowOf({icon, link}, 10, UIStackViewAlignment::Center)});
}

std::shared_ptr<UIView> makeDivider()
{
    const auto divider = std::make_shared<UIView>();
    divider->setBackgroundColor(QColor(229, 234, 238));
    activate({divider->height() == 1});
    return divider;
}

} // namespace

GuideTransportTableViewCell::GuideTransportTableViewCell(const GuideTransport &transport)
{
    // Lets the table's colour show in the gap above the card and in the 3% left free on either
    // side of it.
    setBackgroundColor(Qt::transparent);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setIsAccessibilityElement(false); // so that its links are

    const auto card = std::make_shared<UIView>();
    card->setBackgroundColor(Qt::white);
    card->layer()->setBorderColor(QColor(219, 219, 219));
    card->layer()->setBorderWidth(1);
    const QChar glyph = iconTypeForTransport(transport.type);
    // A type without a symbol gives an empty string here, not a string that holds a null
    // character.
    const auto icon =
        labelWithCustomFont(cityGuideFontWithSize(100), glyph.isNull() ? QString() : QString(glyph), symbolBlue);
    const auto name = styledLabel(transport.name, UIFont::boldSystemFont(25), symbolBlue, 0);
    name->setTextAlignment(TextAlignment::Center);
    const auto details = columnOf({styledLabel(transport.description, resvanaSansLight(), QColor(63, 73, 84), 0)}, 15);
    for (const auto &[providerName, url] : transport.providers) {
        const QUrl page = webPageOfGuideLink(url);
        if (page.isEmpty())
            continue;
        // details starts with just the description, so a size of 1 means that this is the first
        // link to be shown. Counting views instead of providers keeps this right when some are
        // skipped: if the first of three has no page, the second one brings the divider, and
        // without any pages there is none.
        if (details->arrangedSubviews().size() == 1)
            details->addArrangedSubview(makeDivider());
        details->addArrangedSubview(makeProviderView(providerName, page));
    }

    UIView &content = *contentView();
    addConstrainedSubviews(content, {card});
    addConstrainedSubviews(*card, {icon, name, details});
    // The vertical constraints must stay unbroken from content.top() through icon, name and
    // details to content.bottom(), or the row can't get its height from its contents. The 10 above
    // the card separates it from the previous one. The icon is placed by its centre, 52 below the
    // top of the card, and the name follows its lower edge.
    activate({
        card->centerX() == content.centerX(),
        card->width() == content.width() * 0.94,
        card->top() == content.top() + 10,
        card->bottom() == content.bottom(),
        icon->centerX() == card->centerX(),
        icon->centerY() == card->top() + 52,
        name->top() == icon->bottom(),
        name->centerX() == card->centerX(),
        name->width() == card->width() * 0.9,
        details->top() == name->bottom() + 15,
        details->centerX() == card->centerX(),
        details->width() == name->width(),
        details->bottom() == card->bottom() - 15,
    });
}
