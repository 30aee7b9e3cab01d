/*
 * Generates the streets, land use, buildings, landmarks and addresses of an area or a point on
 * demand. A request is split into quarters, and each is planned once from the region under its
 * middle, which brings the settlements and the sea; both are cached. Plans lie in the lattice's
 * straight coordinates, so features pass through bent() on the way out and points from callers
 * through straightened() on the way in. Waters are in real map points and must be compared with
 * bent points only.
 */
#include "servers/World/Streets/StreetNetwork.h"

#include "servers/World/Streets/Buildings.h"
#include "servers/World/Streets/QuarterPlanner.h"
#include "servers/World/Streets/Shapes.h"
#include "servers/World/Streets/Woods.h"

#include <algorithm>

// QRectF::intersects() is false for the empty bounds of a straight line.
static bool touches(const QPolygonF &points, const QRectF &area)
{
    return points.boundingRect().adjusted(-1, -1, 1, 1).intersects(area);
}

const StreetRegion &StreetNetwork::regionAt(const QPointF &point)
{
    // Rounding down rather than towards zero puts x = -1 in region -1, not in region 0.
    const QPoint index(int(std::floor(point.x() / StreetRegion::size)),
                       int(std::floor(point.y() / StreetRegion::size)));
    auto &region = regions_[index];
    if (!region)
        region = std::make_shared<StreetRegion>(index, atlas_, coast_, lattice_);
    // Regions are not removed from the cache, so the reference stays valid even when the hash
    // grows: it refers to the shared object, not to the slot.
    return *region;
}

std::shared_ptr<const Quarter> StreetNetwork::quarter(const QPoint &index)
{
    constexpr qsizetype mostKept = 30'000;
    // The whole cache is dropped at once. Callers hold shared pointers, so quarters in use
    // survive, and dropped ones are planned again from the same seed. This has to come before a
    // slot is taken below, as clearing would invalidate the reference.
    if (quarters_.size() > mostKept)
        quarters_.clear();
    auto &quarter = quarters_[index];
    if (!quarter) {
        // The cell is in plan coordinates but regions divide the real map, so the middle is bent
        // before the lookup. A quarter that straddles two regions belongs to the one under its
        // middle.
        const StreetRegion &region = regionAt(lattice_.bent(Shapes::middle(lattice_.cell(index))));
        quarter = std::make_shared<Quarter>(QuarterPlanner::plan(seed_, lattice_, region, index));
    }
    return quarter;
}

std::vector<std::shared_ptr<const Quarter>> StreetNetwork::quartersNearTowns(const QRectF &area)
{
    std::vector<std::shared_ptr<const Quarter>> found;
    const QRect cells = lattice_.cellsAround(area);
    // The bottom and right of a QRect are the last cell itself, hence `<=`. Rows run from the
    // north and cells from the west, the order on which joinedLines() for the tiles relies.
    for (int row = cells.top(); row <= cells.bottom(); ++row) {
        for (int column = cells.left(); column <= cells.right(); ++column) {
            if (auto each = quarter({column, row}); each->isNearTown)
                found.push_back(std::move(each));
        }
    }
    return found;
}

// Addresses

std::optional<Plot> StreetNetwork::plotAt(const QPointF &point)
{
    // The point leads to a block, the block to the nearest place on its frontage, which becomes
    // the door, and the door to the nearest road. There is no plot if one of these steps finds
    // nothing or the place is under water.
    const QPointF planPoint = lattice_.straightened(point);
    const auto here = quarter(lattice_.cellAt(planPoint));
    const auto block = std::ranges::find_if(here->blocks, [&](const Quarter::Block &each) {
        return each.outline.containsPoint(planPoint, Qt::OddEvenFill);
    });
    if (block == here->blocks.end())
        return std::nullopt;
    const std::optional<QPointF> door = nearestFrontage(*block, planPoint, here->metre);
    if (!door)
        return std::nullopt;

    const auto distanceToDoor = [&](const Quarter::Road &road) { return Shapes::distance(road.line, *door); };
    std::vector<Quarter::Road> roads = here->streets;
    // A block at the edge of the quarter may face a border, so the borders compete with the inner
    // streets.
    roads.insert(roads.end(), here->borders.begin(), here->borders.end());
    const Quarter::Road &road = *std::ranges::min_element(roads, {}, distanceToDoor);
    const double fraction = Shapes::nearestFraction(road.line, *door);
    // The shore may run between a door and its street, so both have to be dry.
    if (here->waters.contains(lattice_.bent(*door))
        || here->waters.contains(lattice_.bent(road.line.pointAt(fraction))))
        return std::nullopt;

    // Odd numbers are on the left.
    constexpr double metresPerHouse = 9;
    // Each 9 metres of road hold one odd and one even number. A door halfway along a road of 180
    // metres gives 10 here, and so number 21, or 22 on the side where sideOf() is positive.
    const int house = int(fraction * road.line.length() / here->metre / metresPerHouse);
    return Plot{Shapes::coordinateOf(lattice_.bent(*door)), road.name,
                2 * house + 1 + (Shapes::sideOf(road.line, *door) > 0)};
}

