/*
 * Builds the styled texts that a result card shows about the property itself: name, type, match,
 * reviews, Wi-Fi and distance. Most functions first check whether the text applies and return an
 * empty AttributedString if not, so callers need no checks of their own. Some of them also ask an
 * experiment for its variant, which makes the order of their conditions matter. The review text
 * and its tracking share one experiment through greatFacilitiesVariant(), so both follow the same
 * rule about which properties take part.
 */
#include "iPhoneUI/ViewControllers/Results/Card/PropertyTexts.h"

#include "Core/DataModel/Hotel/HotelFacilities.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Hotel/ResvanaHome.h"
#include "Core/DataModel/References/HotelType.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/RZCJKMarketsHelper.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/ResultsStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/GeographicHelpers.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Tracking/RZStableExperiment.h"
#include "Platform/Foundation/Singletons.h"
#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"
#include "UI/DesignSystem/RZHotelSearchCardHelper.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/TagStyles.h"

AttributedString hotelNameLabelForHotel(const Hotel &hotel)
{
    AttributedString name = attributedHotelNameAndRatingStringWithTextColor(hotel, resvanaNavyBlueColor(),
                                                                            resvanaBoldSystemFourteen(), false);
    // Variant 0 keeps the default line spacing; the others add 4 points between the lines of a
    // long name.
    if (RZFlatExperimentsController::sharedController().trackVariantByDeviceType("bb_ios_title_line_spacing") != 0)
        name.addAttributes({.paragraphStyle = ParagraphStyle{.lineSpacing = 4}});
    return name;
}

// Property type

bool showsHotelTypeAsTag(const Hotel &hotel)
{
    // The segment is checked first, so that a property without a home segment never asks for the
    // variant.
    return orEmpty(hotel.resvanaHome).segment != ResvanaHome::kNonResvanaHome
        && trackVariant("rhpb_ios_change_property_type_design") != 0;
}

AttributedString hotelTypeForHotel(const Hotel &hotel)
{
    // Asked before the check below, because a tag is shown even for a property with stars. With
    // class 3 the type is empty as plain text but present as a tag; with class 0 it is present
    // either way.
    const bool isTag = showsHotelTypeAsTag(hotel);
    if (!hotel.type || (hotel.hotel_class.valueAsInteger() > 0 && !isTag))
        return {};
    // White text is for the tag only. The result sets no background, so whoever shows it has to
    // provide a dark one.
    return {hotel.type->string(),
            {.font = isTag ? resvanaBodySmallBold() : resvanaBody(),
             .color = isTag ? QColor(Qt::white) : resvanaNavyBlueColor()}};
}

AttributedString matchForYouAttributedStringForHotel(const Hotel &hotel)
{
    // Zero or less means that there is no match to show.
    if (hotel.preferedMatchScore <= 0)
        return {};
    const TextAttributes look{.font = resvanaBody(), .color = resvanaNavyBlueColor()};
    // The conversion drops a fraction, so a score of 87.9 would read as 87.
    const QString text = localizedIosSrPercentMatchForYou(int(hotel.preferedMatchScore));
    // The translation's "b" parts get the same look as the rest, so they don't stand out.
    return RZHotelSearchCardHelper::appendString(attributedStringWithString(text, {{"", look}, {"b", look}}),
                                                 IconGlyph::boldCheck, resvanaNavyBlueColor());
}

// Reviews

static RZStableExperiment &greatFacilities()
{
    // One shared object, so that isTracked() in trackReviewStringWithHotel() refers to the
    // experiment whose variant is tracked below.
    return singleton([] {
        return RZStableExperiment("sr_great_facilities_review_score_iphone", "sr_great_facilities_review_score_ipad");
    });
}

// Facility reviews matter most to families.
static int greatFacilitiesVariant(const Hotel &hotel)
{
    // A missing rating counts as 0 and fails the limit of 8. A rating without a message doesn't
    // qualify either, since there would be nothing to show.
    const bool hasGreatFacilities =
        !hotel.hotelFacilitiesRatingMessage.isEmpty() && hotel.hotelFacilitiesRating.value_or(0) >= 8;
    const bool isInExperiment =
        hasGreatFacilities && !hotel.soldout && Resvana::currentResvana()->searchOptions()->isFamilySearch();
    // Only available properties with great facilities in a family search reach trackVariant(). For
    // the others the answer is 0, the same as for the base variant.
    return isInExperiment ? greatFacilities().trackVariant() : 0;
}

