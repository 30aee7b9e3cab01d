/*
 * Covers the tablet's start screen: destination, dates and guests in popovers, cards that start or
 * resume a search, and a landscape layout in Arabic. Two tests close a popover while results
 * matter and check that the search still ends up complete and for the right guests. They share the
 * app's current reservation and its single set of results, so waits look at these and not just at
 * the screen.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Dates/DateStyle.h"
#include "Journeys/Tablet/TabletJourney.h"

using TabletStartTests = TabletJourney;

TEST_F(TabletStartTests, PicksDestinationDatesAndGuestsInPopovers)
{
    launch();
    screenshot("start");
    chooseCity();
    screenshot("calendar popover");
    const Resvana &stay = *Resvana::currentResvana();
    const QDate checkin = stay.checkin().addDays(1);
    // The calendar may need turning: from 31 January the next day is 1 February, whose day is 1,
    // so the next month is opened first.
    if (checkin.day() == 1)
        driver.tap(button("Next month"));
    driver.settle();
    driver.tap(DateStyle{"EEEEdMMMM", DateStyle::Form::Template}(checkin));
    driver.settle();
    EXPECT_EQ(stay.destination()->string(), "Lisbon");
    EXPECT_EQ(stay.checkin(), checkin);
    EXPECT_GT(stay.checkout(), checkin);

    const RZGuestInfo before = stay.searchOptions()->guestInfo();
    driver.tap(button("1 room, 2 adults"));
    driver.find({QAccessible::Slider, "Adults"}).increase();
    screenshot("guests popover");
    driver.tap(QPointF(10, 1000));
    driver.settle();
    EXPECT_FALSE(driver.sees(button("Apply")));
    EXPECT_NE(stay.searchOptions()->guestInfo(), before) << "A tap outside applies the guests";
}

TEST_F(TabletStartTests, CardsSearchDestinationAndResumeSearch)
{
    launch();
    searchLisbon();
    Resvana &stay = *Resvana::currentResvana();
    const QDate checkin = stay.checkin();
    driver.swipeBack();
    screenshot("recent search");

    driver.tap(button("London"));
    waitForAllResults();
    EXPECT_EQ(HotelResults::instance().place()->string(), "London");
    driver.tap(button("Search"));

    // Moves the dates away from the search, so that resuming it has to bring the old check-in
    // back.
    stay.setCheckin(checkin.addDays(10));
    driver.tap(button("Continue this search, Lisbon"));
    waitForAllResults();
    EXPECT_EQ(HotelResults::instance().place()->string(), "Lisbon");
    EXPECT_EQ(stay.checkin(), checkin);
}

TEST_F(TabletStartTests, FitsLandscapeInArabic)
{
    launch();
    setLanguage("ar");
    resizeWindow({1024, 768});
    screenshot("landscape start");
    // 512 is half the width of 1024. Arabic runs from right to left, so the heading must begin in
    // the right half.
    EXPECT_GT(driver.find(heading(translatedStringForTag("top_destinations"))).frame().left(), 512);
}

TEST_F(TabletStartTests, SearchGoesOnWhileCalendarIsOpenAndCancelled)
{
    // The delay keeps the search loading after its first results, which the assertion below
    // depends on.
    injectFault({{"fault", "delay"}, {"amount", 300}, {"calls", "resvanas.getHotelAvailabilityMobile"}});
    launch();
    chooseCity();
    driver.tap(button("Cancel"));
    HotelResults &results = HotelResults::instance();
    driver.waitUntil([&] { return results.hasAnyResults(); });
    ASSERT_TRUE(results.isLoading());
    driver.tap("Check-in date");
    driver.settle();
    driver.tap(button("Cancel"));
    driver.waitUntil([&] { return !results.isLoading(); });
    EXPECT_TRUE(results.areCompleteFor(*Resvana::currentResvana()->searchOptions()));
    EXPECT_EQ(results.allRelevant().size(), size_t(results.totalHotelsCount()));
}

TEST_F(TabletStartTests, ClosedGuestPopoverLeavesResultsForItsGuests)
{
    launch();
    chooseCity();
    driver.tap(button("Cancel"));
    HotelResults &results = HotelResults::instance();
    driver.waitUntil([&] { return results.hasAnyResults() && !results.isLoading(); });
    driver.tap(button("1 room, 2 adults"));
    driver.find({QAccessible::Slider, "Adults"}).increase();
    // Closes the popover from code, without a tap on Apply or outside it.
    RZUI::shared().closeScreens([] {});
    // The old results already satisfy the next condition, so without this pause it could pass
    // before the search for three adults begins.
    driver.wait(1.1);
    driver.waitUntil([&] { return results.hasAnyResults() && !results.isLoading(); });
    driver.settle();
    EXPECT_TRUE(driver.sees(button("1 room, 3 adults")));
    EXPECT_EQ(results.searchOptions()->guestInfo().adultsCount(), 3);
}
