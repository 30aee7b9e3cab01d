#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "Platform/Maps/MapGeometry.h"

// What the user can see of a map: it can't be moved beyond the area, nor zoomed beyond these levels.
struct MapLimits
{
    MKMapRect area = MKMapRectWorld;
    double farthestZoom = 0, closestZoom = 18;

    friend bool operator==(const MapLimits &, const MapLimits &) = default;
};

// The visible part of the map and its scale. The map wraps around horizontally.
struct MapCamera
{
    QSizeF size; // of the view
    MKMapPoint center{MKMapSizeWorld / 2, MKMapSizeWorld / 2};
    double scale = 0;   // view points per map point
    double heading = 0; // the direction at the top of the view, in degrees from north
    MapLimits limits = {};

    // The zoom level: the world is 256 * 2^zoom points wide.
    double zoom() const;
    int wholeZoom() const;

    QPointF pointFor(const MKMapPoint &place) const;
    MKMapPoint placeAt(const QPointF &point) const;
    // The smallest rectangle around everything visible.
    MKMapRect visibleRect() const;

    // Fits the whole rectangle inside the padding.
    MapCamera fitting(const MKMapRect &rect, const UIEdgeInsets &padding = {}) const;
    // Zooms around the given point.
    MapCamera zoomed(double factor, const QPointF &point) const;
    MapCamera moved(const QPointF &delta) const;
    // Limits zoom and position, so that the permitted area fills the view and no location appears twice.
    MapCamera clamped() const;

    friend bool operator==(const MapCamera &, const MapCamera &) = default;
};

MKMapRect mapRectForRegion(const MKCoordinateRegion &region);
MKCoordinateRegion regionForMapRect(const MKMapRect &rect);
