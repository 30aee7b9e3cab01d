/*
 * Joins outline and holes into one path, where QPainterPath's default odd-even rule leaves the
 * holes unfilled.
 */
#include "Platform/MapView/Overlays/MKPolygonRenderer.h"

MKPolygonRenderer::MKPolygonRenderer(const std::shared_ptr<MKPolygon> &polygon) : MKOverlayPathRenderer(polygon)
{
    QPainterPath path;
    path.addPolygon(pointsOf(*polygon));
    // Closing makes the stroke join up.
    path.closeSubpath();
    for (const auto &hole : polygon->interiorPolygons()) {
        path.addPolygon(pointsOf(*hole));
        path.closeSubpath();
    }
    setPath(path);
}
