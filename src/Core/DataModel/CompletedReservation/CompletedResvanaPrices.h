#pragma once

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"

// Prices of a reservation that has been made, in the property's currency. Cancelled rooms don't count.

// The server's total or, without one, the sum of the rooms and extras.
double totalPrice(const RZCompletedResvana &resvana);
// Without the loyalty discount. An offer that has no such price counts with its regular one.
double totalNoLumaroPrice(const RZCompletedResvana &resvana);
// A stored reservation has the discount, but not the price without it.
bool hasMemberDiscount(const RZCompletedResvana &resvana);

// What was charged for rooms that were cancelled too late. Part of the total.
double chargedCancellationFees(const RZCompletedResvana &resvana);

// These are nullopt or null if the offer has no such prices.
std::optional<double> totalPriceForRoom(const RZCompletedResvana &resvana, const RZRoomBlock &room);
std::optional<double> totalNoLumaroPriceForRoom(const RZCompletedResvana &resvana, const RZRoomBlock &room);
// For all booked rooms, including cancelled ones.
const Price *priceDetailsForRoom(const RZCompletedResvana &resvana, const RZRoomBlock &room);
