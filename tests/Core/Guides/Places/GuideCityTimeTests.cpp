/*
 * Checks the parsing of UTC offsets and the text that compares a city's time with the device's.
 */
#include "Core/Guides/Places/GuideCityTime.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Foundation/Calendar.h"

#include <gtest/gtest.h>

TEST(GuideCityTimeTests, ReadsOffsets)
{
    // 5 × 3600 + 30 × 60 = 19800 seconds; the colon is optional.
    EXPECT_EQ(timeZoneWithStringOffset("+05:30"), QTimeZone(19800));
    EXPECT_EQ(timeZoneWithStringOffset("+0530"), QTimeZone(19800));
    EXPECT_EQ(timeZoneWithStringOffset("-03:00"), QTimeZone(-10800));
    // The sign and two-digit hours are required, and excess digits, hours out of range and zone
    // names are refused.
    for (const char *other : {"", "05:30", "+5:30", "+05:300", "+99:00", "Europe/Rome"})
        EXPECT_FALSE(timeZoneWithStringOffset(other)) << other;
}

TEST(GuideCityTimeTests, ComparesWithDevice)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
    Calendar::setNow(QDateTime(QDate(2030, 5, 2), QTime(12, 0), QTimeZone::utc()));
    // The device shows 13:00. Only whole hours of difference are told: 19800 − 3600 is 4.5 hours
    // and gives 4, while half an hour gives no second line.
    Calendar::setZone(QTimeZone(3600));
    const struct
    {
        int offset;
        const char *text;
    } cases[] = {
        {3600, "13:00"},
        {5400, "13:30"}, // half an hour ahead
        {1800, "12:30"},
        {7200, "14:00\n1 hour ahead of you"},
        {19800, "17:30\n4 hours ahead of you"},
        {-3600, "11:00\n2 hours behind you"},
    };
    for (const auto &[offset, text] : cases)
        EXPECT_EQ(cityTimeText(QTimeZone(offset)), text);
}
