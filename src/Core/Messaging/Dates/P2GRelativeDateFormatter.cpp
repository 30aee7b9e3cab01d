/*
 * Turns message dates into short localized texts. The relative form tries ever larger units, going
 * from elapsed seconds to calendar days after the first hour, so the order of its checks matters.
 * The other forms hand the date to inDisplayFormat with one of the styles below.
 */
#include "Core/Messaging/Dates/P2GRelativeDateFormatter.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

static constexpr DateStyle hourAndMinute{"jjmm", DateStyle::Form::Template};
static constexpr DateStyle weekday{"cccc"};
static constexpr DateStyle weekdayDayMonth{"EEEddMMM", DateStyle::Form::Template};
static constexpr DateStyle dayMonth{"ddMMM", DateStyle::Form::Template};
static constexpr DateStyle dayMonthYear{"ddMMMyyyy", DateStyle::Form::Template};

// Counts midnights in the calendar's time zone, not spans of 24 hours: 23:50 seen at 00:10 is one
// day ago. A later day gives a negative number.
static qint64 daysSince(const QDateTime &date)
{
    return date.toTimeZone(Calendar::zone()).date().daysTo(Calendar::today());
}

QString P2GRelativeDateFormatter::localizedShortStringFromDate(const QDateTime &date)
{
    if (!date.isValid())
        return {};
    // A server's clock can be ahead of the device's.
    const qint64 seconds = std::max<qint64>(0, date.secsTo(Calendar::now()));
    // The variant is asked for only if the message is under a minute old. In other variants 20
    // seconds round to 0 minutes and 40 seconds to 1.
    if (seconds < 60 && trackVariant("ios_p2g_inbox_show_now_string") == 1)
        return translatedStringForTag("ios_pb_notification_timestamp_now");
    if (seconds < 3600)
        return pluralizedStringForTag("ios_p2g_entrypoint_icon_has_msg_received_minutes", qRound(double(seconds) / 60));
    const qint64 days = daysSince(date), hours = seconds / 3600;
    // A message from 23:00 read at 01:00 is two hours old but fails the day check, so it reads as
    // yesterday's.
    if (days <= 0 && hours < 13)
        return pluralizedStringForTag("ios_p2g_entrypoint_icon_has_msg_received_hours", hours);
    if (days <= 0)
        return translatedStringForTag("ios_p2g_entrypoint_icon_has_msg_received_today");
    if (days == 1)
        return translatedStringForTag("ios_p2g_entrypoint_icon_has_msg_received_yest");
    // Seven days ago was the same weekday as today, so from there on the full date is needed.
    return days < 7 ? inDisplayFormat(date, DisplayFormat::cccc, weekday)
                    : inDisplayFormat(date, DisplayFormat::dMMMy, dayMonthYear);
}

QString P2GRelativeDateFormatter::localizedDateAndTimeStringFromDate(const QDateTime &date)
{
    if (!date.isValid())
        return {};
    const qint64 days = daysSince(date);
    const QString day = days == 0 ? translatedStringForTag("ios_p2g_entrypoint_icon_has_msg_received_today")
        : days == 1               ? translatedStringForTag("ios_p2g_entrypoint_icon_has_msg_received_yest")
                                  : inDisplayFormat(date, DisplayFormat::EEEdMMM, weekdayDayMonth);
    return day + ' ' + localizedTimeOnlyStringFromDate(date);
}

QString P2GRelativeDateFormatter::localizedTimeOnlyStringFromDate(const QDateTime &date)
{
    return inDisplayFormat(date, DisplayFormat::jmm, hourAndMinute);
}

QString P2GRelativeDateFormatter::localizedDayMonthStringFromDate(const QDateTime &date, const QTimeZone &zone)
{
    return inDisplayFormat(date, DisplayFormat::dMMM, dayMonth, zone);
}
