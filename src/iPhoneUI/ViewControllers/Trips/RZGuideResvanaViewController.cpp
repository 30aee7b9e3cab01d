/*
 * Logs an event each time a stay's page in the city guide is about to appear.
 */
#include "iPhoneUI/ViewControllers/Trips/RZGuideResvanaViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Guides/Content/CityGuide.h"
#include "Core/Guides/Goals/GuideEvents.h"
#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Tracking/EventLog.h"

void RZGuideResvanaViewController::viewWillAppear(bool animated)
{
    SingleResvanaViewController::viewWillAppear(animated);
    guideTracking();
}

void RZGuideResvanaViewController::guideTracking() const
{
    CityGuide guide;
    // Needs a reservation that has its hotel, since the pointer is followed without a check.
    guide.city.cityUFI = resvana().hotel->city_id;
    // Looked up by city, so the logged stay needn't be the one on the page.
    guide.resvana = GuideStays::instance()->currentResvanaInfoForUFI(guide.city.cityUFI);
    EventLog::skrell("city_guides_property_viewed", guideEventData(guide));
}
