#pragma once

#include "servers/World/WorldRoom.h"
#include "servers/World/WorldStay.h"

#include <optional>

enum class WorldMeals { None, Breakfast, HalfBoard, AllInclusive, FullBoard }; // reservations store the values
enum class WorldDeal { None, Smart, LastMinute, Flash };

// A room type for a whole stay, on one set of terms. Amounts are per room, in the property's currency.
struct WorldOffer
{
    static constexpr int memberDiscountPercent = 10;

    WorldRoom room;
    int terms = 0; // index among the room's offers
    WorldMeals meals = WorldMeals::None;
    std::optional<QDate> refundableUntil;
    bool wasRefundable = false; // until free cancellation ended
    double price = 0;
    double usualPrice = 0; // more than the price when there is a deal
    WorldDeal deal = WorldDeal::None;
    int left = 0;
    double nonMemberPrice = 0; // more than the price when the member discount applies
    int secretPercent = 0;     // what the guest would save by signing in

    // All that are available, cheapest first. RoomCombination picks those that fit the guests.
    static std::vector<WorldOffer> of(const WorldProperty &property, const WorldStay &stay, QDate today);
    // The lowest price of a room type, also when it is sold out.
    static double priceOfRoom(qint64 roomID, const WorldProperty &property, const WorldStay &stay, QDate today);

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
