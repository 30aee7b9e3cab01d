#include "Core/Discovery/DestinationFavorites.h"
#include "Core/Support/Lifecycle.h"

void installCoreDiscovery(Lifecycle &app)
{
    // It must exist when a session ends, to remove that user's list from the device.
    app.on(LaunchPhase::Stores, [] { DestinationFavorites::instance(); });
    app.on(AppEvent::LanguageChanged, [] { DestinationFavorites::instance()->load(); });
}
