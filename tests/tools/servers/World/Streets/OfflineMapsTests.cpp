/*
 * Checks the two forms in which the streets of a world can be used offline, map tiles in an SQLite
 * database and a graph for walking. Both are built for one square around Lisbon. The tiles are
 * compared with what cutTile() gives for the same place, while the graph is walked through to see
 * how much of it hangs together.
 */
#include "servers/World/Streets/OfflineMaps.h"

#include "servers/World/Streets/Shapes.h"
#include "servers/World/Streets/StreetTiles.h"
#include "servers/World/World.h"

#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/SqliteDatabase.h"

#include <gtest/gtest.h>

#include <QJsonDocument>
#include <QTemporaryDir>

namespace {

struct OfflineMapsTests : testing::Test
{
    World world{1};
    const QRectF area = Shapes::squareAround(Shapes::pointFor({38.717, -9.133}), 8000);
};

} // namespace

TEST_F(OfflineMapsTests, TilesAreThoseOfTheOnlineMapWithRowsFromTheSouth)
{
    const QTemporaryDir folder;
    const QString path = folder.filePath("lisbon.mbtiles");
    ASSERT_FALSE(replaceFile(path, offlineTiles(world.streets(), area, "Lisbon")));
    SqliteDatabase database;
    ASSERT_FALSE(database.open(path, SqliteDatabase::ReadOnly));
    constexpr MapTileID lisbon{15, 15552, 12555};
    // Rows are counted from the south here but from the north in MapTileID, so the row is
    // mirrored: level 15 has 32768 rows, and 12555 becomes 32767 - 12555 = 20212.
    const auto rows =
        database.rows("SELECT tile_data FROM tiles WHERE zoom_level = ? AND tile_column = ? AND tile_row = ?",
                      QVariantList{lisbon.level, lisbon.column, (1 << lisbon.level) - 1 - lisbon.row});
    ASSERT_EQ(rows.size(), 1);
    EXPECT_EQ(rows[0]["tile_data"].toByteArray(), cutTile(world.streets(), lisbon).encoded());
}

TEST_F(OfflineMapsTests, WalkingGraphConnectsNearlyAllStreets)
{
    const QVariantMap graph = QJsonDocument::fromJson(walkingGraph(world.streets(), area)).toVariant().toMap();
    const QVariantMap nodes = graph["nodes"].toMap();
    QMap<QString, QStringList> neighbours;
    for (const QVariant &way : graph["ways"].toMap()) {
        const QStringList along = way.toMap()["nds"].toStringList();
        for (qsizetype i = 1; i < along.size(); ++i) {
            ASSERT_TRUE(nodes.contains(along[i]));
            neighbours[along[i]] += along[i - 1];
            neighbours[along[i - 1]] += along[i];
        }
    }
    ASSERT_GT(neighbours.size(), 500);
    const auto reachableFrom = [&](const QString &start) {
        QSet<QString> reached{start};
        QStringList open{start};
        while (!open.isEmpty()) {
            for (const QString &next : neighbours[open.takeLast()]) {
                if (!reached.contains(next)) {
                    reached += next;
                    open += next;
                }
            }
        }
        return reached.size();
    };
    qsizetype most = 0;
    // One start could lie in a small part cut off from the rest, so five are tried, spread over
    // the nodes (0, 200, 400, 600 and 800 of 1000), and the largest reach counts.
    for (qsizetype i = 0; i < 5; ++i)
        most = std::max(most, reachableFrom(std::next(neighbours.keyBegin(), i * neighbours.size() / 5).operator*()));
    EXPECT_GT(most, neighbours.size() * 9 / 10);
}
