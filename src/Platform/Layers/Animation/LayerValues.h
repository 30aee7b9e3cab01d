#pragma once

#include <QVariant>

#include <string_view>

// Arithmetic on the values that layers are animated with: numbers, points, sizes, rectangles, transforms, colours,
// paths and lists of these.

// Interpolates two values of the same type. Types that can't be interpolated switch at the halfway point.
QVariant interpolated(const QVariant &from, const QVariant &to, double progress);
QVariant sumOfValues(const QVariant &a, const QVariant &b);
QVariant differenceOfValues(const QVariant &a, const QVariant &b);

// One component of a value: "x" of a point, "size.height" of a rectangle, "rotation.z" or "scale" of a transform.
QVariant partOfValue(const QVariant &value, std::string_view part);
QVariant valueWithPart(const QVariant &value, std::string_view part, const QVariant &newPart);
