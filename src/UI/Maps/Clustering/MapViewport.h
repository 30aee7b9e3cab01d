#pragma once

#include "UI/Maps/Clustering/RZHotelsMapAnnotation.h"

class MKMapView;

// What a map view shows, as a value that other threads can use.
struct MapViewport
{
    static MapViewport of(const MKMapView &mapView);

    MKMapRect visibleMapRect;
    double mapPointsPerScreenPoint = 0;
};

// The map repeats beyond the 180th meridian. Returns the copy of the point that is nearest to the rectangle.
MKMapPoint mapPointNear(const MKMapRect &rect, const MKMapPoint &point);

// Insets each side by a fraction of the rectangle's size; a negative fraction grows it.
MapAnnotations annotationsInInsetMapRect(const MapAnnotationSet &annotations, const MKMapRect &rect, double fraction);
