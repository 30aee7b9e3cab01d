/*
 * Gives access to the shared region lookup, where regionForID() returns null for an unknown ID or
 * a failed query.
 */
#pragma once

#include "Core/DataModel/Locations/Databases/LocationsDB.h"
#include "Core/DataModel/Locations/Region.h"

class RegionsDB : public LocationsDB<Region>
{
public:
    static RegionsDB &instance();
    RegionsDB();

    std::shared_ptr<const Region> regionForID(qint64 id) { return locationForId(id); }

protected:
    Region locationFromDatabaseRow(const QVariantMap &row) override;
};
