#include "Core/Notifications/Dispatch/Handlers/ForegroundBadgeNumberSettingHandler.h"

#include "Platform/Notifications/UserNotifications.h"

void ForegroundBadgeNumberSettingHandler::handleForegroundNotification(const DeliveredNotification &notification)
{
    const QVariantMap system = notification.payload["aps"].toMap();
    if (system.contains("badge"))
        UserNotifications::shared().setApplicationIconBadgeNumber(system["badge"].toInt());
    else if (notification.local && notification.local->badgeNumber > 0)
        UserNotifications::shared().setApplicationIconBadgeNumber(notification.local->badgeNumber);
}