Plot StreetNetwork::plotNear(const CLLocationCoordinate2D &wanted, const CLLocationCoordinate2D &townCentre)
{
    QPointF point = Shapes::pointFor(wanted);
    const QPointF centre = Shapes::pointFor(townCentre);
    // Seeding with the position gives the same address whenever the same place is asked for.
    WorldRandom rng(WorldRandom::seed(quint64(point.x()), quint64(point.y())));
    for (int attempt = 0; attempt < 200; ++attempt) {
        if (const std::optional<Plot> plot = plotAt(point))
            return *plot;
        // The random step keeps the displaced houses from lining up at the edge of a park or the sea.
        const QPointF step{rng.spread(), rng.spread()};
        // Each attempt covers 12% of the remaining way, so without the random steps about 28% of
        // the distance would be left after ten attempts.
        point += (centre - point) * 0.12 + step * 260 * Shapes::metreAt(point);
    }
    // After 200 misses the centre itself serves, as number 1 of the first border of its quarter,
    // without a check for water.
    return {townCentre, quarter(lattice_.cellAt(lattice_.straightened(centre)))->borders.front().name};
}

// Features

// A border belongs to the quarter south or east of it.
std::vector<MapFeature> StreetNetwork::plannedLines(const Quarter &planned)
{
    // The result is still in plan coordinates; lines() bends it and cuts it at the shore.
    std::vector<MapFeature> lines = planned.footpaths;
    const auto add = [&](const Quarter::Road &road) {
        lines.push_back({road.kind, {road.line.p1(), road.line.p2()}, road.name});
    };
    std::ranges::for_each(planned.streets, add);
    // Adding all four sides would give each border between two quarters twice.
    for (const auto &[side, offset] : {std::pair(Quarter::North, QPoint(0, -1)), {Quarter::West, QPoint(-1, 0)}}) {
        // One built-up side is enough for a border to be a street. Looking up the neighbour may
        // plan it and clear the cache, so the caller must hold a shared pointer to `planned`, as
        // lines() does.
        if (planned.isBuiltUp || planned.borders[side].crossesCountry || quarter(planned.index + offset)->isBuiltUp)
            add(planned.borders[side]);
    }
    if (planned.railway)
        add({MapFeature::Railway, *planned.railway, {}});
    return lines;
}

// A path along the shore joins the streets that end there.
static std::vector<MapFeature> shorePaths(const Quarter &quarter, const QPolygonF &outline)
{
    std::vector<MapFeature> paths;
    for (const QPolygonF &shore : quarter.waters.outlines) {
        for (qsizetype i = 0; i < shore.size(); ++i) {
            const QLineF segment = Shapes::edge(shore, i);
            const bool isCutEdge = segment.length() > 1000; // made by clipping
            // The middle of a segment decides which quarter draws it, so that neighbours with the
            // same shore in their waters do not both do so.
            if (isCutEdge || !outline.containsPoint(segment.center(), Qt::OddEvenFill))
                continue;
            // A new path begins after a skipped segment or on another outline. Otherwise the last
            // point is the very vertex at which this segment starts, and the path goes on.
            if (paths.empty() || paths.back().points.last() != segment.p1())
                paths.push_back({MapFeature::Footpath, {segment.p1()}});
            paths.back().points += segment.p2();
        }
    }
    return paths;
}

