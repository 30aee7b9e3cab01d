/*
 * Describes a district as a part of a city that can be looked up again by ID. A
 * default-constructed one is meant to be filled by the inherited init methods.
 */
#pragma once

#include "Core/DataModel/Locations/CityPart.h"

class District : public CityPart
{
public:
    District() = default;
    // An empty subtitle is generated from the location.
    District(qint64 id, const QString &name, const QString &subtitle, std::shared_ptr<const City> city,
             const CLLocationCoordinate2D &coordinate, const CountryCode &country);

    LocationType locationType() const override { return LocationType::District; }

protected:
    QString subtitleInCity() const override;
    std::shared_ptr<const Location> dbObject() const override;
};
