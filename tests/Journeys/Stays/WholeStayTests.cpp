/*
 * Takes one reservation on a phone through its whole life in a single test, where each step needs
 * the one before.
 */
#include "Journeys/Stays/PhoneWholeStay.h"

using WholeStayTests = PhoneWholeStay;

TEST_F(WholeStayTests, ReservesFindsStayOfflineThenChangesAndCancelsIt)
{
    ASSERT_NO_FATAL_FAILURE(reserveFrom({2027, 1, 12}));

    // Without a connection, the list can only show what the device has stored.
    restartOffline();
    driver.waitFor(heading("You have an upcoming stay"));
    openList();
    screenshot("whole stay, offline");
    EXPECT_TRUE(driver.sees(button(stored()->hotel->localizedName())));
    EXPECT_TRUE(driver.sees("12 JAN"));

    moveStayByTwoDays();
    cancelStay();
    driver.waitFor(heading("Cancelled reservation"));
    screenshot("whole stay, cancelled");
    EXPECT_TRUE(driver.sees("14 JAN"));
}
