/*
 * Checks calendar arithmetic, staleness and the reading of dates that arrive as text or as
 * numbers. Calendar holds the zone and the fixed clock for the whole process, so a test that
 * depends on the current time sets the clock first. Expected instants are written in UTC, which
 * keeps them independent of the zone being tried.
 */
#include "Core/Support/Dates/Dates.h"
#include "Core/Support/Dates/EpochTime.h"

#include <gtest/gtest.h>

static QDateTime utc(const char *text)
{
    // Without the Z, Qt would read the text as local time and the results would depend on the
    // machine.
    return QDateTime::fromString(QString::fromLatin1(text) + "Z", Qt::ISODate);
}

TEST(DatesTests, MonthsAndWeeksAreCountedByTheCalendar)
{
    // A day that the target month lacks runs on into the next one: 31 February 2018 is 3 days past
    // the 28th, so 3 March.
    EXPECT_EQ(dateByAddingMonths({2018, 1, 31}, 1), QDate(2018, 3, 3));
    EXPECT_EQ(dateByAddingMonths({2020, 1, 31}, 1), QDate(2020, 3, 2));
    EXPECT_EQ(dateByAddingMonths({2018, 12, 15}, 1), QDate(2019, 1, 15));
    EXPECT_EQ(firstDayOfMonth({2018, 11, 30}, 3), QDate(2019, 2, 1));
    EXPECT_EQ(lastDayOfMonth({2019, 12, 31}, 2), QDate(2020, 2, 29));
    // Counts the calendar months touched, whatever the days: November to February gives 4.
    EXPECT_EQ(numberOfMonths({2017, 11, 15}, {2018, 2, 3}), 4);
    EXPECT_EQ(numberOfMonths({2018, 2, 28}, {2018, 2, 1}), 1);
    EXPECT_EQ(numberOfWeekdaysBefore({2018, 3, 4}, Qt::Monday), 6); // a Sunday
    EXPECT_EQ(numberOfWeekdaysBefore({2018, 3, 4}, Qt::Sunday), 0);
}

TEST(DatesTests, UsesDeviceTimeZoneForDays)
{
    Calendar::setZone(QTimeZone("Asia/Tokyo"));
    // Tokyo is 9 hours ahead, so this instant is 01:30 on 1 March there.
    Calendar::setNow(utc("2018-02-28T16:30:00"));
    EXPECT_EQ(dateOnly(Calendar::now()), QDate(2018, 3, 1));
    EXPECT_EQ(switchToGMTTimeZone(Calendar::now()), utc("2018-03-01T01:30:00"));
    EXPECT_TRUE(isTimeBetween(Calendar::now(), 0, 2));
    EXPECT_FALSE(isTimeBetween(Calendar::now(), 2, 24));
    EXPECT_EQ(maxCheckinDate(), QDate(2019, 3, 30));
    EXPECT_EQ(maxCheckoutDate(), QDate(2019, 3, 31));
    EXPECT_EQ(nextFiveDaysInGMT(), (QStringList{"2018-02-28", "2018-03-01", "2018-03-02", "2018-03-03", "2018-03-04"}));
}

TEST(DatesTests, ContentIsStaleAfterItsTimeOrIfLoadedInTheFuture)
{
    const QDateTime now = utc("2018-03-01T10:00:00");
    Calendar::setNow(now);
    EXPECT_TRUE(isStale({}, 300));
    // An age of exactly 300 seconds is still fresh; one second more is stale.
    EXPECT_FALSE(isStale(now.addSecs(-300), 300));
    EXPECT_TRUE(isStale(now.addSecs(-301), 300));
    EXPECT_TRUE(isStale(now.addDays(4), 300));
}

TEST(DatesTests, ParsesThreeServerDateFormats)
{
    // Text without an offset counts as UTC. 22:00 at -03:30 is 01:30 UTC on the next day.
    const std::pair<const char *, QDateTime> cases[] = {
        {"2018-03-01", utc("2018-03-01T00:00:00")},
        {"2018-03-01 10:00:00", utc("2018-03-01T10:00:00")},
        {"2018-03-01 10:00:00 +0100", utc("2018-03-01T09:00:00")},
        {"2018-03-01 22:00:00 -03:30", utc("2018-03-02T01:30:00")},
        {"", {}},
        {"2018-02-30", {}},
        {"2018-03-01 25:00:00", {}},
        {"2018-03-01 10:00", {}},
        {"on 2018-03-01", {}},
    };
    for (const auto &[text, expected] : cases)
        EXPECT_EQ(dateFromJSONString(text), expected) << text;
    const QTimeZone tokyo("Asia/Tokyo");
    EXPECT_EQ(dateFromJSONString("2018-03-01 10:00:00", tokyo), utc("2018-03-01T01:00:00"));
    // An offset in the text wins over the zone passed in.
    EXPECT_EQ(dateFromJSONString("2018-03-01 10:00:00 +0100", tokyo), utc("2018-03-01T09:00:00"));
}

TEST(DatesTests, RefusesNumbersTooLargeForADate)
{
    EXPECT_EQ(dateFromEpochSeconds(1.5), QDateTime({1970, 1, 1}, {0, 0, 1, 500}, Qt::UTC));
    for (const double seconds : {-1e303, 1e11, std::nan("")})
        EXPECT_FALSE(dateFromEpochSeconds(seconds).isValid()) << seconds;
    EXPECT_FALSE(dateFromEpochSeconds(std::nullopt).isValid());
}
