/*
 * Forwards reservation events and failed changes to tracking. An event gets a result entry only if
 * a result was given, and the overload for an Error reduces it to a label before it calls the one
 * for text.
 */
#include "Core/Managing/ChangeEvents.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Networking/ReservationCalls/ResvanaUpdates.h"
#include "Core/Tracking/Attribution/ReservationEvents.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"

void logReservationEvent(const QString &event, const RZCompletedResvana &resvana, const QString &result)
{
    skrellForReservation(event, resvana.resvana_id, orEmpty(resvana.hotel).city_id,
                         result.isEmpty() ? QVariantMap() : QVariantMap{{"result", result}});
}

void trackPostResvanaError(const QString &action, const QString &label)
{
    GoogleAnalyticsHelper::trackEvent(action, "Post Resvana Error", label);
}

void trackPostResvanaError(const QString &action, const Error &error)
{
    // Refusals share one fixed label; other errors get theirs from analyticsLabel().
    trackPostResvanaError(action, isRefusal(error) ? "Reason unknown" : analyticsLabel(error));
}
