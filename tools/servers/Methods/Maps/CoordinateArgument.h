/*
 * Turns two texts into a coordinate, or into nothing if there aren't exactly two or they are out
 * of range.
 */
#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QStringList>

#include <optional>

// From a latitude and a longitude.
inline std::optional<CLLocationCoordinate2D> coordinateFrom(const QStringList &numbers)
{
    // Missing entries and texts that aren't numbers read as 0, so the size is checked separately.
    const CLLocationCoordinate2D coordinate{numbers.value(0).toDouble(), numbers.value(1).toDouble()};
    return numbers.size() == 2 && CLLocationCoordinate2DIsValid(coordinate) ? std::optional(coordinate) : std::nullopt;
}
