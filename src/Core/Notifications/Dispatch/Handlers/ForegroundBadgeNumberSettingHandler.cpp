/*
 * Copies the badge number of a notification that arrives in the foreground to the application's
 * icon, preferring the push payload to the local notification.
 */
#include "Core/Notifications/Dispatch/Handlers/ForegroundBadgeNumberSettingHandler.h"

#include "Platform/Notifications/UserNotifications.h"

void ForegroundBadgeNumberSettingHandler::handleForegroundNotification(const DeliveredNotification &notification)
{
    const QVariant badge = notification.payload["aps"].toMap()["badge"];
    // A 0 in the payload is applied, whereas a local notification's 0 leaves the icon alone.
    if (!badge.isNull())
        UserNotifications::shared().setApplicationIconBadgeNumber(badge.toInt());
    else if (notification.local && notification.local->badgeNumber > 0)
        UserNotifications::shared().setApplicationIconBadgeNumber(notification.local->badgeNumber);
}
