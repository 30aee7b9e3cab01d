#pragma once

#include "Core/Notifications/Dispatch/PushNotificationAndFetchHandler.h"

// Handles pushes about messages and requests: merges what they carry into the thread, refreshes it, and answers the
// property from the notification. Ignores threads that the signed-in user may not read. Main thread only.
class P2GPushNotificationHandler : public PushNotificationAndFetchHandler
{
public:
    static const std::shared_ptr<P2GPushNotificationHandler> &sharedHandler();

    void handleForegroundNotification(const DeliveredNotification &notification) override;
    void handleInactiveNotification(const DeliveredNotification &notification) override;
    void handleBackgroundNotification(const DeliveredNotification &notification, const Completion &done) override;
    void handleBackgroundFetch(const Completion &done) override;
};
