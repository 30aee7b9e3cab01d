/*
 * Captures a map view's visible rectangle and scale, and finds annotations in a resized rectangle
 * even where it crosses the 180th meridian.
 */
#include "UI/Maps/Clustering/MapViewport.h"

#include "Platform/MapView/MKMapView.h"

MapViewport MapViewport::of(const MKMapView &mapView)
{
    const MKMapRect rect = mapView.visibleMapRect();
    // A view without a size gets scale 0 instead of a division by zero, and RZMapGrid then makes
    // no cells.
    return {rect, mapView.bounds().isEmpty() ? 0 : rect.width / mapView.bounds().width()};
}

MKMapPoint mapPointNear(const MKMapRect &rect, const MKMapPoint &point)
{
    // With the centre at 0.95 worlds and the point at 0.05, the difference of 0.9 rounds to 1 and
    // the point moves to 1.05.
    const double worlds = std::round((MKMapRectGetCenter(rect).x - point.x) / MKMapSizeWorld);
    return {point.x + worlds * MKMapSizeWorld, point.y};
}

MapAnnotations annotationsInInsetMapRect(const MapAnnotationSet &annotations, const MKMapRect &rect, double fraction)
{
    const MKMapRect area = MKMapRectInset(rect, rect.width * fraction, rect.height * fraction);
    MapAnnotations inside;
    for (const MapAnnotation &annotation : annotations) {
        if (MKMapRectContainsPoint(area, mapPointNear(area, annotation->mapPoint())))
            inside.push_back(annotation);
    }
    return inside;
}
