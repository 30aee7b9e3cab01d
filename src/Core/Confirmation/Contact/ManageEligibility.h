#pragma once

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"

// Whether the application offers to change or cancel the reservation.
inline bool canManageResvana(const RZCompletedResvana &resvana)
{
    return !resvana.noShow && (resvana.isUpcoming() || resvana.isCurrent());
}
