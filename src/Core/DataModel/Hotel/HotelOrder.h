#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

#include <compare>

// Where a property stands in an order: the lower value goes first, and the second decides among equals. One order goes
// by a text instead.
struct HotelRank
{
    double first = 0;
    double second = 0;
    QString text = {};

    friend std::partial_ordering operator<=>(const HotelRank &, const HotelRank &) = default;
};

// An order in which properties are listed. It also compares two of them: compareByPrice(a, b) < 0 when a goes first.
struct HotelOrder
{
    HotelRank (*rank)(const Hotel &);

    std::partial_ordering operator()(const Hotel &a, const Hotel &b) const { return rank(a) <=> rank(b); }
};

// Works out the rank of each once, and leaves equals as they stand.
void sortHotels(std::vector<std::shared_ptr<Hotel>> &hotels, const HotelOrder &order);

// Where these find no difference, the more popular property goes first.
extern const HotelOrder compareByPopularity, compareByPrice, compareByPriceInvert, compareByStars, compareByStarsInvert,
    compareByReviews, compareByMatchScore, compareByDeal, compareByLumaro, compareByRecentlyViewedAndThenRanking;
// What lies in the destination by popularity, then the rest by distance.
extern const HotelOrder compareByDistanceAndRank;
extern const HotelOrder compareByName, compareByDistanceFromCityCenter, compareByDistanceFromCurrentLocation,
    compareByViewed, compareByBooked;
