/*
 * Checks times of day from server text to localized display, and the ranges built from them for
 * check-in. Hours may go past 23: 24 marks the end of a day and larger values reach into the next,
 * which keeps a range's end after its start. Parsing a text, by contrast, wraps hours back into
 * one day.
 */
#include "Core/DataModel/Times/LocalizedTimes.h"
#include "Core/DataModel/Times/RZTimeRange.h"
#include "Core/Localization/Dates/DateStyle.h"

#include <gtest/gtest.h>

TEST(TimeTests, ParsesServerTimeFormats)
{
    // Hours wrap at 24, so "25:10" becomes 1:10. With am, 12 means 0, and with pm it stays 12.
    // Text after the time is ignored, and text without a time gives no value.
    const std::pair<const char *, std::optional<RZTime>> cases[] = {
        {"14:30", RZTime(14, 30)},
        {"2:30 pm", RZTime(14, 30)},
        {"2:30 P.M.", RZTime(14, 30)},
        {"7h45", RZTime(7, 45)},
        {"12:00 pm", RZTime(12)},
        {"12:15 am", RZTime(0, 15)},
        {"25:10", RZTime(1, 10)},
        {"24:00", RZTime(0)},
        {"14:00 and later", RZTime(14)},
        {"", {}},
        {"noon", {}},
    };
    for (const auto &[text, time] : cases)
        EXPECT_EQ(RZTime::timeWithString(text), time) << text;
}

TEST(TimeTests, FormatsTimesByLanguage)
{
    setDateLocale("en-US");
    // simplified() turns any kind of space before PM into a plain one, as locale data may use a
    // special space there.
    EXPECT_EQ(RZTime(14, 30).description().simplified(), "2:30 PM");
    setDateLocale("de");
    EXPECT_EQ(RZTime(14, 30).description(), "14:30");
    EXPECT_EQ(RZTime(24).descriptionNoMidnight(), "00:00");
    EXPECT_EQ(RZTime(24).description(), RZTime(0).description());
    // Midnight has its own wording in description(), which the other method avoids by giving
    // digits.
    EXPECT_NE(RZTime(24).description(), RZTime(24).descriptionNoMidnight());
}

TEST(TimeTests, LocalizesTimesInTexts)
{
    setDateLocale("zh-TW");
    EXPECT_EQ(withLocalizedTimes("09:00–18:30"), "上午9:00–下午6:30");
    setDateLocale("en-GB");
    // Numbers that aren't times, such as the 2 in "2 rooms", stay as they are.
    EXPECT_EQ(withLocalizedTimes("Daily 23:00 - 24:00, 2 rooms"), "Daily 23:00 - 00:00, 2 rooms");
}

TEST(TimeTests, AddingClampsAtMidnight)
{
    // Five past midnight minus ten minutes stops at 0. Going forward isn't limited: 84600 + 3600
    // gives 88200 seconds, or 24:30.
    EXPECT_EQ(RZTime(0, 5).timeByAddingTimeInterval(-600), RZTime(0));
    EXPECT_EQ(RZTime(23, 30).timeByAddingTimeInterval(3600).seconds(), 88200);
    // Seconds are dropped, not rounded.
    EXPECT_EQ(RZTime::timeWithDate(QDateTime(QDate(2027, 3, 28), QTime(9, 41, 59), Qt::UTC)), RZTime(9, 41));
}

TEST(TimeTests, NormalizesTwelveHourCheckInTimes)
{
    // Hours that look like afternoon times without pm are moved by 12, so 2 to 6 becomes 14 to 18,
    // while a lone end of 11 is kept. An end at or before a late start belongs to the next day: 0
    // becomes 24, and 2 after a start at 20 becomes 26.
    const struct
    {
        std::optional<RZTime> from, until;
        RZTimeRange range;
    } cases[] = {
        {RZTime(2), RZTime(6), {RZTime(14), RZTime(18)}},
        {RZTime(15), RZTime(0), {RZTime(15), RZTime(24)}},
        {{}, RZTime(8), {{}, RZTime(20)}},
        {{}, RZTime(11), {{}, RZTime(11)}},
        {RZTime(20), RZTime(2), {RZTime(20), RZTime(26)}},
        {RZTime(14), {}, {RZTime(14), {}}},
    };
    for (const auto &[from, until, range] : cases)
        EXPECT_EQ(RZTimeRange::ofCheckIn(from, until), range) << (from ? from->hours() : -1);

    // The end itself is included, to the minute, and a range without an end doesn't close.
    const RZTimeRange evening{{}, RZTime(20)};
    EXPECT_TRUE(evening.isOpenUntil(RZTime(20)));
    EXPECT_FALSE(evening.isOpenUntil(RZTime(20, 1)));
    EXPECT_TRUE(RZTimeRange().isOpenUntil(RZTime(23)));
}
