#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Prices/RZPriceBreakdown.h"

// Values derived from a reservation's selected rooms. `roomBlocks` are their offers.

// The first room's charges, one per line. Uses the server's breakdown when available.
QString priceBreakdownStringForFirstRoom(const RZRoomBlocks &roomBlocks, const RZBookPriceBreakdown *breakdown);
// Until then all can be cancelled for free; invalid when one can't.
QDateTime findEarliestRefundableUntilDate(const RZRoomBlocks &roomBlocks);
bool someRoomsHasSpecialConditions(const RZRoomBlocks &roomBlocks);
bool noCCRequiredOrNotRequiredForTonight(const Hotel &hotel);
