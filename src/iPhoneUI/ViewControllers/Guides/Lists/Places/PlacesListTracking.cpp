/*
 * Sends the events of a list of places to Google Analytics and the event log, with the names held
 * in the struct.
 */
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/PlacesListTracking.h"

#include "Core/Guides/Goals/GuideEvents.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"

void PlacesListTracking::trackList(const CityGuide &guide) const
{
    GoogleAnalyticsHelper::trackScreen(screen);
    EventLog::skrell(listEvent, guideEventData(guide));
}

void PlacesListTracking::trackOpenedPlace(const RZGuideLocation &place, const CityGuide &guide) const
{
    // Without an openedAction the analytics event is left out, but the detail event is still
    // logged.
    if (openedAction)
        trackEvent(openedAction(place), guide);
    EventLog::skrell(detailEvent, guideEventData(guide));
}

void PlacesListTracking::trackEvent(const QString &action, const CityGuide &guide) const
{
    GoogleAnalyticsHelper::trackEvent(action, screen, QStringLiteral("City %1").arg(guide.city.cityUFI));
}
