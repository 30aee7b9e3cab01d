/*
 * Checks opening hours read from records that map a weekday number to a list of opening and
 * closing times. The tests ask whether a place is open at a given moment, whether it is open all
 * week, and what happens without hours.
 */
#include "Core/Guides/Places/WeeklyHours.h"

// Makes a record with one period on one day, from 1 for Monday to 7 for Sunday.
static std::optional<WeeklyHours> hoursOn(int day, const char *open, const char *close)
{
    return WeeklyHours::fromRecord(
        QVariantMap{{QString::number(day), QVariantList{QVariantMap{{"open", open}, {"close", close}}}}});
}

TEST(WeeklyHoursTests, TellsWhetherPlaceIsOpen)
{
    constexpr int monday = 1, sunday = 7;
    const struct
    {
        int day;
        const char *open, *close, *now; // now is a Monday
        bool isOpen;
    } cases[] = {
        {monday, "09:00", "17:00", "08:59", false}, {monday, "09:00", "17:00", "09:01", true},
        {monday, "09:00", "17:00", "16:59", true},  {monday, "09:00", "17:00", "17:00", false},
        {monday, "18:00", "02:00", "23:30", true},  {monday, "18:00", "02:00", "01:00", false},
        {sunday, "18:00", "02:00", "01:00", true},  {sunday, "18:00", "02:00", "19:00", false},
        {monday, "00:00", "00:00", "00:00", true},  {monday, "00:00", "00:00", "23:59", true},
    };
    for (const auto &[day, open, close, now, isOpen] : cases) {
        const QDateTime moment(QDate(2026, 12, 28), QTime::fromString(now, "HH:mm"));
        EXPECT_EQ(hoursOn(day, open, close)->isOpenAt(moment), isOpen) << day << ' ' << open << ' ' << now;
    }
}

TEST(WeeklyHoursTests, IsAlwaysOpenOnlyOnAllSevenDays)
{
    const QVariantList allDay{QVariantMap{{"open", "00:00"}, {"close", "00:00"}}};
    QVariantMap week;
    for (int day = 1; day <= 7; ++day) {
        // Checked before the day is added, so the loop covers zero to six days.
        EXPECT_FALSE(checkIsAlwaysOpen(WeeklyHours::fromRecord(week)));
        week.insert(QString::number(day), allDay);
    }
    EXPECT_TRUE(checkIsAlwaysOpen(WeeklyHours::fromRecord(week)));
}

TEST(WeeklyHoursTests, IsNeverOpenWithoutHours)
{
    // No value, an empty string and an empty map must all be accepted and read as closed.
    for (const QVariant &record : {QVariant(), QVariant(""), QVariant(QVariantMap())}) {
        EXPECT_FALSE(checkIsOpen(WeeklyHours::fromRecord(record)));
        EXPECT_FALSE(checkIsAlwaysOpen(WeeklyHours::fromRecord(record)));
    }
}
