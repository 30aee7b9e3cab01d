#pragma once

#include "Core/DataModel/Hotel/HotelOrder.h"

class RZSearchOptions;

// Sort orders for the results. The values are used in tracking.
enum class HotelSortType {
    Popularity,
    PriceLowToHigh,
    PriceHighToLow,
    StarsHighToLow,
    StarsLowToHigh,
    DistanceFromCurrentLocation,
    DistanceFromCityCentre,
    ReviewScore,
    Name,
    Deals,
    LumaroProperties,
    RecentlyViewed,
    MatchedPreferences
};

const HotelOrder &orderFor(HotelSortType type);
// Whether the order makes sense for the place of the search and the signed-in user.
bool isOffered(HotelSortType type, const RZSearchOptions &search);
// The name of the order for the server and for reports: "price".
QString sortOptionToText(HotelSortType type);
// In the user's language.
QString sortTypeName(HotelSortType type);
