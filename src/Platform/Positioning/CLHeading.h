#pragma once

#include <QDateTime>

// Where the top of the device points, in degrees from the north.
struct CLHeading
{
    double trueHeading = 0;
    QDateTime timestamp = {};
};
