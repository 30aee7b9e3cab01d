/*
 * Ties the recent searches to the app's lifecycle: creating the instance subscribes it to account
 * changes, and later launch and foreground events request unforced updates.
 */
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "Core/Support/Lifecycle.h"

void installCoreRecentSearches(Lifecycle &app)
{
    const auto update = [] { RecentSearchesCloud::instance()->updateSearches(false); };
    app.on(LaunchPhase::Stores, [] { RecentSearchesCloud::instance(); });
    app.on(LaunchPhase::Refresh, update);
    app.on(AppEvent::WillEnterForeground, update);
    // The server names the destinations.
    app.on(AppEvent::LanguageChanged, [] { RecentSearchesCloud::instance()->updateTexts(); });
}
