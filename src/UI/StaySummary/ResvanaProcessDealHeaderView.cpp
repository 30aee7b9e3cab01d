/*
 * Builds the banner of a discounted deal: an icon, a title above a subtitle, and the percentage,
 * all in one row. forResvana does the checking and returns null when the stay is no deal or has no
 * positive discount. The constructor checks neither and shows whatever Deal it is given.
 */
#include "UI/StaySummary/ResvanaProcessDealHeaderView.h"

#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/PercentText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/StaySummary/SummaryLabel.h"

std::shared_ptr<ResvanaProcessDealHeaderView> ResvanaProcessDealHeaderView::forResvana(const Resvana &stay)
{
    if (!isDeal(stay) || dealDiscount(stay) <= 0)
        return nullptr;
    return std::make_shared<ResvanaProcessDealHeaderView>(Deal{dealType(stay), dealDiscount(stay)},
                                                          stay.roomBlocks().size());
}

ResvanaProcessDealHeaderView::ResvanaProcessDealHeaderView(const Deal &deal, size_t roomsCount)
{
    // Flash gets the secret deal's title and icon; any other type is presented as a late deal.
    const bool isSecret = deal.dealType == DealType::Flash;
    const QString title =
        translatedStringForTag(isSecret ? "bs_secret_deal_reinforcement"_tag : "bs_late_deal_reinforcement"_tag);
    // One room gets the first wording, two or more get the second.
    const QString subtitle = translatedStringForTag(
        roomsCount < 2 ? "bs_deal_reinforcement_subtitle"_tag : "bs_deal_reinforcement_subtitle2"_tag, deal.discount);

    const auto icon = labelWithCustomFont(resvanaFontWithSize(26), isSecret ? "ricon-secretdeal" : "ricon-latedeal",
                                          resvanaOrangeColor());
    const auto texts = columnOf({summaryLabel(title, resvanaBodyBold(), resvanaOrangeColor01()),
                                 summaryLabel(subtitle, resvanaBodySmallerLight(), resvanaGrayColor01())},
                                2);
    const auto discount = styledLabel(resvanaTitleBold(), resvanaOrangeColor());
    // The discount is a positive number up to here. A stored 15 is passed on as -15, so that it
    // reads as a reduction.
    discount->setText(percentText(-deal.discount));
    // The icon and the percentage hold their width, which leaves the texts between them to wrap.
    keepNaturalWidth(*icon);
    keepNaturalWidth(*discount);

    setBackgroundColor(resvanaOrangeColor04());
    layer()->setCornerRadius(9);
    addFillingSubview(*this, rowOf({icon, texts, discount}, 12, UIStackViewAlignment::Center), {12, 12, 12, 12});
}
