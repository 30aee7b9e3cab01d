#pragma once

#include "Platform/Foundation/Calendar.h"

#include <QStringList>

// Date helpers that Qt lacks. Days of a stay are QDate, timestamps are UTC.

// The day on which a moment falls.
QDate dateOnly(const QDateTime &moment, const QTimeZone &zone = Calendar::zone());
// Reinterprets the zone's wall-clock time as GMT, for comparison with values stored that way.
QDateTime switchToGMTTimeZone(const QDateTime &moment, const QTimeZone &zone = Calendar::zone());
// Whether content must be loaded again: it never was, or more than that many seconds ago. A moment in the future was
// stored before the clock was set back, and says as little.
bool isStale(const QDateTime &loaded, qint64 seconds);
// Hours in the device's zone; the end is exclusive.
bool isTimeBetween(const QDateTime &moment, int fromHour, int toHour);

// Overflows into the next month: 31 January plus one month is 3 March, or 2 March in a leap year.
QDate dateByAddingMonths(QDate date, int months);
QDate firstDayOfMonth(QDate date, int monthsLater = 0);
QDate lastDayOfMonth(QDate date, int monthsLater = 0);
// Inclusive of both months.
int numberOfMonths(QDate from, QDate to);
// The days between the beginning of the week and the date.
int numberOfWeekdaysBefore(QDate date, Qt::DayOfWeek firstWeekday);

// The maximum length of a stay.
inline constexpr int mostNights = 30;

// The end of the month one year ahead.
QDate maxCheckinDate();
QDate maxCheckoutDate();

// "yyyy-MM-dd HH:mm:ss", with or without its offset from GMT ("+0100"), or "yyyy-MM-dd". Without an offset it is the
// time in the zone. Invalid for anything else.
QDateTime dateFromJSONString(const QString &text, const QTimeZone &zone = QTimeZone::utc());
// In the server's format.
QStringList nextFiveDaysInGMT();
