#pragma once

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"

struct ReservationGroup
{
    enum class Kind { Upcoming, Past, NoShow, Cancelled }; // in display order

    Kind kind;
    CompletedResvanas resvanas = {};
};

// The upcoming group always comes first, the earliest stay at its top. The others are left out when empty, and start
// with the latest stay.
std::vector<ReservationGroup> groupReservations(const CompletedResvanas &resvanas);

// These count a stay as past from the start of its check-out day.
bool shouldShowModifyOrCancel(const RZCompletedResvana &resvana);
bool canHideReservation(const RZCompletedResvana &resvana);

// What the rooms would have cost; for cancelled reservations and no-shows, which have no total.
double originalRoomsPrice(const RZCompletedResvana &resvana);
