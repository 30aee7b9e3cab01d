#pragma once

#include "Core/Stores/Results/Filters/FilterRange.h"

#include <QString>

#include <vector>

class CurrencyCode;
class HotelFilters;
class HotelLocalFilter;

// The filters in words.

QString priceText(const CurrencyCode &currency, double price);
// "€50 to €100 for 1 night"
QString priceRangeText(const CurrencyCode &currency, const FilterRange &range);
// The values are in the user's unit.
QString distanceText(double distance);
QString distanceRangeText(const FilterRange &range);

// Something that restricts the results and can be removed on its own: one choice of a group, or a whole filter.
struct ActiveFilter
{
    HotelLocalFilter *filter = nullptr;
    qint64 choice = 0; // of a group
    QString title;
};
// Without the name and the hidden properties, which the results show elsewhere.
std::vector<ActiveFilter> activeFilters(const HotelFilters &filters);
