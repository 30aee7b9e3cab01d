/*
 * Reports the search form's activity to two analytics channels, GoogleAnalyticsHelper and
 * EventLog. The track functions send events at once, while the two data functions only build maps
 * and leave the sending to their caller. Event names and categories are sent verbatim, so renaming
 * one starts a separate series in the reports.
 */
#include "iPhoneUI/ViewControllers/Search/SearchTracking.h"

#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/DataModel/Search/BusinessFunnel.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Tracking/Attribution/DeepLinkingAnalytic.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/Funnel/ResvanaAnalytics.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"

// Sends the guest counts twice over: one event per number, then two events that carry the whole
// combination as one text.
static void trackGuests(const RZGuestInfo &guests)
{
    const int rooms = guests.roomsCount(), adults = guests.adultsCount(), children = guests.childrenCount();
    const QString category = "Group Search- Individual Settings";
    GoogleAnalyticsHelper::trackEvent("Rooms", category, "Rooms#", rooms);
    GoogleAnalyticsHelper::trackEvent("Adults", category, "Adults#", adults);
    GoogleAnalyticsHelper::trackEvent("Childrens", category, "Childrens#", children);
    constexpr int guestsDimension = 7;
    // Each arg() fills the lowest marker left, so the calls must keep this order. One room, two
    // adults and no children give "rooms:1 adults:2 children:0".
    const QString all = QString("rooms:%1 adults:%2 children:%3").arg(rooms).arg(adults).arg(children);
    GoogleAnalyticsHelper::trackEvent("Group settings", "Group Search - Combined Settings", all, {},
                                      {{guestsDimension, all}});
    GoogleAnalyticsHelper::trackEvent("Group search", "GroupSearch", all, {}, {{guestsDimension, all}});
}

void trackSearchPress(const Resvana &stay)
{
    trackBusinessFunnelStep("bbse_aa_search", *stay.searchOptions());
    trackGuests(stay.searchOptions()->guestInfo());
}

void trackSearchStart(const Resvana &stay)
{
    const QString category = "Search Type";
    // orEmpty() stands in for a missing destination, so a stay without one is still reported, as a
    // city search or otherwise by what the empty location answers.
    const Location &destination = orEmpty(stay.destination());
    if (destination.isCurrentLocation())
        GoogleAnalyticsHelper::trackEvent("Around current location", category);
    else
        GoogleAnalyticsHelper::trackEvent("City Search", category, destination.string());
    // The label stays empty here and the number goes in as the event's value.
    GoogleAnalyticsHelper::trackEvent("Book window", category, {}, stay.searchOptions()->bookWindow());
    GoogleAnalyticsHelper::trackEvent("Lenght of Stay", category, {}, stay.numberOfNights());
}

// Takes the stay as mutable because it also records on it how this search was started.
void trackSearchDetails(Resvana &stay)
{
    const bool isAroundHere = stay.searchOptions()->isAroundCurrentLocationSearch();
    EventLog::skrell(isAroundHere ? "show_hotels_in_current_location" : "show_hotels");
    stay.trackingParameters.currentLocationSearch = isAroundHere;
    stay.trackingParameters.searchViaMap = false;
    // Comes after the flags are written, so trackingParametersForSearch() gets a stay that
    // describes this search and not the one before.
    EventLog::skrell("search", DeepLinkingAnalytic::dictionaryByAppendingParameters(trackingParametersForSearch(stay)));
}

void trackDestination(const Location &destination)
{
    // Doesn't return: the current location also sends the "destination_set" event below, and a
    // hotel sends "search_hotel" on top of it.
    if (destination.isCurrentLocation()) {
        const QString event = "chose_around_me_from_disambiguation";
        GoogleAnalyticsHelper::trackEvent(event, "Search", event, 1);
        EventLog::skrell("arround_current_location_selected");
    }
    EventLog::skrell("destination_set", {{"destination name", destination.string()}});
    if (destination.locationType() == LocationType::Hotel)
        EventLog::skrell("search_hotel", {{"hotel name", destination.string()}});
}

// The limits are worked out at the moment of the call, from today's date and the stay, so build
// the map when it is needed instead of keeping it.
QVariantMap calendarSkrellData(const Resvana &stay)
{
    return {
        {"resvana", 1},
        {"checkin", stay.checkin()},
        {"checkout", stay.checkout()},
        {"minCheckin", Calendar::today()},
        {"maxCheckin", maxCheckinDate()},
        {"minCheckout", minCheckoutDate(stay)},
        {"maxCheckout", maxCheckoutDate(stay)},
    };
}

// Both keys are present even without a destination; they then hold the values of the empty
// location.
QVariantMap destinationSkrellData(const Resvana &stay)
{
    const Location &destination = orEmpty(stay.destination());
    return {{"destination_id", destination.ID()}, {"destination_name", destination.string()}};
}
