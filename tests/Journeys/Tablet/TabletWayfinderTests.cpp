/*
 * Checks the offline map that comes with a reservation's confirmation on the tablet. The fixture
 * launches in Arabic and opens the confirmation, which starts the download. Two tests then remove
 * the map and go without Wi-Fi, so that leaving the confirmation asks about downloading it; the
 * third keeps the map and walks by it with the network cut.
 */
#include "Core/Wayfinding/Package/OfflineMapStore.h"
#include "Journeys/Stays/WalkingJourney.h"
#include "Platform/URLLoading/NetworkMonitor.h"

class TabletWayfinderTests : public WalkingJourney
{
protected:
    TabletWayfinderTests()
    {
        // The tablet has to be chosen before the launch.
        useTablet();
        launch();
        setLanguage("ar");
        openConfirmation();
    }

    // The confirmation downloads it on Wi-Fi.
    void waitForDownloadedMap()
    {
        const qint64 hotelID = stored()->hotel->hotel_id;
        driver.waitUntil([=] {
            return OfflineMapStore::hasSavedMapForHotelId(hotelID) && OfflineMapStore::hasSavedJSONForHotelId(hotelID);
        });
    }

    void leaveWithoutWiFiOrMap()
    {
        // Waits for the download to finish before removing the map; otherwise it could be saved
        // again after the removal.
        waitForDownloadedMap();
        OfflineMapStore::removeSavedMapForHotelId(stored()->hotel->hotel_id);
        NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::Cellular4G});
        driver.tap(done());
        driver.waitFor(question());
        driver.settle();
    }

    static QString question() { return translatedStringForTag("pb_wayfinder_download_offline_map_title"); }
    static ViewQuery done() { return button(UIApplication::shared().systemText("Done")); }
};

TEST_F(TabletWayfinderTests, OffersMapOnceWhenLeavingWithoutWiFi)
{
    leaveWithoutWiFiOrMap();
    screenshot("offer of the offline map");
    driver.tap(button(translatedStringForTag("no")));
    driver.settle();
    EXPECT_FALSE(driver.sees(number));

    // Opens the same confirmation a second time: leaving it now must close it without asking
    // again.
    ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), ConfirmationRoute{stored()}));
    driver.waitFor(number);
    driver.settle();
    driver.tap(done());
    driver.settle();
    EXPECT_FALSE(driver.sees(question()));
    EXPECT_FALSE(driver.sees(number));
}

TEST_F(TabletWayfinderTests, TellsWhereDownloadedMapIsBeforeLeaving)
{
    leaveWithoutWiFiOrMap();
    driver.tap(button(translatedStringForTag("OK")));
    driver.waitFor(translatedStringForTag("pb_wayfinder_download_done_home_screen"));
    driver.settle();
    driver.tap(button(translatedStringForTag("OK")));
    driver.settle();
    driver.tap(done());
    driver.settle();
    EXPECT_FALSE(driver.sees(number));
}

TEST_F(TabletWayfinderTests, UsesMapThatWasDownloadedWithTheConfirmation)
{
    waitForDownloadedMap();
    // The network is cut once map and data are saved, so directions have to work from what is
    // stored.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    standAt(0.004, -0.004);
    driver.tap(button(translatedStringForTag("directions_to_hotel")));
    driver.tap(button(translatedStringForTag("pb_wayfinder_offline_map")));
    driver.waitFor(button(translatedStringForTag("wayfinder_zoom_out")));
    // With no earlier route to differ from, the first one will do.
    waitForRouteOtherThan(nullptr);
    driver.waitUntil([this] { return !map().isDrawing(); });
    expectWholeTexts("walking directions");
}
