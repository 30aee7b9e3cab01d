#pragma once

#include "Core/Stores/Results/Filters/FilterRange.h"

#include <vector>

// The round values that a slider offers between two limits. The steps grow with the values, so that one expensive or
// remote property doesn't leave only a few positions for all others. The first and the last position are open ends.
class FilterScale
{
public:
    // Both limits are positive.
    FilterScale(double lowest, double highest);

    int lastPosition() const { return int(stops_.size()) - 1; }
    double valueAt(int position) const { return stops_[size_t(position)]; }
    // The position below the value, from which the step to the next one contains it.
    int stepOf(double value) const;
    FilterRange rangeBetween(int first, int last) const;
    // The nearest positions that keep the range's ends closed.
    std::pair<int, int> positionsOf(const FilterRange &range) const;

private:
    int nearestPosition(double value) const;

    std::vector<double> stops_;
};
