#pragma once

// The rhythm that all rows of the destination lists share, in points.
struct DestinationRowMetrics
{
    static constexpr double leading = 16, trailing = 7;
    static constexpr double vertical = 8, betweenLines = 2;
    static constexpr double smallestHeight = 44;
};
