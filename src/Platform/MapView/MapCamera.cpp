#include "Platform/MapView/MapCamera.h"

#include <cmath>

static constexpr double widthAtZoom0 = 256;
static constexpr double closestZoom = 18;

double MapCamera::zoom() const
{
    return std::log2(scale * MKMapSizeWorld / widthAtZoom0);
}

int MapCamera::wholeZoom() const
{
    return int(std::floor(zoom() + 1e-6));
}

QPointF MapCamera::pointFor(const MKMapPoint &place) const
{
    const double eastward = std::remainder(place.x - center.x, MKMapSizeWorld);
    return QPointF(eastward, place.y - center.y) * scale + QPointF(size.width(), size.height()) / 2;
}

MKMapPoint MapCamera::placeAt(const QPointF &point) const
{
    return {center.x + (point.x() - size.width() / 2) / scale, center.y + (point.y() - size.height() / 2) / scale};
}

MKMapRect MapCamera::visibleRect() const
{
    const MKMapPoint corner = placeAt({});
    return {corner.x, corner.y, size.width() / scale, size.height() / scale};
}

MapCamera MapCamera::fitting(const MKMapRect &rect, const UIEdgeInsets &padding) const
{
    const QRectF room = inset(QRectF(QPointF(), size), padding);
    MapCamera camera = *this;
    camera.center = {rect.x + rect.width / 2, rect.y + rect.height / 2};
    camera.scale = std::min(std::max(room.width(), 1.0) / std::max(rect.width, 1.0),
                            std::max(room.height(), 1.0) / std::max(rect.height, 1.0));
    return camera.clamped().moved(room.center() - QPointF(size.width(), size.height()) / 2);
}

MapCamera MapCamera::zoomed(double factor, const QPointF &point) const
{
    const MKMapPoint fixed = placeAt(point);
    MapCamera camera = *this;
    camera.scale = scale * factor;
    camera.scale = camera.clamped().scale;
    const MKMapPoint there = camera.placeAt(point);
    camera.center.x += fixed.x - there.x;
    camera.center.y += fixed.y - there.y;
    return camera.clamped();
}

MapCamera MapCamera::moved(const QPointF &delta) const
{
    MapCamera camera = *this;
    camera.center = {center.x - delta.x() / scale, center.y - delta.y() / scale};
    return camera.clamped();
}

MapCamera MapCamera::clamped() const
{
    MapCamera camera = *this;
    const double farthest = std::max(size.width(), size.height()) / MKMapSizeWorld;
    camera.scale =
        std::clamp(scale, farthest, std::max(farthest, widthAtZoom0 * std::exp2(closestZoom) / MKMapSizeWorld));
    const double half = size.height() / 2 / camera.scale;
    camera.center.x = center.x - std::floor(center.x / MKMapSizeWorld) * MKMapSizeWorld;
    camera.center.y = std::clamp(center.y, half, std::max(half, MKMapSizeWorld - half));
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
    return {{(northWest.latitude + southEast.latitude) / 2, std::remainder(longitude, 360)},
            {northWest.latitude - southEast.latitude, southEast.longitude - northWest.longitude}};
}
