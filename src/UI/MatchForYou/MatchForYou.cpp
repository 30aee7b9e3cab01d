/*
 * Turns the match data of a hotel into the texts, tags and tracking of the "match for you"
 * feature. The score and the flags for each facility and the star rating come with the hotel,
 * while the user's profile says which preferences to list. The badge and the tracking event both
 * need a score above zero; the score texts don't check it.
 */
#include "UI/MatchForYou/MatchForYou.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/RZPreferedMatchDetails.h"
#include "Core/DataModel/Profile/RZUserProfile.h"
#include "Core/DataModel/References/HotelFacility.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZOndrevoTracking.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

std::vector<PreferenceMatch> preferenceMatches(const Hotel &hotel, const RZUserProfile &user)
{
    const RZPreferedMatchDetails &details = orEmpty(hotel.preferedMatchDetails);
    std::vector<PreferenceMatch> matches;
    const auto add = [&](const QString &name, bool isMet) {
        // Met entries go to the front, so they end up in reverse order. Facilities A (met), B
        // (unmet) and C (met), then met stars, give stars, C, A, B.
        matches.insert(isMet ? matches.begin() : matches.end(), {name, isMet});
    };
    const QSet<qint64> &preferred = user.preferredFacilities;
    for (const qint64 id : HotelFacility::sortedUserPreferenceFacilityIds({preferred.begin(), preferred.end()})) {
        // An id that the cache doesn't know is left out, as there is no name to show.
        if (const auto facility = HotelFacilitiesCache::instance().forID(id))
            add(facility->string(), details.isMatchedFacilityByID(id));
    }
    constexpr qint64 mostStars = 5;
    const qint64 stars = user.minimumStarRating;
    // Five is the top rating, so it gets the wording for an exact number; 3 gets the one for a
    // minimum.
    add(stars < mostStars ? pluralizedStringForTag("ios_filters_min_stars", stars)
                          : pluralizedStringForTag("ios_filters_num_stars", stars),
        details.isMatchedStarRating);
    return matches;
}

void trackGAIfHotelMatchedForYou(const Hotel &hotel)
{
    if (hotel.preferedMatchScore > 0)
        GoogleAnalyticsHelper::trackEvent("hotel_is_matched_to_user_prferencies", "hotel_view", {},
                                          double(hotel.preferedMatchScore));
}

bool isMatchForYouBadgeCellExperimentOn(const Hotel &hotel)
{
    return hotel.preferedMatchScore > 0 && RZOndrevoTracking::isHPPersonalizedRankMatchingOn();
}

QString matchForYouCellScoreText(const Hotel &hotel)
{
    return translatedStringForTag("ios_hp_percent_match_for_you", hotel.preferedMatchScore);
}

AttributedString matchForYouCellScoreAndCheckmarkAttributedText(const Hotel &hotel)
{
    AttributedString text("ricon-check-alt", {resvanaFontWithSize(13), resvanaNavyBlueColor()});
    text.append(QChar(QChar::Nbsp) + matchForYouCellScoreText(hotel));
    return text;
}
