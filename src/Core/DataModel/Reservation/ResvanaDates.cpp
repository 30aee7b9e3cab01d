/*
 * Works out from a reservation's stay which days and night counts can be chosen, and joins its
 * days with the property's times. Only dropPastCheckin() and followToday() alter the reservation,
 * both through startToday().
 */
#include "Core/DataModel/Reservation/ResvanaDates.h"

#include "Core/Support/Dates/Dates.h"

static QDateTime joinDate(QDate day, const StatedTime &stated)
{
    const RZTime time = stated.time().value_or(RZTime());
    return QDateTime(day, QTime(0, 0).addSecs(int(time.seconds())), Calendar::zone());
}

QDateTime checkinDateHotelTimeJoined(const Resvana &stay)
{
    return joinDate(stay.checkin(), orEmpty(stay.hotel()).checkInFrom);
}

QDateTime checkoutDateHotelTimeJoined(const Resvana &stay)
{
    return joinDate(stay.checkout(), orEmpty(stay.hotel()).checkOutUntil);
}

bool possibleToSubstractNight(const Resvana &stay)
{
    return stay.numberOfNights() > 1;
}

bool possibleToAddNight(const Resvana &stay)
{
    return stay.numberOfNights() < mostNights && stay.checkout() < maxCheckoutDate();
}

Subscription observeEarliestCheckin(std::function<void()> changed)
{
    return Calendar::observeDay(earliestCheckin, std::move(changed));
}

bool isCheckinDateAllowed(const Resvana &stay)
{
    return stay.checkin() >= earliestCheckin();
}

void dropPastCheckin(Resvana &stay)
{
    // An invalid QDate sorts before every valid one, so without the first test an unset check-in
    // would count as past.
    if (stay.checkin().isValid() && !isCheckinDateAllowed(stay))
        stay.startToday();
}

void followToday(Resvana &stay)
{
    // A future check-in that the user chose stays; a past one, default or not, is left to the next
    // step.
    if (stay.isDefaultCheckin() && stay.checkin() > Calendar::today())
        stay.startToday();
    dropPastCheckin(stay);
}

QDate minCheckoutDate(const Resvana &stay)
{
    return stay.checkin().addDays(1);
}

QDate maxCheckoutDate(const Resvana &stay)
{
    return std::min(stay.checkin().addDays(mostNights), maxCheckoutDate());
}
