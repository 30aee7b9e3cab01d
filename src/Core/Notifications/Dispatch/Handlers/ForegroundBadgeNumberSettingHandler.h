#pragma once

#include "Core/Notifications/Dispatch/PushNotificationAndFetchHandler.h"

// Shows the badge number of a notification that arrives while the application is on screen.
class ForegroundBadgeNumberSettingHandler : public PushNotificationAndFetchHandler
{
public:
    void handleForegroundNotification(const DeliveredNotification &notification) override;
};
