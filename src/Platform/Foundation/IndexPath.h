#pragma once

#include <compare>
#include <functional>

// A section and a row (called an item in collection views). A path without a row refers to the section itself.
struct IndexPath
{
    int section = -1;
    int row = -1;

    int item() const { return row; }
    explicit operator bool() const { return section >= 0; }

    friend auto operator<=>(const IndexPath &, const IndexPath &) = default;
};

template <>
struct std::hash<IndexPath>
{
    size_t operator()(const IndexPath &path) const noexcept
    {
        return std::hash<long long>()((static_cast<long long>(path.section) << 32) ^ path.row);
    }
};
