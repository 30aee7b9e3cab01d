#pragma once

#include "Core/DataModel/Rooms/BookedRoomAddon.h"

struct RZJSONRoomBlockAddon;

// An extra that can be had with a room: a bed, a baby cot, parking.
struct RoomAddon
{
    enum PriceMode { Unknown, PerPersonPerNight, PerPersonPerStay, PerNight, PerStay };
    // Types with special handling.
    static constexpr int extraBed = 23;
    static constexpr int babyCot = 24;

    QString ID;
    PriceMode priceMode = Unknown;
    double pricePerUnit = 0;
    CurrencyCode currency;
    QString label;
    QString labelDetailed;
    int type = 0;

    RoomAddon() = default;
    RoomAddon(const RZJSONRoomBlockAddon &response, const QString &detail);

    double totalPriceWithNumberOfGuests(int guests, int nights) const;
    BookedRoomAddon asBooked(int guests, int nights) const;
    // The calculation: "€10 × 2 guests × 3 nights = €60".
    QString priceStringWithNumberOfGuests(int guests, int nights) const;

    friend bool operator==(const RoomAddon &, const RoomAddon &) = default;
};
