/*
 * Calculates calendar days, months and staleness, and parses the server's timestamps. The month
 * functions all build on firstDayOfMonth, so that varying month lengths are handled there, and the
 * booking limits build on them in turn. Functions that take a moment first convert it to a zone,
 * because its day and hour depend on that.
 */
#include "Core/Support/Dates/Dates.h"

#include <QRegularExpression>

QDate dateOnly(const QDateTime &moment, const QTimeZone &zone)
{
    return moment.toTimeZone(zone).date();
}

QDateTime switchToGMTTimeZone(const QDateTime &moment, const QTimeZone &zone)
{
    const QDateTime there = moment.toTimeZone(zone);
    // Keeps the clock reading and changes the instant: 14:00 in a zone one hour ahead becomes
    // 14:00 GMT, not 13:00.
    return QDateTime(there.date(), there.time(), Qt::UTC);
}

bool isStale(const QDateTime &loaded, qint64 seconds)
{
    return !loaded.isValid() || std::abs(loaded.secsTo(Calendar::now())) > seconds;
}

bool isTimeBetween(const QDateTime &moment, int fromHour, int toHour)
{
    const int hour = moment.toTimeZone(Calendar::zone()).time().hour();
    // A range across midnight, such as 22 to 6, matches no hour.
    return hour >= fromHour && hour < toHour;
}

QDate dateByAddingMonths(QDate date, int months)
{
    // For 31 January plus one month, 30 days are added to 1 February.
    return firstDayOfMonth(date, months).addDays(date.day() - 1);
}

QDate firstDayOfMonth(QDate date, int monthsLater)
{
    return QDate(date.year(), date.month(), 1).addMonths(monthsLater);
}

QDate lastDayOfMonth(QDate date, int monthsLater)
{
    return firstDayOfMonth(date, monthsLater + 1).addDays(-1);
}

int numberOfMonths(QDate from, QDate to)
{
    // November 2023 to February 2024 is 12 + 2 - 11 + 1 = 4 months.
    return 12 * (to.year() - from.year()) + to.month() - from.month() + 1;
}

int numberOfWeekdaysBefore(QDate date, Qt::DayOfWeek firstWeekday)
{
    // Qt counts Monday as 1 and Sunday as 7. A Wednesday in a week that starts on Sunday gives (3
    // + 7 - 7) % 7 = 3; adding 7 keeps the dividend from going negative.
    return (date.dayOfWeek() + 7 - firstWeekday) % 7;
}

QDate maxCheckinDate()
{
    // Leaves room for one night before the last possible checkout.
    return maxCheckoutDate().addDays(-1);
}

QDate maxCheckoutDate()
{
    return lastDayOfMonth(Calendar::today(), 12);
}

QDateTime dateFromJSONString(const QString &text, const QTimeZone &zone)
{
    static const QRegularExpression form(
        QRegularExpression::anchoredPattern(R"((\d{4}-\d\d-\d\d)(?: (\d\d:\d\d:\d\d)(?: ([+-])(\d\d):?(\d\d))?)?)"));
    const auto match = form.match(text);
    const QDate date = QDate::fromString(match.captured(1), Qt::ISODate);
    const QTime time = match.hasCaptured(2) ? QTime::fromString(match.captured(2), Qt::ISODate) : QTime(0, 0);
    // Text that doesn't match has empty captures, so its date is invalid and it ends here too.
    if (!date.isValid() || !time.isValid())
        return {};
    if (!match.hasCaptured(3))
        return QDateTime(date, time, zone).toUTC();
    const int offset = match.captured(4).toInt() * 3600 + match.captured(5).toInt() * 60;
    // Local time ahead of GMT is later than GMT, so a positive offset is subtracted: 12:00:00
    // +0100 is 11:00 UTC.
    return QDateTime(date, time, Qt::UTC).addSecs(match.captured(3) == "-" ? offset : -offset);
}

QStringList nextFiveDaysInGMT()
{
    const QDate today = Calendar::todayIn(QTimeZone::utc());
    QStringList days;
    for (int later = 0; later < 5; ++later)
        days << today.addDays(later).toString(Qt::ISODate);
    return days;
}
