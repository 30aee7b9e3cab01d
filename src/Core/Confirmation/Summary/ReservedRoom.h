#pragma once

#include "Core/DataModel/Policies/HotelPolicy.h"
#include "Core/DataModel/Reservation/BookedRoomInstance.h"
#include "Core/Support/CurrencyCode.h"

#include <QUrl>

class RZCompletedResvana;

// One room of a reservation, with its own guest, price and charges.
struct ReservedRoom
{
    QString name, roomDescription;
    QUrl photo;
    bool isCancelled = false;
    QString guestName;
    SmokingPreference smokingPreference = SmokingPreference::None;
    std::optional<double> price;
    CurrencyCode currencyCode;
    QStringList charges;
    std::vector<HotelPolicy> policies;

    // Null if the room has no such policy.
    const HotelPolicy *policyForType(HotelPolicyType type) const;
};

// An experiment decides whether they come from the offers or from the server's records of the rooms.
std::vector<ReservedRoom> reservedRooms(const RZCompletedResvana &resvana);
