#pragma once

#include <QRectF>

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

// A view that has no size of its own in one direction.
constexpr double noIntrinsicMetric = -1;
