#pragma once

#include <QDateTime>

#include <cmath>

// UTC. Invalid beyond the range of dates that can be shown.
inline QDateTime dateFromEpoch(double seconds)
{
    constexpr double latest = 1e11;
    return std::abs(seconds) < latest ? QDateTime::fromMSecsSinceEpoch(qint64(seconds * 1000), Qt::UTC) : QDateTime();
}
