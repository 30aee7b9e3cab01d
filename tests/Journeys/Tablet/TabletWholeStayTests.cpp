#include "Journeys/Stays/WholeStayJourney.h"
#include "Journeys/Tablet/TabletReservingJourney.h"

class TabletWholeStayTests : public WholeStayJourney<TabletReservingJourney>
{
protected:
    // It is morning at UTC+13, and still the day before in UTC.
    TabletWholeStayTests() : WholeStayJourney(13, QDateTime({2026, 12, 3}, {8, 0})) {}

    // For the 40th day from today.
    void reserve()
    {
        openProperty();
        ASSERT_NO_FATAL_FAILURE(chooseRefundableOffer());
        openForm();
        typeContactDetails();
        typeAndMoveOn({});
        typeCard();
        driver.press(Qt::Key_Return);
        confirm();
        waitForReservation();
    }
};

TEST_F(TabletWholeStayTests, ReservesFindsStayOfflineThenChangesAndCancelsIt)
{
    ASSERT_NO_FATAL_FAILURE(reserve());

    restartOffline();
    openFromAccountMenu("Reservations");
    driver.waitFor(heading("Upcoming stay"));
    screenshot("whole stay, list offline");
    EXPECT_TRUE(driver.sees("12 JAN"));
    driver.tap(button("View confirmation"));
    driver.waitFor(onServer()["pincode"].toString());
    screenshot("whole stay, offline");
    EXPECT_TRUE(driver.sees("TUE 14:00"));

    moveStayByTwoDays();
    cancelStay();
    driver.waitFor(translatedStringForTag("confirmation_cancelled_resvana"));
    screenshot("whole stay, cancelled");
    EXPECT_FALSE(driver.sees("Your reservation is cancelled"));
    EXPECT_TRUE(driver.sees("THU 14:00"));
}
