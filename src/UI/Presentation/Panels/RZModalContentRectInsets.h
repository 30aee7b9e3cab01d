#pragma once

#include <QtGlobal>

// A distance in points, or as a part of the height that there is.
struct RZRelativeDimension
{
    enum Kind : quint64 { Points, Fraction };

    Kind dimension = Points;
    double value = 0;

    double in(double height) const { return dimension == Fraction ? value * height : value; }
};

// How far a panel ends from the edges of its container. It is always as wide as the container.
struct RZModalContentRectInsets
{
    RZRelativeDimension top = {}, left = {}, bottom = {}, right = {};
};

// Leaves a strip of the screen below in sight.
inline constexpr RZModalContentRectInsets bottomPanelInsets{.top = {RZRelativeDimension::Fraction, 0.14}};
