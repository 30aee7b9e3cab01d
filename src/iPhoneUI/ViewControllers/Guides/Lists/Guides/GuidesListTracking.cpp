/*
 * Reports what happens in the list of guides to Google Analytics and to the event log. The
 * functions build on each other: trackOpenedGuide calls trackTappedGuide, which calls
 * trackGuidesListEvent, so opening one guide sends several events.
 */
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/GuidesListTracking.h"

#include "Core/Guides/Goals/GuideEvents.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

static const QString guidesListCategory = QStringLiteral("Cityguide List");

void trackGuidesList()
{
    GoogleAnalyticsHelper::trackScreen(guidesListCategory);
    EventLog::skrell("screen_guidelist");
    EventLog::skrell("city_guides_city_list_viewed", {{"network", currentNetworkType()}});
    trackPredefinedGoal("city_guides_city_list_reached");
}

void trackGuidesListEvent(const QString &action, qint64 ufi)
{
    // The label is "City 20" for ufi 20, and empty for 0, the default for events without a city.
    GoogleAnalyticsHelper::trackEvent(action, guidesListCategory,
                                      ufi == 0 ? QString() : QStringLiteral("City %1").arg(ufi));
}

void trackTappedGuide(const QString &action, const QString &logEvent, const ListedGuide &guide)
{
    trackGuidesListEvent(action, guide.city.cityUFI);
    QVariantMap data{{"ufi", guide.city.cityUFI}};
    // Only guides that belong to a stay carry a reservation's ID.
    if (guide.stay)
        data.insert("bn", guide.stay->resvanaID);
    EventLog::skrell(logEvent, data);
}

void trackOpenedGuide(const ListedGuide &guide)
{
    trackTappedGuide("Tapped downloaded guide cell", "city_guides_tapped_downloaded_guide_cell", guide);
    // Variant 0 alone sends the two events below; the tap above is reported for every variant.
    if (RZFlatExperimentsController::sharedController().trackVariantByDeviceType("guide_tabbed_navigation") != 0)
        return;
    trackGuidesListEvent("Open City Guide Detail V3 in CGList");
    EventLog::skrell("city_guides_opened", {{"source", "guide_list"}, {"new_landing", 1}});
}
