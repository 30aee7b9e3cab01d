/*
 * Plans what one cell of the street lattice holds, all of it in the constructor. The settlements
 * nearby are found first, because they decide whether there is anything but water, which names are
 * used and how urban a spot is. Then come the borders, and develop() splits the cell into tracts
 * that use() turns into fields, parks or grids of blocks. Railway and metro follow, the metro
 * relying on isBuiltUp. The draws from rng_ form one sequence per quarter, so adding or moving one
 * changes everything after it; what adjoining quarters share is derived from lattice positions
 * instead.
 */
#include "servers/World/Streets/QuarterPlanner.h"

#include "servers/World/Streets/Shapes.h"
#include "servers/World/Streets/StreetNames.h"

#include <algorithm>

// Trunk lines are a multiple of avenue lines, so every trunk road is an avenue.
static constexpr int linesPerAvenue = 4, linesPerTrunkRoad = 8;

Quarter QuarterPlanner::plan(quint64 seed, const StreetLattice &lattice, const StreetRegion &region,
                             const QPoint &index)
{
    return QuarterPlanner(seed, lattice, region, index).quarter_;
}

// The initialisers build on one another: centre_ needs lattice_ and cell_, and winding_ needs
// centre_. Members are initialised in the order of their declaration, so that order must fit.
QuarterPlanner::QuarterPlanner(quint64 seed, const StreetLattice &lattice, const StreetRegion &region,
                               const QPoint &index)
    : seed_(seed), lattice_(lattice), region_(region), cell_(lattice.cell(index)),
      centre_(lattice.bent(Shapes::middle(cell_))), winding_(StreetLattice::windingAt(centre_)),
      rng_(WorldRandom::seed(WorldRandom::seed(seed, quint64(index.x())), quint64(index.y())))
{
    quarter_.index = index;
    quarter_.metre = Shapes::metreAt(centre_);
    quarter_.waters = region.waters.within(Shapes::squareAround(centre_, 1.5 * StreetLattice::spacing));
    findSettlements();
    // names_ is still unset here, so nothing that picks a name may run without a town.
    if (!town_)
        return;
    quarter_.isNearTown = true;
    names_ = &StreetNames::of(*town_->place);
    for (const auto side : {Quarter::North, Quarter::East, Quarter::South, Quarter::West})
        quarter_.borders[side] = border(side);

    if (const std::optional<QLineF> diagonal = boulevard()) {
        // The number stays the same along a diagonal, so the quarters that a boulevard crosses
        // pick the same name from a town's list. Going down to the right, quarters (5, 3) and (6,
        // 4) both give 2.
        const auto line = quint64(diagonal->dy() > 0 ? index.x() - index.y() : index.x() + index.y());
        quarter_.streets.push_back({MapFeature::Avenue, *diagonal, names_->pick(StreetNames::Avenue, line)});
        // The boulevard counts as the first cut, so the halves start at depth 1. The quarter is
        // built up even if both halves turn into fields.
        develop(Shapes::rightOf(cell_, *diagonal), 1);
        develop(Shapes::leftOf(cell_, *diagonal), 1);
        quarter_.isBuiltUp = true;
    } else {
        quarter_.isBuiltUp = develop(cell_, 0);
    }
    addRailway();
    addMetroStation();
}

// Distances count from a settlement's edge and are negative inside it. A quarter 3 km from the
// centre of a city with a radius of 5 km gets -2 km, so the city wins over a village whose edge is
// 500 m away. town_ stays unset if no edge is within 11 km, whereas settlements_ collects all that
// are close enough to affect how urban the quarter is.
void QuarterPlanner::findSettlements()
{
    double nearest = 11'000 * quarter_.metre;
    for (const Settlement &settlement : region_.settlements) {
        const double beyondEdge = Shapes::distance(centre_, settlement.centre) - settlement.radius;
        if (beyondEdge < 0.4 * settlement.radius + StreetLattice::spacing)
            settlements_.push_back(&settlement);
        if (beyondEdge < nearest) {
            nearest = beyondEdge;
            town_ = &settlement;
        }
    }
}

