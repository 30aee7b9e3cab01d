/*
 * Reports what users do in the notification centre to Google Analytics and, except for errors, to
 * the event log as well. Analytics gets its details as one label string, while the log gets them
 * as a dictionary. Events about a single notification build that dictionary with eventData, and
 * the label takes its origin from there, so that both agree.
 */
#include "Core/Notifications/Center/NotificationsTracking.h"

#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"

// Shared by the popover and refresh events. Actions, deletions and errors have categories of their
// own.
static const QString centerCategory = QStringLiteral("Notification Center Notifications");

// The part that action and deletion events have in common. The reservation key is left out
// altogether if the notification has no number, rather than sent empty.
static QVariantMap eventData(const NotificationRecord &notification, NotificationsTracking::Origin origin)
{
    QVariantMap data{{"origin", origin == NotificationsTracking::Origin::List ? "list" : "push"}};
    if (const QString number = notification.resvanaIdentifier(); !number.isEmpty())
        data.insert("resvana_id", number);
    return data;
}

void NotificationsTracking::trackPopoverOpen(bool isBadgeVisible)
{
    const QString badge = isBadgeVisible ? "visible" : "hidden";
    // The label reads "badge:visible" or "badge:hidden".
    GoogleAnalyticsHelper::trackEvent("Open Popover", centerCategory, "badge:" + badge);
    EventLog::skrell("notification_center_open_notifications_popover", QVariantMap{{"badge", badge}});
}

void NotificationsTracking::trackPopoverClose()
{
    GoogleAnalyticsHelper::trackEvent("Close Popover", centerCategory);
    EventLog::skrell("notification_center_close_notifications_popover");
}

void NotificationsTracking::trackManualRefresh()
{
    GoogleAnalyticsHelper::trackEvent("Manual Refresh", centerCategory);
    EventLog::skrell("notification_center_notifications_manual_refresh");
}

void NotificationsTracking::trackAction(const NotificationRecord &notification, Origin origin)
{
    const QVariantMap data = eventData(notification, origin);
    // The action's identifier serves as the event's name, so that Analytics counts each kind of
    // action separately.
    GoogleAnalyticsHelper::trackEvent(notification.actionIdentifier, "Notification Center Notification Acted Upon",
                                      "origin:" + data["origin"].toString());
    EventLog::skrell("notification_center_notification_acted_upon", data);
}

void NotificationsTracking::trackDeletion(const NotificationRecord &notification, Origin origin)
{
    QVariantMap data = eventData(notification, origin);
    const QString relevance = notification.isActedUpon ? "acted_upon" : "not_acted_upon";
    // Added to the copy made for this event. A notification deleted from the list before it was
    // acted upon gets the label "origin:list, relevance:not_acted_upon".
    data.insert("relevance", relevance);
    GoogleAnalyticsHelper::trackEvent(notification.actionIdentifier, "Notification Center Notification Deleted",
                                      "origin:" + data["origin"].toString() + ", relevance:" + relevance);
    EventLog::skrell("notification_center_notification_deleted", data);
}

void NotificationsTracking::trackError(const QString &description)
{
    // The description becomes the event's name, so each distinct text counts as an event of its
    // own.
    GoogleAnalyticsHelper::trackEvent(description, "Notification Center Errors");
}
