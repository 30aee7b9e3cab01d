/*
 * Adds to the tile loading of MBTilesOverlay a note of whether tiles were found or missed, then
 * hands the result on unchanged.
 */
#include "Core/GuideTiles/RZSqliteTileSourceOverlay.h"

#include "Core/Tracking/RZFlatExperimentsController.h"

std::shared_ptr<RZSqliteTileSourceOverlay> RZSqliteTileSourceOverlay::open(const QString &path)
{
    const auto database = openDatabase(path);
    return database ? std::shared_ptr<RZSqliteTileSourceOverlay>(new RZSqliteTileSourceOverlay(database)) : nullptr;
}

void RZSqliteTileSourceOverlay::loadTileAtPath(const MKTileOverlayPath &path, Result result)
{
    const auto loaded = [result = std::move(result), usage = usage_](const QByteArray &tile, const Error &error) {
        // An empty tile counts as missed, also after a read error.
        usage->track(!tile.isEmpty());
        result(tile, error);
    };
    MBTilesOverlay::loadTileAtPath(path, loaded);
}

void RZSqliteTileSourceOverlay::Usage::track(bool isFound)
{
    // The exchange sets the flag and returns its former value, so the first found tile sends goal
    // 2, the first missed one goal 3, and later ones nothing.
    if (std::exchange(isFound ? hasFoundTiles : hasMissedTiles, true))
        return;
    const int goal = isFound ? 2 : 3;
    DispatchQueue::main().async([goal] { trackCustomGoal(goal, "guides_online_content_iphone"); });
}
