/*
 * Parses a week of opening hours and tells whether a moment falls within them. Times are compared
 * as minutes from the midnight on which a period begins, so a period that runs past midnight is
 * found by also asking the day before.
 */
#include "Core/Guides/Places/WeeklyHours.h"

#include "Core/Support/TypedValues.h"
#include "Platform/Foundation/Calendar.h"

#include <algorithm>

namespace {

constexpr int minutesPerDay = 24 * 60;

int minutesOf(const QTime &time)
{
    return time.hour() * 60 + time.minute();
}

// `minute` counts from midnight of the day on which the period begins. The minute of the opening still counts as
// closed, unless the place never closes.
bool periodContains(const WeeklyHours::Period &period, int minute)
{
    const int open = minutesOf(period.open);
    // From 22:00 to 02:00 gives 1320 to 1560. Equal times give a full day of 1440 minutes, which
    // isAllDay then recognises.
    const int close = minutesOf(period.close) + (period.close <= period.open ? minutesPerDay : 0);
    const bool isAllDay = close - open == minutesPerDay;
    return (isAllDay ? minute >= open : minute > open) && minute < close;
}

} // namespace

std::optional<WeeklyHours> WeeklyHours::fromRecord(const QVariant &record)
{
    const QVariantMap days = record.toMap();
    // Without a record the hours are unknown. In a record that has entries, a day that is missing
    // counts as closed.
    if (days.isEmpty())
        return std::nullopt;
    WeeklyHours hours;
    for (int day = 1; day <= 7; ++day) {
        for (const QVariant &entry : days[QString::number(day)].toList()) {
            const QVariantMap period = entry.toMap();
            const auto time = [&](const char *key) { return QTime::fromString(period[key].toString(), "HH:mm"); };
            if (const QTime open = time("open"), close = time("close"); open.isValid() && close.isValid())
                hours.days_[size_t(day - 1)].push_back({open, close});
        }
    }
    return hours;
}

bool WeeklyHours::isOpenAt(const QDateTime &moment) const
{
    const int today = moment.date().dayOfWeek(), yesterday = today == 1 ? 7 : today - 1;
    const int minute = minutesOf(moment.time());
    const auto contains = [](int at) { return [at](const Period &period) { return periodContains(period, at); }; };
    // Yesterday's periods see the same moment a day later: 01:00 is minute 60 today but 1500 for
    // yesterday, which lies within 1320 to 1560.
    return std::ranges::any_of(periodsOn(today), contains(minute))
        || std::ranges::any_of(periodsOn(yesterday), contains(minute + minutesPerDay));
}

bool WeeklyHours::isAlwaysOpen() const
{
    const Period allDay{QTime(0, 0), QTime(0, 0)};
    // Only the first period of each day is looked at, and it has to run from midnight to midnight.
    return std::ranges::all_of(days_, [&](const auto &periods) { return !periods.empty() && periods[0] == allDay; });
}

bool checkIsOpen(const std::optional<WeeklyHours> &hours)
{
    // isOpenAt() takes the weekday and the minute from the moment as it stands, so the time zone
    // has to be set first.
    return hours && hours->isOpenAt(Calendar::now().toTimeZone(Calendar::zone()));
}

bool checkIsAlwaysOpen(const std::optional<WeeklyHours> &hours)
{
    return hours && hours->isAlwaysOpen();
}
