/*
 * Converts between map points and points of a view, and derives new cameras from existing ones.
 * fitting(), zoomed() and moved() change a copy and finish with clamped(), which holds scale and
 * centre within the limits. The scale is view points per map point and is settled before the
 * centre, because distances on the screen are divided by it. The two functions at the end
 * translate between regions and map rectangles.
 */
#include "Platform/MapView/MapCamera.h"

#include <QTransform>

#include <cmath>

static double scaleAtZoom(double zoom)
{
    // The world is 256 points wide at zoom 0 and doubles with each level: 2048 at zoom 3.
    return 256 * std::exp2(zoom) / MKMapSizeWorld;
}

static QPointF turned(const QPointF &vector, double degrees)
{
    return degrees == 0 ? vector : QTransform().rotate(degrees).map(vector);
}

double MapCamera::zoom() const
{
    return std::log2(scale / scaleAtZoom(0));
}

int MapCamera::wholeZoom() const
{
    // Rounding can make zoom 3 come out as 2.9999999999, which floor alone would turn into 2.
    return int(std::floor(zoom() + 1e-6));
}

QPointF MapCamera::pointFor(const MKMapPoint &place) const
{
    // Takes the copy of the world nearest to the centre: a place 0.9 worlds east appears 0.1
    // worlds west.
    const double eastward = std::remainder(place.x - center.x, MKMapSizeWorld);
    return turned(QPointF(eastward, place.y - center.y) * scale, -heading) + QPointF(size.width(), size.height()) / 2;
}

MKMapPoint MapCamera::placeAt(const QPointF &point) const
{
    const QPointF offset = turned(point - QPointF(size.width(), size.height()) / 2, heading);
    return {center.x + offset.x() / scale, center.y + offset.y() / scale};
}

MKMapRect MapCamera::visibleRect() const
{
    const QRectF covered = QTransform().rotate(heading).mapRect(QRectF({}, size));
    const double width = covered.width() / scale, height = covered.height() / scale;
    return {center.x - width / 2, center.y - height / 2, width, height};
}

MapCamera MapCamera::fitting(const MKMapRect &rect, const UIEdgeInsets &padding) const
{
    const QRectF room = inset(QRectF(QPointF(), size), padding);
    MapCamera camera = *this;
    camera.center = MKMapRectGetCenter(rect);
    // The lower limit of 1 avoids dividing by zero for a single place; clamped() then reduces the
    // huge scale.
    camera.scale = std::min(std::max(room.width(), 1.0) / std::max(rect.width, 1.0),
                            std::max(room.height(), 1.0) / std::max(rect.height, 1.0));
    return camera.clamped().moved(room.center() - QPointF(size.width(), size.height()) / 2);
}

MapCamera MapCamera::zoomed(double factor, const QPointF &point) const
{
    const MKMapPoint fixed = placeAt(point);
    MapCamera camera = *this;
    camera.scale = scale * factor;
    // Limited before the shift is measured; otherwise the map would slide at the closest zoom
    // although its scale no longer changes.
    camera.scale = camera.clamped().scale;
    const MKMapPoint there = camera.placeAt(point);
    camera.center.x += fixed.x - there.x;
    camera.center.y += fixed.y - there.y;
    return camera.clamped();
}

MapCamera MapCamera::moved(const QPointF &delta) const
{
    MapCamera camera = *this;
    const QPointF offset = turned(delta, heading);
    // The content follows delta, so the centre goes the other way: 10 points right at scale 0.5 is
    // 20 map points west when north is up.
    camera.center = {center.x - offset.x() / scale, center.y - offset.y() / scale};
    return camera.clamped();
}

MapCamera MapCamera::clamped() const
{
    const MKMapRect &area = limits.area;
    MapCamera camera = *this;
    const double farthest =
        std::max({size.width() / area.width, size.height() / area.height, scaleAtZoom(limits.farthestZoom)});
    // `farthest` is the smallest scale at which the area fills the view both ways. For a tiny area
    // it wins over the closest zoom, which also keeps the limits in the order std::clamp requires.
    camera.scale = std::clamp(scale, farthest, std::max(farthest, scaleAtZoom(limits.closestZoom)));

    const auto clampedTo = [](double value, double start, double length, double half) {
        return std::clamp(value, start + half, std::max(start + half, start + length - half));
    };
    const double halfWidth = size.width() / 2 / camera.scale, halfHeight = size.height() / 2 / camera.scale;
    const double middle = area.x + area.width / 2;
    camera.center.x = middle + std::remainder(center.x - middle, MKMapSizeWorld);
    // Only an area narrower than the world stops sideways movement; otherwise the centre just
    // wraps round.
    if (area.width < MKMapSizeWorld)
        camera.center.x = clampedTo(camera.center.x, area.x, area.width, halfWidth);
    camera.center.y = clampedTo(center.y, area.y, area.height, halfHeight);
    return camera;
}

MKMapRect mapRectForRegion(const MKCoordinateRegion &region)
{
    const auto &[center, span] = region;
    const MKMapPoint northWest =
        MKMapPointForCoordinate({center.latitude + span.latitudeDelta / 2, center.longitude - span.longitudeDelta / 2});
    const MKMapPoint southEast =
        MKMapPointForCoordinate({center.latitude - span.latitudeDelta / 2, center.longitude + span.longitudeDelta / 2});
    return {northWest.x, northWest.y, southEast.x - northWest.x, southEast.y - northWest.y};
}

MKCoordinateRegion regionForMapRect(const MKMapRect &rect)
{
    const CLLocationCoordinate2D northWest = MKCoordinateForMapPoint({rect.x, rect.y});
    const CLLocationCoordinate2D southEast = MKCoordinateForMapPoint({rect.x + rect.width, rect.y + rect.height});
    const double longitude = (northWest.longitude + southEast.longitude) / 2;
    // The latitude is halfway between the edges' latitudes, not the one at the rectangle's middle,
    // so the centre plus and minus half the span gives the edges back.
    return {{(northWest.latitude + southEast.latitude) / 2, std::remainder(longitude, 360)},
            {northWest.latitude - southEast.latitude, southEast.longitude - northWest.longitude}};
}
