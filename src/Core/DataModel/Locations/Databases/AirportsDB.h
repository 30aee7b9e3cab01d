/*
 * Gives access to the shared airport lookup, where airportForID() returns null for an unknown ID
 * or a failed query.
 */
#pragma once

#include "Core/DataModel/Locations/Airport.h"
#include "Core/DataModel/Locations/Databases/LocationsDB.h"

class AirportsDB : public LocationsDB<Airport>
{
public:
    static AirportsDB &instance();
    AirportsDB();

    std::shared_ptr<const Airport> airportForID(qint64 id) { return locationForId(id); }

protected:
    Airport locationFromDatabaseRow(const QVariantMap &row) override;
};
