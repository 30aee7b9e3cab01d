/*
 * Divides a block into lots, puts a house on each lot that suits one, and finds the spot for an
 * address along the block's row of front doors. Distances are given in metres and multiplied by
 * the size of a metre in plan points. The random numbers are seeded with the block's middle, so a
 * block gets the same houses however often and in whatever order blocks are asked for.
 */
#include "servers/World/Streets/Buildings.h"

#include "servers/World/Streets/Shapes.h"
#include "servers/World/WorldRandom.h"

#include <algorithm>

namespace {

// In metres from the middle of a street or railway.
constexpr double pavementEdge = 8, frontDoors = 14, railwayEdge = 20;

// Cuts the land across its longest edge until each piece is below a limit that is drawn anew for
// each piece: for lots of 420 square metres, between 294 and 756. Both halves draw from the same
// sequence, so the order of the calls shapes the result.
void divideIntoLots(const QPolygonF &land, double lotArea, WorldRandom &rng, QList<QPolygonF> &lots)
{
    if (land.isEmpty())
        return;
    if (Shapes::area(land) < lotArea * rng.between(0.7, 1.8)) {
        lots += land;
        return;
    }
    const QLineF cut = Shapes::lineAcross(land, Shapes::longestEdge(land), rng.between(0.38, 0.62));
    divideIntoLots(Shapes::leftOf(land, cut), lotArea, rng, lots);
    divideIntoLots(Shapes::rightOf(land, cut), lotArea, rng, lots);
}

} // namespace

QList<QPolygonF> buildingsOn(const Quarter::Block &block, const Quarter &quarter)
{
    const double metre = quarter.metre;
    const QPointF centre = Shapes::middle(block.outline);
    WorldRandom rng(WorldRandom::seed(quint64(centre.x()), quint64(centre.y())));
    const QPolygonF land = Shapes::inset(block.outline, pavementEdge * metre);
    const QPolygonF behindPavement = Shapes::inset(land, metre);
    QList<QPolygonF> lots;
    divideIntoLots(land, (block.isDense ? 420 : 560) * metre * metre, rng, lots);

    const auto isOnPavement = [&](const QPointF &point) {
        return !behindPavement.containsPoint(point, Qt::OddEvenFill);
    };
    const auto isOnRailway = [&](const QPointF &point) {
        return quarter.railway && Shapes::distance(*quarter.railway, point) < railwayEdge * metre;
    };
    QList<QPolygonF> houses;
    for (const QPolygonF &lot : lots) {
        // A lot with no corner in the outer metre of the land has no access to a street and stays
        // empty.
        if (std::ranges::none_of(lot, isOnPavement) || std::ranges::any_of(lot, isOnRailway) || rng.chance(0.05))
            continue;
        // Terraced houses end up 0.8 metres apart, 0.4 from each lot.
        const QPolygonF house = Shapes::inset(lot, (block.isDense ? 0.4 : rng.between(2, 4.2)) * metre);
        if (Shapes::area(house) > 50 * metre * metre)
            houses += house;
    }
    return houses;
}

std::optional<QPointF> nearestFrontage(const Quarter::Block &block, const QPointF &point, double metre)
{
    const QPolygonF row = Shapes::inset(block.outline, frontDoors * metre);
    std::optional<QPointF> nearest;
    for (qsizetype i = 0; i < row.size(); ++i) {
        const QLineF side = Shapes::edge(row, i);
        // Not at the very corner, where the address could be in either street.
        const QPointF door = side.pointAt(std::lerp(0.08, 0.92, Shapes::nearestFraction(side, point)));
        if (!nearest || Shapes::distance(door, point) < Shapes::distance(*nearest, point))
            nearest = door;
    }
    return nearest;
}
