#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Maps/MKTileOverlay.h"

class SqliteDatabase;

// Draws a city without a connection, from the tiles that were downloaded with its guide (an MBTiles file).
class RZSqliteTileSourceOverlay : public MKTileOverlay
{
public:
    static inline const QString errorDomain = QStringLiteral("RZTileOverlayDomain");
    static constexpr int missingTile = 1;

    // Null if the file can't be opened or isn't an MBTiles database.
    static std::shared_ptr<RZSqliteTileSourceOverlay> open(const QString &path);

    // Completes on the overlay's queue. A file that can't be read gives neither data nor an error.
    void loadTileAtPath(const MKTileOverlayPath &path, Result result) override;

private:
    explicit RZSqliteTileSourceOverlay(std::shared_ptr<SqliteDatabase> database);

    // Whether tiles were found and missed; each is reported once. Only the queue uses it.
    struct Usage
    {
        bool hasFoundTiles = false, hasMissedTiles = false;
        void track(bool isFound);
    };

    DispatchQueue queue_{"guides.tile_source"};
    std::shared_ptr<SqliteDatabase> database_;
    std::shared_ptr<Usage> usage_ = std::make_shared<Usage>();
};
