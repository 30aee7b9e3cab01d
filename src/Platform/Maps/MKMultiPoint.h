#pragma once

#include "Platform/Maps/MKOverlay.h"

#include <vector>

// An immutable shape made of points.
class MKMultiPoint : public MKOverlay
{
public:
    explicit MKMultiPoint(std::vector<MKMapPoint> points);

    const std::vector<MKMapPoint> &points() const { return points_; }
    MKMapRect boundingMapRect() const override { return boundingMapRect_; }

private:
    std::vector<MKMapPoint> points_;
    MKMapRect boundingMapRect_ = MKMapRectNull;
};

// The map points of a path. Each step takes the shorter way around the world, so a path that crosses the 180th meridian
// continues beyond the map's edge.
std::vector<MKMapPoint> mapPointsAlong(const std::vector<CLLocationCoordinate2D> &coordinates);
