#pragma once

#include "Core/Notifications/Dispatch/PushNotificationAndFetchHandler.h"

// The buttons of the notification centre's pushes.
UIUserNotificationCategory notificationsUserNotificationCategory();

// Keeps the notification centre in step with pushes, and opens what the user chooses.
class NotificationsPushNotificationHandler : public PushNotificationAndFetchHandler
{
public:
    void handleForegroundNotification(const DeliveredNotification &notification) override;
    void handleInactiveNotification(const DeliveredNotification &notification) override;
    void handleBackgroundNotification(const DeliveredNotification &notification, const Completion &done) override;
    void handleBackgroundFetch(const Completion &done) override;
};
