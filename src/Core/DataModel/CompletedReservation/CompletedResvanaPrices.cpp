/*
 * Works out what a made reservation costs from the cumulative price lists of its offers and the
 * state of each booked room. priceOfHeldRooms() does the arithmetic for both the regular and the
 * undiscounted list, and sumWithAddons() adds up offers and extras with whichever of the two it is
 * given. totalPrice() prefers the stored total and sums only without one, while
 * totalNoLumaroPrice() sums on each call.
 */
#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"

// Prices are cumulative, and rooms of one offer may differ in price, so each cancelled room takes off its own step.
static std::optional<double> priceOfHeldRooms(const std::vector<Price> &prices,
                                              std::span<const BookedRoomInstance> rooms)
{
    if (prices.empty())
        return std::nullopt;
    // With prices of 100, 180 and 240 and three rooms, the total starts at 240. If the second room
    // is cancelled, its step of 180 - 100 = 80 comes off and 160 is left. The clamp picks the
    // first price for no rooms, and the last one if there are more rooms than prices.
    double total = prices[std::clamp<size_t>(rooms.size(), 1, prices.size()) - 1].amount;
    for (size_t index = 0; index < std::min(rooms.size(), prices.size()); ++index) {
        if (rooms[index].cancelled)
            total -= prices[index].amount - (index > 0 ? prices[index - 1].amount : 0);
    }
    return total;
}

std::optional<double> totalPriceForRoom(const RZCompletedResvana &resvana, const RZRoomBlock &room)
{
    return priceOfHeldRooms(room.incrementalPrice, resvana.bookedRoomInstancesForRoom(room));
}

std::optional<double> totalNoLumaroPriceForRoom(const RZCompletedResvana &resvana, const RZRoomBlock &room)
{
    return priceOfHeldRooms(room.noLumaroIncrementalPrice, resvana.bookedRoomInstancesForRoom(room));
}

const Price *priceDetailsForRoom(const RZCompletedResvana &resvana, const RZRoomBlock &room)
{
    const std::vector<Price> &prices = room.incrementalPrice;
    const size_t count = resvana.bookedRoomInstancesForRoom(room).size();
    // The pointer leads into the room's own list, so it is valid only as long as that list lives
    // unchanged.
    return prices.empty() ? nullptr : &prices[std::clamp<size_t>(count, 1, prices.size()) - 1];
}

static double sumWithAddons(const RZCompletedResvana &resvana,
                            std::optional<double> (*priceOfRooms)(const RZCompletedResvana &, const RZRoomBlock &))
{
    double total = 0;
    for (const auto &room : resvana.roomBlocks()) {
        // An offer with neither kind of price adds 0, but the extras of its rooms still count.
        total += priceOfRooms(resvana, *room).value_or(totalPriceForRoom(resvana, *room).value_or(0));
        const auto instances = resvana.bookedRoomInstancesForRoom(*room);
        for (size_t index = 0; index < instances.size(); ++index) {
            if (instances[index].cancelled)
                continue;
            for (const RoomAddon &addon : resvana.activeAddonsForRoom(*room, index))
                total += addon.totalPriceWithNumberOfGuests(instances[index].numberOfGuests, resvana.numberOfNights());
        }
    }
    return total;
}

double totalPrice(const RZCompletedResvana &resvana)
{
    return resvana.storedTotalPrice > 0 ? resvana.storedTotalPrice : sumWithAddons(resvana, totalPriceForRoom);
}

double totalNoLumaroPrice(const RZCompletedResvana &resvana)
{
    return sumWithAddons(resvana, totalNoLumaroPriceForRoom);
}

bool hasMemberDiscount(const RZCompletedResvana &resvana)
{
    constexpr double halfACent = 0.005; // sums of prices aren't exact
    return resvana.hasLumaroDeal() || totalNoLumaroPrice(resvana) > totalPrice(resvana) + halfACent;
}

double chargedCancellationFees(const RZCompletedResvana &resvana)
{
    double fees = 0;
    // A record made from the reservation in progress has no room reservations, so its fees are 0.
    for (const auto &room : resvana.roomReservations)
        fees += room->isCancelled ? room->cancellationFee : 0;
    return fees;
}
