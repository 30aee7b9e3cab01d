/*
 * Turns a polyline's points into a painter path once, at construction.
 */
#include "Platform/MapView/Overlays/MKPolylineRenderer.h"

MKPolylineRenderer::MKPolylineRenderer(const std::shared_ptr<MKPolyline> &polyline) : MKOverlayPathRenderer(polyline)
{
    QPainterPath path;
    path.addPolygon(pointsOf(*polyline));
    setPath(path);
}
