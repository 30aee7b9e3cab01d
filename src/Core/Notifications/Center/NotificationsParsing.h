#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"
#include "Core/Notifications/Center/NotificationRecord.h"

// The response to a download of the notifications, or to marking some of them.
class NotificationsResponse : public RZJSONWrapper
{
public:
    bool isSupported = true; // false if this user has no notification centre
    NotificationRecords notifications;
    std::optional<int> badgeCount;
    bool wasUpdated = false; // the marks were applied

protected:
    bool fillFromDictionary(const QVariantMap &json) override;
};

namespace NotificationsParsing {
// Returns nullopt without an identifier or an action.
std::optional<NotificationRecord> notificationFromDictionary(const QVariantMap &dictionary);
QVariantMap dictionaryFromNotification(const NotificationRecord &notification);
// The notification that a push carries.
std::optional<NotificationRecord> notificationFromRemotePushNotificationPayload(const QVariantMap &payload);
} // namespace NotificationsParsing
