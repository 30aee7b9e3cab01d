/*
 * Adds the messaging push handler and its notification categories when the device's variant is 1.
 * It tries at the connect phase and again whenever experiments are refreshed.
 */
#include "Core/Messaging/Pushes/P2GPushNotificationHandler.h"
#include "Core/Messaging/Pushes/P2GUserNotificationCategoryProvider.h"
#include "Core/Notifications/Dispatch/PushNotificationAndFetchManager.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

// Returns whether messaging has just been switched on.
static bool addHandlerIfEnabled()
{
    PushNotificationAndFetchManager &manager = PushNotificationAndFetchManager::sharedManager();
    // The variant is tested first, so other variants never ask for the shared handler. If
    // addHandler() returns false, the categories aren't added either.
    if (trackVariant(tagForDevice("pb_enable_p2g")) != 1
        || !manager.addHandler(P2GPushNotificationHandler::sharedHandler()))
        return false;
    manager.addCategories(P2GUserNotificationCategoryProvider::userNotificationCategories);
    return true;
}

void installCoreMessagingPushes(Lifecycle &app)
{
    app.on(LaunchPhase::Connect, addHandlerIfEnabled);
    // The first launch starts without experiments.
    app.on(AppEvent::ExperimentsRefreshed, [] {
        // Registers the categories only if this call has added them, so later refreshes don't
        // repeat it.
        if (addHandlerIfEnabled())
            PushNotificationAndFetchManager::sharedManager().registerCategories();
    });
}
