#include "Platform/Maps/MapGeometry.h"

#include <algorithm>
#include <cmath>
#include <numbers>

using std::numbers::pi;

static constexpr double earthRadius = 6371000;

double metersBetween(const CLLocationCoordinate2D &from, const CLLocationCoordinate2D &to)
{
    const auto radians = [](double degrees) { return degrees / 180 * pi; };
    const double northward = std::sin(radians(to.latitude - from.latitude) / 2);
    const double eastward = std::sin(radians(to.longitude - from.longitude) / 2);
    const double a =
        northward * northward + std::cos(radians(from.latitude)) * std::cos(radians(to.latitude)) * eastward * eastward;
    return earthRadius * 2 * std::atan2(std::sqrt(a), std::sqrt(std::max(0.0, 1 - a)));
}

MKCoordinateRegion MKCoordinateRegionMakeWithDistance(const CLLocationCoordinate2D &center, double latitudinalMeters,
                                                      double longitudinalMeters)
{
    constexpr double metersPerDegree = 2 * pi * earthRadius / 360;
    const double shrinking = std::max(std::cos(center.latitude * pi / 180), 1e-6);
    return {center,
            {std::min(latitudinalMeters / metersPerDegree, 180.0),
             std::min(longitudinalMeters / metersPerDegree / shrinking, 360.0)}};
}

MKMapPoint MKMapPointForCoordinate(const CLLocationCoordinate2D &coordinate)
{
    const double latitude = std::clamp(coordinate.latitude, -89.9, 89.9) * pi / 180;
    const double north = std::clamp(std::asinh(std::tan(latitude)), -pi, pi);
    return {(coordinate.longitude + 180) / 360 * MKMapSizeWorld, (1 - north / pi) / 2 * MKMapSizeWorld};
}

CLLocationCoordinate2D MKCoordinateForMapPoint(const MKMapPoint &point)
{
    const double north = (1 - 2 * point.y / MKMapSizeWorld) * pi;
    return {std::atan(std::sinh(north)) * 180 / pi, point.x / MKMapSizeWorld * 360 - 180};
}
