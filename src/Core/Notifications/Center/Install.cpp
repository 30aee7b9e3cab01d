/*
 * Connects the notification centre to the application's lifecycle: the connect phase starts its
 * objects and registers its push category and handler, and later events retry a failed download or
 * clear a tablet's badge.
 */
#include "Core/Notifications/Center/ApplicationIconBadgeUpdater.h"
#include "Core/Notifications/Center/NotificationCenterExperimentManager.h"
#include "Core/Notifications/Center/NotificationsModel.h"
#include "Core/Notifications/Center/NotificationsPushNotificationHandler.h"
#include "Core/Notifications/Dispatch/PushNotificationAndFetchManager.h"
#include "Core/Support/Lifecycle.h"
#include "Platform/Foundation/Device.h"

void installCoreNotificationsCenter(Lifecycle &app)
{
    // Not before the account is restored: a model that starts signed out removes the account's notifications.
    app.on(LaunchPhase::Connect, [&app] {
        // Goes first because it may switch the experiment off for a signed-out user; the badge
        // updater then reads the corrected state.
        NotificationCenterExperimentManager::sharedManager().start();
        ApplicationIconBadgeUpdater::sharedUpdater().start();
        PushNotificationAndFetchManager &manager = PushNotificationAndFetchManager::sharedManager();
        manager.addCategories([] { return std::vector{notificationsUserNotificationCategory()}; });
        manager.addHandler(std::make_shared<NotificationsPushNotificationHandler>());
        // Until there is a response, the notification centre stays switched off.
        for (const AppEvent event : {AppEvent::ConnectionChanged, AppEvent::DidBecomeActive}) {
            app.on(event, [] {
                // The flag is set by a failed download and cleared by the next successful one, so
                // these events cause no request while all is well.
                if (NotificationsModel::sharedModel().hasFailedToLoad())
                    NotificationsModel::sharedModel().refreshNotifications();
            });
        }
    });
    app.on(AppEvent::DidBecomeActive, [] {
        // Only the icon is reset. The models keep their counts, so the next badge update shows a
        // number again.
        if (Device::isTablet())
            UserNotifications::shared().setApplicationIconBadgeNumber(0);
    });
}
