/*
 * Pairs the tags of search result, filter, sorting and distance texts with the types of their
 * values. Several texts come in variants for a unit, an open price range or a missing address, and
 * the variants often take different numbers of values. Code that picks a variant therefore has to
 * build the matching argument list as well.
 */
#pragma once

#include "Core/Localization/LocalizedStrings.h"

inline constexpr LocalizedString<QString> localizedBbIosToolCompanyResvana{"bb_ios_tool_company_resvana"_tag};
inline constexpr LocalizedString<QString> localizedBbIosToolPrivateResvana{"bb_ios_tool_private_resvana"_tag};
/* Takes one string more than localizedExtendRadiusNew, so switching between the two changes the
   arguments and not just the tag. */
inline constexpr LocalizedString<int, QString, QString> localizedExtendRadiusMiles{"extend_radius_miles"_tag};
inline constexpr LocalizedString<int, QString> localizedExtendRadiusNew{"extend_radius_new"_tag};
inline constexpr LocalizedString<QString, QString> localizedFilteredHotelsTitle{"filtered_hotels_title"_tag};
inline constexpr LocalizedString<QString> localizedFiltersHaveBeenAppliedIos{"filters_have_been_applied_ios"_tag};
inline constexpr LocalizedString<QString, QString> localizedIosBbSearchResultsDistanceDestination{
    "ios_bb_search_results_distance_destination"_tag};
inline constexpr LocalizedString<QString, QString> localizedIosCheckinTimeSrFmt{"ios_checkin_time_sr_fmt"_tag};
inline constexpr LocalizedString<int> localizedIosSrDealsPercentageOff{"ios_sr_deals_percentage_off"_tag};
/* Shares its value types with the Address variant below, so mixing up the two compiles; the
   CurrentLocation variant takes the int alone. */
inline constexpr LocalizedString<int, QString> localizedIosSrLowAvailabilityMessage{
    "ios_sr_low_availability_message"_tag};
inline constexpr LocalizedString<int, QString> localizedIosSrLowAvailabilityMessageAddress{
    "ios_sr_low_availability_message_address"_tag};
inline constexpr LocalizedString<int> localizedIosSrPercentMatchForYou{"ios_sr_percent_match_for_you"_tag};
inline constexpr LocalizedString<QString, QString> localizedIosSrReviewScoreGeneric{"ios_sr_review_score_generic"_tag};
inline constexpr LocalizedString<int> localizedIphoneSrLowAvailabilityCurrentLocation{
    "iphone_sr_low_availability_current_location"_tag};
inline constexpr LocalizedPlural<> localizedNightsFrom{"nights_from"_tag};
/* The full format takes three strings and its From and UpTo variants two each. All are text, so
   amounts must be formatted before the call. */
inline constexpr LocalizedString<QString, QString, QString> localizedPriceFilterFormat{"price_filter_format"_tag};
inline constexpr LocalizedString<QString, QString> localizedPriceFilterFormatFrom{"price_filter_format_from"_tag};
inline constexpr LocalizedString<QString, QString> localizedPriceFilterFormatUpTo{"price_filter_format_up_to"_tag};
inline constexpr LocalizedString<QString> localizedRatedScore{"rated_score"_tag};
/* Plural forms are chosen for whole numbers, since TranslationTable::exception() takes a qint64. */
inline constexpr LocalizedPlural<> localizedScoreFrom{"score_from"_tag};
inline constexpr LocalizedString<int, QString> localizedSearchingWithin{"searching_within"_tag};
inline constexpr LocalizedString<int, QString, QString> localizedSearchingWithinMiles{"searching_within_miles"_tag};
/* The values are all text, so none of them can select a plural form. */
inline constexpr LocalizedString<QString, QString, QString> localizedShownNHotels{"shown_n_hotels"_tag};
inline constexpr LocalizedString<QString> localizedSortedBy{"sorted_by"_tag};
inline constexpr LocalizedString<QString> localizedTotalPrice{"total_price"_tag};
