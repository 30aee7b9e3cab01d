/*
 * Asks the test servers for walking routes and checks the route, the error for unreachable places
 * and the error for a failing server. The fixture points MapService at the servers before a test
 * runs. Each test then calls walk, which waits for the callback and returns its response and error
 * as a pair.
 */
#include "Platform/MapServices/MKDirections.h"

#include "Core/Networking/ServersUnderTest.h"
#include "Platform/MapServices/MKError.h"
#include "Platform/MapServices/MapService.h"

#include <gtest/gtest.h>

namespace {

class MKDirectionsTests : public ServersUnderTest
{
protected:
    static constexpr CLLocationCoordinate2D alfama{38.712, -9.129}, principeReal{38.717, -9.149};

    MKDirectionsTests() { MapService::setAddress(QUrl(servers().description()["mapsUrl"].toString())); }

    static std::pair<MKDirectionsResponse, Error> walk(const CLLocationCoordinate2D &from,
                                                       const CLLocationCoordinate2D &to)
    {
        // Declared before the request, so it outlives the handle whose callback writes to it.
        std::optional<std::pair<MKDirectionsResponse, Error>> result;
        const RequestHandle request = MKDirections::calculateDirections(
            {{{from}}, {{to}}}, DispatchQueue::main(),
            [&](const MKDirectionsResponse &response, const Error &error) { result = {response, error}; });
        EXPECT_TRUE(waitFor([&] { return result.has_value(); }));
        // If the wait runs out, the expectation above has failed and an empty pair is returned
        // instead of reading an empty optional.
        return result.value_or(std::pair<MKDirectionsResponse, Error>());
    }
};

TEST_F(MKDirectionsTests, ReturnsWalkingRouteFromDoorToDoor)
{
    const auto [response, error] = walk(alfama, principeReal);
    ASSERT_FALSE(error);
    const MKRoute &route = response.routes.at(0);
    EXPECT_LT(metersBetween(route.polyline.front(), alfama), 1);
    EXPECT_LT(metersBetween(route.polyline.back(), principeReal), 1);
    // A route along streets must be at least 2% longer than the straight line, so two joined end
    // points would not pass.
    EXPECT_GT(route.distance, 1.02 * metersBetween(alfama, principeReal));
    EXPECT_NEAR(route.distance / route.expectedTravelTime * 3.6, 5, 0.5) << "km/h";
    EXPECT_NE(route.name, "");
}

TEST_F(MKDirectionsTests, ReportsNoRoute)
{
    constexpr CLLocationCoordinate2D acrossTheRiver{38.675, -9.16}, atSea{38.6, -9.35}, porto{41.15, -8.61};
    for (const CLLocationCoordinate2D &place : {acrossTheRiver, atSea, porto})
        EXPECT_TRUE(walk(alfama, place).second.is(MKErrorDomain, MKErrorDirectionsNotFound)) << place.latitude;
}

TEST_F(MKDirectionsTests, ReportsServerFailure)
{
    for (const char *fault : {"drop", "html", "truncate"}) {
        injectFault({{"fault", fault}});
        EXPECT_TRUE(walk(alfama, principeReal).second.is(MKErrorDomain, MKErrorServerFailure)) << fault;
        // Clearing the fault here keeps it from affecting the next pass, which injects its own.
        servers().faults().clear();
    }
}

} // namespace