// Before the noise, this is 1 at a settlement's centre, 0.5 halfway out, 0 at its edge and
// negative beyond. The highest value counts, so overlapping settlements don't add up. The noise
// keeps the edge of a town from being a circle.
double QuarterPlanner::urbanityAt(const QPointF &planPoint) const
{
    const QPointF point = lattice_.bent(planPoint);
    double urbanity = -1;
    for (const Settlement *settlement : settlements_)
        urbanity = std::max(urbanity, 1 - Shapes::distance(point, settlement->centre) / settlement->radius);
    return urbanity + 0.3 * Shapes::noise(seed_ + 3, point, 1.7 * StreetLattice::spacing);
}

// Both quarters at a border compute it from the same nodes: the south side of (5, 3) and the north
// side of (5, 4) both run from node (5, 4) to (6, 4). So they agree on its kind, its ends and its
// number for the name.
Quarter::Road QuarterPlanner::border(Quarter::Side side) const
{
    const bool isRow = side == Quarter::North || side == Quarter::South;
    const QPoint start = quarter_.index + QPoint(side == Quarter::East, side == Quarter::South);
    const QPoint end = start + QPoint(isRow, !isRow);
    // The number of the lattice line, and the position along it.
    const auto lineOf = [isRow](const QPoint &node) { return isRow ? node.y() : node.x(); };
    const auto positionOf = [isRow](const QPoint &node) { return isRow ? node.x() : node.y(); };

    // Rows get odd numbers and columns even ones, so row 4 is 9 and column 4 is 8, and they don't
    // share a number.
    const auto number = quint64(lineOf(start)) * 2 + isRow;
    const bool isAvenue = lineOf(start) % linesPerAvenue == 0;
    const bool isTrunk = lineOf(start) % linesPerTrunkRoad == 0;
    // Each settlement has roads to the four trunk roads around it.
    const bool leavesTown = std::ranges::any_of(region_.settlements, [&](const Settlement &town) {
        // The division finds the stretch between two trunk roads. For a town at position 13, it
        // covers the borders that start at 8 to 15, which reach the trunk roads at 8 and 16.
        return lineOf(town.node) == lineOf(start)
            && positionOf(town.node) / linesPerTrunkRoad == positionOf(start) / linesPerTrunkRoad;
    });
    return {isAvenue ? MapFeature::Avenue : MapFeature::MainRoad,
            {lattice_.node(start), lattice_.node(end)},
            names_->pick(StreetNames::MainRoad, number),
            isTrunk || leavesTown};
}

// Cities outside the grid regions have four boulevards that run diagonally from their centre.
std::optional<QLineF> QuarterPlanner::boulevard() const
{
    if (winding_ < 0.5)
        return std::nullopt;
    for (const Settlement *city : settlements_) {
        if (!city->isCity() || Shapes::distance(centre_, city->centre) > 0.8 * city->radius)
            continue;
        // The city's node is the north-west corner of the quarter at offset (0, 0). One diagonal
        // through it passes (0, 0) and (-1, -1), where both offsets are equal; the other passes
        // (0, -1) and (-1, 0), where they add up to -1.
        const QPoint offset = quarter_.index - city->node;
        if (offset.x() == offset.y())
            return QLineF(cell_[0], cell_[2]);
        if (offset.x() + offset.y() == -1)
            return QLineF(cell_[3], cell_[1]);
    }
    return std::nullopt;
}

void QuarterPlanner::addRailway()
{
    for (const Settlement &town : region_.settlements) {
        if (!town.station)
            continue;
        const QPoint offset = quarter_.index - *town.station;
        if (offset.y() != 0 || std::abs(offset.x()) > StreetRegion::railwayCells)
            continue;
        // The line joins the middles of opposite borders, so it continues in the next quarter of
        // the row. The station is on the western border of the town's station quarter.
        quarter_.railway = {Shapes::edge(cell_, Quarter::West).center(), Shapes::edge(cell_, Quarter::East).center()};
        if (offset.x() == 0)
            quarter_.landmarks.push_back({MapFeature::RailwayStation, {quarter_.railway->p1()}, town.place->name});
    }
}

