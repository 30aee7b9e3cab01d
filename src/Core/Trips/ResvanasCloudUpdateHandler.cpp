/*
 * Stores the reservation named in an open-confirmation push, so that it is there when the push is
 * opened. Both handlers lead to one function, which checks the kind of push, its number and PIN,
 * and whether the store already has the reservation, before it asks the store to add it. In the
 * background the fetch result goes to `done`; in the foreground it is dropped.
 */
#include "Core/Trips/ResvanasCloudUpdateHandler.h"

#include "Core/Notifications/Center/NotificationsParsing.h"
#include "Core/Notifications/Center/NotificationsTracking.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Trips/ResvanaImport.h"

using enum UIBackgroundFetchResult;

static void importResvanaIfNeeded(const QVariantMap &payload, const PushNotificationAndFetchHandler::Completion &done)
{
    const auto notification = NotificationsParsing::notificationFromRemotePushNotificationPayload(payload);
    if (!notification || !isOpenConfirmationNotification(*notification))
        return done(NoData);
    const QString number = notification->resvanaIdentifier(), pin = notification->pincode();
    // If both are missing, just the identifier is reported.
    if (number.isEmpty() || pin.isEmpty()) {
        NotificationsTracking::trackError(number.isEmpty() ? "Resvana identifier missing in received notification"
                                                           : "Pincode missing in received notification");
        return done(Failed);
    }
    AggregateResvanaCloud &store = *AggregateResvanaCloud::instance();
    if (store.storedResvanaWithIdentifier(number))
        return done(NoData);
    // Copies `number` and `done`, because the answer can come after this function has returned and
    // its references are gone.
    store.addResvana(number, pin, [=](const auto &, const Error &error) {
        if (error)
            ResvanaImport::trackFailure(number, error, "Notification Center background fetch");
        done(error ? Failed : NewData);
    });
}

void ResvanasCloudUpdateHandler::handleForegroundNotification(const DeliveredNotification &notification)
{
    importResvanaIfNeeded(notification.payload, [](UIBackgroundFetchResult) {});
}

void ResvanasCloudUpdateHandler::handleBackgroundNotification(const DeliveredNotification &notification,
                                                              const Completion &done)
{
    if (notification.action.isEmpty())
        importResvanaIfNeeded(notification.payload, done);
    else
        done(NoData);
}
