#pragma once

#include <QLineF>
#include <QPolygonF>

// The sea within some area, as outlines in map points that combine by the odd-even rule.
struct Waters
{
    QList<QPolygonF> outlines;

    Waters within(const QRectF &area) const;
    bool contains(const QPointF &point) const;
    // The pieces of a polyline that are on land. Those that were cut end on the shore.
    QList<QPolygonF> dryPieces(const QPolygonF &polyline) const;

private:
    std::vector<QPointF> shoreCrossings(const QLineF &segment) const;
};
