#include "iPhoneUI/ViewControllers/Destinations/DestinationAnalytics.h"

#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

namespace {

struct ScopeNames
{
    const char *category;
    const char *label; // followed by the row number
    int firstRow;
    const char *experiment;
};

const ScopeNames &namesOf(DestinationScope scope)
{
    static constexpr ScopeNames names[]{
        {"Disambiguation_AroundMe", "AroundMe", 0, "aa_disambiguation_around_me_tap"},
        {"Disambiguation_Recents", "Recent", 1, "aa_disambiguation_recent_tap"},
        {"Disambiguation_Popular", "Popular", 1, "aa_disambiguation_popular_tap"},
    };
    return names[int(scope)];
}

} // namespace

void trackDestinationScreen()
{
    GoogleAnalyticsHelper::trackScreen("Destination Search View");
}

void trackScopeTap(DestinationScope scope)
{
    GoogleAnalyticsHelper::trackEvent("Tap", namesOf(scope).category);
}

void trackRowTap(DestinationScope scope, int row)
{
    const ScopeNames &names = namesOf(scope);
    const bool isCurrentLocation = scope == DestinationScope::AroundMe && row == 0;
    GoogleAnalyticsHelper::trackEvent("Tap", names.category,
                                      isCurrentLocation ? QString("AroundCurrentLocation")
                                                        : names.label + QString::number(row + names.firstRow));
    RZFlatExperimentsController::sharedController().trackVariantByDeviceType(names.experiment);
}

void trackSuggestionTap(int row)
{
    GoogleAnalyticsHelper::trackEvent("Tap", "Disambiguation_Search", "Search" + QString::number(row + 1));
    RZFlatExperimentsController::sharedController().trackVariantByDeviceType("aa_disambiguation_search_result_tap");
}

void trackTotalRecents(int count)
{
    GoogleAnalyticsHelper::trackEvent("Total_Recents", "Disambiguation_Recents", QString::number(count));
}

void trackTotalSuggestions(int count)
{
    GoogleAnalyticsHelper::trackEvent("Disambiguation_Search", "Total_Suggestions", QString::number(count));
}

void trackClearHistory()
{
    EventLog::skrell("clear_search_history", {{"from", "disambiguation"}});
    GoogleAnalyticsHelper::trackEvent("clear_search_history", "disambiguation_view_events");
}
