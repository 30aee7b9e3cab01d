#include "Platform/Foundation/Calendar.h"

#include <mutex>

namespace {

std::mutex mutex;
std::optional<QDateTime> setNow_;
std::optional<QTimeZone> setZone_;

} // namespace

QDateTime Calendar::now()
{
    std::lock_guard guard(mutex);
    return setNow_ ? *setNow_ : QDateTime::currentDateTimeUtc();
}

QTimeZone Calendar::zone()
{
    std::lock_guard guard(mutex);
    return setZone_ ? *setZone_ : QTimeZone::systemTimeZone();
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
