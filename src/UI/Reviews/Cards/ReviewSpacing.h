#pragma once

// The spacings that the review views share, in points.
namespace ReviewSpacing {
inline constexpr double tiny = 4, small = 8, medium = 16, large = 24;
}
