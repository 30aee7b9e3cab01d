#include "Core/Wayfinding/Package/OfflineMapStore.h"
#include "Journeys/WalkingJourney.h"
#include "UI/CutOffTexts.h"

class TabletWayfinderTests : public WalkingJourney
{
protected:
    TabletWayfinderTests()
    {
        useTablet();
        launch();
        setLanguage("ar");
        openConfirmation();
    }
};

TEST_F(TabletWayfinderTests, UsesMapThatWasDownloadedWithTheConfirmation)
{
    const int hotelID = stored()->hotel->hotel_id;
    driver.waitUntil([=] {
        return OfflineMapStore::hasSavedMapForHotelId(hotelID) && OfflineMapStore::hasSavedJSONForHotelId(hotelID);
    });
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    standAt(0.004, -0.004);
    driver.tap(button(translatedStringForTag("directions_to_hotel")));
    driver.tap(button(translatedStringForTag("pb_wayfinder_offline_map")));
    driver.waitFor(button(translatedStringForTag("wayfinder_zoom_out")));
    waitForRouteOtherThan(nullptr);
    driver.waitUntil([this] { return !map().isDrawing(); });
    screenshot("walking directions");
    EXPECT_EQ(cutOffTexts(*resvana->window()), QStringList());
}
