#pragma once

#include "Core/DataModel/Prices/Deal.h"
#include "Core/DataModel/Reservation/Resvana.h"

// Totals and shared conditions of the selected rooms, in the property's currency. Totals are 0 without a selection.

double totalPrice(const Resvana &stay); // with the extras
double totalAddonsPrice(const Resvana &stay);
// Without the loyalty discount.
double totalNoLumaroPrice(const Resvana &stay);
// 0 while signed out, because members alone pay less.
double totalLumaroDiscount(const Resvana &stay);
double totalPriceForRoom(const Resvana &stay, const RZRoomBlock &room);
double totalNoLumaroPriceForRoom(const Resvana &stay, const RZRoomBlock &room);

// The server's total, once available.
double totalPriceValue(const Resvana &stay);
QString totalPriceStr(const Resvana &stay); // of the rooms as they were offered
QString totalPriceInHotelCurrencyString(const Resvana &stay);
QString totalPriceInUserCurrencyString(const Resvana &stay);
QString totalPriceString(const Resvana &stay); // in both currencies
QString totalPriceReversedString(const Resvana &stay);
// All selected rooms of the offer, without their extras.
QString priceWithoutAddonsString(const Resvana &stay, const RZRoomBlock &room);
// One selected room's share of that.
QString singleRoomPriceWithoutAddonsString(const Resvana &stay, const RZRoomBlock &room);
bool isHotelAndUserCurrencyEqual(const Resvana &stay);
// There are no excluded charges.
bool isShowingTrueFullPrice(const Resvana &stay);

int totalNumberOfRooms(const Resvana &stay);
int maximumGuestCapacity(const Resvana &stay); // with the chosen extra beds

bool isPayLater(const Resvana &stay); // no room requires a deposit
bool hasAnyNonRefundableRooms(const Resvana &stay);
// Until when all can be cancelled for free; invalid when they differ, or one never can.
QDateTime commonRefundableUntil(const Resvana &stay);

bool isDeal(const Resvana &stay); // of these types, or a smart one
DealType dealType(const Resvana &stay);
int dealDiscount(const Resvana &stay); // the largest, in percent
bool hasLumaroDeal(const Resvana &stay);

bool allRoomsAreCheapest(const Resvana &stay);
// Every selected room is the last one available.
bool allRoomsAreLastAvailable(const Resvana &stay);
// The first offer whose last room is chosen, or null.
std::shared_ptr<const RZRoomBlock> lastAvailableRoomBlock(const Resvana &stay);
