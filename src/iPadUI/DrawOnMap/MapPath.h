#pragma once

#include "Platform/Maps/MKOverlay.h"

#include <vector>

// The stroke that the user is drawing. Main thread only.
class MapPath : public MKOverlay
{
public:
    const std::vector<MKMapPoint> &points() const { return points_; }
    // Returns the rectangle of the new segment; null for the first point.
    MKMapRect addPoint(const MKMapPoint &point)
    {
        const MKMapRect segment = points_.empty() ? MKMapRectNull : MKMapRectSpanning(points_.back(), point);
        points_.push_back(point);
        return segment;
    }
    void reset() { points_.clear(); }

    // The stroke can go anywhere.
    MKMapRect boundingMapRect() const override { return MKMapRectWorld; }

private:
    std::vector<MKMapPoint> points_;
};
