/*
 * Adds the handler of reservation updates to the push notification manager once the launch reaches
 * its Connect phase, not during this call.
 */
#include "Core/Notifications/Dispatch/PushNotificationAndFetchManager.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Trips/ResvanasCloudUpdateHandler.h"

void installCoreTrips(Lifecycle &app)
{
    app.on(LaunchPhase::Connect, [] {
        PushNotificationAndFetchManager::sharedManager().addHandler(std::make_shared<ResvanasCloudUpdateHandler>());
    });
}
