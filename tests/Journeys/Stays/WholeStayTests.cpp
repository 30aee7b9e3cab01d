#include "Journeys/Reserving/ReservingJourney.h"
#include "Journeys/Stays/WholeStayJourney.h"

class WholeStayTests : public WholeStayJourney<ReservingJourney>
{
protected:
    // It is evening at UTC-10, and already the next day in UTC.
    WholeStayTests() : WholeStayJourney(-10, QDateTime({2026, 12, 30}, {20, 0})) {}

    void reserveFrom(QDate checkin)
    {
        stay().setCheckin(checkin);
        openRoomList();
        ASSERT_NO_FATAL_FAILURE(chooseRefundableOffer());
        openForm();
        typeContactDetails();
        goToStepTwo();
        typeVisaCard();
        scrollTo("Terms and conditions");
        confirm();
        waitForOnlyReservation();
    }
};

TEST_F(WholeStayTests, ReservesFindsStayOfflineThenChangesAndCancelsIt)
{
    ASSERT_NO_FATAL_FAILURE(reserveFrom({2027, 1, 12}));

    restartOffline();
    driver.waitFor(heading("You have an upcoming stay"));
    driver.tap(button("Menu"));
    driver.tap(button("Reservations"));
    screenshot("whole stay, offline");
    EXPECT_TRUE(driver.sees(button(stored()->hotel->localizedName())));
    EXPECT_TRUE(driver.sees("12 JAN"));

    moveStayByTwoDays();
    cancelStay();
    driver.waitFor(heading("Cancelled reservation"));
    screenshot("whole stay, cancelled");
    EXPECT_TRUE(driver.sees("14 JAN"));
}