void QuarterPlanner::addMetroStation()
{
    const bool isInCity = std::ranges::any_of(settlements_, [this](const Settlement *city) {
        return city->hasMetro() && Shapes::distance(centre_, city->centre) < 0.8 * city->radius;
    });
    // Stations alternate like the squares of a chessboard, so no two quarters that share a border
    // both have one. Stations that follow each other in a row get consecutive numbers: (4, 2)
    // gives 12 and (6, 2) gives 13.
    if (quarter_.isBuiltUp && isInCity && (quarter_.index.x() + quarter_.index.y()) % 2 == 0) {
        const auto number = quint64(quarter_.index.x() / 2 + quarter_.index.y() * 5);
        quarter_.landmarks.push_back({MapFeature::MetroStation, {cell_[0]}, names_->pick(StreetNames::Metro, number)});
    }
}

// Splits the tract until its area is below a square with a random side, which is 384 to 600 metres
// where winding_ is 0. Returns whether any part is built on; if none is, the cut gets no street,
// so fields aren't crossed by town streets.
bool QuarterPlanner::develop(const QPolygonF &tract, int depth)
{
    const double side = std::lerp(480, 310, winding_) * rng_.between(0.8, 1.25) * quarter_.metre;
    if (Shapes::area(tract) < side * side)
        return use(tract);
    const double fraction = rng_.between(0.36, 0.64);
    const QLineF cut =
        Shapes::lineAcross(tract, Shapes::longestEdge(tract), fraction, rng_.spread() * 20 * winding_ * winding_);
    // Both results are stored before they are combined, because || would skip the left half when
    // the right one is built on.
    const bool isRightBuilt = develop(Shapes::rightOf(tract, cut), depth + 1);
    const bool isLeftBuilt = develop(Shapes::leftOf(tract, cut), depth + 1);
    if (isRightBuilt || isLeftBuilt)
        addStreet(depth < 2 ? MapFeature::Street : MapFeature::SideStreet, tract, cut);
    return isRightBuilt || isLeftBuilt;
}

bool QuarterPlanner::use(const QPolygonF &tract)
{
    const QPointF middle = Shapes::middle(tract);
    const double urbanity = urbanityAt(middle);
    if (urbanity < 0) {
        quarter_.areas.push_back({MapFeature::Field, tract});
        return false;
    }
    // Besides the random parks, the noise makes some by position, so adjoining tracts can form a
    // larger one.
    if (rng_.chance(0.035) || Shapes::noise(seed_ + 5, middle, 0.9 * StreetLattice::spacing) > 0.74)
        addPark(tract);
    else
        addGrid(tract, urbanity);
    return true;
}

std::vector<QLineF> QuarterPlanner::gridLines(const QPolygonF &tract, const QLineF &axis, double metresApart)
{
    const int gaps = int(std::round(Shapes::extentAlong(tract, axis) / (metresApart * quarter_.metre)));
    std::vector<QLineF> lines;
    for (int i = 1; i < gaps; ++i) {
        const double fraction = (i + rng_.spread() * 0.16) / gaps;
        lines.push_back(Shapes::lineAcross(tract, axis, fraction, rng_.spread() * 5 * winding_));
    }
    return lines;
}

// The lines must be in order along their axis.
static QList<QPolygonF> slices(QPolygonF rest, const std::vector<QLineF> &lines)
{
    QList<QPolygonF> pieces;
    for (const QLineF &line : lines) {
        pieces += Shapes::leftOf(rest, line);
        rest = Shapes::rightOf(rest, line);
    }
    pieces += rest;
    // The lines were made for the whole tract, so one may miss a strip and leave an empty piece.
    pieces.removeAll(QPolygonF());
    return pieces;
}

