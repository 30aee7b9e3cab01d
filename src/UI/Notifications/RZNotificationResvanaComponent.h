#pragma once

#include "Core/Notifications/Dispatch/PushNotificationAndFetchHandler.h"

// Shows the confirmation of a reservation that was made, changed or cancelled elsewhere. While the user is in the
// application, it asks first.
class RZNotificationResvanaComponent : public PushNotificationAndFetchHandler
{
public:
    void handleForegroundNotification(const DeliveredNotification &notification) override;
    void handleInactiveNotification(const DeliveredNotification &notification) override;
    void handleBackgroundNotification(const DeliveredNotification &notification, const Completion &done) override;
};
