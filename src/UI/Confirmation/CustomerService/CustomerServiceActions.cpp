/*
 * Carries out what the user can do on the customer service screen and records each action in both
 * the event log and Google Analytics. The helpers at the top add the shared event data and send
 * the analytics events. Managing the reservation and sharing the app need the owning view
 * controller and are skipped without it, though their events are still sent; mail, calls and
 * feedback don't look at it.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Support/ResvanaEvents.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "UI/Confirmation/CustomerService/CustomerServiceViewController.h"
#include "UI/Confirmation/CustomerService/SupportCall.h"
#include "UI/Feedback/AppFeedbackHelper.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Presentation/Web/MailComposer.h"
#include "UI/Sharing/RZShareMessagePresenter.h"
#include "UI/Sharing/ReservationMail.h"

namespace {

// The variant is always reported as false, and events that carry this map differ only in what is
// added to it.
QVariantMap surveyExperimentLoggableData()
{
    return {{"survey_experiment_variant", false}};
}

void logServiceEvent(const QString &name, const RZCompletedResvana &resvana)
{
    // The hotel is dereferenced for its city, so the reservation must have one.
    EventLog::skrell(name,
                     eventDataOfResvana(resvana.resvana_id, resvana.hotel->city_id, surveyExperimentLoggableData()));
}

// Some actions are also counted for the confirmation as a whole, under another name.
void trackServiceAction(const QString &action, const QString &confirmationAction = {})
{
    // "Launch manage resvana" with "Manage resvana" sends two events, one for each screen name,
    // while "Share app" alone sends one.
    GoogleAnalyticsHelper::trackEvent(action, "Customer Service Resvana Confirmation");
    if (!confirmationAction.isEmpty())
        GoogleAnalyticsHelper::trackEvent(confirmationAction, "Resvana confirmation");
}

} // namespace

void CustomerServiceViewController::launchManageResvana()
{
    // The name of this event depends on how the screen was opened; the events after it are the
    // same in both cases.
    EventLog::skrell(presentedFromPushNotification_ ? "push_notification_resvana_modified" : "resvana_modified");
    EventLog::skrell("confirmation_my_resvana", surveyExperimentLoggableData());
    trackServiceAction("Launch manage resvana", "Manage resvana");
    RZCrashlyticsWrapper::setSelector("launchManageResvana", *this);
    if (!owningViewController_)
        return;
    // The route reports back later through two callbacks. They only set flags on this controller,
    // and guarded() ties them to it because they may be called long after this method has
    // returned.
    open(*owningViewController_.get(),
         ManageReservationRoute{
             .resvana = resvana_,
             .changed = guarded(this, [this] { resvanaModified_ = true; }),
             .cancelled = guarded(this, [this] { resvanaCancelled_ = true; }),
         });
}

void CustomerServiceViewController::mailToCustomerService()
{
    QVariantMap data = surveyExperimentLoggableData();
    // The reservation's id joins the survey data in one map, so a single event carries both.
    data.insert("bn", resvana_->resvana_id);
    EventLog::skrell(
        presentedFromPushNotification_ ? "push_notification_email_customer_service" : "email_customer_service", data);
    // Only the first name depends on the push notification. "Feedback" is counted the same way for
    // both.
    trackServiceAction(presentedFromPushNotification_ ? "Push notification email customer service"
                                                      : "Email customer service",
                       "Feedback");
    showMailComposer(URLEmailForCuca(*resvana_));
}

void CustomerServiceViewController::callSupportNumber(const QString &number, bool isLocal)
{
    // The call is started before anything is logged. isLocal only selects the names of the events
    // and has no effect on the number that is called.
    callCustomerService(number);
    if (isLocal) {
        logServiceEvent("confirmation_call_local_customer_service", *resvana_);
        trackServiceAction("Call local cs number", "Call CS - Local");
    } else {
        logServiceEvent("confirmation_call_intl_customer_service", *resvana_);
        trackServiceAction("Call international cs number", "Call CS - International");
    }
}

void CustomerServiceViewController::shareApp()
{
    logServiceEvent("confirmation_share_app", *resvana_);
    trackServiceAction("Share app");
    // The presenter is a temporary that exists only until the end of this statement.
    if (owningViewController_)
        RZShareMessagePresenter(shareMessageForApplication(), *owningViewController_.get()).showShareMessage();
}

void CustomerServiceViewController::emailAppFeedback()
{
    // This event has the survey data but no reservation id, unlike the one for mail to customer
    // service.
    EventLog::skrell("customer_service_email_feedback", surveyExperimentLoggableData());
    trackServiceAction("Email feedback");
    AppFeedbackHelper::showAppFeedbackMailComposer();
}
