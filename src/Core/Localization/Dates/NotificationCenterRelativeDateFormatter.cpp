/*
 * Words a date more coarsely the older it is. Elapsed time decides within the first hour, even
 * across midnight; after that, calendar days do.
 */
#include "Core/Localization/Dates/NotificationCenterRelativeDateFormatter.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Dates/Dates.h"

QString NotificationCenterRelativeDateFormatter::localizedShortStringFromDate(const QDateTime &date)
{
    if (!date.isValid())
        return {};
    // A server's clock may be ahead.
    const double elapsed = std::max(0.0, double(date.msecsTo(Calendar::now())) / 1000);
    // Minutes are rounded, so 29 seconds give 0 and 3,599 give 60. Hours below are cut off: 7,199
    // seconds give 1.
    if (elapsed < 3600)
        return pluralizedStringForTag("ios_new_mn_time_mins", qRound64(elapsed / 60));
    constexpr DateStyle weekday{"cccc"}, shortDate{"ddMMMyyyy", DateStyle::Form::Template};
    switch (const qint64 days = dateOnly(date).daysTo(Calendar::today()); days) {
    case 0: return pluralizedStringForTag("ios_new_mn_time_hours", qint64(elapsed / 3600));
    // At 01:00, a message from 23:00 is already yesterday's, though only two hours old.
    case 1: return translatedStringForTag("ios_new_mn_time_yesterday");
    default:
        // After seven days, the weekday would be the same as today's.
        return days < 7 ? inDisplayFormat(date, DisplayFormat::cccc, weekday)
                        : inDisplayFormat(date, DisplayFormat::dMMMy, shortDate);
    }
}
