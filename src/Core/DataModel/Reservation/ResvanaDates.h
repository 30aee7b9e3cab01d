#pragma once

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Search/RZResvanaSearchSettings.h"

// Which days can be chosen for the stay.

bool possibleToSubstractNight(const Resvana &stay);
bool possibleToAddNight(const Resvana &stay);
// Called when earliestCheckin() has changed, so that a stay may have become impossible.
Subscription observeEarliestCheckin(std::function<void()> changed);
bool isCheckinDateAllowed(const Resvana &stay);
// Moves a check-in that has become impossible to today, with the same number of nights.
void dropPastCheckin(Resvana &stay);
// Also moves a default check-in back, after a flight to the west or a clock that was ahead. For the search form only:
// other screens have offers for their dates.
void followToday(Resvana &stay);
QDate minCheckoutDate(const Resvana &stay);
QDate maxCheckoutDate(const Resvana &stay);

// The property's check-in time and latest check-out time, in the device's time zone.
QDateTime checkinDateHotelTimeJoined(const Resvana &stay);
QDateTime checkoutDateHotelTimeJoined(const Resvana &stay);
