#pragma once

#include <cmath>

// Rounds halves up, whatever the floating-point error. All that is painted must be rounded in the same way: otherwise a
// text moves by a pixel in its row while that scrolls.
inline double nearestPixel(double pixels)
{
    return std::floor(pixels + 0.5 + 1e-6);
}
