/*
 * Maps a continent's record from the server and reorders its cities in place, by distance or by
 * translated name.
 */
#include "Core/Deals/RZContinent.h"

#include "Core/Localization/AlphabeticOrder.h"

const Fields &RZContinent::fields() const
{
    using Self = RZContinent;
    static const Fields table = RZJSONWrapper::fields().with({
        field("continent_id", &Self::continent_id).required(),
        field("continent_abbr", &Self::continent_abbr),
        field("continent_name", &Self::continent_name),
        field("continent_name_trans", &Self::continent_name_trans),
        field("cities", &Self::cities),
    });
    return table;
}

void RZContinent::sortCitiesFromLocation(const CLLocationCoordinate2D &location)
{
    // The distance is worked out anew for both cities at each comparison and isn't stored with the
    // city.
    std::ranges::stable_sort(cities, {}, [&](const auto &city) { return metersBetween(location, city->coordinate()); });
}

void RZContinent::sortCitiesWithAlpha()
{
    sortAlphabetically(cities, [](const auto &city) { return city->name_trans; });
}
