/*
 * Renders the growing stroke with a line that looks equally wide at each zoom.
 */
#pragma once

#include "Platform/MapView/Overlays/MKOverlayRenderer.h"
#include "iPadUI/DrawOnMap/MapPath.h"

#include <QColor>

// Draws a stroke while it grows.
class MapPathView : public MKOverlayRenderer
{
public:
    MapPathView(const std::shared_ptr<MapPath> &path, const QColor &color)
        : MKOverlayRenderer(path), path_(*path), pathColor_(color)
    {
    }

    // In map points.
    static double lineWidthForZoomScale(double zoomScale) { return 10 / zoomScale; }

    void drawMapRect(const MKMapRect &mapRect, double zoomScale, QPainter &painter) override;

private:
    // Refers to the caller's path instead of copying it, so new points show at the next drawing.
    const MapPath &path_;
    const QColor pathColor_;
};
