/*
 * Gives a district its subtitle and its link to the reference data, from which Location fills
 * fields missing in a record.
 */
#include "Core/DataModel/Locations/District.h"

#include "Core/DataModel/Locations/Databases/DistrictsDB.h"
#include "Core/Localization/Strings/LocationsStrings.h"

District::District(qint64 id, const QString &name, std::shared_ptr<const City> city,
                   const CLLocationCoordinate2D &coordinate, const CountryCode &country)
    : CityPart(id, name, std::move(city), coordinate, country)
{
    // Virtual calls in a base constructor wouldn't reach this class's subtitleInCity(), so the
    // subtitle is set here.
    setSubstring(subtitleInCity());
}

QString District::subtitleInCity() const
{
    return areaName().isEmpty() ? QString() : localizedDistrictIn(areaName());
}

std::shared_ptr<const Location> District::dbObject() const
{
    return DistrictsDB::instance().districtForID(ID());
}
