#pragma once

#include "Platform/MapView/Overlays/MKOverlayRenderer.h"
#include "Platform/Maps/MKMultiPoint.h"

#include <QColor>
#include <QPainterPath>

// Fills and strokes a path. Without a colour, that step is left out.
class MKOverlayPathRenderer : public MKOverlayRenderer
{
public:
    void setFillColor(const QColor &color);
    void setStrokeColor(const QColor &color);
    // In view points, at every zoom.
    void setLineWidth(double width);

    void drawMapRect(const MKMapRect &mapRect, double zoomScale, QPainter &painter) override;

protected:
    using MKOverlayRenderer::MKOverlayRenderer;

    QPolygonF pointsOf(const MKMultiPoint &shape) const;
    void setPath(const QPainterPath &path) { path_ = path; }

private:
    QPen pen(double zoomScale) const;

    QPainterPath path_;
    QColor fillColor_, strokeColor_;
    double lineWidth_ = 1;
};
