#pragma once

#include "Platform/MapView/Ground/MapPalette.h"
#include "Platform/MapView/MapCamera.h"
#include "Platform/Storage/SqliteDatabase.h"

#include <QCache>
#include <QPainterPath>

// Draws land, coasts and borders. Not thread-safe.
class MapAtlas
{
public:
    MapAtlas();

    // Covers the whole image.
    void paintLand(QPainter &painter, const MapCamera &camera, const MapPalette &palette);
    void paintBorders(QPainter &painter, const MapCamera &camera, const MapPalette &palette);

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
    void paintPaths(QPainter &painter, const MapCamera &camera, QPainterPath Cell::*kind);
    void paintLines(QPainter &painter, const MapCamera &camera, QPainterPath Cell::*kind, const QColor &color,
                    double width);

    SqliteDatabase database_;
    std::vector<Level> levels_;      // the coarsest first
    QCache<int, Cell> cells_{60000}; // cost in points
};
