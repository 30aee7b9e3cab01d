#include "Core/Tracking/RZDestinationDiscoveryTracking.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Storage/UserDefaults.h"

static const QString overrideKey = QStringLiteral("DestinationDiscoveryOverridesWhiteList");

bool RZDestinationDiscoveryTracking::shouldDisplayTemperatureSettings()
{
    return trackVariant("ios_explore_screen_search_iphone") != 0;
}

bool RZDestinationDiscoveryTracking::overridesWhiteListUsers()
{
    return UserDefaults::standard()->object(overrideKey).toBool();
}

void RZDestinationDiscoveryTracking::setOverrideWhiteListUsers(bool overrides)
{
    UserDefaults::standard()->set(overrideKey, overrides);
}