std::vector<MapFeature> StreetNetwork::lines(const QRectF &area, MapFeature::Kind least, double step)
{
    std::vector<MapFeature> lines;
    for (const auto &each : quartersNearTowns(area)) {
        for (const MapFeature &line : plannedLines(*each)) {
            if (line.kind < least)
                continue;
            // One road may give several pieces, or none if it lies wholly in the sea.
            for (const QPolygonF &piece : each->waters.dryPieces(lattice_.bent(line.points, step)))
                lines.push_back({line.kind, piece, line.name});
        }
        if (least <= MapFeature::Footpath && !each->waters.outlines.isEmpty()) {
            // Shores are already in map points, so only the cell's outline needs bending for the
            // comparison.
            const QPolygonF outline = lattice_.bent(Shapes::closed(lattice_.cell(each->index)), step);
            std::ranges::move(shorePaths(*each, outline), std::back_inserter(lines));
        }
    }
    // Quarters reach beyond the area, so many of their lines may miss it. The others stay whole.
    std::erase_if(lines, [&](const MapFeature &line) { return !touches(line.points, area); });
    return lines;
}

std::vector<MapFeature> StreetNetwork::landUse(const QRectF &area, double step)
{
    // The extra 1 gives the woods a seed of their own, apart from the one for the quarters.
    std::vector<MapFeature> areas = woodsIn(area, step, WorldRandom::seed(seed_, 1));
    for (const auto &each : quartersNearTowns(area)) {
        for (const MapFeature &planned : each->areas) {
            QPolygonF outline = lattice_.bent(Shapes::closed(planned.points), step);
            // closed() repeats the first point so that the last side is bent too. The outline of
            // an area does without the repetition.
            outline.removeLast();
            if (touches(outline, area))
                areas.push_back({planned.kind, outline});
        }
    }
    return areas;
}

std::vector<MapFeature> StreetNetwork::buildings(const QRectF &area)
{
    constexpr double largestBlock = 3000;
    const QRectF reach = area.adjusted(-largestBlock, -largestBlock, largestBlock, largestBlock);
    std::vector<MapFeature> buildings;
    for (const auto &each : quartersNearTowns(area)) {
        const auto isWet = [&](const QPointF &corner) { return each->waters.contains(corner); };
        for (const Quarter::Block &block : each->blocks) {
            // Working out buildings is left to blocks whose middle is near enough for them to
            // reach the area.
            if (!reach.contains(lattice_.bent(Shapes::middle(block.outline))))
                continue;
            for (const QPolygonF &planned : buildingsOn(block, *each)) {
                // The sides of a building need no points between the corners, so the step is as
                // long as a block.
                const QPolygonF outline = lattice_.bent(planned, largestBlock);
                // A building with a single wet corner is left out whole, not cut at the shore.
                if (touches(outline, area) && std::ranges::none_of(outline, isWet))
                    buildings.push_back({MapFeature::Building, outline});
            }
        }
    }
    return buildings;
}

std::vector<MapFeature> StreetNetwork::points(const QRectF &area)
{
    std::vector<MapFeature> points;
    const StreetRegion &region = regionAt(area.center());
    for (const Settlement &district : region.settlements) {
        // Towns are settlements too, but only their districts become points here.
        if (!district.isTown() && area.contains(district.centre) && !region.waters.contains(district.centre))
            points.push_back({MapFeature::District, {district.centre}, district.place->name});
    }
    for (const auto &each : quartersNearTowns(area)) {
        for (const MapFeature &landmark : each->landmarks) {
            const QPointF point = lattice_.bent(landmark.points.first());
            if (area.contains(point) && !each->waters.contains(point))
                points.push_back({landmark.kind, {point}, landmark.name});
        }
    }
    return points;
}

std::vector<Landmark> StreetNetwork::landmarksAround(const CLLocationCoordinate2D &coordinate, double metres)
{
    const QPointF centre = Shapes::pointFor(coordinate);
    std::vector<Landmark> landmarks;
    // The corners of the square are about 1.4 times as far away as `metres`, so the real distance
    // is checked below.
    for (const MapFeature &point : points(Shapes::squareAround(centre, metres * Shapes::metreAt(centre)))) {
        const CLLocationCoordinate2D place = Shapes::coordinateOf(point.points.first());
        if (const double away = metersBetween(coordinate, place); point.kind != MapFeature::District && away <= metres)
            landmarks.push_back({point.kind, point.name, place, away});
    }
    std::ranges::sort(landmarks, {}, &Landmark::metresAway);
    return landmarks;
}

Waters StreetNetwork::waters(const QRectF &area)
{
    // The region under the middle of the area answers alone. Its waters extend three lattice
    // spacings beyond its square, which leaves room for an area that overhangs the border.
    return regionAt(area.center()).waters.within(area);
}
