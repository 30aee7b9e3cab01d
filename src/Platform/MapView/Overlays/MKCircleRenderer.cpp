/*
 * Takes the circle's outline once, as the ellipse that fills its bounding rectangle.
 */
#include "Platform/MapView/Overlays/MKCircleRenderer.h"

MKCircleRenderer::MKCircleRenderer(const std::shared_ptr<MKCircle> &circle) : MKOverlayPathRenderer(circle)
{
    QPainterPath path;
    path.addEllipse(rectForMapRect(circle->boundingMapRect()));
    setPath(path);
}
