#pragma once

#include "Core/DataModel/Prices/Price.h"

#include <QFlags>

class Hotel;
class RZRoomBlock;
struct MinPrice;

// Conditions of an offer that users can filter by.
enum class OfferTerm {
    Breakfast = 1,
    HalfBoard = 2,
    FullBoard = 4,
    AllInclusive = 8,
    FreeCancellation = 16,
};
Q_DECLARE_FLAGS(OfferTerms, OfferTerm)
Q_DECLARE_OPERATORS_FOR_FLAGS(OfferTerms)

// For a meal plan as in HotelPolicy::mealPlanVector. Breakfast is part of all others.
OfferTerms termsOfMealPlan(int mealPlan);
OfferTerms termsOf(const RZRoomBlock &room);
// Any of the wanted meals is enough.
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

// The terms that the property's lowest price is for, also on its page. Initially any.
void setWantedTerms(const Hotel &hotel, OfferTerms wanted);
OfferTerms wantedTerms(const Hotel &hotel);
// The lowest price on other terms; see getMinPrice(). If nothing is known of the terms, it is the lowest of all.
MinPrice getMinPrice(const Hotel &hotel, OfferTerms wanted);
