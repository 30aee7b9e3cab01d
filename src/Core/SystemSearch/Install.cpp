/*
 * Registers, in the services phase of the launch, a handler that empties the search index when an
 * account session ends.
 */
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Lifecycle.h"
#include "Core/SystemSearch/RZSpotlightSearchApi.h"

void installCoreSystemSearch(Lifecycle &app)
{
    app.on(LaunchPhase::Services,
           [&app] { app.keep(AccountSession::onEnd([](AccountSession::End) { RZSpotlightSearchApi::removeAll(); })); });
}
