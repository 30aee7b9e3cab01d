#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Journeys/Tablet/TabletJourney.h"

using TabletGuideListsTests = TabletJourney;

TEST_F(TabletGuideListsTests, ReadsDownloadedGuideWithoutConnection)
{
    launch();
    signIn("three@example.com");
    driver.waitUntil([] { return !GuideStays::instance()->unlockedCityGuides().empty(); });
    openFromAccountMenu("Your travel guides");
    driver.waitFor(button("Download")).tap();
    driver.waitFor(button("Remove"));
    screenshot("guides");

    quit();
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    launch();
    openFromAccountMenu("Your travel guides");
    driver.tap(driver.find(button("Remove")).frame().center() - QPointF(150, 60)); // the photo
    driver.waitFor("About the city");
    driver.settle();
    for (const char *list : {"Sights", "City secrets", "Restaurants", "Districts"}) {
        driver.tap(list);
        screenshot(QString("guide list, ") + list);
        EXPECT_FALSE(driver.sees("About the city")) << list;
        driver.swipeBack();
        driver.settle();
    }
}
