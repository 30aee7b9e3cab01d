/*
 * Turns pushes, the user's responses to them and background fetches into calls on the shared
 * NotificationsModel. A push without a chosen action adds its notification and refreshes the list;
 * opening one also marks it as acted upon and routes its action; the dismiss button deletes it. In
 * the background, the completion handed in is called once the model has finished, or at once if
 * there is nothing to do.
 */
#include "Core/Notifications/Center/NotificationsPushNotificationHandler.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Notifications/Center/NotificationActionRouter.h"
#include "Core/Notifications/Center/NotificationsModel.h"
#include "Core/Notifications/Center/NotificationsTracking.h"
#include "Core/Support/TypedValues.h"

using NotificationsParsing::notificationFromRemotePushNotificationPayload;
using enum UIBackgroundFetchResult;

static const QString dismissActionIdentifier = QStringLiteral("dismiss");

// The button carries the identifier that handleBackgroundNotification compares with the delivered
// action, so both have to use the same constant.
UIUserNotificationCategory notificationsUserNotificationCategory()
{
    return {"notifications", {{dismissActionIdentifier, translatedStringForTag("ios_new_mn_dismiss")}}};
}

static void updateNotificationsModel(const QVariantMap &payload,
                                     const PushNotificationAndFetchHandler::Completion &done)
{
    const auto notification = notificationFromRemotePushNotificationPayload(payload);
    // A push may carry a notification, or merely the flag that something has changed. With neither
    // there is nothing to fetch.
    if (!notification && !boolForKey(payload, "notifications_updated"))
        return done(NoData);
    // Added before the refresh, so that the model has it without waiting for the server.
    if (notification)
        NotificationsModel::sharedModel().addNotification(*notification);
    // The model's completion carries no result, so NewData is reported even if the refresh has
    // failed.
    NotificationsModel::sharedModel().refreshNotifications([done] { done(NewData); });
}

static void dismiss(const NotificationRecord &notification, const PushNotificationAndFetchHandler::Completion &done)
{
    NotificationsModel &model = NotificationsModel::sharedModel();
    // The deletion is given just an identifier, so the model gets the full record first, in case
    // this push is the first it hears of it.
    model.addNotification(notification);
    model.deleteNotifications({notification.identifier}, [=] {
        // Tracks the copy from the push, so the relevance follows the mark that the payload
        // carried, not the model's.
        NotificationsTracking::trackDeletion(notification, NotificationsTracking::Origin::Push);
        done(NoData);
    });
}

void NotificationsPushNotificationHandler::handleForegroundNotification(const DeliveredNotification &notification)
{
    updateNotificationsModel(notification.payload, [](UIBackgroundFetchResult) {});
}

void NotificationsPushNotificationHandler::handleInactiveNotification(const DeliveredNotification &delivered)
{
    const auto notification = notificationFromRemotePushNotificationPayload(delivered.payload);
    // Opening applies to a tap on the notification itself. A chosen button has an action and is
    // left to the background handler.
    if (!notification || !delivered.action.isEmpty())
        return;
    NotificationsModel &model = NotificationsModel::sharedModel();
    model.addNotification(*notification);
    // Marked before the refresh is requested, because a download contains the marks that were sent
    // before it.
    model.markNotificationsAsActedUpon({notification->identifier});
    model.refreshNotifications();
    NotificationActionRouter::shared().handleNotification(*notification);
    NotificationsTracking::trackAction(*notification, NotificationsTracking::Origin::Push);
}

void NotificationsPushNotificationHandler::handleBackgroundNotification(const DeliveredNotification &delivered,
                                                                        const Completion &done)
{
    if (delivered.action.isEmpty())
        return updateNotificationsModel(delivered.payload, done);
    const auto notification = notificationFromRemotePushNotificationPayload(delivered.payload);
    // Every branch has to call done. For example, "dismiss" with a notification deletes it, any
    // other action with one reports Failed, and a payload without one reports NoData.
    if (!notification)
        done(NoData);
    else if (delivered.action == dismissActionIdentifier)
        dismiss(*notification, done);
    else
        done(Failed);
}

void NotificationsPushNotificationHandler::handleBackgroundFetch(const Completion &done)
{
    NotificationsModel::sharedModel().refreshNotifications([done] { done(NewData); });
}
