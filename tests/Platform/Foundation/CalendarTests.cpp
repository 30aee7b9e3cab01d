/*
 * Checks that observers hear of a new day by the device's zone and no longer after their
 * subscription ends.
 */
#include "Platform/Foundation/Calendar.h"

#include <gtest/gtest.h>

TEST(CalendarTests, ReportsChangeOfDayInDeviceZone)
{
    // One hour ahead of UTC, so midnight here is 23:00 UTC.
    Calendar::setZone(QTimeZone(3600));
    Calendar::setNow(QDateTime({2026, 3, 1}, {22, 0}, QTimeZone::utc()));
    int changes = 0;
    Subscription days = Calendar::observeToday([&] { ++changes; });
    Calendar::setNow(QDateTime({2026, 3, 1}, {22, 59}, QTimeZone::utc()));
    EXPECT_EQ(changes, 0);
    Calendar::setNow(QDateTime({2026, 3, 1}, {23, 0}, QTimeZone::utc()));
    EXPECT_EQ(changes, 1);
    days.end();
    Calendar::setNow(QDateTime({2026, 3, 5}, {12, 0}, QTimeZone::utc()));
    EXPECT_EQ(changes, 1);
}
