/*
 * Reads districts from the bundled database and finds the one nearest to a coordinate. The search
 * first narrows the table to a box, then sorts by real distance, and finally loads the winner by
 * ID through the cached lookup.
 */
#include "Core/DataModel/Locations/DistrictsDB.h"

#include "Core/DataModel/Locations/CitiesDB.h"
#include "Core/Support/Databases/RZDatabase.h"
#include "Core/Support/GeographicHelpers.h"

DistrictsDB &DistrictsDB::instance()
{
    // The object is never deleted, so it stays usable while other statics are destroyed at exit.
    static auto *districts = new DistrictsDB;
    return *districts;
}

DistrictsDB::DistrictsDB()
    : LocationsDB(RZDatabase::bundledDatabaseQueue(),
                  "SELECT * FROM districts LEFT JOIN (SELECT district_id, name AS localname FROM districts_i18n"
                  " WHERE languagecode = ?) USING (district_id) WHERE districts.district_id = ?")
{}

District DistrictsDB::locationFromDatabaseRow(const QVariantMap &row)
{
    return District(row.value("district_id").toLongLong(), nameOfRow(row), {},
                    CitiesDB::instance().cityForID(row.value("city_id").toLongLong()), coordinateOfRow(row),
                    CountryCode(row.value("countrycode").toString()));
}

std::shared_ptr<const District> DistrictsDB::nearestDistrictForLatitude(double latitude, double longitude)
{
    const CLLocationCoordinate2D here{latitude, longitude};
    // Half of the 100 km span is 50 km to each side, in degrees. That is about 0.45° of latitude
    // anywhere, but at 60° north about 0.9° of longitude.
    const MKCoordinateSpan span = MKCoordinateRegionMakeWithDistance(here, 100000, 100000).span;
    const double northward = span.latitudeDelta / 2, eastward = span.longitudeDelta / 2;
    QList<QVariantMap> nearest;
    database_.sync([&](SqliteDatabase &database) {
        // The function must be registered on this connection before the query below names it.
        database.addFunction("resvana_distance", 3, [here](const QVariantList &place) {
            return haversineDistanceKm(here, {place[0].toDouble(), place[1].toDouble()});
        });
        nearest = database.rows(
            "SELECT district_id, resvana_distance(latitude, longitude, district_id) AS distance FROM districts"
            " WHERE latitude > ? AND latitude < ? AND longitude > ? AND longitude < ? AND nr_hotels > 0"
            " ORDER BY distance ASC LIMIT 1",
            QVariantList{latitude - northward, latitude + northward, longitude - eastward, longitude + eastward});
    });
    // The district is loaded after the block has ended, so its own sync() isn't nested in this
    // one.
    return nearest.isEmpty() ? nullptr : districtForID(nearest.first().value("district_id").toLongLong());
}
