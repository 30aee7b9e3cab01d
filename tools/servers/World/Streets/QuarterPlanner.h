#pragma once

#include "servers/World/Streets/Quarter.h"
#include "servers/World/Streets/StreetRegion.h"
#include "servers/World/WorldRandom.h"

class StreetNames;

// Lays out one quarter: streets divide the cell into tracts, and each tract becomes a grid of blocks, a park
// or a field, depending on how near the settlements are.
class QuarterPlanner
{
public:
    static Quarter plan(quint64 seed, const StreetLattice &lattice, const StreetRegion &region, const QPoint &index);

private:
    QuarterPlanner(quint64 seed, const StreetLattice &lattice, const StreetRegion &region, const QPoint &index);

    void findSettlements();
    // 1 at a settlement's centre and 0 at its edge.
    double urbanityAt(const QPointF &planPoint) const;
    Quarter::Road border(Quarter::Side side) const;
    std::optional<QLineF> boulevard() const;
    void addRailway();
    void addMetroStation();

    // These two return whether anything was built.
    bool develop(const QPolygonF &tract, int depth);
    bool use(const QPolygonF &tract);
    void addGrid(const QPolygonF &tract, double urbanity);
    std::vector<QLineF> gridLines(const QPolygonF &tract, const QLineF &axis, double metresApart);
    void addPark(const QPolygonF &tract);
    void addLandmark(const QPolygonF &block);
    void addStreet(MapFeature::Kind kind, const QPolygonF &tract, const QLineF &line);

    const quint64 seed_;
    const StreetLattice &lattice_;
    const StreetRegion &region_;
    const QPolygonF cell_;
    const QPointF centre_; // in map points
    const double winding_;
    WorldRandom rng_;
    std::vector<const Settlement *> settlements_; // those that reach the cell
    const Settlement *town_ = nullptr;            // the one it belongs to
    const StreetNames *names_ = nullptr;
    Quarter quarter_;
};
