#pragma once

#include "Core/Stores/Results/HotelResultsSortOptions.h"

#include <algorithm>

// Tracks how far the user has scrolled through the results in one sort order.
class RZHotelTableViewCounter
{
public:
    explicit RZHotelTableViewCounter(HotelSortType sortOrder) : sortOrder_(sortOrder) {}

    HotelSortType sortOrder() const { return sortOrder_; }
    int maxCount() const { return maxCount_; }
    void updateMaxCount(int count) { maxCount_ = std::max(maxCount_, count); }

private:
    HotelSortType sortOrder_;
    int maxCount_ = 0;
};
