#pragma once

#include "Core/DataModel/Locations/Location.h"

class Region : public Location
{
public:
    using Location::Location;
    // With a subtitle that says what kind of region it is ("province", "island", "free_region"), and where.
    static Region ofType(const QString &type, qint64 id, const QString &name, const CountryCode &country);

    LocationType locationType() const override { return LocationType::Region; }
    QString areaName() const override { return countryName(); }

protected:
    std::shared_ptr<const Location> dbObject() const override;
};
