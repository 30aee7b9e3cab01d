/*
 * Reports visits to a guide's landing page and the use made of it. Every visit counts towards
 * retention, but only one with a current stay counts as use at the destination.
 */
#include "iPhoneUI/ViewControllers/Guides/Landing/LandingPageTracking.h"

#include "Core/Guides/Content/CityGuide.h"
#include "Core/Guides/Goals/GuideEvents.h"
#include "Core/Guides/Goals/RZTravelGuidesGoalTracking.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

void trackGuideVisit(const CityGuide &guide)
{
    GoogleAnalyticsHelper::trackScreen("Cityguide Landing Page");
    trackPredefinedGoal("city_guides_landing_screen_reached");
    RZTravelGuidesGoalTracking &goals = RZTravelGuidesGoalTracking::sharedInstance();
    goals.trackGuidesRetention();
    EventLog::skrell("city_guides_landing_viewed", guideEventData(guide));
    if (guide.resvana && guide.resvana->isCurrent())
        goals.trackUsageInDestination();
}

// One action feeds two goals, one for the landing screen and one for the use of guides.
void trackGuideEngagement()
{
    RZTravelGuidesGoalTracking::sharedInstance().trackLandingScreenEngagement();
    RZTravelGuidesGoalTracking::sharedInstance().trackGuideUsagePoint();
}
