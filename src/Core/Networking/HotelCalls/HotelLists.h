#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

#include <map>

// Parses the legacy methods' property lists, on any thread. Entries without the required fields are skipped. For
// duplicates, the last entry wins.

using HotelsByID = std::map<qint64, std::shared_ptr<Hotel>>;

// Shared data that the entries of a search response refer to.
struct HotelListContext
{
    int rankingBase = 0;     // number of properties in earlier batches
    QVariantList serverCopy; // strings that entries reference by index
    QMap<QString, RZBudget> budgets;
    std::optional<PricedStay> stay = {}; // that was searched
};

struct HotelList
{
    HotelsByID hotels;
    int count = 0; // entries parsed successfully
};

HotelList hotelsFrom_HotelListCall(const QVariantList &entries, const HotelListContext &context = {});
// Results for a map area have no ranking.
HotelsByID hotelsFrom_XMLHotelGeoCall(const QVariantList &entries);
HotelsByID hotelsFrom_Getviewed(const QVariantList &entries);

// The company's budgets in a search response, by name.
QMap<QString, RZBudget> budgetsIn(const QVariantMap &response);
