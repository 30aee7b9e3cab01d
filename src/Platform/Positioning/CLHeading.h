#pragma once

#include <QDateTime>

// The direction of the device's top edge, in degrees from north.
struct CLHeading
{
    double trueHeading = 0;
    QDateTime timestamp = {};
};
