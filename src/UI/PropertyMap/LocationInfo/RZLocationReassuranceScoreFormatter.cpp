/*
 * Picks one of two praising texts by comparing the location score with two limits, and fills in
 * the review count and the score.
 */
#include "UI/PropertyMap/LocationInfo/RZLocationReassuranceScoreFormatter.h"

#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/Strings/PropertyStrings.h"
#include "Core/Localization/UnitText.h"

QString RZLocationReassuranceScoreFormatter::stringForLocationScoreOfHotel(const Hotel &hotel) const
{
    return stringForLocationReviewScore(hotel.locationReviewScore, hotel.locationReviewCount);
}

QString RZLocationReassuranceScoreFormatter::stringForLocationReviewScore(float score, int reviewCount) const
{
    // Both limits belong to the higher group: 7.9 gives no text, 8.0 and 8.9 give the good one,
    // and 9.0 gives the excellent one.
    if (score < locationReassuranceScoreGood)
        return {};
    if (score < locationReassuranceScoreExcellent)
        return localizedIosBpLocationGoodWReviews(reviewCount, withOneDecimal(score));
    return localizedIosBpLocationExcellentWReviews(reviewCount, withOneDecimal(score));
}
