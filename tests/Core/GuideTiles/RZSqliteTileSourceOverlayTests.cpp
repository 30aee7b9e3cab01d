/*
 * Reads map tiles from a SQLite file that the tests write themselves into a temporary folder.
 * Opening must give nothing for a file that is missing or is no tile database; once open, a tile
 * is found by column, row and level.
 */
#include "Core/GuideTiles/RZSqliteTileSourceOverlay.h"

#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/SqliteDatabase.h"

#include <gtest/gtest.h>

#include <QTemporaryDir>

#include <future>

namespace {

struct RZSqliteTileSourceOverlayTests : testing::Test
{
    std::pair<QByteArray, Error> load(const MKTileOverlayPath &path) const
    {
        // Blocks until the tile is delivered, whether on this thread or another. The result of
        // open() is used unchecked, so the file must hold valid tables.
        std::promise<std::pair<QByteArray, Error>> loaded;
        RZSqliteTileSourceOverlay::open(file)->loadTileAtPath(
            path, [&](const QByteArray &tile, const Error &error) { loaded.set_value({tile, error}); });
        return loaded.get_future().get();
    }
    void write(const QString &script)
    {
        SqliteDatabase database;
        // An error that converts to false means success, hence the negative checks.
        ASSERT_FALSE(database.open(file, SqliteDatabase::ReadWrite));
        ASSERT_FALSE(database.runScript(script));
    }

    const QTemporaryDir folder;
    // Built from the folder, which therefore has to be declared first.
    const QString file = folder.filePath("1.mbtiles");
};

} // namespace

TEST_F(RZSqliteTileSourceOverlayTests, LoadsTileByLevelColumnAndRow)
{
    write("CREATE TABLE map (zoom_level, tile_column, tile_row, tile_id);"
          "CREATE TABLE images (tile_id, tile_data);"
          "INSERT INTO map VALUES (14, 8000, 5000, 'a'); INSERT INTO images VALUES ('a', x'0102');");
    // The row is used as given. Counted from the other edge, as some tile sets do, it would be
    // 16383 - 5000 = 11383 and nothing would be found.
    EXPECT_EQ(load({8000, 5000, 14}).first, QByteArray("\1\2"));
    // With column and row swapped there is no such tile, which is reported as an error with empty
    // data.
    const auto [tile, error] = load({5000, 8000, 14});
    EXPECT_TRUE(tile.isEmpty() && error.is(RZSqliteTileSourceOverlay::errorDomain, 1));
}

TEST_F(RZSqliteTileSourceOverlayTests, DoesNotOpenMissingOrOtherFiles)
{
    EXPECT_FALSE(RZSqliteTileSourceOverlay::open(file));
    // SQLite can create a missing file on opening; here it must not.
    EXPECT_FALSE(QFile::exists(file));
    // A proper database without the tile tables is refused, and so is a file that is no database
    // at all.
    write("CREATE TABLE other (a);");
    EXPECT_FALSE(RZSqliteTileSourceOverlay::open(file));
    ASSERT_FALSE(replaceFile(file, "<html>"));
    EXPECT_FALSE(RZSqliteTileSourceOverlay::open(file));
}
