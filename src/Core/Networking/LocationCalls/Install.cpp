/*
 * Plugs in RemoteLocationsSource as the app's MissingLocationsSource during the PlugIn launch
 * phase.
 */
#include "Core/Networking/LocationCalls/RemoteLocationsSource.h"
#include "Core/Support/Lifecycle.h"
#include "Platform/Foundation/PluggedIn.h"

void installCoreLocationCalls(Lifecycle &app)
{
    app.on(LaunchPhase::PlugIn,
           [] { PluggedIn<MissingLocationsSource>::set(std::make_shared<RemoteLocationsSource>()); });
}
