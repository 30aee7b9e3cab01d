#pragma once

#include "Core/Notifications/Dispatch/PushNotificationAndFetchHandler.h"

// Reports to the server that a push arrived, or that the user opened it.
class RemotePushNotificationReceiptHandler : public PushNotificationAndFetchHandler
{
public:
    void handleForegroundNotification(const DeliveredNotification &notification) override;
    void handleInactiveNotification(const DeliveredNotification &notification) override;
    void handleBackgroundNotification(const DeliveredNotification &notification, const Completion &done) override;

private:
    static void reportReceiptOfRemoteNotification(const DeliveredNotification &notification,
                                                  const std::function<void()> &completion = {});
};
