/*
 * Checks how weekly opening hours turn into two matching columns of text, and how a single day's
 * periods are written. Records made with period() go through WeeklyHours::fromRecord() and then to
 * the text functions. Language and current time are set through static calls, so they are in place
 * before texts are requested.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Facts/OpeningHoursTexts.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Calendar.h"

#include <gtest/gtest.h>

static QVariantMap period(const char *open, const char *close)
{
    return {{"open", open}, {"close", close}};
}

TEST(OpeningHoursTextsTests, KeepsDaysAndHoursOnTheSameLines)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
    Calendar::setNow(QDateTime(QDate(2026, 5, 8), QTime(12, 0), Qt::UTC)); // a Friday
    // Key 1 is Monday and 6 is Saturday. A missing day, such as 3, and a day with an empty list,
    // such as 2, both read Closed.
    const auto hours = WeeklyHours::fromRecord(
        QVariantMap{{"1", QVariantList{period("09:00", "17:00")}},
                    {"2", QVariantList()},
                    {"5", QVariantList{period("08:00", "10:00"), period("12:00", "15:00"), period("19:00", "23:00")}},
                    {"6", QVariantList{period("12:00", "15:00"), period("19:00", "23:00")}}});
    const OpeningHoursColumns columns = openingHoursColumns(*hours);
    // Friday has three periods, so two empty lines follow its name, and Saturday's two periods
    // need one. Both columns thus have ten lines.
    EXPECT_EQ(columns.days.string(), "Sunday\nMonday\nTuesday\nWednesday\nThursday\nFriday\n\n\nSaturday\n");
    EXPECT_EQ(columns.hours.string(),
              "Closed\n09:00-17:00\nClosed\nClosed\nClosed\n"
              "08:00-10:00\n12:00-15:00\n19:00-23:00\n12:00-15:00\n19:00-23:00");
    for (const auto &[column, today] : {std::pair(columns.days, "Friday"), std::pair(columns.hours, "08:00")}) {
        EXPECT_FALSE(column.attributesAt(0).color);
        EXPECT_EQ(column.attributesAt(column.string().indexOf(today)).color, QColor(Qt::black));
    }

    const ExperimentVariant formatters("standard_date_formatters", 1);
    const auto morning = WeeklyHours::fromRecord(QVariantMap{{"3", QVariantList{period("00:00", "12:00")}}});
    EXPECT_TRUE(openingHoursOnDay(*morning, 3).front().startsWith("midnight-"));
}

TEST(OpeningHoursTextsTests, ArabicHourIsReadBeforeItsPartOfTheDay)
{
    const ExperimentVariant formatters("standard_date_formatters", 1);
    const auto hours = WeeklyHours::fromRecord(QVariantMap{{"3", QVariantList{period("09:00", "17:30")}}});
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("ar"));
    // Each time has its own right-to-left isolate, U+2067 to U+2069, with the hyphen outside.
    EXPECT_EQ(openingHoursOnDay(*hours, 3).front(), u"\u20679:00\u00a0ص\u2069-\u20675:30\u00a0م\u2069");
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
}
