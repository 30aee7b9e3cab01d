#pragma once

#include "Core/Notifications/Dispatch/PushNotificationAndFetchHandler.h"

// Opens the menu entry or tab that a push names.
class RZOpenScreenPushNotificationHandler : public PushNotificationAndFetchHandler
{
public:
    void handleInactiveNotification(const DeliveredNotification &notification) override;
};
