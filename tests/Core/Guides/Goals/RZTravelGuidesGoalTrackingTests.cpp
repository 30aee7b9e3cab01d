/*
 * Checks one goal counted in points and one in elapsed time, moving a pinned calendar by hand
 * between calls.
 */
#include "Core/Guides/Goals/RZTravelGuidesGoalTracking.h"
#include "Platform/Foundation/Calendar.h"

namespace {

class GuideGoalTests : public testing::Test
{
protected:
    GuideGoalTests() { Calendar::setNow(start); }

    const QDateTime start{{2026, 7, 10}, {12, 0}, Qt::UTC};
    RZTravelGuidesGoalTracking goals;
};

} // namespace

TEST_F(GuideGoalTests, CountsUsagePointsWithin30Days)
{
    for (int point = 1; point < 20; ++point)
        EXPECT_FALSE(goals.trackGuideUsagePoint()) << point;
    EXPECT_TRUE(goals.trackGuideUsagePoint());
    EXPECT_TRUE(goals.trackGuideUsagePoint());
    Calendar::setNow(start.addDays(31));
    EXPECT_FALSE(goals.trackGuideUsagePoint());
    // The 21 earlier points have expired, leaving just the latest.
    EXPECT_EQ(goals.usagePoints(), 1);
}

TEST_F(GuideGoalTests, ReportsReturnAfterHalfAnHour)
{
    EXPECT_FALSE(goals.trackGuidesRetention());
    Calendar::setNow(start.addSecs(20 * 60));
    EXPECT_FALSE(goals.trackGuidesRetention());
    // This is 31 minutes after the first call but only 11 after the second, so the time runs from
    // the first.
    Calendar::setNow(start.addSecs(31 * 60));
    EXPECT_TRUE(goals.trackGuidesRetention());
    EXPECT_FALSE(goals.trackGuidesRetention());
}
