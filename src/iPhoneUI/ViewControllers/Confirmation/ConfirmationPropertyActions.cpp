/*
 * Carries out the taps made in the confirmation's details: it opens the map, transport, property,
 * message and cancellation screens, calls the property, and folds or unfolds two sections. The
 * handlers read the reservation from resvana_ at the moment of the tap. Those that alter what the
 * details show first write to detailsState_ and then call addResvanaDetails, which builds a new
 * details view from that state. Cancelling is the one action that waits for an answer before it
 * opens its screen.
 */
#include "Core/Confirmation/Details/ConfirmationTracking.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Managing/RZRemoteResvanaManager.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/Navigation/PhoneCalls.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Navigation/Routes/TravelRoutes.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Wayfinding/ReservedPropertyLocation.h"
#include "iPhoneUI/ViewControllers/Confirmation/ResvanaConfirmationViewController.h"

void ResvanaConfirmationViewController::viewLocation()
{
    constexpr std::string_view experiment = "bb_pb_confirmation_search_location_iphone";
    if (resvana_->searchDataAvailable)
        trackStage(1, experiment);
    // The order of these tests matters: the variant is asked for only if there is search data, and
    // the connection is checked last. Variant 2 with a known location while online gives the map
    // route; every other combination falls back to showReservedPropertyLocation.
    if (resvana_->searchDataAvailable && trackVariant(experiment) == 2 && hasLocation(orEmpty(resvana_->hotel))
        && ApplicationServices::shared().online())
        open(*this, ReservedPropertyMapRoute{resvana_});
    else
        showReservedPropertyLocation(*this, resvana_);
}

void ResvanaConfirmationViewController::viewTransportInfo()
{
    // Both events below are logged only if the screen really opened.
    if (!open(*this, TransportInfoRoute{resvana_}))
        return;
    trackConfirmationEvent("View local transport info");
    logConfirmationEvent("transport_info_opened", *resvana_,
                         {{"from", "confirmation"}, {"hotel_id", resvana_->hotel->hotel_id}});
}

// Needs a hotel, because copy() is called on it. The details add this link only if resvana_->hotel
// is set and the reservation is not new.
void ResvanaConfirmationViewController::viewHotel()
{
    // A copy, because the page fills in the perks of the property, which the stay may not have.
    open(*this, HotelRoute{.hotel = resvana_->hotel->copy(), .reason = "resvana_confirmation", .listType = 2});
}

void ResvanaConfirmationViewController::callHotel()
{
    callPhone(orEmpty(resvana_->hotel).phoneNumber);
}

void ResvanaConfirmationViewController::messageProperty()
{
    GoogleAnalyticsHelper::trackEvent("Entry Point", "iOS Messaging", "Resvana Confirmation");
    open(*this, MessageThreadRoute{resvana_->resvana_id});
}

void ResvanaConfirmationViewController::cancelResvanaButtonAction()
{
    loading_ = ApplicationServices::shared().showLoadingWithoutCancel(translatedStringForTag("loading"));
    // The callback captures the manager, which keeps it alive until the answer comes, and then
    // hands the same one to the cancellation screen.
    const auto manager = std::make_shared<RZRemoteResvanaManager>(resvana_);
    manager->getHotelReservationChangeInfo(
        guarded(this, [this, manager](const ReservationChangeInfo &info, const Error &error) {
            loading_ = {};
            // Tested before the general error, so that a reservation that is already cancelled
            // gets its own message instead of the network one, and the stored reservation is
            // refreshed.
            if (isAlreadyCancelledError(error)) {
                addResvanaDetails();
                manager->refreshStoredResvana();
                return showMessage(translatedStringForTag("resvana_cancellation_notification", resvana_->hotelCity),
                                   translatedStringForTag("ios_new_mn_cancelled_header"));
            }
            if (error) {
                EventLog::skrell("cancel_resvana_error", error);
                return showMessage(translatedStringForTag("network_error_message"),
                                   translatedStringForTag("network_error"));
            }
            detailsState_.canCancel = info.canCancel;
            addResvanaDetails();
            RZCrashlyticsWrapper::setSelector("cancelResvanaButtonAction", *this);
            open(*this, CancelReservationRoute{manager});
            logConfirmationEvent("native_manage_resvana_view_cancel_resvana", *resvana_);
            GoogleAnalyticsHelper::trackEvent("tap on cancel", "Manage resvana action");
            trackConfirmationEvent("Cancel resvana");
        }));
}

// Flips the caller's flag in place and logs the new state. With "policies" and false, the flag
// becomes true and the events are "confirmation_iphone_hotel_policies_expand" and "Hotel policies
// - expand".
static void toggleConfirmationSection(bool &isExpanded, const QString &name)
{
    isExpanded = !isExpanded;
    const QString change = isExpanded ? "expand" : "shrink";
    EventLog::skrell("confirmation_iphone_hotel_" + name + u'_' + change);
    trackConfirmationEvent("Hotel " + name + " - " + change);
}

void ResvanaConfirmationViewController::expandPoliciesButton()
{
    // The flag has to change before the rebuild, since the new view copies detailsState_ when it
    // is constructed.
    toggleConfirmationSection(detailsState_.policiesExpanded, "policies");
    addResvanaDetails();
}

void ResvanaConfirmationViewController::expandFacilitiesButton()
{
    toggleConfirmationSection(detailsState_.facilitiesExpanded, "facilities");
    addResvanaDetails();
}
