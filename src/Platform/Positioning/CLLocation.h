#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QDateTime>

// Where the device was found, how exactly, and when.
struct CLLocation
{
    CLLocationCoordinate2D coordinate;
    double horizontalAccuracy = 0; // in metres
    QDateTime timestamp = {};

    friend bool operator==(const CLLocation &, const CLLocation &) = default;
};
