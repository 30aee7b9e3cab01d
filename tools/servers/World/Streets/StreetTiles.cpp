/*
 * Cuts one map tile out of the street network. The level decides which lines, buildings and points
 * are asked for, and the stretches of each road are joined before they are added. Finally
 * everything is sorted by kind, so features of one kind lie together whatever order they were
 * collected in.
 */
#include "servers/World/Streets/StreetTiles.h"

#include "servers/World/Streets/StreetNetwork.h"

#include <algorithm>
#include <map>

namespace {

MapFeature::Kind leastLineAt(int level)
{
    return level >= 14 ? MapFeature::Footpath
        : level >= 12  ? MapFeature::SideStreet
        : level == 11  ? MapFeature::Street
                       : MapFeature::Railway;
}

// Joins the stretches of one road, so that there is room for its name. They arrive from north-west to south-east.
std::vector<MapFeature> joinedLines(std::vector<MapFeature> lines)
{
    const auto keyAt = [](const MapFeature &line, const QPointF &point) {
        // Rounding lets ends match that differ by a tiny fraction after bending. Kind and name are
        // part of the key, so a road does not continue into a different one at a crossing.
        return std::tuple(qRound(point.x()), qRound(point.y()), line.kind, line.name);
    };
    std::vector<MapFeature> joined;
    std::map<decltype(keyAt({}, {})), size_t> openEnds;
    for (MapFeature &line : lines) {
        // Each stretch is turned to run towards the south-east, so that its first point can meet
        // the end of an earlier one.
        if (line.points.first().x() + line.points.first().y() > line.points.last().x() + line.points.last().y())
            std::ranges::reverse(line.points);
        // Taking the end out keeps a third stretch from being attached to it. After A-B, the
        // stretch B-C takes out B, leaves C as the open end, and the line becomes A-B-C.
        const auto continued = openEnds.extract(keyAt(line, line.points.first()));
        const size_t index = continued ? continued.mapped() : joined.size();
        // The key is read from `line`, so this has to come before the line is moved away.
        openEnds[keyAt(line, line.points.last())] = index;
        if (continued)
            joined[index].points += line.points.sliced(1);
        else
            joined.push_back(std::move(line));
    }
    return joined;
}

} // namespace

MapTile cutTile(StreetNetwork &streets, const MapTileID &id)
{
    // The margin holds what lies outside but is drawn wide enough to reach in.
    const double margin = id.rect().width() / 50;
    const QRectF area = id.rect().adjusted(-margin, -margin, margin, margin);
    // The coarsest tile, 262144 wide, gets a point about every 3277 map points; 140 is the least
    // for small tiles.
    const double step = std::max(id.rect().width() / 80, 140.0);

    MapTile tile{streets.landUse(area, step)};
    const auto add = [&](std::vector<MapFeature> features) {
        std::ranges::move(features, std::back_inserter(tile.features));
    };
    for (const QPolygonF &outline : streets.waters(area).outlines)
        tile.features.push_back({MapFeature::Sea, outline});
    if (id.level == MapTileID::finestLevel)
        add(streets.buildings(area));
    add(joinedLines(streets.lines(area, leastLineAt(id.level), step)));
    // Without the margin, a landmark just outside is left to the neighbouring tile.
    if (id.level > MapTileID::coarsestLevel)
        add(streets.points(id.rect()));
    std::ranges::stable_sort(tile.features, {}, &MapFeature::kind);
    return tile;
}
