#pragma once

#include <QDateTime>

#include <compare>
#include <optional>

// A time of day, such as a check-in time. 24:00 is distinct from 00:00.
class RZTime
{
public:
    constexpr RZTime() = default;
    explicit constexpr RZTime(int hours, int minutes = 0) : seconds_(hours * 3600 + minutes * 60) {}
    static constexpr RZTime timeWithSeconds(qint64 seconds)
    {
        RZTime time;
        time.seconds_ = seconds;
        return time;
    }
    // From the server: "14:00", "2:30 pm", "7h45".
    static std::optional<RZTime> timeWithString(const QString &text);
    // The time of day in GMT.
    static RZTime timeWithDate(const QDateTime &moment);
    static constexpr RZTime midnight() { return RZTime(24); }

    constexpr qint64 seconds() const { return seconds_; }
    constexpr int hours() const { return int(seconds_ / 3600); }
    // Clamped at 00:00; may exceed 24:00.
    constexpr RZTime timeByAddingTimeInterval(qint64 seconds) const
    {
        return timeWithSeconds(std::max<qint64>(seconds_ + seconds, 0));
    }

    // In the time format of the application's language; 24:00 is "midnight".
    QString description() const;
    QString descriptionNoMidnight() const;

    friend constexpr auto operator<=>(RZTime, RZTime) = default;

private:
    qint64 seconds_ = 0;
};
