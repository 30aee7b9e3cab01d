#pragma once

#include "Core/DataModel/Locations/District.h"
#include "Core/DataModel/Locations/LocationsDB.h"

class DistrictsDB : public LocationsDB<District>
{
public:
    static DistrictsDB &instance();
    DistrictsDB();

    std::shared_ptr<const District> districtForID(qint64 id) { return locationForId(id); }
    // The nearest one with properties, within 50 km to each side. Null when there is none.
    std::shared_ptr<const District> nearestDistrictForLatitude(double latitude, double longitude);

protected:
    District locationFromDatabaseRow(const QVariantMap &row) override;
};
