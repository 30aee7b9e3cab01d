/*
 * Answers questions about the sea with the odd-even rule: whether a point is wet, which parts of a
 * line are dry, and what remains of the sea in a smaller area. An island is simply another outline
 * inside the sea's.
 */
#include "servers/World/Streets/Waters.h"

#include "servers/World/Streets/Shapes.h"

#include <algorithm>

Waters Waters::within(const QRectF &area) const
{
    Waters part;
    for (const QPolygonF &outline : outlines) {
        // Clipping may leave slivers or nothing at all, and outlines of at most one square map
        // point are dropped.
        if (const QPolygonF kept = Shapes::clipped(outline, area); Shapes::area(kept) > 1)
            part.outlines += kept;
    }
    return part;
}

bool Waters::contains(const QPointF &point) const
{
    const auto surrounds = [&](const QPolygonF &outline) { return outline.containsPoint(point, Qt::OddEvenFill); };
    // A point on an island lies within two outlines, the sea's and the island's, and is dry. One
    // on a lake in that island lies within three and is wet.
    return std::ranges::count_if(outlines, surrounds) % 2 == 1;
}

// In order along the segment.
std::vector<QPointF> Waters::shoreCrossings(const QLineF &segment) const
{
    std::vector<QPointF> crossings;
    for (const QPolygonF &outline : outlines) {
        for (qsizetype i = 0; i < outline.size(); ++i) {
            // A bounded intersection lies on both segments, not merely on their extensions.
            if (QPointF point; segment.intersects(Shapes::edge(outline, i), &point) == QLineF::BoundedIntersection)
                crossings.push_back(point);
        }
    }
    std::ranges::sort(crossings, {}, [&](const QPointF &point) { return Shapes::distance(segment.p1(), point); });
    return crossings;
}

QList<QPolygonF> Waters::dryPieces(const QPolygonF &polyline) const
{
    QList<QPolygonF> pieces;
    QPolygonF piece = polyline.first(1);
    // Only the first point is tested, so the polyline must not be empty. From there each crossing
    // switches between wet and dry, which is why the crossings have to come in order.
    bool isDry = !contains(polyline.first());
    const auto endPiece = [&] {
        if (isDry && piece.size() > 1)
            pieces += piece;
    };
    for (qsizetype i = 0; i + 1 < polyline.size(); ++i) {
        for (const QPointF &crossing : shoreCrossings(Shapes::edge(polyline, i))) {
            piece += crossing;
            endPiece();
            // The next piece starts on the shore. A road over a bay gives the part before it and
            // the part after it; the wet part between is collected too but not kept.
            piece = {crossing};
            isDry = !isDry;
        }
        piece += polyline[i + 1];
    }
    endPiece();
    return pieces;
}
