/*
 * Turns moments in the life of the results list into analytics: log events, experiment goals and
 * stages, and screen reports. The functions keep no state of their own. Several read the shared
 * results, and opening a property also writes to the tracking parameters of the current Resvana,
 * so call them while both still hold the search to be reported. The last function feeds the
 * system's search instead of analytics.
 */
#include "iPhoneUI/ViewControllers/Results/List/ResultsListTracking.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Search/BusinessFunnel.h"
#include "Core/DataModel/Search/RZResvanaSearchSettings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/SystemSearch/RZSpotlightSearchApi.h"
#include "Core/Tracking/Attribution/DeepLinkingAnalytic.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/Funnel/RZUFFunnelTrafficTracking.h"
#include "Core/Tracking/Funnel/ResvanaAnalytics.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Calendar.h"
#include "iPhoneUI/ViewControllers/Results/List/RZHotelTableViewCounter.h"

void trackResultsLoaded()
{
    const HotelResults &results = HotelResults::instance();
    const RZSearchOptions &search = orEmpty(results.searchOptions());
    if (ApplicationServices::shared().modestMode())
        EventLog::skrell("roaming_setting_sr_not_loading_image");
    trackExposure(tagForDevice("sr_show_deals_inline"));
    trackExposure("et_aa_ios_sr_screen");
    trackPredefinedGoal("search_results_landing");
    if (results.totalHotelsCount() == 0)
        trackPredefinedGoal("sr_no_results");
    if (search.isAroundCurrentLocationSearch())
        trackStage(1, "ios_default_sort_distance_around_me_iphone");
    // The check for an empty list is needed before front(). Only the first primary result decides
    // whether the searched hotel counts as sold out.
    if (search.isHotelSearch() && !results.primaryRelevant().empty())
        EventLog::skrell("hotel_search_is_soldout", {{"soldout", bool(results.primaryRelevant().front()->soldout)}});
    // On 15 May, a check-in on 14 May counts as last night, but only while booking after midnight
    // is available. The event below is then sent if there is at most one primary result.
    const bool isForLastNight = isResvanaAfterMidnightAvailable() && search.checkin() == Calendar::today().addDays(-1);
    if (isForLastNight && results.primaryRelevant().size() <= 1)
        EventLog::skrell("resvana_after_midnight_results",
                         {{"searchOptions", search.toDictionary()}, {"now", Calendar::now()}});
    RZUFFunnelTrafficTracking::trackUserArriveToSearchResultsPage(search);
}

void trackResultsSeen()
{
    GoogleAnalyticsHelper::trackScreen("Hotel Search Results List");
    GoogleAnalyticsHelper::trackEvent("List", "Search Type");
}

Subscriptions trackBackgroundAndForeground()
{
    // The observations last as long as the returned object, so the caller must keep it for as long
    // as it wants these events.
    Subscriptions observations;
    observations.on(UIApplicationDidEnterBackgroundNotification, [] { EventLog::skrell("sr_didEnterBackground"); });
    observations.on(UIApplicationWillEnterForegroundNotification, [] { EventLog::skrell("sr_willEnterForeground"); });
    return observations;
}

void trackHotelTableViewCounter(const RZHotelTableViewCounter &counter)
{
    // The count starts at 0 and only grows, so 0 means that no progress was recorded in this sort
    // order, and nothing is sent.
    if (counter.maxCount() > 0) {
        GoogleAnalyticsHelper::trackEvent("Scroll", "Search Results List Scroll", sortOptionToText(counter.sortOrder()),
                                          counter.maxCount());
    }
}

void trackHotelTapped(bool isFilteredByName)
{
    trackBusinessFunnelStep("bbse_aa_hotel", orEmpty(HotelResults::instance().searchOptions()));
    GoogleAnalyticsHelper::trackEvent("Tap on Card", "Property Card");
    EventLog::skrell("hotel_opened", {{"filtered_by_name", int(isFilteredByName)}});
}

