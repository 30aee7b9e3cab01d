#pragma once

#include <cmath>

// Rounds halves up, despite floating-point errors. Layers and texts must round alike, or a text moves by a pixel within
// a row that scrolls.
inline double nearestPixel(double pixels)
{
    return std::floor(pixels + 0.5 + 1e-6);
}
