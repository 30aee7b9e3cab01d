/*
 * Decides from experiment variants whether features are on and reports the steps through the city
 * pages. Asking for a feature goes through trackVariant and so can count as an exposure. Both tags
 * end in "_iphone", so on a tablet the features are off and the steps aren't reported.
 */
#include "Core/Tracking/RZDestinationDiscoveryTracking.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Storage/UserDefaults.h"

// Shared by the variant and the stages, which must use the same tag to count for the same
// experiment.
static constexpr std::string_view cityPagesExperiment = "destination_discovery_city_pages_iphone";
static const QString overrideKey = QStringLiteral("DestinationDiscoveryOverridesWhiteList");

bool RZDestinationDiscoveryTracking::hasExploreSearch()
{
    return trackVariant("ios_explore_screen_search_iphone") != 0;
}

bool RZDestinationDiscoveryTracking::hasCityPages()
{
    return trackVariant(cityPagesExperiment) != 0;
}

void RZDestinationDiscoveryTracking::trackCityPageOpened()
{
    trackStage(1, cityPagesExperiment);
}

void RZDestinationDiscoveryTracking::trackCityPageLeftForProperties()
{
    trackStage(2, cityPagesExperiment);
}

bool RZDestinationDiscoveryTracking::shouldDisplayTemperatureSettings()
{
    return hasExploreSearch();
}

bool RZDestinationDiscoveryTracking::overridesWhiteListUsers()
{
    // False if nothing was stored.
    return UserDefaults::standard()->object(overrideKey).toBool();
}

void RZDestinationDiscoveryTracking::setOverrideWhiteListUsers(bool overrides)
{
    UserDefaults::standard()->set(overrideKey, overrides);
}
