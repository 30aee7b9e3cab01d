#pragma once

#include "Core/DataModel/Locations/CityPart.h"

class HotelLocation : public CityPart
{
public:
    HotelLocation() = default;
    // An empty subtitle is generated from the location.
    HotelLocation(qint64 id, const QString &name, const QString &subtitle, std::shared_ptr<const City> city,
                  const CLLocationCoordinate2D &coordinate, const CountryCode &country);

    LocationType locationType() const override { return LocationType::Hotel; }

protected:
    QString subtitleInCity() const override;
};