void trackHotelChosenFromList(const Hotel &hotel)
{
    const HotelResults &results = HotelResults::instance();
    const Hotels all = results.allRelevant();
    // Compares addresses, not contents: the hotel must be the very object that the results hold.
    // An equal copy, or a hotel that is no longer among the relevant ones, gets the index -1.
    const auto place = std::ranges::find(all, &hotel, &std::shared_ptr<Hotel>::get);
    const int index = place == all.end() ? -1 : int(place - all.begin());
    Resvana::currentResvana()->trackingParameters.hotelIndex = index;
    trackPredefinedGoal("clicked_hotel_in_searchresult_list");
    if (orEmpty(results.searchOptions()).isHotelSearch()) {
        // Relies on the primary results coming first in the list of all relevant ones. With three
        // of them, index 2 is primary and index 3 is not; neither is a hotel that wasn't found.
        const bool isPrimary = index >= 0 && size_t(index) < results.primaryRelevant().size();
        EventLog::skrell("hotel_search_user_viewed_primary_hotel", {{"primary_hotel", isPrimary}});
    }
}

void trackHotelOpened(const Hotel &hotel)
{
    // Comes first because it stores the hotel's index in the current Resvana, from which
    // trackHotelView then builds its event.
    trackHotelChosenFromList(hotel);
    trackHotelView(hotel, "list");
}

void trackHotelView(const Hotel &hotel, const QString &selectedVia)
{
    const bool isHotelSearch = orEmpty(HotelResults::instance().searchOptions()).isHotelSearch();
    Resvana &stay = *Resvana::currentResvana();
    RZResvanaTrackingParameters &parameters = stay.trackingParameters;
    // In a search for a hotel, the given origin is replaced, so "list" and "map" are recorded for
    // other searches only. Both this and the count must be updated before the event below, which
    // is built from the same stay.
    parameters.hotelSelectedVia = isHotelSearch ? "hotel search" : selectedVia;
    ++parameters.seenHotels;
    EventLog::skrell("hotel_view",
                     DeepLinkingAnalytic::dictionaryByAppendingParameters(trackingParametersForHotel(stay, hotel)));
}

void trackHotelSaveTapped()
{
    trackCustomGoal(5, "ios_uf_sr_peek_pop_iphone");
    trackCustomGoal(5, "ios_uf_sr_peek_pop_tutorial_iphone");
}

void trackNameFilter(const QString &name)
{
    // An empty name means that the filter was cleared. Both functions need the same signature,
    // because the conditional has to yield a single function pointer.
    std::invoke(name.isEmpty() ? trackHotelFilterRemoved : trackHotelFilterApplied, "Filter by Hotel Name", name);
}

void trackNameFilterEditing(bool begins, const QString &name)
{
    if (begins) {
        EventLog::skrell("hotel_name_filter_used");
        EventLog::skrell("hotel_name_filter_start_edit");
    } else {
        // Sent as 1 if a name is left in the field when editing ends, and as 0 if it is empty.
        EventLog::skrell("hotel_name_filter_end_edit", {{"search_phrase_not_empty", int(!name.isEmpty())}});
    }
}

void trackSignIn()
{
    trackPredefinedGoal("customer_logged_in_in_search_result");
}

void trackMatchedPreferencesCard(const QString &event)
{
    GoogleAnalyticsHelper::trackEvent("Sort By Matched Preferences", "Search Assistant", event);
}

void indexCurrentHotelResults()
{
    if (!RZSpotlightSearchApi::enabled())
        return;
    const HotelResults &results = HotelResults::instance();
    const auto destination = Resvana::currentResvana()->destination();
    // For a search around the user, the nearest location from the results is indexed in place of
    // the destination. A missing destination doesn't count as the current location and is passed
    // on as it is.
    RZSpotlightSearchApi::indexUFI(orEmpty(destination).isCurrentLocation() ? results.nearestLocation() : destination,
                                   orEmpty(results.searchOptions()));
}
