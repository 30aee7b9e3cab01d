#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

#include <compare>

// A sort key: lower values come first, and the second value breaks ties. One order uses a string instead.
struct HotelRank
{
    double first = 0;
    double second = 0;
    QString text = {};

    friend std::partial_ordering operator<=>(const HotelRank &, const HotelRank &) = default;
};

// A sort order for properties, also callable as a comparator: compareByPrice(a, b) < 0 when a comes first.
struct HotelOrder
{
    HotelRank (*rank)(const Hotel &);

    std::partial_ordering operator()(const Hotel &a, const Hotel &b) const { return rank(a) <=> rank(b); }
};

// Stable sort that computes each key once.
void sortHotels(std::vector<std::shared_ptr<Hotel>> &hotels, const HotelOrder &order);

// Ties are broken by popularity.
extern const HotelOrder compareByPopularity, compareByPrice, compareByPriceInvert, compareByStars, compareByStarsInvert,
    compareByReviews, compareByMatchScore, compareByDeal, compareByLumaro, compareByRecentlyViewedAndThenRanking;
// Properties in the destination by popularity, then the rest by distance.
extern const HotelOrder compareByDistanceAndRank;
extern const HotelOrder compareByName, compareByDistanceFromCityCenter, compareByDistanceFromCurrentLocation,
    compareByViewed, compareByBooked;
