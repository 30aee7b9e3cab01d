/*
 * Checks the wording for the age of the exchange rates and the wait until that wording is out of
 * date, with language, time zone and clock fixed so that the texts are exact.
 */
#include "Core/Guides/Rates/GuideRatesAge.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Foundation/Calendar.h"

#include <gtest/gtest.h>

TEST(GuideRatesAgeTests, RoundsAge)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
    Calendar::setZone(QTimeZone::utc());
    const QDateTime update(QDate(2030, 5, 2), QTime(14, 0), QTimeZone::utc());
    // The wait runs to the next whole unit: 2 h 10 min is 7800 s, and 10800 - 7800 gives 3000. The
    // text rounds, so 90 s already reads as 2 minutes.
    const struct
    {
        qint64 age;
        const char *text;
        double secondsUntilChange;
    } cases[] = {
        {-30, "Updated just now", 1},
        {4, "Updated just now", 1},
        {5, "Updated less than a minute ago", 5},
        {58, "Updated less than a minute ago", 2},
        {60, "Updated 1 minute ago", 60},
        {90, "Updated 2 minutes ago", 30},
        {2 * 3600 + 600, "Updated 2 hours ago", 3000},
        {3 * 86400, "Updated 3 days ago", 86400},
        {7 * 86400, "Updated Thu 02 May 2030, 14:00", 0},
    };
    for (const auto &[age, text, secondsUntilChange] : cases) {
        // Only the clock moves, so -30 means an update that lies in the future.
        Calendar::setNow(update.addSecs(age));
        const auto shown = GuideRatesAge::since(update);
        EXPECT_EQ(shown.text, text) << age;
        EXPECT_EQ(shown.secondsUntilChange, secondsUntilChange) << age;
    }
    EXPECT_EQ(GuideRatesAge::since({}).text, "Go online to load the exchange rates.");
}
