/*
 * Converts between degrees and map points, and computes distances and rectangles. The earth is
 * taken as a sphere with a single radius throughout. Only latitudes are clamped when projecting,
 * so a longitude beyond 180 gives a point outside the world's rectangle. Null rectangles are
 * recognised by an infinite origin, which the rectangle functions have to preserve.
 */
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
    // Rounding can push the haversine term slightly above 1 for opposite points, and the root of a
    // negative number would be NaN.
    return earthRadius * 2 * std::atan2(std::sqrt(a), std::sqrt(std::max(0.0, 1 - a)));
}

MKCoordinateRegion MKCoordinateRegionMakeWithDistance(const CLLocationCoordinate2D &center, double latitudinalMeters,
                                                      double longitudinalMeters)
{
    constexpr double metersPerDegree = 2 * pi * earthRadius / 360;
    // Degrees of longitude get shorter towards the poles: at 60 degrees the same distance spans
    // twice as many. The lower limit avoids a division by zero at the poles.
    const double shrinking = std::max(std::cos(center.latitude * pi / 180), 1e-6);
    return {center,
            {std::min(latitudinalMeters / metersPerDegree, 180.0),
             std::min(longitudinalMeters / metersPerDegree / shrinking, 360.0)}};
}

MKMapPoint MKMapPointForCoordinate(const CLLocationCoordinate2D &coordinate)
{
    // The first clamp keeps the tangent finite at the poles. The map ends near 85.05 degrees, so
    // it is the second clamp that sets the edge.
    const double latitude = std::clamp(coordinate.latitude, -89.9, 89.9) * pi / 180;
    const double north = std::clamp(std::asinh(std::tan(latitude)), -pi, pi);
    // Latitude 0, longitude 0 lands in the middle, at 134217728 for both x and y.
    return {(coordinate.longitude + 180) / 360 * MKMapSizeWorld, (1 - north / pi) / 2 * MKMapSizeWorld};
}

CLLocationCoordinate2D MKCoordinateForMapPoint(const MKMapPoint &point)
{
    const double north = (1 - 2 * point.y / MKMapSizeWorld) * pi;
    return {std::atan(std::sinh(north)) * 180 / pi, point.x / MKMapSizeWorld * 360 - 180};
}

double MKMetersBetweenMapPoints(const MKMapPoint &from, const MKMapPoint &to)
{
    return metersBetween(MKCoordinateForMapPoint(from), MKCoordinateForMapPoint(to));
}

double MKMetersPerMapPointAtLatitude(double latitude)
{
    // The length of the parallel divided by the map's width, about 0.149 metres at the equator.
    return 2 * pi * earthRadius * std::max(std::cos(latitude * pi / 180), 1e-6) / MKMapSizeWorld;
}

bool MKMapRectIsNull(const MKMapRect &rect)
{
    return std::isinf(rect.x) || std::isinf(rect.y);
}

MKMapPoint MKMapRectGetCenter(const MKMapRect &rect)
{
    return {rect.x + rect.width / 2, rect.y + rect.height / 2};
}

MKMapRect MKMapRectSpanning(const MKMapPoint &a, const MKMapPoint &b)
{
    return {std::min(a.x, b.x), std::min(a.y, b.y), std::abs(a.x - b.x), std::abs(a.y - b.y)};
}

MKMapRect MKMapRectInset(const MKMapRect &rect, double dx, double dy)
{
    // An inset of more than half the size leaves nothing. Null is tested too, as growing it would
    // give it a size.
    if (MKMapRectIsNull(rect) || rect.width < 2 * dx || rect.height < 2 * dy)
        return MKMapRectNull;
    return {rect.x + dx, rect.y + dy, rect.width - 2 * dx, rect.height - 2 * dy};
}

MKMapRect MKMapRectOffset(const MKMapRect &rect, double dx, double dy)
{
    return {rect.x + dx, rect.y + dy, rect.width, rect.height};
}

MKMapRect MKMapRectUnion(const MKMapRect &a, const MKMapRect &b)
{
    // The corners of a null rectangle are infinite and would make the union infinitely large.
    if (MKMapRectIsNull(a))
        return b;
    if (MKMapRectIsNull(b))
        return a;
    return MKMapRectSpanning({std::min(a.x, b.x), std::min(a.y, b.y)},
                             {std::max(a.x + a.width, b.x + b.width), std::max(a.y + a.height, b.y + b.height)});
}

bool MKMapRectContainsPoint(const MKMapRect &rect, const MKMapPoint &point)
{
    return point.x >= rect.x && point.x < rect.x + rect.width && point.y >= rect.y && point.y < rect.y + rect.height;
}

bool MKMapRectContainsRect(const MKMapRect &outer, const MKMapRect &inner)
{
    // Without the null test, a null rectangle would contain another one, since infinity equals
    // infinity.
    return !MKMapRectIsNull(outer) && inner.x >= outer.x && inner.x + inner.width <= outer.x + outer.width
        && inner.y >= outer.y && inner.y + inner.height <= outer.y + outer.height;
}

bool MKMapRectIntersectsRect(const MKMapRect &a, const MKMapRect &b)
{
    // Rectangles that only share an edge don't intersect. A null one fails because infinity is
    // less than no edge.
    return a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
}
