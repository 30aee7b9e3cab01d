/*
 * Sends one analytics event per notification or background fetch, labelled with the state the
 * application was in. The handlers differ merely in that label, and the two track overloads build
 * the event's name and send it. Nothing here is waited for, so background calls complete at once
 * with NoData.
 */
#include "Core/Notifications/Dispatch/Handlers/PushNotificationAnalyticsHandler.h"

#include "Core/Tracking/GoogleAnalyticsHelper.h"

static void track(const QString &event, const char *state)
{
    GoogleAnalyticsHelper::trackEvent(event, "Push Notifications and Background Fetch", state);
}

// Names the event by origin and response: a remote push whose button was chosen becomes "remote
// push notification action", and a local one without an action "local push notification".
static void track(const DeliveredNotification &notification, const char *state)
{
    const QString origin = notification.local ? "local" : "remote";
    track(origin + (notification.action.isEmpty() ? " push notification" : " push notification action"), state);
}

void PushNotificationAnalyticsHandler::handleForegroundNotification(const DeliveredNotification &notification)
{
    track(notification, "foreground");
}

void PushNotificationAnalyticsHandler::handleInactiveNotification(const DeliveredNotification &notification)
{
    track(notification, "transitioning to foreground");
}

void PushNotificationAnalyticsHandler::handleBackgroundNotification(const DeliveredNotification &notification,
                                                                    const Completion &done)
{
    if (notification.typedText.isEmpty()) // a reply isn't another push
        track(notification, "background");
    done(UIBackgroundFetchResult::NoData);
}

void PushNotificationAnalyticsHandler::handleBackgroundFetch(const Completion &done)
{
    track("background fetch", "background");
    done(UIBackgroundFetchResult::NoData);
}
