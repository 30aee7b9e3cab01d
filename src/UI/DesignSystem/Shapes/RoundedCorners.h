#pragma once

#include <QPainterPath>

enum UIRectCorner : unsigned {
    RectCornerTopLeft = 1 << 0,
    RectCornerTopRight = 1 << 1,
    RectCornerBottomLeft = 1 << 2,
    RectCornerBottomRight = 1 << 3,
};

// A rectangle with only the given corners rounded.
QPainterPath roundedCornersPath(const QRectF &rect, unsigned corners, const QSizeF &radii);
