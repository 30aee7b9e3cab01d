#pragma once

#include "Core/DataModel/Reservation/Resvana.h"

// Which days can be chosen for the stay.

bool possibleToSubstractNight(const Resvana &stay);
bool possibleToAddNight(const Resvana &stay);
// It isn't over yet.
bool isCheckinDateAllowed(const Resvana &stay);
QDate minCheckoutDate(const Resvana &stay);
QDate maxCheckoutDate(const Resvana &stay);

// When the property takes its guests in, and when they leave at the latest, by the device's clock.
QDateTime checkinDateHotelTimeJoined(const Resvana &stay);
QDateTime checkoutDateHotelTimeJoined(const Resvana &stay);
