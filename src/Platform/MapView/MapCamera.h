#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "Platform/Maps/MapGeometry.h"

// Which part of the world a view shows, and how large. The map goes on beyond its eastern and its western edge.
struct MapCamera
{
    QSizeF size; // of the view
    MKMapPoint center{MKMapSizeWorld / 2, MKMapSizeWorld / 2};
    double scale = 0; // points of the view for one of the map

    // How often the world has doubled since it was 256 points wide.
    double zoom() const;

    QPointF pointFor(const MKMapPoint &place) const;
    MKMapPoint placeAt(const QPointF &point) const;
    MKMapRect visibleRect() const;

    // The whole rectangle can be seen in what the padding leaves free.
    MapCamera fitting(const MKMapRect &rect, const UIEdgeInsets &padding = {}) const;
    // What the map shows at the point stays there.
    MapCamera zoomed(double factor, const QPointF &point) const;
    MapCamera moved(const QPointF &delta) const;
    // Nothing but map can be seen, neither too close nor the same place twice.
    MapCamera clamped() const;

    friend bool operator==(const MapCamera &, const MapCamera &) = default;
};

MKMapRect mapRectForRegion(const MKCoordinateRegion &region);
MKCoordinateRegion regionForMapRect(const MKMapRect &rect);
