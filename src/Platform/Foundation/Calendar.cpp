#include "Platform/Foundation/Calendar.h"

#include <chrono>
#include <mutex>

namespace {

std::mutex mutex;
std::optional<QDateTime> setNow_;
std::optional<QTimeZone> setZone_;

// Cached: the system call takes several microseconds, and every list cell needs today's date.
const QTimeZone &systemZone()
{
    using Clock = std::chrono::steady_clock;
    static QTimeZone zone;
    static Clock::time_point readAt;
    const Clock::time_point now = Clock::now();
    if (!zone.isValid() || now - readAt > std::chrono::seconds(1)) {
        zone = QTimeZone::systemTimeZone();
        readAt = now;
    }
    return zone;
}

} // namespace

QDateTime Calendar::now()
{
    std::lock_guard guard(mutex);
    return setNow_ ? *setNow_ : QDateTime::currentDateTimeUtc();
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
    return now().toTimeZone(zone).date();
}

void Calendar::setNow(std::optional<QDateTime> now)
{
    std::lock_guard guard(mutex);
    setNow_ = now ? std::optional(now->toUTC()) : std::nullopt;
}

void Calendar::setZone(std::optional<QTimeZone> zone)
{
    std::lock_guard guard(mutex);
    setZone_ = std::move(zone);
}
