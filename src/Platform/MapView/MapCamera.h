#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "Platform/Maps/MapGeometry.h"

// The visible part of the map and its scale. The map wraps around horizontally.
struct MapCamera
{
    QSizeF size; // of the view
    MKMapPoint center{MKMapSizeWorld / 2, MKMapSizeWorld / 2};
    double scale = 0; // view points per map point

    // The zoom level: the world is 256 * 2^zoom points wide.
    double zoom() const;
    int wholeZoom() const;

    QPointF pointFor(const MKMapPoint &place) const;
    MKMapPoint placeAt(const QPointF &point) const;
    MKMapRect visibleRect() const;

    // Fits the whole rectangle inside the padding.
    MapCamera fitting(const MKMapRect &rect, const UIEdgeInsets &padding = {}) const;
    // Zooms around the given point.
    MapCamera zoomed(double factor, const QPointF &point) const;
    MapCamera moved(const QPointF &delta) const;
    // Limits zoom and position, so that the map fills the view and no location appears twice.
    MapCamera clamped() const;

    friend bool operator==(const MapCamera &, const MapCamera &) = default;
};

MKMapRect mapRectForRegion(const MKCoordinateRegion &region);
MKCoordinateRegion regionForMapRect(const MKMapRect &rect);
