/*
 * Makes the sheets of a signed-in customer: managing reservations, being at the destination, and
 * writing reviews. Each test signs in first, because the fixture picks reservations by their state
 * from the account's loaded list. Where a route is enough, visit() gets it directly; where taps or
 * further pictures are needed on the way, it gets a lambda that ends on the screen to be shown.
 */
#include "ContactSheets/ScreenTour.h"
#include "Core/AttractionPass/AttractionPassState.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Managing/RZRemoteResvanaManager.h"
#include "Core/ReservationActions/ReviewEligibility.h"
#include "Platform/Pictures/DeviceCamera.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Navigation/Routes/TravelRoutes.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "servers/Methods/Phrases.h"

// Supplies reservations by state, looked up anew at each call, and a manager whose fees have been
// loaded.
class TripSheets : public ScreenTour
{
protected:
    std::shared_ptr<RZCompletedResvana> upcoming() const { return reservation(&RZCompletedResvana::isUpcoming); }
    std::shared_ptr<RZCompletedResvana> current() const { return reservation(&RZCompletedResvana::isCurrent); }

    // With the server's current fees.
    std::shared_ptr<RZRemoteResvanaManager> manager()
    {
        const auto manager = std::make_shared<RZRemoteResvanaManager>(upcoming());
        // The callback writes to this local variable, so the function mustn't return before the
        // response is there. A response with an error ends the wait as well.
        bool isLoaded = false;
        manager->getHotelReservationChangeInfo([&](const ReservationChangeInfo &info, const Error &) {
            changeInfo_ = info;
            isLoaded = true;
        });
        driver.waitUntil([&] { return isLoaded; });
        return manager;
    }

    // Holds what the latest call of manager() received, and is filled only by that call.
    ReservationChangeInfo changeInfo_;
};

TEST_F(TripSheets, Trips)
{
    launchSignedIn();
    visit("Start", [] {});
    visit("Reservations", MyResvanasRoute{});
    visit("Import a reservation", ImportResvanaRoute{});
    // The route is built before visit() begins. If a change of language or text size is compared,
    // the same route is opened both times.
    visit("Reservation", SingleResvanaRoute{upcoming()});
    visit("Confirmation", ConfirmationRoute{upcoming()});
    visit("Confirmation, cancelled", ConfirmationRoute{reservation([](const auto &one) { return one.cancelled; })});
    visit("Confirmation, new", NewConfirmationRoute{upcoming(), [] {}});
    visit("Manage", ManageReservationRoute{upcoming()});
    visit("Change dates", ChangeReservationDatesRoute{manager()});
    visit("Cancel", CancelReservationRoute{manager()});
    visit("Check-in time", [this] {
        // Has to come before the route, which takes the fees that this call stores in changeInfo_.
        // The explicit this is needed because the new variable hides the method of the same name.
        const auto manager = this->manager();
        go(CheckInOutTimesRoute{manager, upcoming()->roomReservations.front()->remoteId, changeInfo_});
    });
    visit("Conversation", MessageThreadRoute{upcoming()->resvana_id});
}

TEST_F(TripSheets, Destination)
{
    launchSignedIn();
    visit("Destination, upcoming", DestinationScreenRoute{upcoming(), nullptr});
    visit("Destination, current", DestinationScreenRoute{current(), nullptr});
    visit("Transport", TransportInfoRoute{upcoming()});
    visit("Reserved property", ReservedPropertyMapRoute{upcoming()});
    visit("Destination map", DestinationMapRoute{upcoming()});
    visit("Choice of maps", WayfinderChoiceRoute{upcoming(), [](auto) {}});
    // The download is started from the choice of maps, and an alert that it may bring is closed
    // before the map opens. All of it stands in one visit, because each visit ends on the home
    // page.
    visit("Walking directions", [this] {
        go(WayfinderChoiceRoute{upcoming(), [](auto) {}});
        tap("pb_wayfinder_offline_map_download"_tag);
        closeAlerts();
        go(OfflineMapRoute{upcoming()});
    });
    visit("Recommendations", [this] {
        // Tablet and phone reach the notifications through entries with different texts.
        tap(Device::isTablet() ? "tablet_menu_notifications"_tag : "ios_pb_settings_notifications_page_header"_tag);
        addToSheet("Notifications");
        // This title comes from the servers' phrases and not from the application's translations,
        // so it is looked up by language code and tapped as plain text.
        driver.tap(phrase("notification_recommendation_title", ResvanaI18N::currentLanguageCode().code()));
    });
    if (Device::isTablet()) // which doesn't offer the attraction pass
        return;
    visit("Attraction pass, payment", [this] {
        // Looked up inside the visit, so that a missing reservation fails this screen and the next
        // visit still takes place.
        go(ActivateAttractionPassRoute{reservation(
            [](const auto &stay) { return attractionPassState(stay) == AttractionPassState::CanBeBought; })});
        addToSheet("Attraction pass, offer");
        tap("ios_attractions_pass_payment"_tag);
    });
    visit("Attraction pass, how it works", AttractionPassInstructionsRoute{});
}

TEST_F(TripSheets, Reviewing)
{
    // This is what the camera will see. A new QImage of a given size has undefined pixels, so
    // without the fill the camera's screens could differ from run to run.
    DeviceCamera::current().rearView = QImage(600, 800, QImage::Format_RGB32);
    DeviceCamera::current().rearView.fill(Qt::darkCyan);
    launchSignedIn();
    visit("My reviews", MyReviewsRoute{});
    visit("Review a current stay", ReviewLaunchpadRoute{current(), true, true, false});
    visit("Rate the stay", InStayRatingRoute{current()});
    visit("Rate the check-in", CheckInRatingRoute{current()->resvana_id});
    visit("Add photos", AddPhotosRoute{current()});
    visit("Camera of a stay", PhotoReviewComposeRoute{current()});
    visit("Camera of a review", PhotoReviewRoute{current()->resvana_id});
    // Kept for the next three visits, so that they show the same stay. It is looked up between
    // visits, after the sign-in has loaded the list.
    const auto past = reservation(resvanaEligibleForWritingReview);
    visit("Review a past stay", ReviewLaunchpadRoute{past, false, true, true});
    visit("Review form", ReviewComposeRoute{past->resvana_id, past->reviewInvitationID});
    visit("Review form on the web", ReviewFormRoute{past->reviewInvitationID, past->reviewURL});
    const auto reviewed = reservation(resvanaEligibleForViewingReview);
    visit("My review", UserReviewRoute{reviewed->resvana_id, reviewed->reviewInvitationID});
}
