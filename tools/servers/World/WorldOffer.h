#pragma once

#include "servers/World/WorldRoom.h"
#include "servers/World/WorldStay.h"

#include <optional>

enum class WorldMeals { None, Breakfast, HalfBoard, AllInclusive };
enum class WorldDeal { None, Smart, LastMinute, Flash };

// A room type for a whole stay, on one set of terms. Amounts are per room, in the property's currency.
struct WorldOffer
{
    static constexpr int memberDiscountPercent = 10;

    WorldRoom room;
    int terms = 0; // index among the room's offers
    WorldMeals meals = WorldMeals::None;
    std::optional<QDate> refundableUntil;
    double price = 0;
    double usualPrice = 0; // more than the price when there is a deal
    WorldDeal deal = WorldDeal::None;
    int left = 0;
    double nonMemberPrice = 0; // more than the price when the member discount applies

    // The available offers, cheapest first, excluding rooms too small for the guests unless a group fits in none.
    static std::vector<WorldOffer> of(const WorldProperty &property, const WorldStay &stay, QDate today);
    // The cheapest offer that fits all guests; nullopt if too few rooms are left.
    static std::optional<WorldOffer> cheapest(const std::vector<WorldOffer> &offers, const WorldStay &stay);

    // The number of units needed; in a dormitory, one bed per guest.
    int neededFor(const WorldStay &stay) const
    {
        return stay.rooms * ((stay.sleepersPerRoom() + room.persons - 1) / room.persons);
    }
    // Some room types cost a twentieth less from the third room on.
    double priceOfRooms(int rooms) const
    {
        const int reducedRooms = room.id % 4 == 0 ? std::max(rooms - 2, 0) : 0;
        return price * rooms - std::floor(price / 20) * reducedRooms;
    }
    bool isMemberDeal() const { return nonMemberPrice > price; }
    int savedPercent() const { return int(std::round((1 - price / usualPrice) * 100)); }
};

// The part of the demand that repeats every year, around 1. Prices follow it.
double seasonalDemand(const AtlasPlace &city, QDate date);
