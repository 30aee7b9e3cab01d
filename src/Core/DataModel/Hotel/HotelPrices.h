#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

// The offers of a property and their prices, for the guests of the current search.

std::shared_ptr<const RZRoomBlock> roomBlockWithId(const Hotel &hotel, const QString &blockId);
std::shared_ptr<const RZRoomBlock> roomBlockWithRoomId(const Hotel &hotel, const QString &roomId);
// The first one where the server recommends none.
std::shared_ptr<const RZRoomBlock> recommendedRoom(const Hotel &hotel);
bool hasFlashDealRoom(const Hotel &hotel);

// The cheapest offer that takes all adults in one room, if there is any.
RZRoomBlocks possibleRoomsForCurrentOccupancy(const Hotel &hotel);
bool isAvailable(const Hotel &hotel);

struct MinPrice
{
    const Price *price = nullptr; // belongs to the property
    std::shared_ptr<const RZRoomBlock> room;
};
// The lowest price, and the offer that has it. Until the offers are loaded, and for groups and several rooms, only the
// search knows the price, and there is no offer.
MinPrice getMinPrice(const Hotel &hotel);
inline const Price *minPrice(const Hotel &hotel)
{
    return getMinPrice(hotel).price;
}
// -1 when there is none.
double minPriceAmount(const Hotel &hotel);
double minPriceAmountConverted(const Hotel &hotel); // into what the user reads prices in

// An absent price or budget counts as nothing.
bool hotelIsWithinBudget(const Hotel &hotel);
bool roomIsWithinBudget(const Hotel &hotel, const RZRoomBlock &room);

bool hasAvailableRooms(const Hotel &hotel);
bool hasUrgency(const Hotel &hotel); // only a few rooms are left
QString urgencyMessage(const Hotel &hotel);
bool shouldShowReinforcementMessage(const Hotel &hotel);
// It costs much less than usual.
inline bool shouldShowSaleTag(const Hotel &hotel)
{
    return hotel.rackRatePercentage >= 30;
}
