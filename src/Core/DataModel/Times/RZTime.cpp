/*
 * Reads times of day from text or dates and writes them for display, all as seconds from the start
 * of the day.
 */
#include "Core/DataModel/Times/RZTime.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/EventLog.h"

#include <QRegularExpression>

std::optional<RZTime> RZTime::timeWithString(const QString &text)
{
    if (text.isEmpty())
        return std::nullopt;
    // Any single non-digit separates hours and minutes, and other text may surround the time.
    static const QRegularExpression clock(R"((\d{1,2})\D(\d{2})(?:\s*([ap])\.?m)?)",
                                          QRegularExpression::CaseInsensitiveOption);
    const auto match = clock.match(text);
    if (!match.hasMatch()) {
        EventLog::skrell("assertion_failed", SkrellType::Error,
                         {{"assert", "date"}, {"message", "Couldn't parse time string in RZTime: " + text}});
        return std::nullopt;
    }
    int hours = match.capturedView(1).toInt();
    // 12 am becomes 0, 12 pm stays 12 and 2 pm becomes 14.
    if (match.hasCaptured(3))
        hours = hours % 12 + (match.capturedView(3).compare(u'p', Qt::CaseInsensitive) == 0 ? 12 : 0);
    const RZTime time(hours, match.capturedView(2).toInt());
    // Wraps at 24 hours, so a parsed "24:00" is 00:00.
    return timeWithSeconds(time.seconds_ % midnight().seconds_);
}

RZTime RZTime::timeWithDate(const QDateTime &moment)
{
    const QTime clock = moment.toUTC().time();
    return RZTime(clock.hour(), clock.minute());
}

QString RZTime::description() const
{
    const bool isMidnight = seconds_ % midnight().seconds_ == 0;
    return isMidnight ? translatedStringForTag("ios_checkin_time_midnight_nom") : descriptionNoMidnight();
}

QString RZTime::descriptionNoMidnight() const
{
    // The day is arbitrary. UTC on both sides keeps daylight saving from shifting the time.
    const QDateTime beginningOfSomeDay(QDate(2001, 1, 1), QTime(0, 0), Qt::UTC);
    return inDisplayFormat(beginningOfSomeDay.addSecs(seconds_), DisplayFormat::jmm, {}, QTimeZone::utc());
}
