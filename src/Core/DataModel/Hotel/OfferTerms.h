#pragma once

#include "Core/DataModel/Prices/Price.h"

#include <QFlags>
#include <QStringList>

class Hotel;
class RZRoomBlock;
struct MinPrice;

// What users can ask of a room and its conditions by filters.
enum class OfferTerm {
    Breakfast = 1,
    HalfBoard = 2,
    FullBoard = 4,
    AllInclusive = 8,
    FreeCancellation = 16,
    TwinBeds = 32,
    DoubleBed = 64,
};
Q_DECLARE_FLAGS(OfferTerms, OfferTerm)
Q_DECLARE_OPERATORS_FOR_FLAGS(OfferTerms)

// For a meal plan as in HotelPolicy::mealPlanVector. Breakfast is part of all others.
OfferTerms termsOfMealPlan(int mealPlan);
// For the servers' names of bed types. Where they send none, the room may have any.
OfferTerms termsOfBedTypes(const QStringList &types);
OfferTerms termsOf(const RZRoomBlock &room);
// Any of the wanted meals is enough, and any of the wanted beds.
bool fulfils(OfferTerms offered, OfferTerms wanted);

// What a stay costs at least with rooms on these terms.
struct PriceOnTerms
{
    OfferTerms terms;
    Price price;
};
void setSearchedPricesOnTerms(const Hotel &hotel, std::vector<PriceOnTerms> prices);
// Null if there is none for these terms.
const Price *searchedPriceOnTerms(const Hotel &hotel, OfferTerms wanted);
// False only if the search has such prices, and none for these terms.
bool mayHaveRoomOnTerms(const Hotel &hotel, OfferTerms wanted);

// Those of the reservation's wanted terms that the lowest price from the search is for; empty if it is for any room.
OfferTerms termsOfSearchedPrice(const Hotel &hotel);
// Whether the room suits the search and is on the wanted terms.
bool isWanted(const RZRoomBlock &room);
// The lowest price on other terms; see getMinPrice(). If nothing is known of the terms, it is the lowest of all.
MinPrice getMinPrice(const Hotel &hotel, OfferTerms wanted);
