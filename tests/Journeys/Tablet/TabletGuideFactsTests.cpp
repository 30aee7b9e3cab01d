#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "servers/World/Guides/WorldGuide.h"

class TabletGuideFactsTests : public TabletJourney
{
};

TEST_F(TabletGuideFactsTests, ReadsFactsWithoutConnection)
{
    launch();
    const qint64 city = WorldGuide::cityIds().first();
    CityGuidesPersistence &guides = *CityGuidesPersistence::sharedPersistence();
    driver.waitUntil([&] { return guides.isGuideAvailableForUFI(city); });
    guides.downloadCityGuide(city);
    driver.waitUntil([&] { return guides.numberOfDownloads() == 0; });

    injectFault({{"fault", "drop"}, {"calls", "*"}});
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(CityGuideRoute{city}));
    driver.waitFor("About the city");
    driver.tap("Practical tips");
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Currency converter")));
    screenshot("guide facts");
    driver.swipeBack();
    driver.settle();
    driver.tap("Getting around");
    driver.settle();
    screenshot("guide facts, transport");
}
