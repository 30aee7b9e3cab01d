#include "Core/Networking/Requests/Notifications/RZKNotificationsRequestConfig.h"

const Fields &RZKNotificationsRequestConfig::fields() const
{
    using Self = RZKNotificationsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("all_notification", &Self::allNotification),
        field("badge_count", &Self::badgeCount),
        field("mark_notifications_as_clicked", &Self::markNotificationsAsClicked),
        field("mark_notifications_as_viewed", &Self::markNotificationsAsViewed),
        field("delete_notifications", &Self::deleteNotifications),
        field("notifications_settings", &Self::notificationsSettings),
        field("set_notifications_settings", &Self::setNotificationsSettings),
        field("hres_free_cancellation_optin", &Self::hresFreeCancellationOptin),
        field("add_notifications", &Self::addNotifications),
    });
    return table;
}
