/*
 * Picks the texts for the card from a property's data. One function goes through the possible
 * facts from strongest to weakest and returns the first that applies, and the other turns
 * availability and the lowest price into styled text.
 */
#include "iPhoneUI/ViewControllers/QuickView/Card/QuickViewTexts.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

std::optional<QuickViewInfo> coolInfoText(const Hotel &hotel)
{
    // The comparisons are strict, so a score of exactly 8 doesn't count.
    constexpr double excellent = 8;
    const QString heart = "ricon-heart", pin = "ricon-map-pin", rating = "ricon-square-rating";
    const QString &city = hotel.localizedCityName();
    const double location = hotel.locationReviewScore, score = hotel.reviewScore;
    const QString locationText = withOneDecimal(location), scoreText = withOneDecimal(score);
    if (hotel.bestInDistrict && location > excellent)
        return {{heart, translatedStringForTag("ios_quick_view_loc_score_excellent_heart_in", city, locationText)}};
    // Reached with a location score of 8 or less, so the distance is given in its place. Such a
    // property gets a text even if both scores are 0.
    if (hotel.bestInDistrict) {
        const QString distance = distanceString(true, distanceFromSearchLocation(hotel));
        return {{heart, translatedStringForTag("ios_quick_view_loc_score_poor_heart_in", distance, city)}};
    }
    if (location > excellent)
        return {{pin, translatedStringForTag("ios_quick_view_loc_score_long", hotel.locationReviewWord, locationText)}};
    // With a location score of 7.9 and a review score of 8.4 the choice ends here. A review score
    // of 7.5 would go on to the shorter text without the word.
    if (score > excellent)
        return {{rating, translatedStringForTag("ios_quick_view_review_score_long", hotel.reviewScoreWord, scoreText)}};
    if (score > 0)
        return {{rating, translatedStringForTag("ios_quick_view_review_score", scoreText)}};
    return {};
}

AttributedString quickViewPriceText(const Hotel &hotel)
{
    // Comes before the price, so a sold-out property shows no price even if one is known.
    if (hotel.soldout)
        return {translatedStringForTag("ios_sr_sold_out"), {hotelLargeBoldFont(), resvanaRedColor()}};
    if (!minPrice(hotel))
        return {};
    const QString price = formatPriceConverted(hotel.currencyCode, minPriceAmount(hotel));
    AttributedString text(translatedStringForTag("ios_quick_view_price_from", price),
                          {resvanaSubtitleLight(), resvanaGrayColor01()});
    // Sets the amount apart from the words around it. It is looked up by its text, so this must be
    // the same string that was inserted above.
    text.addAttributesTo(price, {resvanaSubtitleMedium()});
    return text;
}
