/*
 * Hands the reservation to PluggedIn and reads it back from there; both functions must name the
 * same const type.
 */
#include "Core/DataModel/Rooms/ReservationInProgress.h"

#include "Platform/Foundation/PluggedIn.h"

void ReservationInProgress::plugIn(std::shared_ptr<const ReservationInProgress> reservation)
{
    PluggedIn<const ReservationInProgress>::set(std::move(reservation));
}

const ReservationInProgress &ReservationInProgress::current()
{
    return PluggedIn<const ReservationInProgress>::get();
}
