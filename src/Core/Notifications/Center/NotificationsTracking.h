#pragma once

#include "Core/Notifications/Center/NotificationRecord.h"

namespace NotificationsTracking {

enum class Origin { List, Push };

// The popover that opens from the start screen's bell.
void trackPopoverOpen(bool isBadgeVisible);
void trackPopoverClose();
void trackManualRefresh();
void trackAction(const NotificationRecord &notification, Origin origin);
void trackDeletion(const NotificationRecord &notification, Origin origin);
// A notification that couldn't be handled. In English.
void trackError(const QString &description);

} // namespace NotificationsTracking
