#pragma once

#include <QDateTime>
#include <QTimeZone>

class Hotel;

// The zone in which deadlines are shown: the property's, or else the device's.
QTimeZone cancellationZone(const Hotel &hotel);

struct FreeCancellationDateFormatter
{
    // "Free cancellation until 18:00 tomorrow", in the property's time zone. Empty for an invalid deadline.
    static QString freeCancellationStringForDate(const QDateTime &deadline, const Hotel &hotel);
};
