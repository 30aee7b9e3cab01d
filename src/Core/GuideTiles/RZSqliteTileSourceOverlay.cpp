#include "Core/GuideTiles/RZSqliteTileSourceOverlay.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Storage/SqliteDatabase.h"

static const QString tileQuery =
    QStringLiteral("SELECT tile_data FROM images WHERE tile_id IN "
                   "(SELECT tile_id FROM map WHERE zoom_level=?1 AND tile_column=?2 AND tile_row=?3)");

RZSqliteTileSourceOverlay::RZSqliteTileSourceOverlay(std::shared_ptr<SqliteDatabase> database)
    : database_(std::move(database))
{
    setGeometryFlipped(true);
}

std::shared_ptr<RZSqliteTileSourceOverlay> RZSqliteTileSourceOverlay::open(const QString &path)
{
    const auto database = std::make_shared<SqliteDatabase>();
    Error error = database->open(path, SqliteDatabase::ReadOnly);
    if (!error)
        database->rows(tileQuery, QVariantList{0, 0, 0}, &error);
    return error ? nullptr : std::shared_ptr<RZSqliteTileSourceOverlay>(new RZSqliteTileSourceOverlay(database));
}

void RZSqliteTileSourceOverlay::loadTileAtPath(const MKTileOverlayPath &path, Result result)
{
    queue_.async([path, result = std::move(result), database = database_, usage = usage_] {
        Error error;
        const QList<QVariantMap> rows = database->rows(tileQuery, QVariantList{path.z, path.x, path.y}, &error);
        usage->track(!rows.isEmpty());
        if (rows.isEmpty() && !error)
            result({}, Error(errorDomain, missingTile));
        else
            result(rows.value(0).value("tile_data").toByteArray(), {});
    });
}

void RZSqliteTileSourceOverlay::Usage::track(bool isFound)
{
    if (std::exchange(isFound ? hasFoundTiles : hasMissedTiles, true))
        return;
    const int goal = isFound ? 2 : 3;
    DispatchQueue::main().async([goal] { trackCustomGoal(goal, "guides_online_content_iphone"); });
}
