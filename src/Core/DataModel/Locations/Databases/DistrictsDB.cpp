/*
 * Reads districts from the bundled database, by ID through the inherited lookup or by position
 * through nearestPlace(). The position search yields only an ID, which then takes the same cached
 * path as any other lookup.
 */
#include "Core/DataModel/Locations/Databases/DistrictsDB.h"

#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/DataModel/Locations/NearestPlace.h"
#include "Core/Support/Databases/RZDatabase.h"
#include "Platform/Foundation/Singletons.h"

DistrictsDB &DistrictsDB::instance()
{
    return singleton([] { return DistrictsDB(); });
}

DistrictsDB::DistrictsDB()
    : LocationsDB(RZDatabase::bundledDatabaseQueue(),
                  "SELECT * FROM districts LEFT JOIN (SELECT district_id, name AS localname FROM districts_i18n"
                  " WHERE languagecode = ?) USING (district_id) WHERE districts.district_id = ?")
{
}

District DistrictsDB::locationFromDatabaseRow(const QVariantMap &row)
{
    // The city is null if CitiesDB doesn't know it yet; asking for it here also requests it from
    // the server.
    return District(row.value("district_id").toLongLong(), nameOfRow(row),
                    CitiesDB::instance().cityForID(row.value("city_id").toLongLong()), coordinateOfRow(row),
                    CountryCode(row.value("countrycode").toString()));
}

std::shared_ptr<const District> DistrictsDB::nearestDistrict(const CLLocationCoordinate2D &here, qint64 except)
{
    const qint64 id = nearestPlace(database_, "districts", "district_id", here, except);
    // An ID of 0 means that nothing was near enough.
    return id ? districtForID(id) : nullptr;
}
