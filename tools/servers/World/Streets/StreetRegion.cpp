/*
 * Gathers what the planning of streets has to know about one square of the world: the settlements
 * as discs, their stations, and the sea. Towns come from the atlas, each followed by its
 * districts. The coast then supplies the waters, with islands added under settlements that would
 * otherwise stand in the sea, so the list of settlements must be complete before the waters are
 * made.
 */
#include "servers/World/Streets/StreetRegion.h"

#include "servers/World/Streets/Shapes.h"

#include <algorithm>

namespace {

Settlement settlementOf(const AtlasPlace &place, const StreetLattice &lattice)
{
    const QPointF centre = Shapes::pointFor({place.latitude, place.longitude});
    // The area of a city, rather than its radius, grows with its properties: 100 of them give 450
    // + 125 * 10 = 1700 metres. Every district gets 1300.
    const double metres = place.kind == PlaceKind::City ? 450 + 125 * std::sqrt(place.properties) : 1300;
    const QPoint node = (lattice.straightened(centre) / StreetLattice::spacing).toPoint();
    return {&place, centre, metres * Shapes::metreAt(centre), node};
}

int landDirections(Coast &coast, const QPointF &centre, double radius)
{
    int count = 0;
    // Eight points on a circle are tested, so the result is between 0 and 8.
    for (int degrees = 0; degrees < 360; degrees += 45)
        count += coast.isLand(centre + QLineF::fromPolar(radius, degrees).p2());
    return count;
}

// The atlas is too coarse for small islands and headlands, so some settlements would lie in the sea.
std::optional<Coast::Island> missingLand(const Settlement &settlement, Coast &coast)
{
    const double metre = Shapes::metreAt(settlement.centre);
    if (landDirections(coast, settlement.centre, 150 * metre) == 8)
        return std::nullopt;
    // Some land is near, so an island slightly wider than the tested circle joins the settlement
    // to it.
    if (landDirections(coast, settlement.centre, 600 * metre) > 0)
        return Coast::Island{settlement.centre, 650 * metre};
    // A town gets land even in the open sea: with a radius of 1700 metres, an island of 680. A
    // district there gets none.
    if (settlement.isTown())
        return Coast::Island{settlement.centre, std::max(650 * metre, settlement.radius * 0.4)};
    return std::nullopt;
}

// Not on small islands, and not in the suburbs of a larger town.
bool deservesRailway(const Settlement &town, const WorldAtlas &atlas, Coast &coast)
{
    const AtlasPlace &place = *town.place;
    if (place.properties < 25 || landDirections(coast, town.centre, 16'000 * Shapes::metreAt(town.centre)) < 2)
        return false;
    // Only a strictly larger city counts, so the town itself, or an equal one nearby, does not
    // prevent a railway.
    return std::ranges::none_of(atlas.citiesWithin(place.latitude, place.longitude, 9),
                                [&](const AtlasPlace *other) { return other->properties > place.properties; });
}

// Next to the centre, unless a district is named after the station.
QPoint stationCell(const AtlasPlace &town, const WorldAtlas &atlas, const StreetLattice &lattice)
{
    for (const AtlasPlace &district : atlas.districtsOf(town.id)) {
        if (district.name.contains(u"Station"))
            return lattice.cellAt(lattice.straightened(settlementOf(district, lattice).centre));
    }
    return settlementOf(town, lattice).node - QPoint(0, 1);
}

} // namespace

StreetRegion::StreetRegion(const QPoint &index, const WorldAtlas &atlas, Coast &coast, const StreetLattice &lattice)
{
    const QPointF centre = (QPointF(index) + QPointF(0.5, 0.5)) * size;
    // The margin lets quarters that reach over the border of the region still find their waters.
    const QRectF area = Shapes::squareAround(centre, size / 2 + 3 * StreetLattice::spacing);
    const auto [latitude, longitude] = Shapes::coordinateOf(centre);
    constexpr double townReach = 18; // kilometres
    // The corners of the square are 0.71 * size from its centre, so 0.8 covers them. The extra
    // kilometres bring in towns outside whose streets reach inside.
    auto towns = atlas.citiesWithin(latitude, longitude, 0.8 * size / Shapes::metreAt(centre) / 1000 + townReach);
    // Sorting the pointers restores the order of the atlas, on which "the largest town first"
    // rests.
    std::ranges::sort(towns);
    for (const AtlasPlace *town : towns) {
        settlements.push_back(settlementOf(*town, lattice));
        // The station belongs to the town, so it has to be set before the districts are appended
        // and back() is one of them.
        if (deservesRailway(settlements.back(), atlas, coast))
            settlements.back().station = stationCell(*town, atlas, lattice);
        for (const AtlasPlace &district : atlas.districtsOf(town->id))
            settlements.push_back(settlementOf(district, lattice));
    }

    std::vector<Coast::Island> islands;
    // Without any water in the area no settlement can lack land, which saves testing them inland.
    if (!coast.waters(area, {}).outlines.isEmpty()) {
        for (const Settlement &settlement : settlements) {
            if (!area.intersects(Shapes::squareAround(settlement.centre, 2 * settlement.radius)))
                continue;
            if (const auto island = missingLand(settlement, coast))
                islands.push_back(*island);
        }
    }
    waters = coast.waters(area, islands);
}
