/*
 * Shows the sign-in banner from a layout that is registered by name. makeLayout() builds the view
 * tree, and the constructor has the base class load the layout under the cell's name. The label in
 * it is not a member: setBanner() stores the text in the bound objects under "mainText", and the
 * binding declared in makeLayout() carries it to the label.
 */
#include "iPhoneUI/ViewControllers/Results/Banners/RZHotelResultsLoginBannerCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/RZAttributedStringProvider.h"

// The name has to match the one that the constructor passes to SSVTableViewCell.
const SSVShippedLayout RZHotelResultsLoginBannerCell::shippedLayout("RZHotelResultsLoginBannerCell",
                                                                    &RZHotelResultsLoginBannerCell::makeLayout);

RZHotelResultsLoginBannerCell::RZHotelResultsLoginBannerCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : SSVTableViewCell("RZHotelResultsLoginBannerCell", style, reuseIdentifier)
{
    setBackgroundColor(Qt::transparent);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    loadServerSideView();
}

std::shared_ptr<UIView> RZHotelResultsLoginBannerCell::makeLayout()
{
    constexpr double margin = 12, gap = 5;
    auto root = std::make_shared<UIView>();
    const auto card = std::make_shared<UIView>();
    const auto mainTextLabel = std::make_shared<UILabel>();
    // The key is the one that setBanner() fills; if they differ, the label stays without its text.
    declareBinding(*mainTextLabel, "attributedTextKeypath", "mainText");
    card->setBackgroundColor(resvanaNavyBlueColor());
    card->layer()->setCornerRadius(3);
    mainTextLabel->setNumberOfLines(0);
    const auto icon = labelWithCustomFont(resvanaFontWithSize(24), "ricon-avatar", resvanaYellowColor());

    addFillingSubview(*root, card, {gap, gap, 0, gap});
    addConstrainedSubviews(*card, {icon, mainTextLabel});
    // The icon keeps its width, so the label takes the rest and wraps within it.
    keepNaturalWidth(*icon);
    // The label is pinned to the card's top and bottom and so sets its height, with 12 above and
    // below. The icon is merely centred and has no part in it.
    activate({
        icon->leading() == card->leading() + margin,
        icon->centerY() == card->centerY(),
        mainTextLabel->leading() == icon->trailing() + margin,
        mainTextLabel->trailing() == card->trailing() - margin,
        mainTextLabel->top() == card->top() + margin,
        mainTextLabel->bottom() == card->bottom() - margin,
    });
    return root;
}

std::shared_ptr<RZHotelResultsLoginBannerCell>
RZHotelResultsLoginBannerCell::cellForTableView(UITableView &table, const HotelResultsBanner &banner)
{
    static const QString identifier = QStringLiteral("RZHotelResultsLoginBannerCell");
    auto cell = table.dequeueReusableCellWithIdentifier<RZHotelResultsLoginBannerCell>(identifier);
    if (!cell)
        cell = std::make_shared<RZHotelResultsLoginBannerCell>(UITableViewCellStyle::Default, identifier);
    // Done for new and reused cells alike, since a reused one still shows its last banner.
    cell->setBanner(banner);
    return cell;
}

void RZHotelResultsLoginBannerCell::setBanner(const HotelResultsBanner &banner)
{
    const QString color = QStringLiteral("<font color=\"UIColor.resvanaYellowColor\">"),
                  end = QStringLiteral("</font>");
    const int deals = banner.dealsCount, discount = banner.discountPercent;
    // A discount of 0 selects the text without a percentage, which takes no discount argument. In
    // both texts the count of deals picks the plural form, and the tags are passed as arguments so
    // that the translation decides which words are yellow.
    const QString text = discount != 0
        ? pluralizedStringForTag("ios_sr_banner_sign_in_main_text", deals, color, end, discount)
        : pluralizedStringForTag("ios_sr_banner_sign_in_main_text_2", deals, color, end);
    boundObjects()->set("mainText",
                        RZAttributedStringProvider::attributedStringForTag(
                            text, {.font = resvanaSubtitleMedium(), .color = QColor(Qt::white)}));
    // Comes after the text is stored, so that the label picks up the new value.
    rebindProperties();
}
