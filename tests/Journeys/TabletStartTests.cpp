/*
 * Picks a destination, dates and guests in the tablet's popovers and checks that the current
 * reservation takes each choice. The destination comes first, as choosing it leads to the
 * calendar.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/DateStyle.h"
#include "Journeys/TabletJourney.h"

using TabletStartTests = TabletJourney;

TEST_F(TabletStartTests, PicksDestinationDatesAndGuestsInPopovers)
{
    launch();
    screenshot("start");
    driver.tap(destinationField());
    driver.type("Lisb");
    screenshot("destination popover");
    driver.waitFor("Lisbon").tap();
    driver.settle();
    screenshot("calendar popover");
    // Held by reference, so the checks below see what the taps change.
    const Resvana &stay = *Resvana::currentResvana();
    const QDate checkin = stay.checkin().addDays(1);
    // The day is found by its label, formatted the way the calendar names it.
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
