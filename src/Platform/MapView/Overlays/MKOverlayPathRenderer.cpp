/*
 * Draws the path that a subclass has set, in the overlay's own coordinates. Each style setter
 * requests a redraw.
 */
#include "Platform/MapView/Overlays/MKOverlayPathRenderer.h"

#include <QPainter>

void MKOverlayPathRenderer::setFillColor(const QColor &color)
{
    fillColor_ = color;
    setNeedsDisplay();
}

void MKOverlayPathRenderer::setStrokeColor(const QColor &color)
{
    strokeColor_ = color;
    setNeedsDisplay();
}

void MKOverlayPathRenderer::setLineWidth(double width)
{
    lineWidth_ = width;
    setNeedsDisplay();
}

QPolygonF MKOverlayPathRenderer::pointsOf(const MKMultiPoint &shape) const
{
    QPolygonF polygon;
    for (const MKMapPoint &point : shape.points())
        polygon << pointForMapPoint(point);
    return polygon;
}

QPen MKOverlayPathRenderer::pen(double zoomScale) const
{
    // The painter works in map points, so the width is divided by the scale: 3 view points at
    // scale 0.5 are 6 map points.
    return {strokeColor_, lineWidth_ / zoomScale, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin};
}

void MKOverlayPathRenderer::drawMapRect(const MKMapRect &, double zoomScale, QPainter &painter)
{
    // Filling comes first so that the stroke stays fully visible along the edge.
    if (fillColor_.isValid())
        painter.fillPath(path_, fillColor_);
    if (strokeColor_.isValid() && lineWidth_ > 0)
        painter.strokePath(path_, pen(zoomScale));
}
