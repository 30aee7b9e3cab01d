#pragma once

#include <QDateTime>

class Hotel;

struct FreeCancellationDateFormatter
{
    // "Free cancellation until 18:00 tomorrow", in the property's time zone. Empty for an invalid deadline.
    static QString freeCancellationStringForDate(const QDateTime &deadline, const Hotel &hotel);
};
