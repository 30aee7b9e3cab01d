/*
 * Reads map tiles from an SQLite file. Opening tries the tile query once, then the constructor
 * reads the levels and the area from the metadata; each tile is later fetched on the overlay's
 * queue. The queued work shares the database and uses nothing else of the overlay.
 */
#include "Core/GuideTiles/MBTilesOverlay.h"

#include "Platform/Storage/SqliteDatabase.h"

#include <QStringList>

// Images have an id of their own, so places that look alike, such as open sea, can share one.
static const QString tileQuery =
    QStringLiteral("SELECT tile_data FROM images WHERE tile_id IN "
                   "(SELECT tile_id FROM map WHERE zoom_level=?1 AND tile_column=?2 AND tile_row=?3)");

// "west,south,east,north", in degrees
static MKMapRect areaFrom(const QString &bounds)
{
    const QStringList edges = bounds.split(u',');
    if (edges.size() != 4)
        return MKMapRectNull;
    // Longitude comes first in the text but second in the coordinate: "4.7,52.3,5.0,52.4" gives
    // the south-west corner 52.3, 4.7.
    const CLLocationCoordinate2D southWest{edges[1].toDouble(), edges[0].toDouble()};
    const CLLocationCoordinate2D northEast{edges[3].toDouble(), edges[2].toDouble()};
    return MKMapRectSpanning(MKMapPointForCoordinate(southWest), MKMapPointForCoordinate(northEast));
}

std::shared_ptr<SqliteDatabase> MBTilesOverlay::openDatabase(const QString &path)
{
    auto database = std::make_shared<SqliteDatabase>();
    Error error = database->open(path, SqliteDatabase::ReadOnly);
    // Only the error matters: the tile may be absent, but a file without the queried tables fails
    // here.
    if (!error)
        database->rows(tileQuery, QVariantList{0, 0, 0}, &error);
    return error ? nullptr : database;
}

std::shared_ptr<MBTilesOverlay> MBTilesOverlay::open(const QString &path)
{
    const auto database = openDatabase(path);
    return database ? std::shared_ptr<MBTilesOverlay>(new MBTilesOverlay(database)) : nullptr;
}

MBTilesOverlay::MBTilesOverlay(std::shared_ptr<SqliteDatabase> database) : database_(std::move(database))
{
    // MBTiles counts rows from the south, and path.y goes into the query unchanged. At level 2 the
    // northernmost row is 3, not 0.
    setGeometryFlipped(true);
    QHash<QString, QString> about;
    for (const QVariantMap &entry : database_->rows("SELECT name, value FROM metadata"))
        about[entry["name"].toString()] = entry["value"].toString();
    minimumLevel_ = about["minzoom"].toInt();
    maximumLevel_ = about["maxzoom"].toInt();
    area_ = areaFrom(about["bounds"]);
}

void MBTilesOverlay::loadTileAtPath(const MKTileOverlayPath &path, Result result)
{
    queue_.async([path, result = std::move(result), database = database_] {
        Error error;
        const QList<QVariantMap> rows = database->rows(tileQuery, QVariantList{path.z, path.x, path.y}, &error);
        if (rows.isEmpty() && !error)
            result({}, Error(errorDomain, missingTile));
        else
            result(rows.value(0).value("tile_data").toByteArray(), {});
    });
}
