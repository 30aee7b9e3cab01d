#pragma once

#include "Core/DataModel/Locations/Databases/LocationsDB.h"
#include "Core/DataModel/Locations/District.h"

class DistrictsDB : public LocationsDB<District>
{
public:
    static DistrictsDB &instance();
    DistrictsDB();

    std::shared_ptr<const District> districtForID(qint64 id) { return locationForId(id); }
    // The nearest district with properties, other than `except`. Null if there is none within 50 km in each direction.
    std::shared_ptr<const District> nearestDistrict(const CLLocationCoordinate2D &here, qint64 except = 0);

protected:
    District locationFromDatabaseRow(const QVariantMap &row) override;
};
