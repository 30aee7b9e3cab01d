/*
 * Derives the current time from a fixed time, if one is set, or else from the system clock plus an
 * offset, and the day from that time and a zone. The setters change this state under the mutex and
 * post calendarWasSet after releasing it, because observers ask for the day again and so lock the
 * same mutex. A DayWatch compares its day on each post and every minute, and reports only a
 * different one.
 */
#include "Platform/Foundation/Calendar.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"

#include <chrono>
#include <mutex>

namespace {

// Guards the three values below and the cache in systemZone().
std::mutex mutex;
std::optional<QDateTime> setNow_;
std::chrono::milliseconds ahead_{0}; // of the device's clock
std::optional<QTimeZone> setZone_;

// Cached: the system call takes several microseconds, and every list cell needs today's date.
const QTimeZone &systemZone()
{
    using Clock = std::chrono::steady_clock;
    // zone() holds the mutex during the call, so these need no lock of their own.
    static QTimeZone zone;
    static Clock::time_point readAt;
    const Clock::time_point now = Clock::now();
    if (!zone.isValid() || now - readAt > std::chrono::seconds(1)) {
        zone = QTimeZone::systemTimeZone();
        readAt = now;
    }
    return zone;
}

const QString calendarWasSet = QStringLiteral("CalendarWasSet");

// Checks every minute: a timer for midnight would be late if the computer slept, or if the user changed its clock.
class DayWatch
{
public:
    DayWatch(std::function<QDate()> day, std::function<void()> changed)
        : currentDay_(std::move(day)), changed_(std::move(changed)), timer_(Clock::every(60, [this] { check(); })),
          settings_(NotificationCenter::observe(calendarWasSet, [this](const Notification &) { check(); }))
    {
    }

private:
    void check()
    {
        const QDate day = currentDay_();
        // The new day is stored before the callback runs, so a change is reported once.
        if (std::exchange(day_, day) == day)
            return;
        const auto changed = changed_; // may end the watch
        changed();
    }

    const std::function<QDate()> currentDay_;
    const std::function<void()> changed_;
    // Declared before the subscriptions, so that it is set before they exist and outlives them.
    QDate day_ = currentDay_();
    Subscription timer_, settings_;
};

} // namespace

Subscription Calendar::observeToday(std::function<void()> changed)
{
    return observeDay(today, std::move(changed));
}

Subscription Calendar::observeDay(std::function<QDate()> day, std::function<void()> changed)
{
    // The callbacks of a DayWatch point to it, so it stays in one place on the heap. Ending the
    // subscription destroys it and its timer.
    return Subscription(
        [watch = std::make_shared<DayWatch>(std::move(day), std::move(changed))]() mutable { watch.reset(); });
}

QDateTime Calendar::now()
{
    std::lock_guard guard(mutex);
    return setNow_ ? *setNow_ : QDateTime::currentDateTimeUtc().addMSecs(ahead_.count());
}

QTimeZone Calendar::zone()
{
    std::lock_guard guard(mutex);
    return setZone_ ? *setZone_ : systemZone();
}

QDate Calendar::today()
{
    return todayIn(zone());
}

QDate Calendar::todayIn(const QTimeZone &zone)
{
    // 23:30 UTC on 1 May is already 2 May in a zone one hour ahead.
    return now().toTimeZone(zone).date();
}

void Calendar::setNow(std::optional<QDateTime> now)
{
    {
        std::lock_guard guard(mutex);
        // Stored in UTC because now() returns it unchanged.
        setNow_ = now ? std::optional(now->toUTC()) : std::nullopt;
        ahead_ = {};
    }
    NotificationCenter::post(calendarWasSet);
}

void Calendar::startAt(const QDateTime &start)
{
    {
        std::lock_guard guard(mutex);
        setNow_.reset();
        // If the device says 10:00 and the start is 10:05, this is 300000 ms, which now() adds
        // from then on. An earlier start gives a negative offset.
        ahead_ = std::chrono::milliseconds(QDateTime::currentDateTimeUtc().msecsTo(start));
    }
    NotificationCenter::post(calendarWasSet);
}

void Calendar::setZone(std::optional<QTimeZone> zone)
{
    {
        std::lock_guard guard(mutex);
        setZone_ = std::move(zone);
    }
    NotificationCenter::post(calendarWasSet);
}
