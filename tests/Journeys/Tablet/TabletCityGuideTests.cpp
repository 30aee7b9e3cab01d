#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "servers/World/Guides/WorldGuide.h"

class TabletCityGuideTests : public TabletJourney
{
};

TEST_F(TabletCityGuideTests, PresentsStoredGuideWithoutConnection)
{
    launch();
    const qint64 city = WorldGuide::cityIds().first();
    const auto guides = [] { return CityGuidesPersistence::sharedPersistence(); };
    driver.waitUntil([&] { return guides()->isGuideAvailableForUFI(city); });
    guides()->downloadCityGuide(city);
    driver.waitUntil([&] { return guides()->isOfflineDataAvailable(city); }, 120); // the servers make the files first

    injectFault({{"fault", "drop"}, {"calls", "*"}});
    restart();
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(CityGuideRoute{city}));
    driver.waitFor("About the city");
    screenshot("guide");
    for (const char *part :
         {"Sights", "City secrets", "Map", "Practical tips", "Getting around", "Restaurants", "Districts"}) {
        driver.tap(part);
        driver.settle();
        EXPECT_FALSE(driver.sees("About the city")) << part;
        screenshot(QString("guide, ") + part);
        driver.swipeBack();
    }
    driver.tap(button("Back"));
    driver.settle();
    EXPECT_FALSE(driver.sees("About the city"));
}
