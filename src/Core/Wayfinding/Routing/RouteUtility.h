#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <cmath>

struct RouteUtility
{
    // In degrees, as if the map were flat. That is enough to compare routes around one property.
    static double distanceFrom(const CLLocationCoordinate2D &from, const CLLocationCoordinate2D &to)
    {
        const double northward = to.latitude - from.latitude, eastward = to.longitude - from.longitude;
        return std::sqrt(northward * northward + eastward * eastward);
    }
};
