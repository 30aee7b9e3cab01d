#pragma once

#include <QtGlobal>

// A distance in points or as a fraction of the available height.
struct RZRelativeDimension
{
    enum Kind : quint64 { Points, Fraction };

    Kind dimension = Points;
    double value = 0;

    double in(double height) const { return dimension == Fraction ? value * height : value; }
};

// A panel's insets from its container. The panel always has the container's width.
struct RZModalContentRectInsets
{
    RZRelativeDimension top = {}, left = {}, bottom = {}, right = {};
};

// Leaves a strip of the presenting screen visible.
inline constexpr RZModalContentRectInsets bottomPanelInsets{.top = {RZRelativeDimension::Fraction, 0.14}};
