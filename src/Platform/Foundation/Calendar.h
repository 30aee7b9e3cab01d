#pragma once

#include <QDateTime>
#include <QTimeZone>

#include <optional>

// What day and time it is, and in which zone the device stands. Everything asks here, so that tests can set it.
class Calendar
{
public:
    static QDateTime now(); // UTC
    static QDate today();   // in the device's zone
    static QDate todayIn(const QTimeZone &zone);
    static QTimeZone zone();

    // For tests; nothing brings back the device's own.
    static void setNow(std::optional<QDateTime> now);
    static void setZone(std::optional<QTimeZone> zone);
};
