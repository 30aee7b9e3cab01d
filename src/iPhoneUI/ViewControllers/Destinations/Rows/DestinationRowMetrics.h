#pragma once

// Metrics shared by all destination rows, in points.
struct DestinationRowMetrics
{
    static constexpr double leading = 16, trailing = 7;
    static constexpr double vertical = 8, betweenLines = 2;
    static constexpr double smallestHeight = 44;
};
