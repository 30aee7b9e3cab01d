/*
 * Reduces a search to the dates and guests that determine its prices, so that two stays can be
 * compared by value.
 */
#include "Core/DataModel/Search/PricedStay.h"

#include "Core/DataModel/Search/RZSearchOptions.h"

#include <algorithm>

PricedStay::PricedStay(QDate checkin, QDate checkout, const RZGuestInfo &guests)
    : checkin(checkin), checkout(checkout), adults(guests.adultsCount()), rooms(guests.roomsCount()),
      agesOfChildren(guests.agesOfChildren())
{
    // The defaulted equality compares element by element; sorted, ages entered as 7, 3 and as 3, 7
    // are the same stay.
    std::ranges::sort(agesOfChildren);
}

PricedStay::PricedStay(const RZSearchOptions &search)
    : PricedStay(search.checkin(), search.checkout(), search.guestInfo())
{
}
