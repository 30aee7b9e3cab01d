#include "Platform/Maps/MapGeometry.h"

#include <algorithm>
#include <cmath>
#include <numbers>

using std::numbers::pi;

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
