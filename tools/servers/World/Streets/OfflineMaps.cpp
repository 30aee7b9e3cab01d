/*
 * Packs an area's streets for use without a connection. offlineTiles() fills a temporary database
 * with metadata and then the tiles of each level, and returns the bytes of its file.
 * walkingGraph() builds a graph from the lines in the area and writes its vertices and ways as
 * JSON. The writing helpers stop at the first error and hand it up to offlineTiles(), which ends
 * the process, so a caller never gets an incomplete file.
 */
#include "servers/World/Streets/OfflineMaps.h"

#include "servers/World/Streets/Shapes.h"
#include "servers/World/Streets/StreetGraph.h"
#include "servers/World/Streets/StreetNetwork.h"
#include "servers/World/Streets/StreetTiles.h"

#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/SqliteDatabase.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QTemporaryDir>

#include <cmath>

namespace {

QString boundsText(const QRectF &area)
{
    // Map points grow southwards, so the top left is the north-west corner. MBTiles wants the
    // order west, south, east, north.
    const auto [north, west] = Shapes::coordinateOf(area.topLeft());
    const auto [south, east] = Shapes::coordinateOf(area.bottomRight());
    return QStringLiteral("%1,%2,%3,%4").arg(west).arg(south).arg(east).arg(north);
}

Error writeMetadata(SqliteDatabase &database, const QRectF &area, const QString &name)
{
    const std::pair<const char *, QString> values[] = {
        {"name", name},
        {"type", "baselayer"},
        {"version", "1"},
        {"description", "Streets and places"},
        {"format", "streets"},
        {"bounds", boundsText(area)},
        {"minzoom", QString::number(MapTileID::coarsestLevel)},
        {"maxzoom", QString::number(MapTileID::finestLevel)},
    };
    for (const auto &[key, value] : values) {
        if (Error error = database.run("INSERT INTO metadata VALUES (?, ?)", QVariantList{key, value}))
            return error;
    }
    return {};
}

Error writeTile(SqliteDatabase &database, const MapTileID &id, const QByteArray &tile)
{
    // MBTiles counts rows from the south, while tile IDs count from the north: at level 3, with 8
    // rows, row 2 is stored as 5. The key keeps the row from the north, as it only has to link the
    // two tables.
    const int rowFromSouth = (1 << id.level) - 1 - id.row;
    const QString key = QStringLiteral("%1/%2/%3").arg(id.level).arg(id.column).arg(id.row);
    if (Error error = database.run("INSERT INTO images VALUES (?, ?)", QVariantList{tile, key}))
        return error;
    return database.run("INSERT INTO map VALUES (?, ?, ?, ?)", QVariantList{id.level, id.column, rowFromSouth, key});
}

Error writeTiles(SqliteDatabase &database, StreetNetwork &streets, const QRectF &area)
{
    for (int level = MapTileID::coarsestLevel; level <= MapTileID::finestLevel; ++level) {
        const double width = MKMapSizeWorld / (1 << level);
        // The loops include the tile that holds the far edge, so tiles that are partly in the area
        // are written too. With tiles 100 wide, an area from 150 to 320 takes columns 1 to 3.
        for (int row = int(area.top() / width); row <= int(area.bottom() / width); ++row) {
            for (int column = int(area.left() / width); column <= int(area.right() / width); ++column) {
                const MapTileID id{level, column, row};
                if (Error error = writeTile(database, id, cutTile(streets, id).encoded()))
                    return error;
            }
        }
    }
    return {};
}

} // namespace

QByteArray offlineTiles(StreetNetwork &streets, const QRectF &area, const QString &name)
{
    const QTemporaryDir folder;
    const QString path = folder.filePath("tiles.mbtiles");
    SqliteDatabase database;
    Error error = database.open(path, SqliteDatabase::ReadWrite);
    if (!error) {
        // The journal mode keeps all content in the one file that is read at the end. A
        // write-ahead log could hold some of it in a second file.
        error = database.runScript(
            "PRAGMA journal_mode = DELETE;"
            "CREATE TABLE metadata (name TEXT, value TEXT);"
            "CREATE TABLE map (zoom_level INTEGER, tile_column INTEGER, tile_row INTEGER, tile_id TEXT);"
            "CREATE TABLE images (tile_data BLOB, tile_id TEXT);"
            "CREATE UNIQUE INDEX map_index ON map (zoom_level, tile_column, tile_row);"
            "CREATE UNIQUE INDEX images_id ON images (tile_id);"
            "CREATE VIEW tiles AS SELECT zoom_level, tile_column, tile_row, tile_data FROM map "
            "JOIN images USING (tile_id);");
    }
    if (!error) {
        // A single transaction spares SQLite a commit for each of the many inserts.
        error = database.transaction([&] {
            const Error failure = writeMetadata(database, area, name);
            return failure ? failure : writeTiles(database, streets, area);
        });
    }
    // The file is read only once the database has let go of it, and before the temporary folder is
    // deleted on return.
    database.close();
    if (error)
        qFatal("Can't write the offline tiles: %s", qPrintable(error.message()));
    return readFile(path);
}

QByteArray walkingGraph(StreetNetwork &streets, const QRectF &area, bool isJoined)
{
    constexpr double step = 400;
    std::vector<MapFeature> lines = streets.lines(area, MapFeature::Footpath, step);
    // Nobody walks along railways, and they have to go before the graph is built, or they would
    // become ways in it.
    std::erase_if(lines, [](const MapFeature &line) { return line.kind == MapFeature::Railway; });
    const StreetGraph graph(std::move(lines));

    QJsonObject nodes, ways;
    for (int way = 0; way < std::ssize(graph.ways()); ++way) {
        QJsonArray along;
        for (const int vertex : graph.verticesAlong(way)) {
            // A bare vertex number is shared by all ways through that vertex, so a route can turn
            // there. With the way in front, vertex 12 on ways 3 and 5 becomes the nodes 3/12 and
            // 5/12, and the ways are not connected.
            const QString id = isJoined ? QString::number(vertex) : QStringLiteral("%1/%2").arg(way).arg(vertex);
            along += id;
            const auto [latitude, longitude] = Shapes::coordinateOf(graph.vertices()[size_t(vertex)].position);
            // Six decimals of a degree of latitude are about 11 centimetres. A shared vertex is
            // inserted once for each way, with the same position.
            constexpr double precision = 1e6;
            nodes.insert(id,
                         QJsonObject{{"lat", std::round(latitude * precision) / precision},
                                     {"lon", std::round(longitude * precision) / precision}});
        }
        if (!along.isEmpty())
            ways.insert(QString::number(way), QJsonObject{{"id", way}, {"nds", along}});
    }
    return QJsonDocument({{"nodes", nodes}, {"ways", ways}}).toJson(QJsonDocument::Compact);
}
