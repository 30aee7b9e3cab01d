/*
 * Maps each sort type to its comparator, its reporting text and its translated name through one
 * static table, which option() indexes by enum value. isOffered() decides separately whether an
 * order suits a search, and sortTypeName() may replace the table's name for the distance from the
 * centre.
 */
#include "Core/Stores/Results/HotelResultsSortOptions.h"

#include "Core/DataModel/Locations/Location.h"
#include "Core/DataModel/Rooms/ReservationInProgress.h"
#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Identity/RequestIdentity.h"

namespace {

struct SortOption
{
    const char *text;
    TranslationTag name;
    const HotelOrder &order;
};

const SortOption &option(HotelSortType type)
{
    // The rows must follow the order of HotelSortType, with one for each value: ReviewScore is 7
    // and so picks the eighth row, "review". A value inserted in the enum without a row here would
    // shift the later ones to the wrong order and name.
    static const SortOption options[] = {
        {"popularity", "sort_popularity"_tag, compareByPopularity},
        {"price", "sort_price_low_to_high"_tag, compareByPrice},
        {"price", "sort_price_high_to_low"_tag, compareByPriceInvert},
        {"starsinvert", "sort_stars_high_to_low"_tag, compareByStarsInvert},
        {"stars", "sort_stars_low_to_high"_tag, compareByStars},
        {"distance", "sort_distance_from_you"_tag, compareByDistanceFromCurrentLocation},
        {"distance", "sort_distance_from_centre"_tag, compareByDistanceFromCityCenter},
        {"review", "sort_review_score"_tag, compareByReviews},
        {"alphabetic", "sort_name"_tag, compareByName},
        {"deal", "sort_deals"_tag, compareByDeal},
        {"lumaro", "sort_lumaro"_tag, compareByLumaro},
        {"recent", "sort_recently_viewed"_tag, compareByRecentlyViewedAndThenRanking},
        {"matched", "sort_matches"_tag, compareByMatchScore},
    };
    return options[size_t(type)];
}

} // namespace

const HotelOrder &orderFor(HotelSortType type)
{
    return option(type).order;
}

bool isOffered(HotelSortType type, const RZSearchOptions &search)
{
    switch (type) {
    case HotelSortType::DistanceFromCurrentLocation: return search.shouldShowDistanceFromCurrentLocation();
    case HotelSortType::DistanceFromCityCentre:
        return search.shouldAllowSortByDistanceFromCityCentreForNonCurrentLocation();
    case HotelSortType::LumaroProperties: return RequestIdentity::current().isLumaro;
    default: return true;
    }
}

QString sortOptionToText(HotelSortType type)
{
    // Several types share a text, so it can't be turned back into a type: both price directions
    // give "price", and both distances give "distance".
    return option(type).text;
}

QString sortTypeName(HotelSortType type)
{
    const auto searched = ReservationInProgress::current().searchLocation();
    const Location &place = orEmpty(searched);
    // The centre is named only if the searched place is a city and not a pair of coordinates. For
    // other places the same sort type is labelled as the distance from the user.
    const bool isFromCentre = place.locationType() == LocationType::City && !place.isLatLon();
    return translatedStringForTag(type == HotelSortType::DistanceFromCityCentre && !isFromCentre
                                      ? "sort_distance_from_you"_tag
                                      : option(type).name);
}
