/*
 * Sorts annotations into square cells whose indexes count from the map's origin, not from the
 * viewport's corner, and returns just the occupied cells.
 */
#include "UI/Maps/Clustering/RZMapGrid.h"

#include <map>

RZMapGrid::RZMapGrid(const MapViewport &viewport, double sideLength)
    : visibleRect_(viewport.visibleMapRect), side_(sideLength * viewport.mapPointsPerScreenPoint)
{
}

std::vector<RZMapGridRect> RZMapGrid::gridRects(const MapAnnotations &annotations) const
{
    if (side_ <= 0)
        return {};
    const auto cellAt = [this](const MKMapPoint &point) {
        // With a side of 400, x = 950 falls in column 2, which spans 800 to 1200. The row comes
        // first in the pair so that the map below iterates row by row.
        return std::pair(std::floor(point.y / side_), std::floor(point.x / side_));
    };
    const auto [firstRow, firstColumn] = cellAt({visibleRect_.x, visibleRect_.y});
    const auto [lastRow, lastColumn] =
        cellAt({visibleRect_.x + visibleRect_.width, visibleRect_.y + visibleRect_.height});

    std::map<std::pair<double, double>, MapAnnotations> members;
    for (const MapAnnotation &annotation : annotations) {
        const auto [row, column] = cellAt(mapPointNear(visibleRect_, annotation->mapPoint()));
        // Cells cut by the viewport's edge count in full, so an annotation just outside the view
        // can still be included.
        if (row >= firstRow && row <= lastRow && column >= firstColumn && column <= lastColumn)
            members[{row, column}].push_back(annotation);
    }

    std::vector<RZMapGridRect> cells;
    for (auto &[cell, inside] : members)
        cells.push_back({{cell.second * side_, cell.first * side_, side_, side_}, std::move(inside)});
    return cells;
}
