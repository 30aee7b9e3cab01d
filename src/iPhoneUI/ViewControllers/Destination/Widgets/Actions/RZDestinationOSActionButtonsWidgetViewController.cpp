/*
 * Builds the round buttons for a stay from the actions its factory offers and reports which of
 * them are visible. The list gathers the shown actions and, under their analytics names, the state
 * of every candidate that was asked for; one event is sent when the list is finished. The
 * controller remembers whether the city guide was offered at the last build, and a reload of the
 * guides rebuilds the buttons only if that has changed.
 */
#include "iPhoneUI/ViewControllers/Destination/Widgets/Actions/RZDestinationOSActionButtonsWidgetViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Managing/MessagingEntryPoints.h"
#include "Core/ReservationActions/RZDestinationOSAnalytics.h"
#include "Core/Rides/RZUberManager.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/ReservationActions/Kinds/Location/RZResvanaActionOpenCityGuide.h"
#include "UI/ReservationActions/RZResvanaActionsFactory.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/Actions/ActionButtonsGrid.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/WidgetRows.h"

namespace {

// Collects the actions that a stay has, and records for each one whether it is shown.
class ActionButtonsList
{
public:
    // A null action gets no button but is still recorded as not_visible. An empty title keeps the
    // one the factory gave; otherwise the action object itself is changed, so the new title is
    // seen wherever that object is shared.
    void add(const QString &name, const std::shared_ptr<RZResvanaAction> &action, const QString &title = {})
    {
        visibility_[name] = !action ? "not_visible" : action->enabled ? "enabled" : "disabled";
        if (!action)
            return;
        if (!title.isEmpty())
            action->title = title;
        actions_.push_back(action);
    }
    void track(const RZCompletedResvana &resvana) const
    {
        // Just the enabled ones are counted: two enabled, one disabled and three missing actions
        // send the number 2 beside a map of six names.
        const auto enabled = std::ranges::count(visibility_, QVariant("enabled"));
        RZDestinationOSAnalytics::trackEvent("destination_os_actions_visibility", resvana, visibility_,
                                             double(enabled));
    }
    const ResvanaActions &actions() const { return actions_; }

private:
    ResvanaActions actions_;
    QVariantMap visibility_;
};

// The order of the calls is the order of the buttons in the grid, where a missing action leaves no
// gap.
ResvanaActions actionsOf(const std::shared_ptr<RZCompletedResvana> &resvana, const Weak<UIViewController> &screen)
{
    const RZResvanaActionsFactory factory(resvana, screen);
    ActionButtonsList list;
    list.add("view_property", factory.viewPropertyAction(), translatedStringForTag("ios_pb_myres_view_property"));
    if (shouldShowMessagingEntryPoint(*resvana))
        list.add("contact_property", factory.contactPropertyAction(),
                 translatedStringForTag("ios_pb_myres_contact_property"));
    else
        list.add("call_property", factory.callPropertyAction(), translatedStringForTag("ios_pb_myres_call_property"));
    list.add("property_location", factory.viewPropertyOnMapAction(),
             translatedStringForTag("ios_pb_myres_property_location"));
    list.add("getting_there", factory.viewTransportInfoAction(), translatedStringForTag("ios_pb_myres_transport_info"));
    list.add("travel_guide", factory.openCityGuideAction(), translatedStringForTag("ios_pb_myres_travel_guide"));
    if (Device::isTablet())
        list.add("in_stay_rating", factory.inStayRatingAction());
    else
        list.add("open_review_launchpad", factory.openReviewLaunchpadAction());
    // In variant 0 the name uber is left out of the event altogether, rather than recorded as
    // not_visible.
    if (trackVariant(uberRideExperiment) > 0)
        list.add("uber", factory.rideWithUberAction());
    list.track(*resvana);
    return list.actions();
}

} // namespace

RZDestinationOSActionButtonsWidgetViewController::RZDestinationOSActionButtonsWidgetViewController(
    const std::shared_ptr<RZCompletedResvana> &resvana, const Weak<UIViewController> &screen)
    : RZDestinationOSWidgetController(resvana), screen_(screen)
{
    showActions();
    // After the first start, the list of guides arrives later.
    guideChanges_ = NotificationCenter::observe(kNFCityGuidesReloaded, [this](const Notification &) {
        // Rebuilding also sends the visibility event again, so a reload that changes nothing for
        // this stay must not get any further.
        if (RZResvanaActionOpenCityGuide::isOfferedFor(*this->resvana()) != offersGuide_)
            showActions();
    });
}

void RZDestinationOSActionButtonsWidgetViewController::showActions()
{
    offersGuide_ = RZResvanaActionOpenCityGuide::isOfferedFor(*resvana());
    const auto row =
        makeWidgetRow(std::make_shared<ActionButtonsGrid>(actionsOf(resvana(), screen_)), {16, 10, 16, 10});
    // The row itself steps back so that VoiceOver can reach the buttons inside it one by one.
    row->setIsAccessibilityElement(false);
    setCells({row});
}
