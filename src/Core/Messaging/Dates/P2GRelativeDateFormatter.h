#pragma once

#include <QDateTime>

// Short texts for the dates of messages, in the application's language. Without a time zone they use the device's. An
// invalid date gives an empty text.
class P2GRelativeDateFormatter
{
public:
    // How long ago: "5 minutes ago", "Yesterday", "Tuesday", "5 Mar 2016".
    static QString localizedShortStringFromDate(const QDateTime &date);
    // "Today 14:05", "Tue, 8 Mar 14:05"
    static QString localizedDateAndTimeStringFromDate(const QDateTime &date);
    // "14:05"
    static QString localizedTimeOnlyStringFromDate(const QDateTime &date);
    // "8 Mar"
    static QString localizedDayMonthStringFromDate(const QDateTime &date, const QTimeZone &zone);
};
