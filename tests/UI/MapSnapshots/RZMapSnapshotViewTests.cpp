/*
 * Checks the region, pin positions and reload button of map snapshots. The options are computed
 * without a view, whereas the other tests open one and wait, since pins and errors appear after
 * the snapshot request has ended.
 */
#include "UI/MapSnapshots/RZMapSnapshotView.h"

#include "Core/Networking/ServersUnderTest.h"
#include "Platform/MapServices/MapService.h"
#include "Platform/MapView/MKPointAnnotation.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

TEST(RZMapSnapshotViewTests, ShowsAtMostHalfTheWorldOnLargerImage)
{
    const MKMapSnapshotOptions options = RZMapSnaphot::optionsForRegion({{0, 0}, {100, 300}}, {320, 200}, {});
    // A span of 300 degrees is cut to half the world, and 320 by 200 is enlarged 1.6 times to 512
    // by 320.
    EXPECT_DOUBLE_EQ(options.mapRect.width, MKMapSizeWorld / 2);
    EXPECT_EQ(options.size, QSizeF(512, 320));
}

TEST(RZMapSnapshotViewTests, PlacesPinsAcrossThe180thMeridianAndFollowsThem)
{
    Driver driver;
    const auto view = std::make_shared<RZMapSnapshotView>(QRectF(0, 0, 320, 200));
    const auto pin = std::make_shared<MKPointAnnotation>(CLLocationCoordinate2D{-17, 179}, "Fiji");
    view->setRegion({{-17, -179}, {10, 20}});
    view->addAnnotation(pin);
    driver.open(view);
    EXPECT_FALSE(driver.sees("Fiji"));
    const Control pinView = driver.waitFor("Fiji");
    // The view shows 20 degrees over 320 points, 16 to a degree, centred on -179. Longitude 179
    // equals -181, 2 degrees to the west, so the pin sits at 160 - 32 = 128. At -177 it moves to
    // 160 + 32 = 192.
    EXPECT_NEAR(pinView.view().center().x(), 128, 12);

    pin->setCoordinate({-17, -177});
    view->layoutIfNeeded();
    EXPECT_NEAR(pinView.view().center().x(), 192, 12);
}

using MapSnapshotLoadingTests = ServersUnderTest;

TEST_F(MapSnapshotLoadingTests, OffersReloadAfterFailure)
{
    Driver driver;
    // The address has to point at the test server before the view asks for its first snapshot.
    MapService::setAddress(QUrl(servers().description()["mapsUrl"].toString()));
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "*"}});
    const auto view = std::make_shared<RZMapSnapshotView>(QRectF(0, 0, 375, 200));
    view->setRegion({{38.722, -9.145}, {0.01, 0.01}});
    driver.open(view);
    const Control reload = driver.waitFor(button("Reload map"));
    driver.saveScreenshot("Map snapshot, failed");
    EXPECT_FALSE(view->snapshot());

    servers().faults().clear();
    reload.tap();
    driver.waitUntil([&] { return view->snapshot() != nullptr; });
    EXPECT_FALSE(driver.sees("Reload map"));
}
