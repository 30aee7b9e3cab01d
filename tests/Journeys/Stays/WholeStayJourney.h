/*
 * Sets the clock and the time zone, launches the application and then changes and cancels a
 * reservation that the derived journey has made. The order is fixed: a refundable offer has to be
 * booked first, and the new dates are counted from the check-in on 12 January. What the user does
 * is checked on the test server, and the change of dates in the application's store too.
 */
#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Journeys/Stays/ManagingSteps.h"
#include "Platform/Foundation/Calendar.h"

// From the reservation, through a restart without a connection, to new dates and the cancellation. The base is a
// device's journey through its reservation form.
template <class ReservingJourney>
class WholeStayJourney : public ReservingJourney
{
protected:
    WholeStayJourney(int hoursFromUTC, const QDateTime &localTime)
    {
        Calendar::setZone(QTimeZone(hoursFromUTC * 3600));
        // The local time is read in the zone set above, so that line must come first: 20:00 on 30
        // December at UTC-10 becomes 06:00 on 31 December in UTC. Both precede the launch, which
        // then sees the chosen day.
        Calendar::setNow(QDateTime(localTime.date(), localTime.time(), Calendar::zone()).toUTC());
        this->launch();
    }

    // The dates of other offers can't be changed.
    void chooseRefundableOffer()
    {
        const RZRoomBlocks offers = this->stay().hotel()->rooms();
        const auto refundable = std::ranges::find(offers, true, &RZRoomBlock::refundable);
        // Must come before the offer is dereferenced below, as end() points to no room.
        ASSERT_NE(refundable, offers.end());
        this->stay().setBookedCount(1, **refundable);
    }

    // The check-in is on 12 January, for one night.
    void moveStayByTwoDays()
    {
        this->goOnline();
        this->driver.settle();
        this->driver.tap(button("Manage reservation"));
        managing.chooseLaterCheckin(2);
        // Choosing dates isn't enough: the server must keep the old check-in until they are
        // confirmed.
        EXPECT_EQ(checkinOnServer(), QDate(2027, 1, 12));
        managing.confirmNewDates();
        EXPECT_EQ(checkinOnServer(), QDate(2027, 1, 14));
        // The store can follow later than the server, so it is waited for. The check-out moves
        // along, from 13 to 15 January.
        this->driver.waitUntil([] { return stored()->checkin == QDate(2027, 1, 14); });
        EXPECT_EQ(stored()->checkout, QDate(2027, 1, 15));
        this->screenshot("whole stay, changed");
    }

    void cancelStay()
    {
        managing.askToCancel();
        EXPECT_FALSE(isCancelledOnServer());
        managing.confirmCancellation();
        EXPECT_TRUE(isCancelledOnServer());
    }

    // Takes the first reservation, so the new one has to be the only one.
    static std::shared_ptr<RZCompletedResvana> stored() { return AggregateResvanaCloud::instance()->resvanas().at(0); }
    static QVariantMap onServer()
    {
        // An unknown number gives an empty map, and then an invalid date for the check-in.
        return ReservingJourney::control("listReservations")[stored()->resvana_id].toMap();
    }
    static QDate checkinOnServer() { return onServer()["checkin"].toDate(); }
    // Looks at the first room only. Without rooms the answer is false, as value(0) then gives an
    // empty variant.
    static bool isCancelledOnServer() { return onServer()["rooms"].toList().value(0).toMap().contains("cancelled"); }

    ManagingSteps managing{this->driver};
};
