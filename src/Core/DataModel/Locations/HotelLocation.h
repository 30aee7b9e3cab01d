/*
 * Describes a hotel as a part of a city. It doesn't override dbObject() here, but does supply its
 * own type and subtitle.
 */
#pragma once

#include "Core/DataModel/Locations/CityPart.h"

class HotelLocation : public CityPart
{
public:
    HotelLocation() = default;
    HotelLocation(qint64 id, const QString &name, std::shared_ptr<const City> city,
                  const CLLocationCoordinate2D &coordinate, const CountryCode &country);

    LocationType locationType() const override { return LocationType::Hotel; }

protected:
    QString subtitleInCity() const override;
};
