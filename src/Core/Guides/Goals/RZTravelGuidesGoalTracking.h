#pragma once

#include <QString>

#include <map>

// Counts how the guides are used and reports the experiments' goals that this reaches. The counts of screens start anew
// at each launch. Main thread only.
class RZTravelGuidesGoalTracking
{
public:
    static RZTravelGuidesGoalTracking &sharedInstance();

    // Each returns whether a goal was reported.
    bool trackLandingScreenEngagement();
    bool trackLandingScreenBounceBack();
    bool trackRestaurantDetailScreenEngagement();
    bool trackAttractionsDetailScreenEngagement();
    bool trackCitySecretsDetailScreenEngagement();
    bool trackDistrictsDetailScreenEngagement();
    bool trackOpensMapFrequently();
    bool trackUsageInDestination();
    bool trackMapUsage(double seconds);
    bool trackGuideUsagePoint();
    // Reports that guides were opened again, at least half an hour after the last time.
    bool trackGuidesRetention();

    int usagePoints() const;

private:
    bool trackFrom(int threshold, const char *counter, const char *goal);

    std::map<std::string_view, int> trackedItems_;
};
