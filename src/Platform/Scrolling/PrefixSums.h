#pragma once

#include <cstddef>
#include <vector>

// A Fenwick tree of consecutive lengths. Finding an offset, finding the entry at an offset and changing a length are
// all O(log n).
class PrefixSums
{
public:
    PrefixSums() = default;
    explicit PrefixSums(std::vector<double> lengths);

    size_t size() const { return lengths_.size(); }
    double operator[](size_t index) const { return lengths_[index]; }
    void set(size_t index, double length);

    // Returns the total if the index equals the count.
    double start(size_t index) const;
    double total() const { return start(size()); }
    // Offsets out of range return the first or the last index.
    size_t at(double place) const;

private:
    std::vector<double> lengths_;
    std::vector<double> sums_; // sums_[i] covers the lengths from `i` with its lowest set bit cleared up to `i`
};
