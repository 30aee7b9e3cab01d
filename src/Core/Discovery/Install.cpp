#include "Core/Discovery/DestinationFavorites.h"
#include "Core/Discovery/SeenContent.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Lifecycle.h"

void installCoreDiscovery(Lifecycle &app)
{
    // It must exist when a session ends, to remove that user's list from the device.
    app.on(LaunchPhase::Stores, [] { DestinationFavorites::instance(); });
    app.on(LaunchPhase::Stores, [&app] { app.keep(AccountSession::onEnd([](auto) { SeenContent::removeAll(); })); });
    app.on(AppEvent::LanguageChanged, [] { DestinationFavorites::instance()->load(); });
}
