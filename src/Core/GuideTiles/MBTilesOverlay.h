#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Maps/MKTileOverlay.h"

class SqliteDatabase;

// Draws a map from an MBTiles file, whose tiles are in the format of the map service.
class MBTilesOverlay : public MKTileOverlay
{
public:
    static inline const QString errorDomain = QStringLiteral("RZTileOverlayDomain");
    static constexpr int missingTile = 1;

    // Null if the file can't be opened or isn't an MBTiles database.
    static std::shared_ptr<MBTilesOverlay> open(const QString &path);

    // Completes on the overlay's queue. A file that can't be read gives neither data nor an error.
    void loadTileAtPath(const MKTileOverlayPath &path, Result result) override;

    // What the file says about itself. Without that, the levels are 0 and the area is null.
    int minimumLevel() const { return minimumLevel_; }
    int maximumLevel() const { return maximumLevel_; }
    const MKMapRect &area() const { return area_; }

protected:
    // Null if the file can't be used.
    static std::shared_ptr<SqliteDatabase> openDatabase(const QString &path);
    explicit MBTilesOverlay(std::shared_ptr<SqliteDatabase> database);

private:
    DispatchQueue queue_{"guides.tile_source"};
    std::shared_ptr<SqliteDatabase> database_;
    int minimumLevel_ = 0, maximumLevel_ = 0;
    MKMapRect area_ = MKMapRectNull;
};
