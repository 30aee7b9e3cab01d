/*
 * Answers the taps that the sections of the tablet confirmation report to their delegate. The
 * handlers take the reservation from resvana_ at the time of the tap, so after a store update they
 * work with the new record. They mostly log the tap and pass the work on to a mail composer, a
 * helper or a route.
 */
#include "Core/Confirmation/Details/ConfirmationTracking.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UIButton.h"
#include "UI/Confirmation/Saving/SaveResvanaController.h"
#include "UI/Confirmation/Sections/Help/ResvanaConfirmationHelpSectionView.h"
#include "UI/Feedback/AppFeedbackHelper.h"
#include "UI/Navigation/AppRating.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Navigation/Routes/TravelRoutes.h"
#include "UI/Presentation/Web/EmailLink.h"
#include "UI/Presentation/Web/MailComposer.h"
#include "UI/Sharing/RZShareMessagePresenter.h"
#include "UI/Sharing/ReservationMail.h"
#include "UI/Wayfinding/ReservedPropertyLocation.h"
#include "iPadUI/Confirmation/ResvanaConfirmationViewController_iPad.h"

void ResvanaConfirmationViewController_iPad::didTapOnSaveToCalendar()
{
    SaveResvanaController::saveResvanaToCalendar(*resvana_);
}

void ResvanaConfirmationViewController_iPad::didTapOnSaveToLibrary()
{
    // Uses the screen's own controller, which was given the snapshot block in viewDidLoad().
    // Saving to the calendar needs no instance.
    saveResvanaController_->saveResvanaToPhotosAlbum(*resvana_);
}

void ResvanaConfirmationViewController_iPad::didTapOnEmailHotel()
{
    logConfirmationEvent("email_hotel", *resvana_);
    // The hotel can be missing, and orEmpty() then supplies a substitute to read the address from.
    showMailComposer(emailLink(orEmpty(resvana_->hotel).email));
}

void ResvanaConfirmationViewController_iPad::didTapOnEmailHotelToFriend()
{
    logConfirmationEvent("email_confirmation_to_friend", *resvana_);
    trackConfirmationEvent("Share");
    showMailComposer(URLEmailForFriendShare(*resvana_));
}

void ResvanaConfirmationViewController_iPad::didTapOnEmailCuCa()
{
    showMailComposer(URLEmailForCuca(*resvana_));
    EventLog::skrell("email_customer_service");
    // Shares its name with the event of didTapOnEmailFeedback(); the other logged key tells the
    // two apart.
    trackConfirmationEvent("Feedback");
}

void ResvanaConfirmationViewController_iPad::didTapOnEmailFeedback()
{
    logConfirmationEvent("confirmation_email_feedback", *resvana_);
    trackConfirmationEvent("Feedback");
    AppFeedbackHelper::showAppFeedbackMailComposer(resvana_->resvana_id);
}

void ResvanaConfirmationViewController_iPad::didTapOnRateApp()
{
    // Asks for the rating directly, whereas close() leaves it to the prompt's own conditions.
    AppRating::shared().forceRating();
}

void ResvanaConfirmationViewController_iPad::didTapOnShareApp(UIView &sender)
{
    // The presenter is a temporary and is gone once this statement ends.
    RZShareMessagePresenter(shareMessageForApplication(), *this).showShareMessageFromView(&sender);
}

void ResvanaConfirmationViewController_iPad::didTapOnMyResvana()
{
    // The first event depends on how the screen was opened, the second is logged in each mode.
    // Coming from a push notification gives "push_notification_resvana_modified", then
    // "confirmation_my_resvana".
    EventLog::skrell(mode_ == Mode::FromPushNotification ? "push_notification_resvana_modified" : "resvana_modified");
    EventLog::skrell("confirmation_my_resvana");
    trackConfirmationEvent("Manage resvana");
    // The popover hangs on the current button. If a reload replaces that, reloadBelowPopover()
    // attaches the popover to the new one.
    open(*this, ManageReservationRoute{.resvana = resvana_, .popoverAnchor = helpView_->myResvanaButton()});
}

void ResvanaConfirmationViewController_iPad::didTapOnShowDirections(UIView &)
{
    trackConfirmationEvent("Get directions to property - online");
    open(*this, PlanRouteRoute{.hotel = resvana_->hotel, .eventLogKey = "confirmation"});
}

void ResvanaConfirmationViewController_iPad::didTapOnShowOfflineDirectionOptions(UIView &)
{
    // The event is logged from the callback, because only the user's choice tells which one
    // applies. For false it is the same event as in didTapOnShowDirections().
    openMapOfChoice(*this, resvana_, {.hotel = resvana_->hotel, .eventLogKey = "confirmation"}, [](bool isOffline) {
        trackConfirmationEvent(isOffline ? "Get directions to property - offline"
                                         : "Get directions to property - online");
    });
}

void ResvanaConfirmationViewController_iPad::didTapOnP2GHotel()
{
    GoogleAnalyticsHelper::trackEvent("Entry Point", "iOS Messaging", "Resvana Confirmation iPad");
    // The thread is given only the id, not the record.
    open(*this, MessageThreadRoute{resvana_->resvana_id});
}
