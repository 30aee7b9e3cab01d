/*
 * Counts what is done in the guides and reports a goal when a count or a duration reaches its
 * threshold. The counts for screens are in trackedItems_, while the usage points and the time of
 * the last visit are in UserDefaults and outlast a run of the application. Map usage feeds the
 * usage points as well.
 */
#include "Core/Guides/Goals/RZTravelGuidesGoalTracking.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/UserDefaults.h"

namespace {

const QString usagePointsKey = QStringLiteral("kKeyGuideUsagePoints");
const QString lastUsagePointKey = QStringLiteral("kKeyGuideUsagePointsLastUpdated");
const QString lastVisitKey = QStringLiteral("kKeyGuidesRetention");

// Returns true so that it can follow a condition with &&: the goal is reported only if the
// condition holds, and the caller learns whether it was.
bool reportGoal(std::string_view goal)
{
    trackPredefinedGoal(goal);
    return true;
}

// Whole minutes, without the rest: 119 seconds give 1.
qint64 minutesSince(qint64 seconds)
{
    return (Calendar::now().toSecsSinceEpoch() - seconds) / 60;
}

} // namespace

RZTravelGuidesGoalTracking &RZTravelGuidesGoalTracking::sharedInstance()
{
    return singleton<RZTravelGuidesGoalTracking>();
}

// The current call is counted before the comparison. With a threshold of 2, the first call returns
// false, and the second and each later one report the goal.
bool RZTravelGuidesGoalTracking::trackFrom(int threshold, const char *counter, const char *goal)
{
    return ++trackedItems_[counter] >= threshold && reportGoal(goal);
}

bool RZTravelGuidesGoalTracking::trackLandingScreenEngagement()
{
    // The counts 1 and 2 report nothing, 3 and 4 the medium goal, and from 5 on it is the high
    // one.
    const int count = ++trackedItems_["kKeyLandingScreenEngagement"];
    return count >= 3
        && reportGoal(count >= 5 ? "city_guides_landing_screen_high_engagement"
                                 : "city_guides_landing_screen_medium_engagement");
}

bool RZTravelGuidesGoalTracking::trackLandingScreenBounceBack()
{
    if (++trackedItems_["kKeyLandingScreenBounceRate"] < 3)
        return false;
    trackCustomGoal(1, "guide_tabbed_navigation_iphone");
    return true;
}

bool RZTravelGuidesGoalTracking::trackRestaurantDetailScreenEngagement()
{
    return trackFrom(2, "kKeyRestaurantsScreenEngagement", "city_guides_restaurants_engagement");
}

bool RZTravelGuidesGoalTracking::trackAttractionsDetailScreenEngagement()
{
    return trackFrom(2, "kKeyAttractionsScreenEngagement", "city_guides_attractions_engagement");
}

bool RZTravelGuidesGoalTracking::trackCitySecretsDetailScreenEngagement()
{
    return trackFrom(2, "kKeyCitySecretsScreenEngagement", "city_guides_city_secrets_engagement");
}

bool RZTravelGuidesGoalTracking::trackDistrictsDetailScreenEngagement()
{
    return trackFrom(2, "kKeyCityDistrictsScreenEngagement", "city_guides_city_districts_engagement");
}

bool RZTravelGuidesGoalTracking::trackOpensMapFrequently()
{
    return trackFrom(5, "kKeyCityGuidesOpensMapFrequently", "city_guides_opens_map_frequently");
}

bool RZTravelGuidesGoalTracking::trackUsageInDestination()
{
    // The high goal joins from the fifth call on. The medium one is reported each time, so the
    // result doesn't depend on the count.
    trackFrom(5, "kKeyCityGuidesUsageInDestination", "city_guides_high_usage_in_destination");
    return reportGoal("city_guides_medium_usage_in_destination");
}

bool RZTravelGuidesGoalTracking::trackMapUsage(double seconds)
{
    // The steps add up: 70 seconds give a usage point and both goals, 40 seconds the point and the
    // medium goal. With 12 seconds there is only the point, and the result is false even if that
    // point reaches its own goal.
    if (seconds >= 10)
        trackGuideUsagePoint();
    if (seconds >= 60)
        reportGoal("city_guides_map_spent_long_time");
    return seconds >= 30 && reportGoal("city_guides_map_spent_medium_time");
}

bool RZTravelGuidesGoalTracking::trackGuideUsagePoint()
{
    constexpr int minutesIn30Days = 30 * 24 * 60;
    UserDefaults &defaults = *UserDefaults::standard();
    // A stored time of 0 is far more than 30 days ago, so counting begins at 1. Each point stores
    // a new time below, so the points are lost only after a gap of more than 30 days between two
    // of them.
    const bool startsAnew = minutesSince(defaults.integer(lastUsagePointKey)) > minutesIn30Days;
    const int points = (startsAnew ? 0 : usagePoints()) + 1;
    defaults.set(usagePointsKey, points);
    defaults.set(lastUsagePointKey, Calendar::now().toSecsSinceEpoch());
    return points >= 20 && reportGoal("city_guides_20_points_reached");
}

bool RZTravelGuidesGoalTracking::trackGuidesRetention()
{
    UserDefaults &defaults = *UserDefaults::standard();
    const qint64 lastVisit = defaults.integer(lastVisitKey);
    // A call within 30 minutes belongs to the same visit and doesn't move the stored time. After a
    // visit at minute 0, a call at minute 20 is ignored, and one at minute 31 is a new visit.
    if (lastVisit != 0 && minutesSince(lastVisit) <= 30)
        return false;
    defaults.set(lastVisitKey, Calendar::now().toSecsSinceEpoch());
    // The first visit only stores its time, because there is none before it to return from.
    return lastVisit != 0 && reportGoal("city_guides_opened_2_times");
}

int RZTravelGuidesGoalTracking::usagePoints() const
{
    return int(UserDefaults::standard()->integer(usagePointsKey));
}
