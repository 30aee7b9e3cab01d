#pragma once

#include "Platform/MapServices/MapTile.h"
#include "Platform/MapView/MapCamera.h"
#include "Platform/Maps/MKMapType.h"

#include <QImage>
#include <QTransform>

#include <functional>
#include <memory>

struct MapStyle
{
    MKMapType type = MKMapType::Standard;
    bool showsPointsOfInterest = true;
    QString language = {}; // empty for no labels

    friend bool operator==(const MapStyle &, const MapStyle &) = default;
};

// Everything needed to render the map once.
struct MapScene
{
    struct Tile
    {
        MapTileID id;
        std::shared_ptr<const MapTile> content; // may be that of a coarser tile, until the right one has loaded
    };

    MapCamera camera;
    double screenScale = 1;
    MapStyle style;
    std::vector<Tile> tiles;

    // From the tile's map points to the image's points.
    QTransform transformFor(const MapTileID &id) const;
    // Renders in the background and completes on the main queue.
    void render(std::function<void(const QImage &)> completion) const;
};
