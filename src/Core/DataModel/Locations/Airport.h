#pragma once

#include "Core/DataModel/Locations/CityPart.h"

class Airport : public CityPart
{
public:
    Airport() = default;
    // An empty subtitle is generated from the location.
    Airport(qint64 id, const QString &name, const QString &subtitle, std::shared_ptr<const City> city,
            const CLLocationCoordinate2D &coordinate, const CountryCode &country);

    LocationType locationType() const override { return LocationType::Airport; }

protected:
    QString subtitleInCity() const override;
    std::shared_ptr<const Location> dbObject() const override;
};
