#pragma once

#include <cstddef>
#include <vector>

// Lengths that stand one after the other. Finding where one begins, or which one covers a place, takes no longer
// for many of them than for few; changing one doesn't either.
class PrefixSums
{
public:
    PrefixSums() = default;
    explicit PrefixSums(std::vector<double> lengths);

    size_t size() const { return lengths_.size(); }
    double operator[](size_t index) const { return lengths_[index]; }
    void set(size_t index, double length);

    // The end of all when the index is their number.
    double start(size_t index) const;
    double total() const { return start(size()); }
    // The first or the last one outside of which the place lies, when none covers it.
    size_t at(double place) const;

private:
    std::vector<double> lengths_;
    std::vector<double> sums_; // of the lengths before `i` down to where its lowest set bit is cleared
};
