/*
 * Collects what a result card shows for one hotel, so that measuring and drawing work from the
 * same values. The constructor fills the text slots one by one, and a slot whose text doesn't
 * apply is left with an empty string, which the layout gives no space and the card hides. Plain
 * texts set just the string, while badges also carry a background and insets.
 */
#include "iPhoneUI/ViewControllers/Results/Card/HotelCardContent.h"

#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Hotel/UserData/ViewedHotels.h"
#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Results/Card/OfferTexts.h"
#include "iPhoneUI/ViewControllers/Results/Card/PropertyTexts.h"

static HotelCardContent::Text badge(const AttributedString &text, const QColor &background, const UIEdgeInsets &insets)
{
    return {.string = text, .background = background, .insets = insets};
}

// A sold-out hotel gets 0 sale percents, which the layout and the card both read as no tag.
HotelCardContent::HotelCardContent(const Hotel &hotel, int numberOfNights, bool isFavorite)
    : isFavorite(isFavorite), creditCardRule(creditCardRuleForHotel(hotel)),
      salePercents(shouldShowSaleTag(hotel) && !hotel.soldout ? int(hotel.rackRatePercentage) : 0)
{
    using enum HotelCardText;
    at(Name).string = hotelNameLabelForHotel(hotel);
    // A valid date from either source is enough for the badge.
    if (hotel.lastViewed.isValid() || ViewedHotels::current().lastViewed(hotel).isValid()) {
        at(Seen) = badge(
            {translatedStringForTag("ios_sr_viewed_badge"), {.font = resvanaBodySmallLight(), .color = Qt::white}},
            resvanaGrayColor02(), {0, 4, 0, 4});
    }
    at(Type).string = hotelTypeForHotel(hotel);
    // The badge wraps the string stored just above, so the plain text has to be set first.
    if (showsHotelTypeAsTag(hotel))
        at(Type) = badge(at(Type).string, QColor::fromRgbF(0.02f, 0.22f, 0.49f), {1, 4, 1.5, 4});
    at(Match).string = matchForYouAttributedStringForHotel(hotel);
    at(Review).string = reviewStringWithHotel(hotel);
    at(Wifi).string = freeWifiAvailableForHotel(hotel);
    at(LatestResvana) = {.string = latestResvanaStringWithHotel(hotel), .numberOfLines = 2};
    at(Urgency) = {.string = checkinOrHotelUrgencyForHotel(hotel), .numberOfLines = 2};
    at(DistanceToAddress).string = distanceToAddressAttributedStringForHotel(hotel);
    at(Bonus).string = bonusPointsforHotel(hotel);

    at(GroupRecommendation).string = groupSearchRecommendationForHotel(hotel);
    at(NightsPrice).string = priceStringForHotel(hotel, numberOfNights);
    // The check comes first because attributesAt(0) needs a first character. The text's own
    // background colour becomes the label's, so that it also fills the insets.
    if (const AttributedString budget = budgetConformityForHotel(hotel); !budget.isEmpty())
        at(Budget) = badge(budget, budget.attributesAt(0).backgroundColor.value_or(Qt::transparent), {2, 5, 2, 5});
    at(Deal) = badge(dealLabelForHotel(hotel), resvanaBrightBlueColor(), {1, 1, 2, 1});
}
