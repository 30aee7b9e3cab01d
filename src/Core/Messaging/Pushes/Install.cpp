#include "Core/Messaging/Pushes/P2GPushNotificationHandler.h"
#include "Core/Messaging/Pushes/P2GUserNotificationCategoryProvider.h"
#include "Core/Notifications/Dispatch/PushNotificationAndFetchManager.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

void installCoreMessagingPushes(Lifecycle &app)
{
    app.on(LaunchPhase::Connect, [] {
        if (trackVariant(tagForDevice("pb_enable_p2g")) != 1)
            return;
        PushNotificationAndFetchManager &manager = PushNotificationAndFetchManager::sharedManager();
        manager.addCategories(P2GUserNotificationCategoryProvider::userNotificationCategories);
        manager.addHandler(P2GPushNotificationHandler::sharedHandler());
    });
}
