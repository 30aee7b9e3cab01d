#pragma once

#include "Platform/MapView/MapCamera.h"
#include "Platform/Storage/SqliteDatabase.h"

#include <QCache>
#include <QPainterPath>

inline const QColor mapWaterColor(0xaa, 0xd3, 0xea);

// Draws land, coasts and borders. Not thread-safe.
class MapAtlas
{
public:
    MapAtlas();

    QImage picture(const MapCamera &camera, double screenScale);

private:
    struct Level
    {
        double cell, step; // in degrees
    };
    // In map points
    struct Cell
    {
        QPainterPath land, coast, borders;
    };
    const Cell &cell(int level, int column, int row);

    SqliteDatabase database_;
    std::vector<Level> levels_;      // the coarsest first
    QCache<int, Cell> cells_{60000}; // cost in points
};
