#pragma once

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"

// Counts the current and upcoming stays that the trips tab hasn't shown yet.
class RZResvanaCardBadgeController
{
public:
    static int countOfUnseenResvanas();
    // Empty if there are none.
    static QString badgeCountOfNotSeenResvanas();
    static void markResvanasAsSeen(const CompletedResvanas &resvanas);
};
