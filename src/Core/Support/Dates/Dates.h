#pragma once

#include "Platform/Foundation/Calendar.h"

#include <QStringList>

// Nights and days of a stay are QDate, moments are UTC; these are the rules about them that Qt doesn't know. Adding and
// counting nights, and comparing, is QDate's own work.

// The day on which a moment falls.
QDate dateOnly(const QDateTime &moment, const QTimeZone &zone = Calendar::zone());
// The moment at which clocks in GMT show what those of the zone show now: what is kept as GMT compares with it.
QDateTime switchToGMTTimeZone(const QDateTime &moment, const QTimeZone &zone = Calendar::zone());
// Hours of the device's clock, the second one excluded.
bool isTimeBetween(const QDateTime &moment, int fromHour, int toHour);

// A day that the new month doesn't have runs on into the next: 31 January and a month is 3 March, or the second in a
// leap year.
QDate dateByAddingMonths(QDate date, int months);
QDate firstDayOfMonth(QDate date, int monthsLater = 0);
QDate lastDayOfMonth(QDate date, int monthsLater = 0);
// Both months counted.
int numberOfMonths(QDate from, QDate to);
// The days between the beginning of the week and the date.
int numberOfWeekdaysBefore(QDate date, Qt::DayOfWeek firstWeekday);

// How long a stay can be.
inline constexpr int mostNights = 30;

// How far searches reach: to the end of the month that lies a year ahead.
QDate maxCheckinDate();
QDate maxCheckoutDate();

// "yyyy-MM-dd HH:mm:ss", with or without its offset from GMT ("+0100"), or "yyyy-MM-dd". Without an offset it is the
// time in the zone. Invalid for anything else.
QDateTime dateFromJSONString(const QString &text, const QTimeZone &zone = QTimeZone::utc());
// The form in which the server takes them.
QStringList nextFiveDaysInGMT();
