#pragma once

#include "Core/DataModel/Hotel/HotelOrder.h"

// The orders in which the results can be listed, by the numbers that reports know them by.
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
// The name of the order for the server and for reports: "price".
QString sortOptionToText(HotelSortType type);
// In the user's language.
QString sortTypeName(HotelSortType type);
