#pragma once

#include <QDateTime>
#include <QVariant>

#include <array>
#include <optional>
#include <vector>

// The opening hours of a place, by day of the week.
class WeeklyHours
{
public:
    struct Period
    {
        QTime open, close; // a close at or before the opening is on the next day
        friend bool operator==(const Period &, const Period &) = default;
    };

    // {"1": [{"open": "09:00", "close": "17:00"}], …}, from Monday to Sunday. Nullopt if the hours aren't known.
    static std::optional<WeeklyHours> fromRecord(const QVariant &record);

    // Empty for a day on which the place is closed. Monday is 1.
    const std::vector<Period> &periodsOn(int dayOfWeek) const { return days_[size_t(dayOfWeek - 1)]; }
    bool isOpenAt(const QDateTime &moment) const;
    // On all seven days, around the clock.
    bool isAlwaysOpen() const;

private:
    std::array<std::vector<Period>, 7> days_;
};

// False if the hours aren't known.
bool checkIsOpen(const std::optional<WeeklyHours> &hours);
bool checkIsAlwaysOpen(const std::optional<WeeklyHours> &hours);
