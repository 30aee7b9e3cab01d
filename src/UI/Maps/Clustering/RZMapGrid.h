#pragma once

#include "UI/Maps/Clustering/MapViewport.h"

// A grid cell and the annotations in it.
struct RZMapGridRect
{
    MKMapRect mapRect;
    MapAnnotations annotations;
};

// Square cells over the visible part of a map. They are aligned to the map, so they stay in place while it is panned.
class RZMapGrid
{
public:
    // The side length is in screen points. Without a positive one, the grid has no cells.
    RZMapGrid(const MapViewport &viewport, double sideLength);

    // The cells that hold any of the annotations, row by row from the north-west.
    std::vector<RZMapGridRect> gridRects(const MapAnnotations &annotations) const;

private:
    MKMapRect visibleRect_;
    double side_; // in map points
};
