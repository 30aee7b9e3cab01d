/*
 * Checks distances, regions fitted around coordinates, and the conversion of a region to a map
 * rectangle with room for insets. Longitudes wrap at 180 degrees, so several cases place points on
 * both sides of that line. The last test works in map units, where MKMapSizeWorld is the full
 * width of the world.
 */
#include "Core/Support/GeographicHelpers.h"

#include <gtest/gtest.h>

#include <numbers>

static void expectNear(const MKCoordinateRegion &region, const MKCoordinateRegion &expected)
{
    EXPECT_TRUE(coordinateRegionsAreEqual(region, expected))
        << region.center.latitude << ", " << region.center.longitude << " ± " << region.span.latitudeDelta << ", "
        << region.span.longitudeDelta;
}

TEST(GeographicHelpersTests, ComputesGreatCircleDistances)
{
    EXPECT_EQ(haversineDistanceKm({52, 4}, {52, 4}), 0);
    // Opposite points on the equator are half a circumference apart, which is pi times the radius
    // of 6371 km.
    EXPECT_NEAR(haversineDistanceKm({0, 0}, {0, 180}), 6371 * std::numbers::pi, 1e-6);
    EXPECT_NEAR(haversineDistanceKm({52.3731, 4.8926}, {48.8566, 2.3522}), 430, 2); // Amsterdam to Paris
}

TEST(GeographicHelpersTests, RegionsReachAcrossThe180thMeridian)
{
    // A span of 5 around 179 reaches 181.5, beyond -179, which is 181. A span of 4 ends exactly
    // there, and that edge is outside.
    EXPECT_TRUE(coordinateRegionContainsCoordinate({{0, 179}, {2, 5}}, {0, -179}));
    EXPECT_FALSE(coordinateRegionContainsCoordinate({{0, 179}, {2, 4}}, {0, -179}));
    expectNear(coordinateRegionFittingCoordinateValues({{0, 179}, {4, -179}}, {}, 0, 0.5), {{2, -180}, {4.5, 2.5}});
    // The widest gap between neighbours, 170 degrees from -170 to 0, is left out. The region runs
    // from 0 eastwards to 190, so its centre is 95.
    expectNear(coordinateRegionFittingCoordinateValues({{10, -170}, {10, 0}, {10, 150}}, {}, 0, 0),
               {{10, 95}, {0, 190}});
}

TEST(GeographicHelpersTests, FitsRegionToFewCoordinates)
{
    const MKCoordinateRegion netherlands{{52, 5}, {3, 4}};
    EXPECT_EQ(coordinateRegionFittingCoordinateValues({}, netherlands, 1, 1), netherlands);
    // Longitude 365 is 5 again, so the points coincide and the span comes from the last argument.
    expectNear(coordinateRegionFittingTwoCoordinates({52, 365}, {52, 5}, 0.1), {{52, 5}, {0.1, 0.1}});
}

TEST(GeographicHelpersTests, FitsRegionInsideInsets)
{
    const MKCoordinateRegion region{{0, 0}, {0, 90}};
    const double quarter = MKMapSizeWorld / 4, half = MKMapSizeWorld / 2;
    const auto expectRect = [](const MKMapRect &rect, const MKMapRect &expected) {
        EXPECT_NEAR(rect.x, expected.x, 1);
        EXPECT_NEAR(rect.y, expected.y, 1);
        EXPECT_NEAR(rect.width, expected.width, 1);
        EXPECT_NEAR(rect.height, expected.height, 1);
    };
    const MKMapRect alone{half - quarter / 2, half, quarter, 0};
    expectRect(mapRectFittingCoordinateRegionInViewSize(region, {}, {}, 1e9), alone);
    // Insets of 60 above and below exceed the height of 100, so the result is the same as without
    // a view.
    expectRect(mapRectFittingCoordinateRegionInViewSize(region, {100, 100}, {60, 0, 60, 0}, 1e9), alone);
    // The left inset of 20 leaves 80 of 100 points for the region. Its left edge is 40 points from
    // the centre, plus the inset makes 60; vertically, 50 plus half of the remaining 150 makes
    // 125.
    const double scale = quarter / 80;
    expectRect(mapRectFittingCoordinateRegionInViewSize(region, {100, 200}, {50, 20, 0, 0}, 1e9),
               {half - 60 * scale, half - 125 * scale, 100 * scale, 200 * scale});
    expectRect(mapRectFittingCoordinateRegionInViewSize({{0, 0}, {400, 360}}, {}, {}, 1), MKMapRectWorld);
    EXPECT_NEAR(worldMapLatitudeLimits().second, 85.0511, 0.0001);
}
