#pragma once

#include <QRectF>

#include <algorithm>

struct UIEdgeInsets
{
    double top = 0, left = 0, bottom = 0, right = 0;
    friend bool operator==(const UIEdgeInsets &, const UIEdgeInsets &) = default;
};

inline QRectF inset(const QRectF &rect, const UIEdgeInsets &insets)
{
    return rect.adjusted(insets.left, insets.top, -insets.right, -insets.bottom);
}

inline QRectF inset(const QRectF &rect, double dx, double dy)
{
    return rect.adjusted(dx, dy, -dx, -dy);
}

// Expands a small rectangle to the minimum touch target size.
inline QRectF touchArea(const QRectF &rect)
{
    constexpr double fingertip = 44;
    const double dx = std::max(0.0, fingertip - rect.width()) / 2, dy = std::max(0.0, fingertip - rect.height()) / 2;
    return inset(rect, -dx, -dy);
}

// Marks a dimension without an intrinsic size.
constexpr double noIntrinsicMetric = -1;
