#pragma once

#include "Platform/Foundation/Subscription.h"

#include <QDateTime>
#include <QTimeZone>

#include <optional>

// The current date, time and device time zone. All code uses this, so that tests can override them.
class Calendar
{
public:
    static QDateTime now(); // UTC
    static QDate today();   // in the device's zone
    static QDate todayIn(const QTimeZone &zone);
    static QTimeZone zone();
    // Called on the main thread when today() has changed.
    static Subscription observeToday(std::function<void()> changed);
    // The same for another day that depends on the time.
    static Subscription observeDay(std::function<QDate()> day, std::function<void()> changed);

    // For tests. std::nullopt restores the device's value.
    static void setNow(std::optional<QDateTime> now);
    // The date and time run on from here.
    static void startAt(const QDateTime &start);
    static void setZone(std::optional<QTimeZone> zone);
};
