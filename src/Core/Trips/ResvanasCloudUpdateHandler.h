#pragma once

#include "Core/Notifications/Dispatch/PushNotificationAndFetchHandler.h"

// Downloads the reservation that a push will open, if the user made it elsewhere.
class ResvanasCloudUpdateHandler : public PushNotificationAndFetchHandler
{
public:
    void handleForegroundNotification(const DeliveredNotification &notification) override;
    void handleBackgroundNotification(const DeliveredNotification &notification, const Completion &done) override;
};