void QuarterPlanner::addGrid(const QPolygonF &tract, double urbanity)
{
    quarter_.areas.push_back({urbanity > 0.78 ? MapFeature::TownCentre : MapFeature::Residential, tract});
    QLineF along = Shapes::longestEdge(tract), across = along.normalVector();
    if (rng_.chance(0.4))
        std::swap(along, across);
    // Streets are 92 metres apart at the edge of a town and 62 at its centre. The noise can lift
    // urbanity above 1, and the limit keeps blocks from shrinking further.
    const double blockWidth = std::lerp(92, 62, std::min(urbanity, 1.0));
    const std::vector<QLineF> longStreets = gridLines(tract, across, blockWidth);
    const std::vector<QLineF> crossStreets = gridLines(tract, along, blockWidth * rng_.between(1.3, 2.1));
    for (const auto &lines : {longStreets, crossStreets}) {
        for (const QLineF &line : lines)
            addStreet(MapFeature::SideStreet, tract, line);
    }
    for (const QPolygonF &strip : slices(tract, longStreets)) {
        for (const QPolygonF &block : slices(strip, crossStreets)) {
            // A block that becomes a park isn't added to the blocks, so it gets no houses.
            if (rng_.chance(0.025)) {
                quarter_.areas.push_back({MapFeature::Park, block});
                continue;
            }
            quarter_.blocks.push_back({block, urbanity > 0.4});
            // The chance grows from 1.2 % at the edge to 2.7 % at an urbanity of 0.5 and 7.2 % at
            // 1.
            if (rng_.chance(0.012 + 0.06 * urbanity * urbanity))
                addLandmark(block);
        }
    }
}

void QuarterPlanner::addPark(const QPolygonF &tract)
{
    const auto smooth = [&](double scale) {
        constexpr double anyDistance = StreetLattice::spacing;
        QPolygonF outline = Shapes::scaled(tract, scale);
        for (int round = 0; round < 3; ++round)
            outline = Shapes::rounded(outline, anyDistance);
        return outline;
    };
    quarter_.areas.push_back({MapFeature::Park, tract});
    if (rng_.chance(0.4))
        quarter_.areas.push_back({MapFeature::Pond, smooth(rng_.between(0.25, 0.45))});
    // The pond is scaled to at most 0.45 of the tract and the loop to 0.66, which leads the path
    // around the water. Each corner of the tract is then joined to the closest point of the loop.
    const QPolygonF loop = smooth(0.66);
    quarter_.footpaths.push_back({MapFeature::Footpath, Shapes::closed(loop)});
    for (const QPointF &gate : tract) {
        const QPointF end = std::ranges::min(loop, {}, [&](const QPointF &p) { return Shapes::distance(gate, p); });
        quarter_.footpaths.push_back({MapFeature::Footpath, {gate, end}});
    }
    quarter_.landmarks.push_back(
        {MapFeature::Garden, {Shapes::middle(tract)}, names_->pick(StreetNames::Park, rng_.roll())});
}

void QuarterPlanner::addLandmark(const QPolygonF &block)
{
    // A kind that is listed twice has two of the seven entries, and so twice the share of the
    // others.
    static constexpr std::pair<MapFeature::Kind, StreetNames::List> kinds[] = {
        {MapFeature::Museum, StreetNames::Museum},          {MapFeature::Museum, StreetNames::Museum},
        {MapFeature::PlaceOfWorship, StreetNames::Worship}, {MapFeature::PlaceOfWorship, StreetNames::Worship},
        {MapFeature::Theatre, StreetNames::Theatre},        {MapFeature::Market, StreetNames::Market},
        {MapFeature::Hospital, StreetNames::Hospital},
    };
    const auto [kind, list] = rng_.of(kinds);
    quarter_.landmarks.push_back({kind, {Shapes::middle(block)}, names_->pick(list, rng_.roll())});
}

void QuarterPlanner::addStreet(MapFeature::Kind kind, const QPolygonF &tract, const QLineF &line)
{
    // A line that misses the tract has no chord and adds no street, and no name is drawn for it.
    if (const std::optional<QLineF> chord = Shapes::chord(tract, line))
        quarter_.streets.push_back({kind, *chord, names_->pick(StreetNames::Street, rng_.roll())});
}
