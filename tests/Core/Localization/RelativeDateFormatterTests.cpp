/*
 * Checks the short age labels of notifications against a clock fixed at 13:00 UTC, so that each
 * age has one right label.
 */
#include "Core/Localization/Dates/NotificationCenterRelativeDateFormatter.h"
#include "Platform/Foundation/Calendar.h"

#include <gtest/gtest.h>

TEST(RelativeDateFormatterTests, ShortensRecentDates)
{
    const QDateTime now(QDate(2026, 3, 18), QTime(13, 0), Qt::UTC); // a Wednesday
    Calendar::setZone(QTimeZone::utc());
    Calendar::setNow(now);
    constexpr qint64 minute = 60, hour = 60 * minute, day = 24 * hour;
    // Minutes are rounded, so 59 min 31 s gives 60, but hours are cut off. 13 hours ago is
    // midnight today, and one second more is yesterday. The negative age is a date in the future.
    const std::pair<qint64, const char *> cases[] = {
        {-5 * minute, "0 min"}, {59 * minute + 29, "59 min"}, {59 * minute + 31, "60 min"}, {2 * hour - 1, "1 h"},
        {13 * hour, "13 h"},    {13 * hour + 1, "Yesterday"}, {6 * day, "Thursday"},        {7 * day, "11 Mar 2026"},
    };
    for (const auto &[age, text] : cases)
        EXPECT_EQ(NotificationCenterRelativeDateFormatter::localizedShortStringFromDate(now.addSecs(-age)), text);
    EXPECT_EQ(NotificationCenterRelativeDateFormatter::localizedShortStringFromDate({}), "");
}
