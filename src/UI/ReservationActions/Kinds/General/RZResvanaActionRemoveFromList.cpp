/*
 * Asks for confirmation, has the reservation store delete the reservation, and then reports how
 * that went. Each step starts the next through a callback. The callbacks hold the action itself,
 * because the list may drop it while the alert or the request is still pending.
 */
#include "UI/ReservationActions/Kinds/General/RZResvanaActionRemoveFromList.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

RZResvanaActionRemoveFromList::RZResvanaActionRemoveFromList(std::shared_ptr<RZCompletedResvana> resvana,
                                                             Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("ios_pb_option_remove");
    destructive = true;
}

void RZResvanaActionRemoveFromList::handle()
{
    // The alert reports a button by its index. The one title in the list of other buttons is taken
    // as 1, and another index ends the flow without deleting.
    constexpr int removeButton = 1;
    trackEventWithName("Open remove from list");
    showMessage(translatedStringForTag("delete_resvana_confirmation_message"),
                translatedStringForTag("delete_resvana_confirmation_title"), translatedStringForTag("cancel"),
                {translatedStringForTag("pb_ios_remove")}, [self = retained(this)](int button) {
                    if (button == removeButton)
                        self->deleteResvana();
                });
}

void RZResvanaActionRemoveFromList::deleteResvana()
{
    trackEventWithName("Delete resvana");
    loading_ = ApplicationServices::shared().showLoadingWithoutCancel(translatedStringForTag("please_wait"));
    AggregateResvanaCloud::instance()->removeResvana(
        *resvana(), [self = retained(this)](const Error &error) { self->didDelete(error); });
}

void RZResvanaActionRemoveFromList::didDelete(const Error &error)
{
    // Cleared before the outcome is looked at, so the loading indicator doesn't outlast a failed
    // request either.
    loading_ = {};
    if (!error)
        return trackEventWithName("Resvana deleted");
    trackEventWithName("Resvana delete failed");
    GoogleAnalyticsHelper::trackEvent("PB - Resvana delete failed", "Post Resvana Error", analyticsLabel(error));
    showError(error);
}
