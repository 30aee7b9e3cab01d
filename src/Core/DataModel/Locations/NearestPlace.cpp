/*
 * Finds the closest place with an SQL query that first narrows the table to a box around the point
 * and then sorts what is left by great-circle distance. The distance is computed by a C++ function
 * registered with SQLite.
 */
#include "Core/DataModel/Locations/NearestPlace.h"

#include "Core/Support/GeographicHelpers.h"

qint64 nearestPlace(const SqliteQueue &database, const QString &table, const QString &idColumn,
                    const CLLocationCoordinate2D &here, qint64 except)
{
    const MKCoordinateSpan span = MKCoordinateRegionMakeWithDistance(here, 100000, 100000).span;
    // The span covers the whole 100 km, so half of it goes each way. A latitude span of 0.9
    // degrees around 52 searches from 51.55 to 52.45.
    const double northward = span.latitudeDelta / 2, eastward = span.longitudeDelta / 2;
    QList<QVariantMap> nearest;
    database.sync([&](SqliteDatabase &database) {
        // The function captures this call's point, so it has to be registered again for each
        // search, before the query that uses it.
        logIfFailed("Adding the distance function",
                    database.addFunction("resvana_distance", 3, [here](const QVariantList &place) {
                        return haversineDistanceKm(here, {place[0].toDouble(), place[1].toDouble()});
                    }));
        // Table and column names can't be bound as parameters, so they are put into the text and
        // must come from code, not from input. The values are bound in the order of the question
        // marks.
        nearest = database.rows(
            QString("SELECT %2 AS id, resvana_distance(latitude, longitude, %2) AS distance FROM %1"
                    " WHERE latitude > ? AND latitude < ? AND longitude > ? AND longitude < ? AND nr_hotels > 0"
                    " AND %2 != ? ORDER BY distance ASC LIMIT 1")
                .arg(table, idColumn),
            QVariantList{here.latitude - northward, here.latitude + northward, here.longitude - eastward,
                         here.longitude + eastward, except});
    });
    return nearest.isEmpty() ? 0 : nearest.first().value("id").toLongLong();
}
