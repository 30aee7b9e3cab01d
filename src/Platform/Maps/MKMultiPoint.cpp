/*
 * Computes the bounds of a list of points and projects paths without breaks.
 */
#include "Platform/Maps/MKMultiPoint.h"

#include <cmath>

MKMultiPoint::MKMultiPoint(std::vector<MKMapPoint> points) : points_(std::move(points))
{
    // Starts from the null rectangle, which remains if there are no points.
    for (const MKMapPoint &point : points_)
        boundingMapRect_ = MKMapRectUnion(boundingMapRect_, {point.x, point.y, 0, 0});
}

std::vector<MKMapPoint> mapPointsAlong(const std::vector<CLLocationCoordinate2D> &coordinates)
{
    std::vector<MKMapPoint> points;
    for (const CLLocationCoordinate2D &coordinate : coordinates) {
        MKMapPoint point = MKMapPointForCoordinate(coordinate);
        // After longitude 170, -170 is placed at 190, a step of 20 rather than -340.
        if (!points.empty())
            point.x = points.back().x + std::remainder(point.x - points.back().x, MKMapSizeWorld);
        points.push_back(point);
    }
    return points;
}
