#include "Core/DataModel/Reservation/Resvana.h"
#include "Journeys/Tablet/TabletJourney.h"

using TabletClosedScreensTests = TabletJourney;

TEST_F(TabletClosedScreensTests, QuickActionClosesCalendar)
{
    launch();
    driver.tap("Check-in date");
    driver.settle();
    ASSERT_TRUE(driver.sees(heading("Check-in date")));
    driver.wait(0.2); // the launch has to end first
    resvana->open("shortcut_recent_searches");
    driver.waitFor(heading("Recent searches"));
    driver.settle();
    RZUI::shared().openHomePage();
    driver.settle();
    EXPECT_FALSE(driver.sees(heading("Check-in date")));
}
