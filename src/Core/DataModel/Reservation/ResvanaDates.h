#pragma once

#include "Core/DataModel/Reservation/Resvana.h"

// Which days can be chosen for the stay.

bool possibleToSubstractNight(const Resvana &stay);
bool possibleToAddNight(const Resvana &stay);
// The date isn't in the past.
bool isCheckinDateAllowed(const Resvana &stay);
// Moves a check-in that has become impossible to today, with the same number of nights.
void dropPastCheckin(Resvana &stay);
QDate minCheckoutDate(const Resvana &stay);
QDate maxCheckoutDate(const Resvana &stay);

// The property's check-in time and latest check-out time, in the device's time zone.
QDateTime checkinDateHotelTimeJoined(const Resvana &stay);
QDateTime checkoutDateHotelTimeJoined(const Resvana &stay);
