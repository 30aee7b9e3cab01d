#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

#include <map>

// Reads the older methods' lists of properties into the model, on any thread. An entry that lacks what a property needs
// is left out. Of two entries for one property the later one counts.

using HotelsByID = std::map<int, std::shared_ptr<Hotel>>;

// What the entries of a search's answer refer to.
struct HotelListContext
{
    int rankingBase = 0;     // properties that came with earlier answers
    QVariantList serverCopy; // texts that entries name by position
    QMap<QString, RZBudget> budgets;
};

struct HotelList
{
    HotelsByID hotels;
    int count = 0; // entries that became properties
};

HotelList hotelsFrom_HotelListCall(const QVariantList &entries, const HotelListContext &context = {});
// Those of an area on the map have no place in an order.
HotelsByID hotelsFrom_XMLHotelGeoCall(const QVariantList &entries);
HotelsByID hotelsFrom_Getviewed(const QVariantList &entries);
