/*
 * Paints from the smallest circle outwards and remembers the previous one, so that each colour
 * fills only the band beyond it.
 */
#include "UI/PropertyMap/WalkingDistance/RZWalkingDistanceFromHotelOverlayRenderer.h"

#include <QPainter>
#include <QPainterPath>

void RZWalkingDistanceFromHotelOverlayRenderer::setHidden(bool hidden)
{
    if (std::exchange(isHidden_, hidden) != hidden)
        setNeedsDisplay();
}

void RZWalkingDistanceFromHotelOverlayRenderer::drawMapRect(const MKMapRect &, double zoomScale, QPainter &painter)
{
    // The pen's width below divides by the scale.
    if (isHidden_ || zoomScale <= 0)
        return;
    QPainterPath inner;
    for (const RZWalkingDistanceTimePoint &point : circles_.timePoints()) {
        QPainterPath circle;
        circle.addEllipse(rectForMapRect(circles_.boundingMapRectForTimePoint(point)));
        QPainterPath ring = circle;
        // Under the path's default odd-even rule the inner circle becomes a hole, so translucent
        // colours don't mix.
        ring.addPath(inner);
        painter.setOpacity(0.1);
        painter.fillPath(ring, point.color);
        painter.setOpacity(1);
        // Keeps the outline one point wide on screen: at a scale of 0.25 it is 4 units.
        painter.strokePath(circle, QPen(point.color, 1 / zoomScale));
        inner = circle;
    }
}
