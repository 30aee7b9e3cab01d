#pragma once

#include "servers/World/WorldOffer.h"

// Babies stay free of charge, in a cot or in their parents' bed. Older children need a bed.
inline constexpr int oldestBaby = 2; // years

// The guests of one requested room.
struct RoomGuests
{
    int adults = 0, children = 0, babies = 0;

    int total() const { return adults + children + babies; }
    int sleepers() const { return adults + children; } // a baby sleeps in a cot
    // Neither a search nor a request for rooms says which room a child belongs to, so each goes where the fewest
    // guests are.
    static std::vector<RoomGuests> inRooms(const QList<int> &adults, QList<int> childAges);
};

// What a property recommends to a party. The search shows its price, so every screen agrees on it.
struct RoomCombination
{
    struct Room
    {
        WorldOffer offer;
        RoomGuests guests;
        int extraBeds = 0, cots = 0;
        double extraBedsPrice = 0, cotsPrice = 0; // for the whole stay
    };
    std::vector<Room> rooms; // never empty
    double price = 0;        // with the extra beds
    double usualPrice = 0;   // without the deal

    // The cheapest for these guests; nullopt if they don't fit in what is left.
    static std::optional<RoomCombination> cheapest(const std::vector<WorldOffer> &offers, const WorldProperty &property,
                                                   int nights, const std::vector<RoomGuests> &requested);
    static std::optional<RoomCombination> cheapest(const std::vector<WorldOffer> &offers, const WorldProperty &property,
                                                   const WorldStay &stay);

    const WorldOffer &mainOffer() const { return rooms.front().offer; }
    // Of all room types in it, so never fewer than it needs.
    int roomsLeft() const;
};
