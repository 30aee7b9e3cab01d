/*
 * Reads regions from the bundled database, with the translated name where one exists.
 */
#include "Core/DataModel/Locations/Databases/RegionsDB.h"

#include "Core/Support/Databases/RZDatabase.h"
#include "Platform/Foundation/Singletons.h"

RegionsDB &RegionsDB::instance()
{
    return singleton([] { return RegionsDB(); });
}

RegionsDB::RegionsDB()
    : LocationsDB(RZDatabase::bundledDatabaseQueue(),
                  "SELECT * FROM regions LEFT JOIN (SELECT region_id, name AS localname FROM regions_i18n"
                  " WHERE languagecode = ?) USING (region_id) WHERE regions.region_id = ?")
{
}

Region RegionsDB::locationFromDatabaseRow(const QVariantMap &row)
{
    // The row's region_type decides what kind of region is built. No coordinate is read, so
    // hasCoordinate() stays false unless one is set later.
    return Region::ofType(row.value("region_type").toString(), row.value("region_id").toLongLong(), nameOfRow(row),
                          CountryCode(row.value("countrycode").toString()));
}
