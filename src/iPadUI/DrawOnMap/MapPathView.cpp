/*
 * Draws the whole stroke as one polyline on each call, whichever rectangle is requested, with
 * round ends and corners.
 */
#include "iPadUI/DrawOnMap/MapPathView.h"

#include <QPainter>

void MapPathView::drawMapRect(const MKMapRect &, double zoomScale, QPainter &painter)
{
    QPolygonF line;
    for (const MKMapPoint &point : path_.points())
        line << pointForMapPoint(point);
    painter.setPen(QPen(pathColor_, lineWidthForZoomScale(zoomScale), Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter.drawPolyline(line);
}
