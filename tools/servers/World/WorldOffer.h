#pragma once

#include "servers/World/WorldRoom.h"
#include "servers/World/WorldStay.h"

#include <optional>

enum class WorldMeals { None, Breakfast, HalfBoard, AllInclusive };
enum class WorldDeal { None, Smart, LastMinute, Flash };

// A kind of room for a whole stay, on one set of terms. Amounts are for one room in the property's currency.
struct WorldOffer
{
    WorldRoom room;
    int terms = 0; // numbers the room's offers
    WorldMeals meals = WorldMeals::None;
    std::optional<QDate> refundableUntil;
    double price = 0;
    double usualPrice = 0; // more than the price when there is a deal
    WorldDeal deal = WorldDeal::None;
    int left = 0;

    // What the property still has for the stay, cheapest first; rooms too small for the guests are left out.
    static std::vector<WorldOffer> of(const WorldProperty &property, const WorldStay &stay, QDate today);
    // The cheapest that has room for everybody; none when there isn't enough left.
    static std::optional<WorldOffer> cheapest(const std::vector<WorldOffer> &offers, const WorldStay &stay);

    // How many of it the stay takes: in a dormitory everybody needs a bed of their own.
    int neededFor(const WorldStay &stay) const
    {
        return stay.rooms * ((stay.sleepersPerRoom() + room.persons - 1) / room.persons);
    }
    int savedPercent() const { return int(std::round((1 - price / usualPrice) * 100)); }
};
