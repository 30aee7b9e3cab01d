#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Prices/RZPriceBreakdown.h"

// What the rooms that a reservation has chosen come to. `roomBlocks` are their offers.

// What is in the price of the first one, a charge a line. The server's breakdown knows better, once it is there.
QString priceBreakdownStringForFirstRoom(const RZRoomBlocks &roomBlocks, const RZBookPriceBreakdown *breakdown);
// Until then all can be cancelled for free; invalid when one can't.
QDateTime findEarliestRefundableUntilDate(const RZRoomBlocks &roomBlocks);
bool someRoomsHasSpecialConditions(const RZRoomBlocks &roomBlocks);
bool noCCRequiredOrNotRequiredForTonight(const Hotel &hotel);
