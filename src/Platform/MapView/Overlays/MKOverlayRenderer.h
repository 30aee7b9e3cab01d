#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/Maps/MKOverlay.h"

#include <QRectF>

class QPainter;

// Draws an overlay. Its coordinates are map points from the origin of the overlay's bounding rectangle. Main thread
// only.
class MKOverlayRenderer : public Object
{
public:
    explicit MKOverlayRenderer(std::shared_ptr<MKOverlay> overlay) : overlay_(std::move(overlay)) {}

    const std::shared_ptr<MKOverlay> &overlay() const { return overlay_; }
    // Applies to the finished drawing as a whole.
    double alpha() const { return alpha_; }
    void setAlpha(double alpha);

    QPointF pointForMapPoint(const MKMapPoint &point) const;
    QRectF rectForMapRect(const MKMapRect &rect) const;

    // If this is false, the map allocates no layer for the drawing.
    virtual bool canDrawMapRect(const MKMapRect & /*mapRect*/, double /*zoomScale*/) const { return true; }
    // The zoom scale is in view points per map point. The renderer has a transparent layer to itself, so it may clear
    // pixels.
    virtual void drawMapRect(const MKMapRect &mapRect, double zoomScale, QPainter &painter) = 0;
    void setNeedsDisplay() { setNeedsDisplayInMapRect(MKMapRectWorld); }
    void setNeedsDisplayInMapRect(const MKMapRect &rect);

private:
    friend class MapOverlayView;

    std::shared_ptr<MKOverlay> overlay_;
    double alpha_ = 1;
    std::function<void(const MKMapRect &)> invalidate_;
};
