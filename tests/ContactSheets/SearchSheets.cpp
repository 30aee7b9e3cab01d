/*
 * Makes the sheet of a search, from the start screen over destination and dates to the results and
 * their filter, and on a phone also the sorting and the map. The order matters, because the visits
 * share the current reservation.
 */
#include "ContactSheets/ScreenTour.h"
#include "Core/DataModel/Locations/City.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/Navigation/Routes/SearchRoutes.h"

using SearchSheets = ScreenTour;

TEST_F(SearchSheets, Searching)
{
    launchInChosenLanguage();
    // Opens nothing, so the picture shows what the launch leaves.
    visit("Start", [] {});
    visit("Destinations", DestinationPickerRoute{});
    visit("Destinations, typing", DestinationPickerRoute{"par"});
    visit("Destinations, none", DestinationPickerRoute{"zzzzz"});
    visit("Dates", [this] { tap("check_in_date"_tag); });

    // Comes after the picture of the dates and before the first search, which uses the current
    // dates.
    stay().setCheckin(Calendar::today().addDays(30));
    visit("Results", [this] { search("Paris"); });
    visit("Landing page", LandingPageRoute{stay().destination()});
    // Searches again, because the previous visit ended on the home page.
    visit("Filter", [this] {
        search("Paris");
        tap("filter"_tag);
    });
    if (Device::isTablet()) // which shows the map beside the list
        return;
    visit("Sort", [this] {
        search("Paris");
        tap("sort"_tag);
    });
    visit("Results map", [this] {
        search("Paris");
        tap("show_on_map"_tag);
    });
}
