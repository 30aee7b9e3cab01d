#pragma once

#include <QPolygonF>

// The main roads of all towns are lines of one lattice that covers the world, so neighbouring towns join up and any
// part can be generated without the rest. Streets are planned straight, in plan points; bent() then turns these into
// map points, which gives every street its curves and keeps all junctions.
class StreetLattice
{
public:
    static constexpr double spacing = 6144; // 900 metres at the equator, 600 in Paris

    explicit StreetLattice(quint64 seed) : seed_(seed) {}

    // A cell is named after the node at its north-west corner.
    QPointF node(const QPoint &index) const;
    QPolygonF cell(const QPoint &index) const;
    QPoint cellAt(const QPointF &planPoint) const;
    // Includes every cell that touches the area, which is in map points.
    QRect cellsAround(const QRectF &area) const;

    QPointF bent(const QPointF &planPoint) const;
    // With points at most a step apart.
    QPolygonF bent(const QPolygonF &polyline, double step) const;
    QPointF straightened(const QPointF &mapPoint) const;

    // Near 0 where towns are laid out as grids, in the Americas and East Asia; 1 in between.
    static double windingAt(const QPointF &point);

private:
    quint64 seed_;
};
