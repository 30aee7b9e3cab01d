/*
 * Does the arithmetic between regions in degrees and rectangles in map points. Fitting,
 * containment and projection treat longitudes as a circle, so the 180th meridian is no border
 * there. A region is first fitted around some places, and can then be turned into the part of the
 * map that a view shows around its insets. The only state is the cached pair of latitude limits.
 */
#include "Core/Support/GeographicHelpers.h"

#include <algorithm>
#include <cmath>

// To the range [-180, 180).
static double normalisedLongitude(double longitude)
{
    // std::fmod keeps the sign of its first argument: 190 leaves 10 and becomes -170, while -190
    // leaves -10 and needs the other branch to become 170.
    const double turned = std::fmod(longitude + 180, 360);
    return turned < 0 ? turned + 180 : turned - 180;
}

double haversineDistanceKm(const CLLocationCoordinate2D &from, const CLLocationCoordinate2D &to)
{
    return metersBetween(from, to) / 1000;
}

bool coordinateRegionsAreEqual(const MKCoordinateRegion &a, const MKCoordinateRegion &b)
{
    // The tolerance in degrees absorbs rounding. Longitudes are compared as they stand, so centres
    // at 180 and -180 count as different.
    const auto isSame = [](double x, double y) { return std::abs(x - y) < 1e-7; };
    return isSame(a.center.latitude, b.center.latitude) && isSame(a.center.longitude, b.center.longitude)
        && isSame(a.span.latitudeDelta, b.span.latitudeDelta) && isSame(a.span.longitudeDelta, b.span.longitudeDelta);
}

bool coordinateRegionContainsCoordinate(const MKCoordinateRegion &region, const CLLocationCoordinate2D &coordinate)
{
    const double northward = std::abs(coordinate.latitude - region.center.latitude);
    // From 179 to -179 the difference is 358 degrees, so the shorter way round, 360 - 358 = 2, is
    // what counts below.
    const double eastward = std::abs(std::fmod(coordinate.longitude - region.center.longitude, 360));
    return 2 * northward < region.span.latitudeDelta
        && 2 * std::min(eastward, 360 - eastward) < region.span.longitudeDelta;
}

MKCoordinateRegion coordinateRegionFittingCoordinateValues(std::vector<CLLocationCoordinate2D> coordinates,
                                                           const MKCoordinateRegion &defaultRegion, double minimumSpan,
                                                           double margin)
{
    if (coordinates.empty())
        return defaultRegion;
    for (CLLocationCoordinate2D &coordinate : coordinates)
        coordinate.longitude = normalisedLongitude(coordinate.longitude);
    std::ranges::sort(coordinates, {}, &CLLocationCoordinate2D::longitude);

    // The region starts after the widest gap; coordinates west of it wrap around.
    auto westernmost = coordinates.begin();
    double widestGap = 0;
    // The first gap is the one across the 180th meridian, from the easternmost coordinate. For 170
    // and -170 the gaps are -170 + 190 = 20 and 170 + 170 = 340, so 170 becomes the western end,
    // -170 becomes 190, and the region spans 20 degrees.
    double previous = coordinates.back().longitude - 360;
    for (auto coordinate = coordinates.begin(); coordinate != coordinates.end(); ++coordinate) {
        const double gap = coordinate->longitude - std::exchange(previous, coordinate->longitude);
        if (gap > widestGap) {
            widestGap = gap;
            westernmost = coordinate;
        }
    }
    for (auto coordinate = coordinates.begin(); coordinate != westernmost; ++coordinate)
        coordinate->longitude += 360;

    const auto [south, north] = std::ranges::minmax(coordinates, {}, &CLLocationCoordinate2D::latitude);
    const auto [west, east] = std::ranges::minmax(coordinates, {}, &CLLocationCoordinate2D::longitude);
    // The margin is added once to the whole span, not on each side. The centre is normalised again
    // because wrapped longitudes can exceed 180.
    return {{(south.latitude + north.latitude) / 2, normalisedLongitude((west.longitude + east.longitude) / 2)},
            {std::max(minimumSpan, north.latitude - south.latitude + margin),
             std::max(minimumSpan, east.longitude - west.longitude + margin)}};
}

MKCoordinateRegion coordinateRegionFittingTwoCoordinates(const CLLocationCoordinate2D &a,
                                                         const CLLocationCoordinate2D &b, double minimumSpan)
{
    return coordinateRegionFittingCoordinateValues({a, b}, {}, minimumSpan, 0);
}

MKMapRect mapRectFittingCoordinateRegionInViewSize(const MKCoordinateRegion &region, const QSizeF &viewSize,
                                                   const UIEdgeInsets &insets, double maximumScale)
{
    const double longitude = normalisedLongitude(region.center.longitude);
    // A tall region may reach past the ends of the map, so its edges are clamped before they are
    // projected.
    const auto [southEnd, northEnd] = worldMapLatitudeLimits();
    const double halfSpan = region.span.latitudeDelta / 2;
    const MKMapPoint north =
        MKMapPointForCoordinate({std::clamp(region.center.latitude + halfSpan, southEnd, northEnd), longitude});
    const MKMapPoint south =
        MKMapPointForCoordinate({std::clamp(region.center.latitude - halfSpan, southEnd, northEnd), longitude});
    const double width = std::abs(region.span.longitudeDelta * MKMapSizeWorld / 360);
    const double height = std::abs(south.y - north.y);
    const double top = std::min(north.y, south.y);

    const QRectF free = inset(QRectF({}, viewSize), insets);
    // With no free area, the divisions below would have no usable divisor, so the region's own
    // rectangle is the result.
    if (viewSize.isEmpty() || free.isEmpty())
        return {north.x - width / 2, top, width, height};
    // Map points per point of the view; the tighter direction decides. A height of 1000 in 500
    // needs 2 and a width of 900 in 300 needs 3, so 3 is taken. The maximum wins over fitting, so
    // a large region may be cut off.
    const double scale = std::min(maximumScale, std::max(height / free.height(), width / free.width()));
    // Puts the region's centre at the centre of the free area. If that lies 250 points from the
    // view's left edge and the scale is 3, the rectangle starts 750 map points further west.
    return {north.x - free.center().x() * scale, top + height / 2 - free.center().y() * scale, viewSize.width() * scale,
            viewSize.height() * scale};
}

std::pair<double, double> worldMapLatitudeLimits()
{
    // Map points count y southwards, so the bottom edge gives the southern limit. It must come
    // first, as std::clamp needs the lower bound before the upper one.
    static const std::pair limits(MKCoordinateForMapPoint({0, MKMapSizeWorld}).latitude,
                                  MKCoordinateForMapPoint({0, 0}).latitude);
    return limits;
}
