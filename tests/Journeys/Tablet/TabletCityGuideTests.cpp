/*
 * Checks that a downloaded city guide can be opened and each of its parts read after a restart
 * without a connection.
 */
#include "Journeys/Tablet/TabletGuideJourney.h"

using TabletCityGuideTests = TabletGuideJourney;

TEST_F(TabletCityGuideTests, PresentsStoredGuideWithoutConnection)
{
    launchAndDownloadGuide();
    // Set after the download and before the restart, so the guide can only come from storage.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    restart();
    openGuide();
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
