/*
 * Makes the reservation on a phone, from the list of rooms to the confirmation, and opens the
 * menu's list of reservations.
 */
#pragma once

#include "Journeys/Reserving/ReservingJourney.h"
#include "Journeys/Stays/WholeStayJourney.h"

class PhoneWholeStay : public WholeStayJourney<ReservingJourney>
{
protected:
    // It is evening at UTC-10, and already the next day in UTC.
    PhoneWholeStay() : WholeStayJourney(-10, QDateTime({2026, 12, 30}, {20, 0})) {}

    void reserveFrom(QDate checkin)
    {
        stay().setCheckin(checkin);
        openRoomList();
        // The macro also leaves this method when no refundable offer was found, so the form isn't
        // opened without a chosen room.
        ASSERT_NO_FATAL_FAILURE(chooseRefundableOffer());
        openForm();
        typeContactDetails();
        goToStepTwo();
        typeVisaCard();
        scrollTo("Terms and conditions");
        confirm();
        waitForOnlyReservation();
    }

    void openList()
    {
        driver.tap(button("Menu"));
        driver.tap(button("Reservations"));
    }
};
