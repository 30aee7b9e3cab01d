/*
 * Wires push handling into the application's life cycle. The Connect phase gives the shared
 * manager its core handlers. The Refresh phase starts it, because start() passes on the categories
 * collected so far, and then sets up a repeating background fetch and an observer that uploads the
 * device token again. A change of language only has the categories registered anew.
 */
#include "Core/Notifications/Dispatch/Handlers/ForegroundBadgeNumberSettingHandler.h"
#include "Core/Notifications/Dispatch/Handlers/LocalPushNotificationCancellationHandler.h"
#include "Core/Notifications/Dispatch/Handlers/PushNotificationAnalyticsHandler.h"
#include "Core/Notifications/Dispatch/Handlers/RemotePushNotificationReceiptHandler.h"
#include "Core/Notifications/Dispatch/PushNotificationAndFetchManager.h"
#include "Core/Notifications/Dispatch/PushNotificationsAndFetchConfiguration.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/Lifecycle.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"

static void addParameterlessHandlers()
{
    PushNotificationAndFetchManager &manager = PushNotificationAndFetchManager::sharedManager();
    manager.addHandler(std::make_shared<RemotePushNotificationReceiptHandler>());
    manager.addHandler(std::make_shared<LocalPushNotificationCancellationHandler>());
    manager.addHandler(std::make_shared<PushNotificationAnalyticsHandler>());
    manager.addHandler(std::make_shared<ForegroundBadgeNumberSettingHandler>());
}

// Features add their handlers and categories in LaunchPhase::Connect.
void installCoreNotificationDispatch(Lifecycle &app)
{
    app.on(LaunchPhase::Connect, addParameterlessHandlers);
    app.on(LaunchPhase::Refresh, [&app] {
        PushNotificationAndFetchManager::sharedManager().start();
        constexpr double backgroundFetchInterval = 86400;
        app.keep(Clock::every(backgroundFetchInterval, [] {
            PushNotificationAndFetchManager::sharedManager().executeHandlersForBackgroundFetch();
        }));
        app.keep(NotificationCenter::observe(UserProfileChangedNotification, [](const Notification &notice) {
            // Signing in or out changes the user whose pushes the device may show, so the server
            // has to learn of the new pairing. Other profile changes leave it as it is.
            const UserProfileChange change(notice.info);
            if (change.hasSignedIn() || change.hasSignedOut())
                PushNotificationsAndFetchConfiguration::uploadDeviceToken();
        }));
    });
    // The categories come from callbacks, so calling them again rebuilds them.
    app.on(AppEvent::LanguageChanged, [] { PushNotificationAndFetchManager::sharedManager().registerCategories(); });
}
