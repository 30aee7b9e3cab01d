#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Journeys/Tablet/TabletJourney.h"

class TabletGuideListsTests : public TabletJourney
{
protected:
    void openGuides()
    {
        driver.tap(button("Account"));
        driver.tap("Your travel guides");
        driver.settle();
    }
};

TEST_F(TabletGuideListsTests, ReadsDownloadedGuideWithoutConnection)
{
    launch();
    signIn("three@example.com");
    driver.waitUntil([] { return !GuideStays::instance()->unlockedCityGuides().empty(); });
    openGuides();
    driver.waitFor(button("Download")).tap();
    driver.waitFor(button("Remove"));
    screenshot("guides");

    quit();
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    launch();
    openGuides();
    driver.tap(driver.find(button("Remove")).frame().center() - QPointF(150, 60)); // the photo
    driver.waitFor("About the city");
    driver.settle();
    for (const char *list : {"Sights", "City secrets", "Restaurants", "Districts"}) {
        driver.tap(list);
        screenshot(QString("guide list, ") + list);
        driver.swipeBack();
        driver.settle();
    }
}
