#pragma once

#include "Platform/MapServices/MapFeature.h"

#include <QRectF>

#include <optional>
#include <vector>

// One of the 2^level by 2^level squares of the world, counted from the north-west. It holds the detail needed to show
// it 512 to 1,024 points wide.
struct MapTileID
{
    static constexpr int coarsestLevel = 10, finestLevel = 15;

    int level = coarsestLevel;
    int column = 0;
    int row = 0;

    bool isValid() const;
    QRectF rect() const; // in map points
    MapTileID parent() const { return {level - 1, column / 2, row / 2}; }

    friend auto operator<=>(const MapTileID &, const MapTileID &) = default;
    friend size_t qHash(const MapTileID &id, size_t seed = 0) { return qHashMulti(seed, id.level, id.column, id.row); }
};

// What the map service knows about one square. Features may extend beyond it.
struct MapTile
{
    std::vector<MapFeature> features; // sorted by kind

    // Rounds positions to whole map points.
    QByteArray encoded() const;
    // Returns nullopt if the data is not a complete tile.
    static std::optional<MapTile> decode(QByteArrayView data);
};
