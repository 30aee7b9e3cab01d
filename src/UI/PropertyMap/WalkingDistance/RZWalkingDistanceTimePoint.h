#pragma once

#include <QColor>
#include <QString>

// How far one walks in a given time.
struct RZWalkingDistanceTimePoint
{
    double approximateTime = 0; // in seconds
    double averageSpeed = 0;    // in metres per second
    QColor color;
    QString title;

    double distance() const { return approximateTime * averageSpeed; }
};
