#pragma once

#include <QVariant>

#include <string_view>

// Arithmetic on the values that layers are animated with: numbers, points, sizes, rectangles, transforms, colours,
// paths and lists of these.

// The value between two of one kind; values that have nothing between them change half-way.
QVariant interpolated(const QVariant &from, const QVariant &to, double progress);
QVariant sumOfValues(const QVariant &a, const QVariant &b);
QVariant differenceOfValues(const QVariant &a, const QVariant &b);

// One part of such a value: "x" of a point, "size.height" of a rectangle, "rotation.z" or "scale" of a transform.
QVariant partOfValue(const QVariant &value, std::string_view part);
QVariant valueWithPart(const QVariant &value, std::string_view part, const QVariant &newPart);
