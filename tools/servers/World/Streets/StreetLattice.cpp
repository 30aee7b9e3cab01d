/*
 * Places the nodes of the lattice in plan points and maps between these and map points. Nodes and
 * bends depend only on the seed and the position, so a part of the world comes out the same
 * whichever area is asked for. bent() goes from plan to map directly, while straightened() has to
 * search for the way back.
 */
#include "servers/World/Streets/StreetLattice.h"

#include "servers/World/Streets/Shapes.h"
#include "servers/World/WorldRandom.h"

#include <QRect>

#include <algorithm>

double StreetLattice::windingAt(const QPointF &point)
{
    const double longitude = point.x() / MKMapSizeWorld * 360 - 180;
    // Rises from 0.14 to 1 over a few degrees of longitude: 0.5 at 34 west and at 109 east, and 1
    // between 28 west and 103 east.
    return std::clamp(std::min(longitude + 40, 115 - longitude) / 12, 0.14, 1.0);
}

QPointF StreetLattice::node(const QPoint &index) const
{
    const quint64 column = WorldRandom::seed(seed_, quint64(index.x()));
    const quint64 row = WorldRandom::seed(~seed_, quint64(index.y()));
    // A whole column shares its sideways shift and a whole row its vertical one, so main roads
    // stay continuous lines. With its own offset, a node moves by at most 0.28 of the spacing, so
    // neighbours can't change places.
    const QPointF lineOffset(WorldRandom(column).between(-1, 1), WorldRandom(row).between(-1, 1));
    WorldRandom rng(column ^ row);
    const QPointF nodeOffset{rng.between(-1, 1), rng.between(-1, 1)};
    const QPointF regular = index;
    return (regular + lineOffset * 0.17 + nodeOffset * 0.11 * windingAt(regular * spacing)) * spacing;
}

QPolygonF StreetLattice::cell(const QPoint &index) const
{
    return {node(index), node(index + QPoint(1, 0)), node(index + QPoint(1, 1)), node(index + QPoint(0, 1))};
}

QPoint StreetLattice::cellAt(const QPointF &planPoint) const
{
    // Rounding after taking off a half finds the cell of a regular lattice. As nodes are shifted,
    // the point may be in a neighbour, so these are tried too.
    const QPoint guess = (planPoint / spacing - QPointF(0.5, 0.5)).toPoint();
    for (const int down : {0, -1, 1}) {
        for (const int right : {0, -1, 1}) {
            if (cell(guess + QPoint(right, down)).containsPoint(planPoint, Qt::OddEvenFill))
                return guess + QPoint(right, down);
        }
    }
    return guess;
}

QRect StreetLattice::cellsAround(const QRectF &area) const
{
    QPolygonF outline = Shapes::subdivided(area, spacing / 2);
    for (QPointF &point : outline)
        point = straightened(point) / spacing;
    constexpr double nodeOffset = 0.4;
    return outline.boundingRect().adjusted(-nodeOffset, -nodeOffset, nodeOffset, nodeOffset).toAlignedRect();
}

QPointF StreetLattice::bent(const QPointF &planPoint) const
{
    // The slopes of the three waves add up to less than 1, so the plane never folds over.
    const QPointF sweep = Shapes::noiseVector(seed_, planPoint, 7 * spacing) * 1.15;
    // A wave's slope is at most 3 times its strength divided by its length: 0.49, 0.3 and 0.14
    // here, 0.93 together. Stronger or shorter waves could break that limit.
    const QPointF curves = Shapes::noiseVector(seed_ + 1, planPoint, 2.2 * spacing) * 0.22
        + Shapes::noiseVector(seed_ + 2, planPoint, 0.6 * spacing) * 0.028;
    const double winding = windingAt(planPoint);
    return planPoint + (sweep * std::max(winding, 0.55) + curves * winding) * spacing;
}

QPolygonF StreetLattice::bent(const QPolygonF &polyline, double step) const
{
    QPolygonF points = Shapes::subdivided(polyline, step);
    for (QPointF &point : points)
        point = bent(point);
    return points;
}

QPointF StreetLattice::straightened(const QPointF &mapPoint) const
{
    QPointF point = mapPoint;
    // Moving back by the error brings the point closer each time because the slopes stay below 1.
    // The result is approximate, usually within 4 map points.
    for (int attempt = 0; attempt < 30; ++attempt) {
        const QPointF error = bent(point) - mapPoint;
        if (error.manhattanLength() < 4)
            break;
        point -= error;
    }
    return point;
}
