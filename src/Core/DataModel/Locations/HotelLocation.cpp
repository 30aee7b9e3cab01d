#include "Core/DataModel/Locations/HotelLocation.h"

#include "Core/Localization/Strings/DestinationsStrings.h"

HotelLocation::HotelLocation(qint64 id, const QString &name, const QString &subtitle, std::shared_ptr<const City> city,
                             const CLLocationCoordinate2D &coordinate, const CountryCode &country)
    : CityPart(id, name, subtitle, std::move(city), coordinate, country)
{
    if (subtitle.isNull())
        setSubstring(subtitleInCity());
}

QString HotelLocation::subtitleInCity() const
{
    const QString country = countryName();
    const bool isKnown = !areaName().isEmpty() && !country.isEmpty();
    return isKnown ? localizedHotelIn(areaName(), country) : QString();
}
