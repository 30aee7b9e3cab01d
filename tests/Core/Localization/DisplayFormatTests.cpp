/*
 * Checks dates as users read them, in the order and script of a locale. An experiment decides
 * between fixed legacy patterns and the formats of the locale, and callers pass the legacy style
 * along with the format to support both. Locale, time zone and variant are global state, so each
 * step builds on what was set before it.
 */
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/PlainText.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

#include <gtest/gtest.h>

class DisplayFormatTests : public testing::Test
{
protected:
    static void setStandardDateFormattersVariant(int variant)
    {
        RZFlatExperimentsController::sharedController().etlib().overrideVariant("standard_date_formatters", variant);
    }

    const QDate day{2018, 3, 1};
    const QDateTime evening{{2018, 3, 1}, {20, 30}, Qt::UTC};
};

TEST_F(DisplayFormatTests, OrdersFieldsByLanguage)
{
    struct Case
    {
        const char *locale;
        DisplayFormat format;
        const char *text;
    };
    const Case cases[] = {
        {"en-GB", DisplayFormat::EEEdMMMy, "Thu, 1 Mar 2018"},
        {"en-US", DisplayFormat::EEEdMMMy, "Thu, Mar 1, 2018"},
        {"de", DisplayFormat::EEEdMMMy, "Do., 1. März 2018"},
        {"ja", DisplayFormat::dMMM, "3月1日"},
        {"zh-TW", DisplayFormat::MMMMy, "2018年3月"},
        {"th", DisplayFormat::dMMMy, "1 มี.ค. 2018"},
        {"en-GB", DisplayFormat::jmm, "20:30"},
        {"en-US", DisplayFormat::jmm, "8:30 PM"},
        {"de", DisplayFormat::dMMMjmm, "1. März, 20:30"},
        {"ar", DisplayFormat::jmm, "8:30 م"},
    };
    for (const Case &expected : cases) {
        setDateLocale(expected.locale);
        EXPECT_EQ(plain(inDisplayFormat(evening, expected.format, {}, QTimeZone::utc())), expected.text)
            << expected.locale;
    }
}

TEST_F(DisplayFormatTests, OnlyTimestampsDependOnTimeZone)
{
    // These zones are 19 hours apart, so a day treated as a moment would turn into its neighbour
    // in one of them.
    for (const char *zone : {"Pacific/Honolulu", "Asia/Tokyo"}) {
        Calendar::setZone(QTimeZone(zone));
        for (int variant : {0, 1}) {
            setStandardDateFormattersVariant(variant);
            EXPECT_EQ(inDisplayFormat(day, DisplayFormat::dd, dateStyleDayOfMonth).toInt(), 1) << zone << variant;
        }
    }
    // The loop leaves Tokyo as the zone, nine hours ahead of UTC: 20:30 on Thursday becomes 05:30
    // on Friday. A zone passed explicitly takes precedence, as the next line shows.
    EXPECT_EQ(dateStyleWeekdayDateTime(evening), "Fri 02 Mar 2018, 05:30");
    EXPECT_EQ(dateStyleWeekdayTime(evening, QTimeZone::utc()), "Thursday 20:30 pm");
    // Invalid dates give empty texts.
    EXPECT_EQ(dateStyleDayMonth(QDate()) + dateStyleDayMonth(QDateTime()), QString());
}

TEST_F(DisplayFormatTests, UsesLegacyPatternsInBaseVariant)
{
    setDateLocale("de");
    // The legacy pattern pads the day to two digits. Without a legacy style, the locale's format
    // applies in the base variant too.
    EXPECT_EQ(inDisplayFormat(day, DisplayFormat::dMMM, dateStyleDayMonth), "01 März");
    EXPECT_EQ(inDisplayFormat(day, DisplayFormat::dMMM), "1. März");
    setStandardDateFormattersVariant(1);
    EXPECT_EQ(inDisplayFormat(day, DisplayFormat::dMMM, dateStyleDayMonth), "1. März");
    EXPECT_EQ(dateStyleNumericDate(day), "2018-03-01");

    setDateLocale("zh-TW");
    EXPECT_EQ(dateStyleWeekdayDate(day), "2018年03月01日（週四）");
    EXPECT_EQ(dateStyleNumericDate(day), "2018年03月01日");
    // A style made from a pattern keeps the pattern's order and takes only the weekday's name from
    // the locale.
    EXPECT_EQ((DateStyle{"EEE dd"}(day)), "週四 01");
    setDateLocale("ar");
    EXPECT_EQ(dateStyleNumericDate(day), "2018-03-01");
}
