/*
 * On devices other than tablets, creates the shared RZGeoFenceManager at launch, so that its
 * region monitor exists from then on.
 */
#include "Core/Notifications/Geofences/RZGeoFenceManager.h"
#include "Core/Support/Lifecycle.h"
#include "Platform/Foundation/Device.h"

void installCoreGeofences(Lifecycle &app)
{
    // Watches the fences of earlier runs.
    app.on(LaunchPhase::Connect, [] {
        if (!Device::isTablet())
            RZGeoFenceManager::sharedManager();
    });
}
