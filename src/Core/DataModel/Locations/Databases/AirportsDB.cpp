/*
 * Builds airports from rows of the bundled database. The inherited locationForId() runs the
 * constructor's statement, passes the first row here and caches the result.
 */
#include "Core/DataModel/Locations/Databases/AirportsDB.h"

#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/Support/Databases/RZDatabase.h"
#include "Platform/Foundation/Singletons.h"

AirportsDB &AirportsDB::instance()
{
    return singleton([] { return AirportsDB(); });
}

// Lookups bind the language first and the ID second, so ?2 picks the ID and skips the language.
AirportsDB::AirportsDB()
    : LocationsDB(RZDatabase::bundledDatabaseQueue(),
                  "SELECT airport_id, countrycode, city_id, name, nr_hotels, latitude, longitude FROM airports"
                  " WHERE airport_id = ?2") // their names are the same in every language
{
}

Airport AirportsDB::locationFromDatabaseRow(const QVariantMap &row)
{
    return Airport(row.value("airport_id").toLongLong(), nameOfRow(row),
                   CitiesDB::instance().cityForID(row.value("city_id").toLongLong()), coordinateOfRow(row),
                   CountryCode(row.value("countrycode").toString()));
}
