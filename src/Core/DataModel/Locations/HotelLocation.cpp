/*
 * Gives a hotel a subtitle that names its area and country, set in the constructor because a base
 * constructor can't reach this override.
 */
#include "Core/DataModel/Locations/HotelLocation.h"

#include "Core/Localization/Strings/DestinationsStrings.h"

HotelLocation::HotelLocation(qint64 id, const QString &name, std::shared_ptr<const City> city,
                             const CLLocationCoordinate2D &coordinate, const CountryCode &country)
    : CityPart(id, name, std::move(city), coordinate, country)
{
    setSubstring(subtitleInCity());
}

QString HotelLocation::subtitleInCity() const
{
    const QString country = countryName();
    const bool isKnown = !areaName().isEmpty() && !country.isEmpty();
    // The text needs both names, so if either is missing the subtitle is null.
    return isKnown ? localizedHotelIn(areaName(), country) : QString();
}
