#pragma once

#include <QDateTime>
#include <QTimeZone>

class Hotel;

// The zone in which deadlines are shown: the property's, or else the device's.
QTimeZone cancellationZone(const Hotel &hotel);
// Adds "(property's time)" to a text with the deadline, unless the device's clock shows the same time then.
QString withPropertysTime(const QString &text, const QDateTime &deadline, const QTimeZone &zone);

struct FreeCancellationDateFormatter
{
    // "Free cancellation until 18:00 tomorrow", in the property's time zone. Empty for an invalid deadline.
    static QString freeCancellationStringForDate(const QDateTime &deadline, const Hotel &hotel);
};
