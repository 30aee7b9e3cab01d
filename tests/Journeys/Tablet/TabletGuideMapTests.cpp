/*
 * Opens the map of a downloaded guide, filters it to restaurants in a popover and checks that the
 * map is usable once the popover has closed.
 */
#include "Journeys/Tablet/TabletGuideJourney.h"

using TabletGuideMapTests = TabletGuideJourney;

TEST_F(TabletGuideMapTests, FiltersMapInPopover)
{
    launchAndDownloadGuide();
    openGuide();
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
