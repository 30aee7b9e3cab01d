/*
 * Gives airports a subtitle with their city and country, and finds their entry in AirportsDB, from
 * which CityPart takes a missing city.
 */
#include "Core/DataModel/Locations/Airport.h"

#include "Core/DataModel/Locations/Databases/AirportsDB.h"
#include "Core/Localization/Strings/LocationsStrings.h"

Airport::Airport(qint64 id, const QString &name, std::shared_ptr<const City> city,
                 const CLLocationCoordinate2D &coordinate, const CountryCode &country)
    : CityPart(id, name, std::move(city), coordinate, country)
{
    // Set here because a virtual call in CityPart's constructor wouldn't reach this override.
    setSubstring(subtitleInCity());
}

QString Airport::subtitleInCity() const
{
    const QString country = countryName();
    if (!areaName().isEmpty())
        return localizedAirportIn(areaName(), country);
    // A country without a known name is shown by its code in capitals.
    return localizedAirportInCountry(country.isEmpty() ? countryCode().code().toUpper() : country);
}

std::shared_ptr<const Location> Airport::dbObject() const
{
    return AirportsDB::instance().airportForID(ID());
}
