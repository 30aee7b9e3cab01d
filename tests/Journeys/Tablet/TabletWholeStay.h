#pragma once

#include "Journeys/Stays/WholeStayJourney.h"
#include "Journeys/Tablet/TabletReservingJourney.h"

class TabletWholeStay : public WholeStayJourney<TabletReservingJourney>
{
protected:
    // It is morning at UTC+13, and still the day before in UTC.
    TabletWholeStay() : WholeStayJourney(13, QDateTime({2026, 12, 3}, {8, 0})) {}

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

    void openList()
    {
        openFromAccountMenu("Reservations");
        driver.waitFor(heading("Upcoming stay"));
    }
};
