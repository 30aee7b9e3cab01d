/*
 * Converts map points to the overlay's coordinates by subtracting its bounding origin, and passes
 * redraw requests on through a callback.
 */
#include "Platform/MapView/Overlays/MKOverlayRenderer.h"

void MKOverlayRenderer::setAlpha(double alpha)
{
    alpha_ = alpha;
    setNeedsDisplay();
}

QPointF MKOverlayRenderer::pointForMapPoint(const MKMapPoint &point) const
{
    const MKMapRect bounds = overlay_->boundingMapRect();
    return {point.x - bounds.x, point.y - bounds.y};
}

QRectF MKOverlayRenderer::rectForMapRect(const MKMapRect &rect) const
{
    return {pointForMapPoint({rect.x, rect.y}), QSizeF(rect.width, rect.height)};
}

void MKOverlayRenderer::setNeedsDisplayInMapRect(const MKMapRect &rect)
{
    // No callback may be set yet, and then the request is dropped.
    if (invalidate_)
        invalidate_(rect);
}
