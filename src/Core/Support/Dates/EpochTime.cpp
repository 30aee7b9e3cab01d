/*
 * Converts epoch seconds to UTC times, keeping fractions down to the millisecond.
 */
#include "Core/Support/Dates/EpochTime.h"

#include <cmath>

QDateTime dateFromEpochSeconds(std::optional<double> seconds)
{
    constexpr double latest = 1e11; // in the year 5138
    // Negated so that NaN, which fails every comparison, is rejected too.
    if (!seconds || !(std::abs(*seconds) < latest))
        return {};
    return QDateTime::fromMSecsSinceEpoch(qint64(*seconds * 1000), Qt::UTC);
}
