#pragma once

#include <QDateTime>

#include <compare>
#include <optional>

// A time of day, such as that of a check-in. The end of a day is 24:00, another time than its beginning.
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
    // What clocks in GMT show.
    static RZTime timeWithDate(const QDateTime &moment);
    static constexpr RZTime midnight() { return RZTime(24); }

    constexpr qint64 seconds() const { return seconds_; }
    constexpr int hours() const { return int(seconds_ / 3600); }
    // Never before the beginning of the day, but possibly after its end.
    constexpr RZTime timeByAddingTimeInterval(qint64 seconds) const
    {
        return timeWithSeconds(std::max<qint64>(seconds_ + seconds, 0));
    }

    // By the clock of the application's language, 12:00 at night being "midnight".
    QString description() const;
    QString descriptionNoMidnight() const;

    friend constexpr auto operator<=>(RZTime, RZTime) = default;

private:
    qint64 seconds_ = 0;
};
