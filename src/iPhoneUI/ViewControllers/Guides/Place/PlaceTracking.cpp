/*
 * Sends what happens on a place's screen to several trackers: the guides' goals, Google Analytics
 * and the event log. The kind of place selects both the engagement goal and the analytics
 * category, so events of the same action can be told apart by kind. The class keeps no state
 * besides the guide and the place.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/PlaceTracking.h"

#include "Core/Guides/Goals/GuideEvents.h"
#include "Core/Guides/Goals/RZTravelGuidesGoalTracking.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

static void trackEngagement(GuidePlaceKind kind)
{
    RZTravelGuidesGoalTracking &goals = RZTravelGuidesGoalTracking::sharedInstance();
    // Without a default case, the compiler can warn here and in category() when a new kind lacks
    // its own.
    switch (kind) {
    case GuidePlaceKind::Landmark: goals.trackAttractionsDetailScreenEngagement(); break;
    case GuidePlaceKind::Restaurant: goals.trackRestaurantDetailScreenEngagement(); break;
    case GuidePlaceKind::District: goals.trackDistrictsDetailScreenEngagement(); break;
    case GuidePlaceKind::CitySecret: goals.trackCitySecretsDetailScreenEngagement(); break;
    }
}

QString PlaceTracking::category() const
{
    switch (place_->locationRecord.type) {
    case GuidePlaceKind::Landmark: return "Cityguide Landmarks";
    case GuidePlaceKind::Restaurant: return "Cityguide Restaurants";
    case GuidePlaceKind::District: return "Cityguide Districts";
    case GuidePlaceKind::CitySecret: return "Cityguide City Secrets";
    }
    // Reaching this is undefined behaviour, so every kind needs a return above.
    Q_UNREACHABLE();
}

void PlaceTracking::trackVisit() const
{
    RZTravelGuidesGoalTracking &goals = RZTravelGuidesGoalTracking::sharedInstance();
    goals.trackGuidesRetention();
    goals.trackGuideUsagePoint();
    trackEngagement(place_->locationRecord.type);
    // Records whether the place was read with a connection, as the screen also works without one.
    GoogleAnalyticsHelper::trackEvent("network_status", category(),
                                      ApplicationServices::shared().online() ? "online" : "offline");
}

void PlaceTracking::trackEvent(const QString &action) const
{
    GoogleAnalyticsHelper::trackEvent(action, category());
}

void PlaceTracking::trackOpened(const QString &action, const QString &category) const
{
    // For a cityUFI of 42 the label is "City 42"; the place's identifier is sent as the event's
    // numeric value.
    GoogleAnalyticsHelper::trackEvent(action, category, QStringLiteral("City %1").arg(place_->cityUFI),
                                      double(place_->locationRecord.identifier));
}

void PlaceTracking::trackTappedStation() const
{
    trackCustomGoal(1, "guides_show_nearest_public_transport_in_poi_details");
    QVariantMap data = guideEventData(guide_);
    // Also false when guide_.resvana is null.
    data.insert("in_stay", guide_.resvana && guide_.resvana->isCurrent());
    EventLog::skrell("guide_public_transport_cell_tapped", data);
}

void PlaceTracking::trackTappedSavedMessage() const
{
    EventLog::skrell("guide_saved_places_message_saved_tapped", guideEventData(guide_));
}
