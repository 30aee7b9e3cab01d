/*
 * Reports one viewing twice: as a screen to Google Analytics, and as an event with the guide's
 * data to EventLog.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/PracticalsTracking.h"

#include "Core/Guides/Goals/GuideEvents.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"

void trackPracticals(const CityGuide &guide)
{
    GoogleAnalyticsHelper::trackScreen("Cityguide Practicals");
    EventLog::skrell("city_guides_good_to_know_viewed", guideEventData(guide));
}
