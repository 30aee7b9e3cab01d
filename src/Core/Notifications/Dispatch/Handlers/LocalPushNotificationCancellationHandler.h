/*
 * Cancels the local notification behind a delivery, whichever of the three ways it arrives. All of
 * them go through cancel, and the background one then completes at once.
 */
#pragma once

#include "Core/Notifications/Dispatch/PushNotificationAndFetchHandler.h"
#include "Platform/Notifications/UserNotifications.h"

// Removes a notification of the application from the desktop once the user has responded to it.
class LocalPushNotificationCancellationHandler : public PushNotificationAndFetchHandler
{
public:
    void handleForegroundNotification(const DeliveredNotification &notification) override { cancel(notification); }
    void handleInactiveNotification(const DeliveredNotification &notification) override { cancel(notification); }
    void handleBackgroundNotification(const DeliveredNotification &notification, const Completion &done) override
    {
        cancel(notification);
        done(UIBackgroundFetchResult::NoData);
    }

private:
    static void cancel(const DeliveredNotification &notification)
    {
        // Remote pushes have no local notification, so nothing is cancelled for them.
        if (notification.local)
            UserNotifications::shared().cancel(*notification.local);
    }
};
