#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

// The offers of a property and their prices, for the guests of the current search.

std::shared_ptr<const RZRoomBlock> roomBlockWithId(const Hotel &hotel, const QString &blockId);
std::shared_ptr<const RZRoomBlock> roomBlockWithRoomId(const Hotel &hotel, const QString &roomId);
// The first one where the server recommends none.
std::shared_ptr<const RZRoomBlock> recommendedRoom(const Hotel &hotel);
bool hasFlashDealRoom(const Hotel &hotel);

// The cheapest offer that fits all adults in one room, if any.
RZRoomBlocks possibleRoomsForCurrentOccupancy(const Hotel &hotel);
bool isAvailable(const Hotel &hotel);

struct MinPrice
{
    const Price *price = nullptr; // owned by the hotel
    std::shared_ptr<const RZRoomBlock> room;
};
// The lowest price and its offer. Before the offers are loaded, and for groups or several rooms, the price comes from
// the search and the offer is null.
MinPrice getMinPrice(const Hotel &hotel);
inline const Price *minPrice(const Hotel &hotel)
{
    return getMinPrice(hotel).price;
}
// -1 when there is none.
double minPriceAmount(const Hotel &hotel);
double minPriceAmountConverted(const Hotel &hotel); // in the display currency

// A missing price or budget counts as zero.
bool hotelIsWithinBudget(const Hotel &hotel);
bool roomIsWithinBudget(const Hotel &hotel, const RZRoomBlock &room);

bool hasAvailableRooms(const Hotel &hotel);
bool hasUrgency(const Hotel &hotel); // only a few rooms are left
// The time left to check in today, or the last rooms. Empty if there is no hurry.
QString urgencyMessage(const Hotel &hotel);
bool shouldShowReinforcementMessage(const Hotel &hotel);
// It costs much less than usual.
inline constexpr double minimumSaleTagPercentage = 30;

inline bool shouldShowSaleTag(const Hotel &hotel)
{
    return hotel.rackRatePercentage >= minimumSaleTagPercentage;
}
