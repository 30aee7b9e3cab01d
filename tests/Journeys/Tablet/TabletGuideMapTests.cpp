#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "servers/World/Guides/WorldGuide.h"

class TabletGuideMapTests : public TabletJourney
{
};

TEST_F(TabletGuideMapTests, FiltersMapInPopover)
{
    launch();
    const qint64 city = WorldGuide::cityIds().first();
    CityGuidesPersistence &guides = *CityGuidesPersistence::sharedPersistence();
    driver.waitUntil([&] { return guides.isGuideAvailableForUFI(city); });
    guides.downloadCityGuide(city);
    driver.waitUntil([&] { return guides.isOfflineDataAvailable(city); });

    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(CityGuideRoute{city}));
    driver.waitFor("About the city");
    driver.tap(button("Map"));
    driver.settle();
    driver.tap(button("Show on map"));
    driver.settle();
    driver.tap("Restaurants");
    driver.tap(button("Apply"));
    driver.settle();
    screenshot("guide map filter");
    EXPECT_TRUE(driver.sees("Restaurants"));
    driver.tap(button("Done"));
    driver.settle();
    screenshot("guide map");
    EXPECT_TRUE(driver.sees(button("Centre the map")));
}
