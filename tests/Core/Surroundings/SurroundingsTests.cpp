/*
 * Checks how nearby stations are chosen and described, and how the loader and the directions cache
 * complete their requests against test servers. The loader first puts a station into the hotel and
 * later adds the walking time to it, calling its change callback as it goes. Tests therefore wait
 * for the walking time, the last step, before they check anything.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Surroundings/NearbyPlacesLoader.h"
#include "Core/Surroundings/RZKDirectionsCache.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/MapServices/MapService.h"

namespace {

constexpr CLLocationCoordinate2D inLisbon{38.722, -9.145};

// One degree of latitude is about 111195 metres. The longitude stays the same, so the distance
// from the centre is just metersNorth: 500 adds about 0.0045 degrees.
QVariantMap placeRecord(const QString &name, int group, double metersNorth)
{
    return {{"landmark_name", name},
            {"group_id", group},
            {"latitude", inLisbon.latitude + metersNorth / 111195},
            {"longitude", inLisbon.longitude}};
}

TEST(TransportPointTests, KeepsNearestStationOfEachKind)
{
    const QVariantMap withoutCoordinates{{"landmark_name", "Nowhere"}, {"group_id", 3}};
    // "First" beats "Far" by distance and "Tie" by coming earlier in the list. The airport's
    // group, the empty name and the record without coordinates are left out although two of them
    // are nearer. The result is sorted by distance.
    const auto points = nearestTransportPoints(
        {placeRecord("Rail", 2, 1999), placeRecord("Far", 3, 900), placeRecord("First", 3, 500),
         placeRecord("Tie", 3, 500), placeRecord("Airport", 55, 10), placeRecord("", 3, 10), withoutCoordinates},
        inLisbon);
    ASSERT_EQ(points.size(), 2u);
    EXPECT_EQ(points[0].placeName, "First");
    EXPECT_EQ(points[1].placeName, "Rail");
}

TEST(TransportPointTests, DescribesShortWalksByTimeAndLongOnesByDistance)
{
    RZSettings::shared()->setDistanceUnit(DistanceUnit::Kilometres);
    RZHotelTransportPoint point = nearestTransportPoints({placeRecord("Rossio", 3, 1600)}, inLisbon).front();
    // Without a walking time there is no description, even though the distance is known.
    EXPECT_EQ(point.descriptionAndDistanceString(), "");
    point.distanceInMinutes = 15;
    EXPECT_EQ(point.descriptionAndDistanceString(), "15 min walk from Rossio (metro station)");
    // 15 minutes is the last value told as time. Beyond it 1600 m is shown as 1.6 km, or as 1600 /
    // 1609 = 0.99, rounded to 1.0 miles.
    point.distanceInMinutes = 16;
    EXPECT_EQ(point.descriptionAndDistanceString(), "1.6 km from Rossio (metro station)");
    RZSettings::shared()->setDistanceUnit(DistanceUnit::Miles);
    EXPECT_EQ(point.descriptionAndDistanceString(), "1.0 miles from Rossio (metro station)");
}

class SurroundingsTests : public ServersUnderTest
{
protected:
    SurroundingsTests()
    {
        MapService::setAddress(QUrl(servers().description()["mapsUrl"].toString()));
        hotel->location = inLisbon;
    }
    // The station arrives before its walking time, so the pointer is tested first and then the
    // minutes.
    bool waitForWalkingTime() const
    {
        return waitFor(
            [this] { return hotel->transportPointNearest && hotel->transportPointNearest->distanceInMinutes; });
    }

    const std::shared_ptr<Hotel> hotel = std::make_shared<Hotel>();
    int changes = 0;
    NearbyPlacesLoader loader{[this] { ++changes; }};
};

TEST_F(SurroundingsTests, FindsStationAndWalkingTimeWithEitherRequest)
{
    for (const int variant : {0, 1}) {
        // Lives for one pass of the loop, so the override is lifted before the next variant is
        // set.
        const ExperimentVariant experiment("xml_nearby_places_of_interest", variant);
        hotel->transportPointNearest = nullptr;
        changes = 0;
        NearbyPlacesLoader fresh([this] { ++changes; });
        fresh.fetchNearestLandmarks(hotel);
        ASSERT_TRUE(waitForWalkingTime()) << variant;
        // One change for the station and one for the walking time.
        EXPECT_EQ(changes, 2);
        EXPECT_LE(hotel->transportPointNearest->distance(), 2000);
    }
}

TEST_F(SurroundingsTests, RequestsOnlyWalkingTimeForKnownStation)
{
    hotel->transportPointNearest = std::make_shared<RZHotelTransportPoint>(
        nearestTransportPoints({placeRecord("Known", 3, 400)}, inLisbon).front());
    loader.fetchNearestLandmarks(hotel);
    ASSERT_TRUE(waitForWalkingTime());
    // No server knows this made-up name, so it would be gone if the station had been looked up
    // again.
    EXPECT_EQ(hotel->transportPointNearest->placeName, "Known");
}

TEST_F(SurroundingsTests, DropsResponseForReplacedProperty)
{
    // The loader serves one property at a time: the second call makes the answer to the first one
    // void, so the copy stays without a station.
    const auto earlier = hotel->copy();
    loader.fetchNearestLandmarks(earlier);
    loader.fetchNearestLandmarks(hotel);
    ASSERT_TRUE(waitForWalkingTime());
    EXPECT_FALSE(earlier->transportPointNearest);
}

TEST_F(SurroundingsTests, CachesRoutesAndCompletesEachRequestOnce)
{
    RZKDirectionsCache &cache = RZKDirectionsCache::sharedInstance();
    const MKDirectionsRequest there{{{inLisbon}}, {{{38.726, -9.15}}}}, back{there.destination, there.source};
    int routes = 0;
    const auto count = [&](const MKDirectionsResponse &response, const Error &) { routes += !response.routes.empty(); };
    const RequestHandle first = cache.calculateDirections(there, count),
                        second = cache.calculateDirections(back, count);
    ASSERT_TRUE(waitFor([&] { return routes == 2; }));

    // From here on the server fails, so a further route can only come from the cache.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "*"}});
    cache.calculateDirections(there, count).cancel();
    const RequestHandle repeated = cache.calculateDirections(there, count);
    // A cached answer isn't delivered within the call either, so callers see the same order of
    // events in both cases. The cancelled request never counts, which is why the total ends at 3
    // and not 4.
    EXPECT_EQ(routes, 2);
    ASSERT_TRUE(waitFor([&] { return !repeated; }));
    EXPECT_EQ(routes, 3);
}

} // namespace
