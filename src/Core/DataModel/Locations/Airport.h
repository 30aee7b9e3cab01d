/*
 * Declares an airport as a place within a city; saving, loading and the parent city come from
 * CityPart.
 */
#pragma once

#include "Core/DataModel/Locations/CityPart.h"

class Airport : public CityPart
{
public:
    Airport() = default;
    Airport(qint64 id, const QString &name, std::shared_ptr<const City> city, const CLLocationCoordinate2D &coordinate,
            const CountryCode &country);

    LocationType locationType() const override { return LocationType::Airport; }

protected:
    /* CityPart also calls this for loaded airports that have no subtitle. */
    QString subtitleInCity() const override;
    std::shared_ptr<const Location> dbObject() const override;
};
