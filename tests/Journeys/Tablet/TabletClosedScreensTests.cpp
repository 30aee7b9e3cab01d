#include "Core/DataModel/Reservation/Resvana.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/HotelRoutes.h"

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

TEST_F(TabletClosedScreensTests, PropertyPageLoadsOffersOfNewDay)
{
    launch();
    searchLisbon();
    const Hotels found = HotelResults::instance().allRelevant();
    const auto hotel = *std::ranges::max_element(found, {}, [](const auto &each) { return each->availableRooms; });
    open(*RZUI::shared().visibleScreen(), HotelRoute{.hotel = hotel});
    waitForPropertyPage();
    setToday(Calendar::today().addDays(1));
    driver.wait(61); // the day is checked every minute
    const Resvana &stay = *Resvana::currentResvana();
    driver.waitUntil([&] { return stay.checkin() == Calendar::today() && !stay.hotel()->rooms().empty(); });
    waitForPropertyPage();
    screenshot("property on the next day");
    EXPECT_FALSE(driver.sees("No rooms available on your dates"));
}
