#pragma once

#include "Core/DataModel/Reservation/Resvana.h"

// What the chosen rooms cost together, in the property's currency, and what they have in common. Nothing is chosen, and
// nothing costs anything, until the user chooses.

double totalPrice(const Resvana &stay); // with the extras
double totalAddonsPrice(const Resvana &stay);
// Without what members of the loyalty programme save.
double totalNoLumaroPrice(const Resvana &stay);
double totalLumaroDiscount(const Resvana &stay);
double totalPriceForRoom(const Resvana &stay, const RZRoomBlock &room);
double totalNoLumaroPriceForRoom(const Resvana &stay, const RZRoomBlock &room);

// As the server works it out, once it has.
double totalPriceValue(const Resvana &stay);
double totalPriceValueForRoom(const Resvana &stay, const RZRoomBlock &room);
QString totalPriceStr(const Resvana &stay); // of the rooms as they were offered
QString totalPriceInHotelCurrencyString(const Resvana &stay);
QString totalPriceInUserCurrencyString(const Resvana &stay);
QString totalPriceString(const Resvana &stay); // in both
QString totalPriceReversedString(const Resvana &stay);
QString totalPriceInUserCurrencyStringForRoom(const Resvana &stay, const RZRoomBlock &room);
bool isHotelAndUserCurrencyEqual(const Resvana &stay);
// Nothing has to be paid on top of it.
bool isShowingTrueFullPrice(const Resvana &stay);

int totalNumberOfRooms(const Resvana &stay);
int maximumGuestCapacity(const Resvana &stay);

bool isPayLater(const Resvana &stay); // no room wants a deposit
bool hasAnyNonRefundableRooms(const Resvana &stay);
// Until when all can be cancelled for free; invalid when they differ, or one never can.
QDateTime commonRefundableUntil(const Resvana &stay);

enum class DealType { None, Flash, LastMinute };
bool isDeal(const Resvana &stay); // of these types, or a smart one
DealType dealType(const Resvana &stay);
int dealDiscount(const Resvana &stay); // the largest, in percent
bool hasLumaroDeal(const Resvana &stay);

bool allRoomsAreCheapest(const Resvana &stay);
// Nobody else will find a room there.
bool allRoomsAreLastAvailable(const Resvana &stay);
// The first offer whose last room is chosen, or null.
std::shared_ptr<const RZRoomBlock> lastAvailableRoomBlock(const Resvana &stay);
