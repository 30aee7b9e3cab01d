/*
 * Takes one stay through reserving, reading it offline after a restart, moving it and cancelling
 * it, with a clock whose local day is ahead of UTC.
 */
#include "Journeys/Tablet/TabletWholeStay.h"

using TabletWholeStayTests = TabletWholeStay;

TEST_F(TabletWholeStayTests, ReservesFindsStayOfflineThenChangesAndCancelsIt)
{
    ASSERT_NO_FATAL_FAILURE(reserve());

    restartOffline();
    openList();
    screenshot("whole stay, list offline");
    // 3 December plus 40 days is 12 January, a Tuesday; moved by two days it becomes Thursday.
    EXPECT_TRUE(driver.sees("12 JAN"));
    driver.tap(button("View confirmation"));
    driver.waitFor(onServer()["pincode"].toString());
    screenshot("whole stay, offline");
    EXPECT_TRUE(driver.sees("TUE 13:00"));

    moveStayByTwoDays();
    cancelStay();
    driver.waitFor(translatedStringForTag("confirmation_cancelled_resvana"));
    screenshot("whole stay, cancelled");
    EXPECT_FALSE(driver.sees("Your reservation is cancelled"));
    EXPECT_TRUE(driver.sees("THU 13:00"));
}
