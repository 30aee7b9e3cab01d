/*
 * Implements all four entry points of the handler interface, purely to observe: the background
 * ones report NoData, since tracking fetches nothing.
 */
#pragma once

#include "Core/Notifications/Dispatch/PushNotificationAndFetchHandler.h"

// Tracks each notification and how the user responded.
class PushNotificationAnalyticsHandler : public PushNotificationAndFetchHandler
{
public:
    void handleForegroundNotification(const DeliveredNotification &notification) override;
    void handleInactiveNotification(const DeliveredNotification &notification) override;
    // Typed replies aren't tracked, but done is still called for them.
    void handleBackgroundNotification(const DeliveredNotification &notification, const Completion &done) override;
    void handleBackgroundFetch(const Completion &done) override;
};
