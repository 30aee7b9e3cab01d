#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QDateTime>

// A location fix with its accuracy and timestamp.
struct CLLocation
{
    CLLocationCoordinate2D coordinate;
    double horizontalAccuracy = 0; // in metres
    QDateTime timestamp = {};

    friend bool operator==(const CLLocation &, const CLLocation &) = default;
};
