/*
 * Checks that the generated streets fit the rest of the world: properties stand beside them,
 * routes follow them, and the same seed gives the same tiles. The fixture collects the lines
 * around a point and measures how far the point is from them in metres, which the tests of
 * addresses and routes compare with their limits.
 */
#include "servers/World/Streets/StreetNetwork.h"

#include "servers/World/Streets/Shapes.h"
#include "servers/World/Streets/StreetRoutes.h"
#include "servers/World/Streets/StreetTiles.h"
#include "servers/World/World.h"

#include <gtest/gtest.h>

#include <ranges>

namespace {

class StreetNetworkTests : public testing::Test
{
protected:
    // Gives the distance to the closest edge, and infinity when there are no lines, so a missing
    // street fails the limits of the tests. Shapes works in map units, hence the division by the
    // size of a metre at the point.
    static double metresToLines(const std::vector<MapFeature> &lines, const QPointF &point)
    {
        double nearest = qInf();
        for (const MapFeature &line : lines) {
            for (qsizetype i = 0; i + 1 < line.points.size(); ++i)
                nearest = std::min(nearest, Shapes::distance(Shapes::edge(line.points, i), point));
        }
        return nearest / Shapes::metreAt(point);
    }
    std::vector<MapFeature> streetsAround(const QPointF &point)
    {
        return streets.lines(Shapes::squareAround(point, 500), MapFeature::Footpath, 140);
    }

    World world{1};
    // Refers into world, so world has to be declared first.
    StreetNetwork &streets = world.streets();
};

TEST_F(StreetNetworkTests, PropertiesStandOnLandBesideTheStreetOfTheirAddress)
{
    // Every 150th town, from the largest to the smallest, and some that the atlas puts in or near the sea.
    std::vector<const AtlasPlace *> towns;
    for (size_t i = 0; i < world.atlas().cities().size(); i += 150)
        towns.push_back(&world.atlas().cities()[i]);
    for (const auto &[latitude, longitude] :
         {std::pair(45.437, 12.333), {36.42, 25.43}, {4.17, 73.51}, {78.2, 15.6}, {-16.8, 179.9}})
        towns.push_back(world.atlas().nearestCity(latitude, longitude));

    for (const AtlasPlace *town : towns) {
        for (const WorldProperty &property : world.city(*town).properties() | std::views::take(20)) {
            SCOPED_TRACE(qPrintable(property.address() + ", " + town->name));
            const QPointF door = Shapes::pointFor({property.latitude, property.longitude});
            std::vector<MapFeature> lines = streetsAround(door);
            // Only the street in the address may count, not a nearer one with another name.
            std::erase_if(lines, [&](const MapFeature &line) { return line.name != property.street; });
            ASSERT_LT(metresToLines(lines, door), 35);
            ASSERT_FALSE(streets.waters(Shapes::squareAround(door, 100)).contains(door));
        }
    }
}

TEST_F(StreetNetworkTests, RoutesBetweenPropertiesFollowTheStreets)
{
    for (const auto &[latitude, longitude] :
         {std::pair(38.717, -9.133), {35.02, 135.75}, {36.42, 25.43}, {47.8, 13.04}}) {
        const auto properties = world.city(*world.atlas().nearestCity(latitude, longitude)).properties();
        for (size_t i = 1; i < 12; ++i) {
            const CLLocationCoordinate2D from{properties[i - 1].latitude, properties[i - 1].longitude};
            const CLLocationCoordinate2D to{properties[i].latitude, properties[i].longitude};
            const auto route = findRoute(streets, from, to, MKDirectionsTransportType::Walking);
            ASSERT_TRUE(route) << latitude << ' ' << i;
            // Allows for detours: properties 1000 m apart need a route under 1.8 * 1000 + 200 =
            // 2000 m.
            EXPECT_LT(route->distance, 1.8 * metersBetween(from, to) + 200) << latitude << ' ' << i;
            // Checks the middle of every seventh edge from the second on, where a shortcut off the
            // streets would show. The first and last edges are left out, as they touch the
            // properties, which stand beside the street.
            for (size_t point = 2; point + 1 < route->polyline.size(); point += 7) {
                const QPointF between =
                    (Shapes::pointFor(route->polyline[point - 1]) + Shapes::pointFor(route->polyline[point])) / 2;
                ASSERT_LT(metresToLines(streetsAround(between), between), 4);
            }
        }
    }
}

TEST_F(StreetNetworkTests, CountryRoadsJoinNeighbouringTowns)
{
    constexpr CLLocationCoordinate2D kyoto{35.021, 135.754}, otsu{35.0, 135.867};
    EXPECT_TRUE(findRoute(streets, kyoto, otsu, MKDirectionsTransportType::Automobile));
}

TEST_F(StreetNetworkTests, TilesDependOnlyOnTheSeed)
{
    constexpr MapTileID lisbon{15, 15552, 12555};
    const MapTile tile = cutTile(streets, lisbon);
    EXPECT_GT(tile.features.size(), 500u);

    World same(1), other(2);
    // Something else is cut first in this world, a tile two levels up, to show that the order of
    // requests doesn't change the result.
    cutTile(same.streets(), lisbon.parent().parent());
    EXPECT_TRUE(cutTile(same.streets(), lisbon).features == tile.features);
    EXPECT_FALSE(cutTile(other.streets(), lisbon).features == tile.features);
}

TEST_F(StreetNetworkTests, CityHasStationsAndSmallIslandHasNone)
{
    const auto count = [this](const CLLocationCoordinate2D &place, MapFeature::Kind kind) {
        return std::ranges::count(streets.landmarksAround(place, 2000), kind, &Landmark::kind);
    };
    constexpr CLLocationCoordinate2D lisbon{38.717, -9.133}, fira{36.421, 25.431};
    EXPECT_EQ(count(lisbon, MapFeature::RailwayStation), 1);
    EXPECT_GT(count(lisbon, MapFeature::MetroStation), 3);
    EXPECT_EQ(count(fira, MapFeature::RailwayStation) + count(fira, MapFeature::MetroStation), 0);
    // The island does have a museum, so the lack of stations isn't due to a lack of landmarks.
    EXPECT_GT(count(fira, MapFeature::Museum), 0);
}

} // namespace
