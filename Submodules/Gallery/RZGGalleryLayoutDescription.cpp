/*
 * Works out the side of a grid's square items.
 */
#include "Gallery/RZGGalleryLayoutDescription.h"

#include <cmath>

QSizeF RZGGalleryLayoutDescription::thumbnailSize(double spacing) const
{
    constexpr QSizeF fallback(44, 44);
    if (numberOfColumns <= 0)
        return fallback;
    // Rounded down so that the columns fit: width 320, 3 columns and spacing 1 give (320 - 4) / 3,
    // so 105.
    const double side = std::floor((size.width() - (numberOfColumns + 1) * spacing) / numberOfColumns);
    return side < 0 ? fallback : QSizeF(side, side);
}
