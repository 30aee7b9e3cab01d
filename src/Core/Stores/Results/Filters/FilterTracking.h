#pragma once

#include "Core/Stores/Results/Filters/HotelLocalFilter.h"

class HotelFilters;

void trackHotelFilterApplied(const QString &action, const QString &label);
void trackHotelFilterRemoved(const QString &action, const QString &label);

// Reports which filters and choices were added or removed, however that happened. The name has its own field, which
// reports it.
class FilterTracking
{
public:
    void filtersDidChange(const HotelFilters &filters);

private:
    std::set<std::pair<HotelFilterType, qint64>> applied_; // type and choice; -1 for filters without choices
};
