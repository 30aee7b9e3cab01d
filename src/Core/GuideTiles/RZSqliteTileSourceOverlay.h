#pragma once

#include "Core/GuideTiles/MBTilesOverlay.h"

// Draws a city without a connection, from the tiles that were downloaded with its guide.
class RZSqliteTileSourceOverlay : public MBTilesOverlay
{
public:
    // Null if the file can't be opened or isn't an MBTiles database.
    static std::shared_ptr<RZSqliteTileSourceOverlay> open(const QString &path);

    void loadTileAtPath(const MKTileOverlayPath &path, Result result) override;

private:
    explicit RZSqliteTileSourceOverlay(std::shared_ptr<SqliteDatabase> database) : MBTilesOverlay(std::move(database))
    {
    }

    // Whether tiles were found and missed; each is reported once. Only the overlay's queue uses it.
    struct Usage
    {
        bool hasFoundTiles = false, hasMissedTiles = false;
        void track(bool isFound);
    };
    std::shared_ptr<Usage> usage_ = std::make_shared<Usage>();
};
