/*
 * Tests the walking directions from the download of an offline map to the arrival, with damaged
 * files, with taps that change how the map follows the user and with another screen on top. The
 * constructor opens the confirmation for each test. Most tests then store the map and choose a
 * position before they open the directions. A route is told from its successor by its pointer, so
 * tests keep the old one for comparison.
 */
#include "Core/Tracking/ExperimentVariant.h"
#include "Core/Wayfinding/Package/OfflineMapStore.h"
#include "Journeys/Stays/WalkingJourney.h"
#include "Platform/Storage/FileWriting.h"

class WayfinderJourneyTests : public WalkingJourney
{
protected:
    WayfinderJourneyTests()
    {
        launch();
        openConfirmation();
    }

    void downloadMap()
    {
        driver.tap(locationRow);
        driver.tap(button("Download the offline map"));
        dismissAlert("The map is stored");
    }

    const QString locationRow = "View location";
};

TEST_F(WayfinderJourneyTests, WalksToPropertyWithoutConnection)
{
    downloadMap();

    // From here on each call is dropped, so the directions have to come from what was downloaded.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    standAt(0.005, 0.004);
    driver.tap(locationRow);
    screenshot("choice of maps");
    driver.tap(button("Offline map"));
    waitForMap();
    const auto route = waitForRouteOtherThan(nullptr);
    driver.waitFor(" min");
    expectWholeTexts("walking directions");

    const std::vector<MKMapPoint> points = route->points();
    // Follows the first half of the line without its first point: of 10 points, those with the
    // indexes 1 to 4. Keeping to the route must not replace it.
    for (size_t i = 1; i < points.size() / 2; ++i)
        walkTo(MKCoordinateForMapPoint(points[i]));
    EXPECT_EQ(routeOnMap(), route);

    // Jumps from the north of the property to its south, away from the old line, so that a new
    // route is needed.
    standAt(-0.004, 0.004);
    const auto newRoute = waitForRouteOtherThan(route);
    // This route is walked to its last point, where the remaining distance and time have to read
    // zero.
    for (const MKMapPoint &point : newRoute->points())
        walkTo(MKCoordinateForMapPoint(point));
    EXPECT_EQ(routeOnMap(), newRoute);
    EXPECT_TRUE(driver.sees("0.0 km"));
    EXPECT_TRUE(driver.sees("0 min"));
    driver.tap(button("Done"));
    EXPECT_TRUE(driver.sees(number));
}

TEST_F(WayfinderJourneyTests, ReplacesDamagedRoutesAndReportsDamagedMap)
{
    const qint64 hotelID = stored()->hotel->hotel_id;
    downloadMap();
    standAt(0.005, 0);
    // The text breaks off after a key and can't be parsed as JSON. The other file of the map is
    // still intact, and the application offers a new download, after which a route has to appear.
    // An error converts to true, so false means that the file was written.
    ASSERT_FALSE(replaceFile(OfflineMapStore::getJSONSavePathForHotelId(hotelID), "{\"nodes\""));
    driver.tap(locationRow);
    driver.tap(button("Offline map"));
    driver.waitFor(button("Download")).tap();
    waitForRouteOtherThan(nullptr);
    driver.tap(button("Done"));
    driver.settle();

    // Now the database is no database any more. This time an alert is expected, with the
    // confirmation still there behind it.
    ASSERT_FALSE(replaceFile(OfflineMapStore::getSavePathForHotelId(hotelID), "no database"));
    driver.tap(locationRow);
    driver.tap(button("Offline map"));
    dismissAlert("Something went wrong");
    driver.wait(1);
    driver.settle();
    EXPECT_TRUE(driver.sees(number));
    // The damaged map doesn't count as stored any longer, so the row offers the download as it did
    // at first.
    driver.tap(locationRow);
    EXPECT_TRUE(driver.sees(button("Download the offline map")));
}

