#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <vector>

// A line to walk along.
class WalkingRoute
{
public:
    // At least two points.
    explicit WalkingRoute(std::vector<CLLocationCoordinate2D> points) : points_(std::move(points)) {}

    const std::vector<CLLocationCoordinate2D> &points() const { return points_; }

    // In metres
    struct Progress
    {
        double fromRoute; // to the nearest place on it
        double remaining; // from there to the end
    };
    Progress progressAt(const CLLocationCoordinate2D &location) const;

private:
    std::vector<CLLocationCoordinate2D> points_;
};
