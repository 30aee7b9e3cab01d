/*
 * Holds what a room's availability answer says, as plain flags plus the meals as received.
 */
#pragma once

#include "Core/Managing/RoomRequests/RZSpecialRequestOption.h"

#include <QVariantMap>

// What can be requested for one reserved room.
struct RZSpecialRequestsInfo
{
    RZSpecialRequestsInfo() = default;
    explicit RZSpecialRequestsInfo(const QVariantMap &data);

    bool hasExtraBedCapacity = false;
    // Two separate facts: the first is the server's own flag, the second is worked out from the
    // meals' prices.
    bool hasNoMealplanOption = false, hasMealplanOption = false;
    bool bedSizeChangePossible = false;
    bool parkingAvailable = false, parkingIsFree = false, parkingNeedsReservation = false;
    // Set by whoever handled the response, since the data alone doesn't tell.
    bool success = false;
    QVariantMap mealPlanInfo;

    bool specialRequestsAvailable() const;
    bool hasMealplanOrExtraBed() const { return success && (hasExtraBedCapacity || hasMealplanOption); }

    // In the order of the day.
    RequestOptions mealplanOptions() const;
    static RequestOptions bedSizeOptions();
    static RequestOptions extraBedOptions();
    static RequestOptions parkingOptions();
};