TEST_F(WayfinderJourneyTests, TapsOnLocationButtonFocusAndFollow)
{
    downloadMap();
    // Five degrees to the north alone are more than 500 kilometres.
    standAt(5, 5);
    driver.tap(locationRow);
    driver.tap(button("Offline map"));
    waitForMap();
    const ViewQuery location = button("Current location");
    // Looks for the button once and then touches the same point, without settling between the
    // taps, so that they follow each other quickly. Only after the last one does it wait for their
    // effect.
    const auto tap = [&](int times) {
        const QPointF point = driver.find(location).frame().center();
        for (int i = 0; i < times; ++i) {
            driver.touch(point);
            driver.lift();
        }
        driver.wait(1);
        driver.settle();
    };
    tap(1);
    EXPECT_TRUE(driver.sees("too far for a walk"));
    screenshot("too far away");
    driver.tap(button("OK"));

    standAt(0.003, 0.003);
    // Each group of taps goes on from the mode that the last one left: three lead to following
    // with the heading, two more to following without it, and another one to no following.
    tap(3);
    EXPECT_EQ(map().userTrackingMode(), MKUserTrackingMode::FollowWithHeading);
    DevicePosition::change([](DevicePosition &device) { device.heading = 60; });
    screenshot("walking directions with heading");
    tap(2);
    EXPECT_EQ(map().userTrackingMode(), MKUserTrackingMode::Follow);
    tap(1);
    EXPECT_EQ(map().userTrackingMode(), MKUserTrackingMode::None);
    // Kept as the route that the next position has to replace.
    const auto route = waitForRouteOtherThan(nullptr);

    // About 11 metres to the north and fewer to the east.
    standAt(0.0001, 0.0001);
    tap(1);
    waitForRouteOtherThan(route);
    EXPECT_TRUE(driver.sees("1 min"));
    screenshot("walking directions at the property");
}

TEST_F(WayfinderJourneyTests, MapBelowAnotherScreenShowsPositionAfterReturn)
{
    downloadMap();
    standAt(0.003, 0.003);
    driver.tap(locationRow);
    driver.tap(button("Offline map"));
    waitForMap();
    // Without a position before the other screen comes, the check at the end would say nothing
    // about the return.
    ASSERT_TRUE(map().userLocation());
    application->setState(UIApplicationState::Background);
    const auto screen = std::make_shared<UIViewController>();
    // The screen is put on top while the application is in the background, so the map is still
    // covered when the application is reopened.
    RZUI::shared().present(screen);
    driver.settle();
    reopen();
    screen->dismissViewController(true);
    driver.settle();
    EXPECT_TRUE(map().userLocation());
}

TEST_F(WayfinderJourneyTests, ShowsSearchedAddressAndStationsAroundProperty)
{
    const ExperimentVariant searchedAddress("bb_pb_confirmation_search_location_iphone", 2);
    const CLLocationCoordinate2D &hotel = stored()->hotel->location;
    // Written straight into the stored reservation, so that no search has to be made. The address
    // lies to the north-west of the property.
    stored()->searchDataAvailable = true;
    stored()->searchedLocation = {hotel.latitude + 0.006, hotel.longitude - 0.006};
    stored()->searchedLocationName = "Rua Nova";
    // With no map stored and no connection, the row can only offer the download. With a
    // connection, the same tap opens a map.
    goOffline();
    driver.tap(locationRow);
    EXPECT_TRUE(driver.sees(button("Download the offline map")));
    driver.tap(button("Cancel"));
    goOnline();

    driver.tap(locationRow);
    driver.waitFor(stored()->hotel->name);
    driver.waitUntil([this] { return routeOnMap() && !map().isDrawing(); });
    screenshot("reserved property's map");
    EXPECT_TRUE(driver.sees("Rua Nova"));
    driver.tap(button("Share"));
    EXPECT_TRUE(driver.sees(button("Download the offline map")));
}
