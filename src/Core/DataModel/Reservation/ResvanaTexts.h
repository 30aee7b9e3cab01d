#pragma once

#include "Core/DataModel/Reservation/Resvana.h"

// Localized descriptions of the stay.

QString checkinStr(const Resvana &stay);
QString checkoutStr(const Resvana &stay);
QString numberOfNightsStr(const Resvana &stay);
QString nightsAndDatesStr(const Resvana &stay);
QString pricesForNightsAndDatesStr(const Resvana &stay);
QString pricesForGuestsStr(const Resvana &stay);
QString pricesForNightsAndGuestsStr(const Resvana &stay);
// "2 nights, 4 guests, 2 rooms", by the chosen rooms.
QString nightsGuestsRoomsStr(const Resvana &stay);
// "<b>2 nights</b>, 2 rooms for up to 4 guests"
QString nightsAndRoomsUpToGuestsMarkup(const Resvana &stay);
QString addressAndCityStr(const Resvana &stay);
