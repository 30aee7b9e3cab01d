/*
 * Turns two limits into a row of round stops, and translates between slider positions on that row
 * and value ranges.
 */
#include "Core/Stores/Results/Filters/FilterScale.h"

#include <array>
#include <cmath>

// The index counts through 16 stops per power of ten: 0 gives 0.1, 16 gives 1 and 17 gives 1.2.
static double roundValueAt(int index)
{
    static constexpr std::array tenths{10, 12, 14, 16, 18, 20, 25, 30, 35, 40, 45, 50, 60, 70, 80, 90};
    const int count = tenths.size();
    return tenths[size_t(index % count)] * std::pow(10, index / count) / 100;
}

FilterScale::FilterScale(double lowest, double highest)
{
    constexpr size_t fewestStops = 3;
    int index = 0;
    // Starts at the last stop that isn't above the lowest value. Limits of 47 and 130 give 45, 50,
    // 60 and so on to 140.
    while (roundValueAt(index + 1) <= lowest)
        ++index;
    while (stops_.size() < fewestStops || stops_.back() < highest)
        stops_.push_back(roundValueAt(index++));
}

int FilterScale::stepOf(double value) const
{
    const auto next = std::ranges::upper_bound(stops_, value);
    return std::clamp(int(next - stops_.begin()) - 1, 0, lastPosition() - 1);
}

FilterRange FilterScale::rangeBetween(int first, int last) const
{
    FilterRange range;
    if (first > 0)
        range.minimum = valueAt(first);
    if (last < lastPosition())
        range.maximum = valueAt(last);
    return range;
}

std::pair<int, int> FilterScale::positionsOf(const FilterRange &range) const
{
    return {range.minimum ? nearestPosition(*range.minimum) : 0,
            range.maximum ? nearestPosition(*range.maximum) : lastPosition()};
}

int FilterScale::nearestPosition(double value) const
{
    // The ends are left out because they mean open. At least three stops guarantee an inner one.
    const auto distance = [value](double stop) { return std::abs(stop - value); };
    return int(std::ranges::min_element(stops_.begin() + 1, stops_.end() - 1, {}, distance) - stops_.begin());
}
