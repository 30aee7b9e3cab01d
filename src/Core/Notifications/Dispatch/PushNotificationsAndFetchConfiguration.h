#pragma once

#include "Platform/Notifications/UIUserNotification.h"

// Records what the user allows, and keeps the server informed of the device's push token.
namespace PushNotificationsAndFetchConfiguration {
void didRegisterUserNotificationSettings(const UIUserNotificationTypes &granted);
void didRegisterForRemoteNotificationsWithDeviceToken(const QByteArray &token);
void didFailToRegisterForRemoteNotifications();
// Pushes of the next account must not reach a device that has signed out, nor the other way round. Repeats the request
// until the server accepts it.
void uploadDeviceToken();
// False while the server may still send the pushes of another account.
bool isDeviceRegisteredForUser();
} // namespace PushNotificationsAndFetchConfiguration