void trackReviewStringWithHotel(const Hotel &hotel)
{
    // A reference to a value that outlives the call, so the stage is tracked once and not for each
    // card that comes into view.
    bool &isStageTracked = singleton([] { return false; });
    // Forgets the stage when the experiment is no longer tracked. This has to precede
    // greatFacilitiesVariant(), which may track the experiment again and so hide that it had been
    // reset.
    isStageTracked = isStageTracked && greatFacilities().isTracked();
    if (isStageTracked || greatFacilitiesVariant(hotel) == 0)
        return;
    trackStage(1, tagForDevice("sr_great_facilities_review_score"));
    isStageTracked = true;
}

AttributedString reviewStringWithHotel(const Hotel &hotel)
{
    constexpr int facilitiesPraiseVariant = 2;
    QString praise;
    // The facilities message takes precedence over the server's. Neither appears for a sold-out
    // property: here the variant is 0 then, and the other branch checks it itself.
    if (greatFacilitiesVariant(hotel) == facilitiesPraiseVariant)
        praise = hotel.hotelFacilitiesRatingMessage;
    else if (shouldShowReinforcementMessage(hotel) && !hotel.soldout)
        praise = hotel.reinforcementMessageServer;
    // Praise alone is enough for a text, even with few reviews.
    if (praise.isEmpty() && !hasEnoughReviews(hotel))
        return {};

    QString text;
    // A score of 0 is left out. From 7 on, the judgement goes with the number, as for 9.1; a 6.5
    // gets the number without a judgement.
    if (hotel.reviewScore > 0) {
        const QString score = withOneDecimal(hotel.reviewScore);
        text = hotel.reviewScore >= 7 ? localizedIosSrReviewScoreGeneric(judgementString(hotel), score)
                                      : localizedRatedScore(score);
    }
    // The dash is only needed between two parts; praise without a score stands alone.
    if (!text.isEmpty() && !praise.isEmpty())
        text += bidiEnclose(" - ");
    text += praise;
    return {text, {.font = resvanaBody(), .color = resvanaBrightBlueColor()}};
}

// Facilities and location

AttributedString freeWifiAvailableForHotel(const Hotel &hotel)
{
    if (!hasWifi(hotel) || !RZCJKMarketsHelper::showWIFIAvailable())
        return {};
    return RZHotelSearchCardHelper::appendString(
        {translatedStringForTag("ios_sr_wifi_available"), {.font = resvanaBody(), .color = resvanaNavyBlueColor()}},
        IconGlyph::wifi, resvanaNavyBlueColor());
}

AttributedString distanceToAddressAttributedStringForHotel(const Hotel &hotel)
{
    constexpr double farthestKm = 2;
    const auto address = HotelResults::instance().place();
    // The distance is shown only if the searched place came from reverse geocoding, not for other
    // kinds of place.
    if (!address || address->locationType() != LocationType::ReverseGeocoded)
        return {};
    const double distance = haversineDistanceKm(hotel.location, address->coordinate());
    // Exactly 2 km still counts as near. At 1.5 km the text names the distance; at 2.5 km it is a
    // general phrase without a number, in the other gray.
    const bool isNear = distance <= farthestKm;
    const QColor color = isNear ? resvanaGrayColor() : resvanaGrayColor03();
    const QString unit =
        RZSettings::shared()->useMiles() ? translatedStringForTag("miles") : translatedStringForTag("km");
    const QString text = isNear ? localizedIosBbSearchResultsDistanceDestination(distanceString(false, distance), unit)
                                : translatedStringForTag("ios_bb_search_results_distance_destination_outside");
    return RZHotelSearchCardHelper::appendString({text, {.font = resvanaBodySmallerLight(), .color = color}},
                                                 IconGlyph::mapPin, color);
}
