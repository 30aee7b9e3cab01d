/*
 * Keeps partial sums that count from 1, so a change to lengths_[i] starts at sums_[i + 1]. Updates
 * climb by adding the lowest set bit, and queries descend by clearing it.
 */
#include "Platform/Scrolling/PrefixSums.h"

#include <algorithm>
#include <bit>

PrefixSums::PrefixSums(std::vector<double> lengths) : lengths_(std::move(lengths)), sums_(lengths_.size() + 1)
{
    // Each sum is complete when reached and is passed on once, which builds the tree in linear
    // time.
    for (size_t i = 1; i < sums_.size(); ++i) {
        sums_[i] += lengths_[i - 1];
        const size_t next = i + (i & -i);
        if (next < sums_.size())
            sums_[next] += sums_[i];
    }
}

void PrefixSums::set(size_t index, double length)
{
    const double change = length - lengths_[index];
    lengths_[index] = length;
    for (size_t i = index + 1; i < sums_.size(); i += i & -i)
        sums_[i] += change;
}

double PrefixSums::start(size_t index) const
{
    double sum = 0;
    for (size_t i = index; i > 0; i &= i - 1)
        sum += sums_[i];
    return sum;
}

size_t PrefixSums::at(double place) const
{
    size_t index = 0;
    // Takes the largest steps first. With lengths 10, 20 and 30, place 30 passes sums_[2] = 30 and
    // gives index 2: an entry includes its start but not its end.
    for (size_t step = std::bit_floor(sums_.size()); step > 0; step /= 2) {
        if (index + step < sums_.size() && sums_[index + step] <= place) {
            index += step;
            place -= sums_[index];
        }
    }
    return size() ? std::min(index, size() - 1) : 0;
}
