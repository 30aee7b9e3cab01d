/*
 * Checks how cancellation windows are read from dictionaries and how two schedules are merged into
 * one. Input times are local, and the expected ones are built in UTC by at and window.
 */
#include "Core/DataModel/Policies/RZRoomCancellationInfo.h"

#include <gtest/gtest.h>

namespace {

using Schedule = std::vector<RZRoomCancellationInfo>;

QDateTime at(int day, int hour, int minute = 0)
{
    return QDateTime(QDate(2027, 5, day), QTime(hour, minute), Qt::UTC);
}

// Without until the end is an invalid QDateTime, which stands for a window that stays open.
RZRoomCancellationInfo window(double fee, const QDateTime &from, const QDateTime &until = {})
{
    return {CurrencyCode("EUR"), fee, fee, from, until};
}

} // namespace

TEST(CancellationTests, UsesPropertyTimeZone)
{
    const QTimeZone india("Asia/Kolkata"), berlin("Europe/Berlin");
    // Noon local time is expected as 12 minus hoursFromGMT in UTC. CET counts as one hour even
    // though Berlin has summer time in May. An unknown or empty abbreviation falls back to the
    // property's own offset, or to GMT if the property has no zone.
    const struct
    {
        const char *abbreviation;
        QTimeZone property;
        int hoursFromGMT;
    } cases[] = {
        {"CEST", berlin, 2}, {"CET", berlin, 1},       {"GMT", berlin, 0},      {"XYZ", berlin, 2},
        {"", berlin, 2},     {"CEST", QTimeZone(), 2}, {"XYZ", QTimeZone(), 0},
    };
    for (const auto &[abbreviation, property, hours] : cases) {
        const QVariantMap window{{"from", "2027-05-01T12:00:00"}, {"from_tz", abbreviation}, {"until_forever", true}};
        const Schedule schedule = RZRoomCancellationInfo::cancellationInfosFromArray({window}, property);
        EXPECT_EQ(schedule.at(0).from, at(1, 12 - hours)) << abbreviation;
    }
    const QVariantMap indian{{"from", "2027-05-01T12:00:00"}, {"from_tz", "IST"}};
    // IST is used in several countries; the property's zone decides, so 12:00 minus 5:30 gives
    // 6:30.
    EXPECT_EQ(RZRoomCancellationInfo::cancellationInfosFromArray({indian}, india).at(0).from, at(1, 6, 30));
}

TEST(CancellationTests, ParsesWindows)
{
    const Schedule schedule = RZRoomCancellationInfo::cancellationInfosFromArray(
        {QVariantMap{{"currency", "EUR"}, {"fee", "12.50"}, {"until", "2027-05-01T12:00:00"}, {"until_tz", "UTC"}}, "?",
         QVariantMap{{"currency", "EUR"}, {"fee", 80}, {"until", "2027-05-01T12:00:00"}, {"until_forever", true}},
         QVariantMap{{"currency", "EUR"}}},
        QTimeZone::utc());
    // The "?" is not a dictionary and is skipped.
    ASSERT_EQ(schedule.size(), 3);
    EXPECT_EQ(schedule[0].fee, 12.5);
    EXPECT_EQ(schedule[0].until, at(1, 12));
    // until_forever wins over the date given beside it.
    EXPECT_TRUE(schedule[1].isUntilForever());
    // A missing fee stays distinct from a fee of 0.
    EXPECT_EQ(schedule[2].fee, std::nullopt);
}

TEST(CancellationTests, MergingSchedulesAddsFees)
{
    const QDateTime april = at(1, 0).addMonths(-1);
    const Schedule a{window(0, april, at(1, 12)), window(100, at(1, 12, 1))};
    const Schedule b{window(0, april, at(3, 12)), window(80, at(3, 12, 1))};
    // The end of a window in either schedule ends a merged one, and the next begins a minute
    // later. The fees are 0 + 0, then 100 + 0 from May 1, then 100 + 80 from May 3.
    const Schedule merged{window(0, april, at(1, 12)), window(100, at(1, 12, 1), at(3, 12)), window(180, at(3, 12, 1))};
    EXPECT_EQ(RZRoomCancellationInfo::merge(a, b), merged);
    EXPECT_EQ(RZRoomCancellationInfo::merge(b, a), merged);

    // Windows that end together, and schedules that are shorter than the other.
    EXPECT_EQ(RZRoomCancellationInfo::merge(a, a), (Schedule{window(0, april, at(1, 12)), window(200, at(1, 12, 1))}));
    EXPECT_EQ(RZRoomCancellationInfo::merge({}, a), a);
    // Once this schedule has ended it adds nothing more, so the fee goes from 105 back to 100.
    const Schedule brief{window(5, april, at(2, 12))};
    EXPECT_EQ(RZRoomCancellationInfo::merge(a, brief),
              (Schedule{window(5, april, at(1, 12)), window(105, at(1, 12, 1), at(2, 12)), window(100, at(2, 12, 1))}));
    EXPECT_TRUE(RZRoomCancellationInfo::merge({}, {}).empty());
}
