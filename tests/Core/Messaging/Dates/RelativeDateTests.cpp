/*
 * Pins the language, the zone and the moment that Calendar calls now, then checks the texts
 * P2GRelativeDateFormatter writes for other moments. The formatter reads these shared settings, so
 * each test sets them before it formats anything.
 */
#include "Core/Localization/PlainText.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Messaging/Dates/P2GRelativeDateFormatter.h"
#include "Platform/Foundation/Calendar.h"
#include "Support/Printing.h"

#include <gtest/gtest.h>

static QDateTime at(const char *moment)
{
    return QDateTime::fromString(moment, Qt::ISODate);
}

TEST(RelativeDateTests, SaysHowLongAgoMessageArrived)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
    Calendar::setZone(QTimeZone::utc());
    Calendar::setNow(at("2016-03-10T22:30:00Z"));
    // 30 seconds already round up to a minute, and 59 minutes 40 seconds give 60 minutes. Hours
    // are cut off: 12 hours 59 minutes give 12, and from 13 hours on the day is named. Six days
    // back is a weekday, seven a date.
    const std::pair<const char *, const char *> cases[] = {
        {"2016-03-10T22:31:00Z", "Just now"}, // the server's clock is ahead
        {"2016-03-10T22:29:40Z", "Just now"},       {"2016-03-10T22:29:30Z", "1 minute ago"},
        {"2016-03-10T21:30:20Z", "60 minutes ago"}, {"2016-03-10T21:30:00Z", "1 hour ago"},
        {"2016-03-10T09:31:00Z", "12 hours ago"},   {"2016-03-10T09:30:00Z", "Today"},
        {"2016-03-09T23:59:00Z", "Yesterday"},      {"2016-03-04T12:00:00Z", "Friday"},
        {"2016-03-03T12:00:00Z", "03 Mar 2016"},
    };
    for (const auto &[moment, text] : cases)
        EXPECT_EQ(P2GRelativeDateFormatter::localizedShortStringFromDate(at(moment)), text) << moment;
    EXPECT_EQ(P2GRelativeDateFormatter::localizedShortStringFromDate({}), "");

    // The day counts before the hours: 10:00Z is 19:00 on the 10th in Tokyo, so it is yesterday
    // though only 12 and a half hours ago.
    Calendar::setZone(QTimeZone("Asia/Tokyo")); // the 11th, 07:30
    EXPECT_EQ(P2GRelativeDateFormatter::localizedShortStringFromDate(at("2016-03-10T10:00:00Z")), "Yesterday");
    EXPECT_EQ(P2GRelativeDateFormatter::localizedShortStringFromDate(at("2016-03-10T16:00:00Z")), "6 hours ago");
}

TEST(RelativeDateTests, DayAndTimeFollowTheirTimeZone)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
    Calendar::setZone(QTimeZone::utc());
    Calendar::setNow(at("2016-03-10T22:30:00Z"));
    const auto text = &P2GRelativeDateFormatter::localizedDateAndTimeStringFromDate;
    EXPECT_EQ(text(at("2016-03-10T08:05:00Z")), "Today 08:05");
    EXPECT_EQ(text(at("2016-03-09T08:05:00Z")), "Yesterday 08:05");
    EXPECT_EQ(withoutCommas(text(at("2016-03-08T08:05:00Z"))), "Tue 08 Mar 08:05");
    // The zone passed in wins over the calendar's UTC: 22:30Z on the 8th is 07:30 on the 9th in
    // Tokyo.
    EXPECT_EQ(
        P2GRelativeDateFormatter::localizedDayMonthStringFromDate(at("2016-03-08T22:30:00Z"), QTimeZone("Asia/Tokyo")),
        "09 Mar");
}
