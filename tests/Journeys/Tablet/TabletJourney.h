/*
 * Holds the steps that tablet tests share: the account menu, a search by city and the wait for a
 * property's page. A search passes from chooseCity to startSearch and on to waitForAllResults,
 * while searchFor does all three. The steps drive the visible screen, so the application must be
 * launched first.
 */
#pragma once

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Journeys/Account/AccountJourney.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Navigation/StartSearch.h"

// A journey on a tablet, which starts in portrait.
class TabletJourney : public AccountJourney
{
protected:
    // Runs before the body of a test, so the tablet is chosen before launch().
    TabletJourney() { useTablet(); }

    void openFromAccountMenu(const QString &entry)
    {
        driver.tap(button(translatedStringForTag("tablet_menu_account")));
        driver.settle();
        driver.tap(entry);
        driver.settle();
    }

    // Leaves the check-in calendar open.
    void chooseCity(const QString &city = "Lisbon")
    {
        driver.tap(button(translatedStringForTag("ios_search_box_enter_dest_hotel_name")));
        // Suggestions need the list of cities, so typing waits until it has loaded.
        driver.waitUntil([] { return KnownCities::instance().isLoaded(); });
        // Leaves the last two letters out, so that "Lisbon" is typed as "Lisb" and the popover has
        // to complete it.
        driver.type(city.chopped(2));
        driver.waitFor({QAccessible::ListItem, city});
        screenshot("destination popover");
        driver.tap({QAccessible::ListItem, city});
    }
    void startSearch(const QString &city = "Lisbon")
    {
        chooseCity(city);
        // Closes the calendar that chooseCity leaves open, which keeps the dates as they were.
        driver.tap(button("Cancel"));
        RZUI::shared().startSearch()->actionSearch();
    }
    void searchLisbon() { searchFor("Lisbon"); }
    void searchFor(const QString &city)
    {
        startSearch(city);
        waitForAllResults();
    }
    void waitForAllResults()
    {
        driver.waitFor(button(translatedStringForTag("map_options")));
        // The map button can appear before the results are complete, so the store is asked as
        // well.
        driver.waitUntil([] { return !HotelResults::instance().isLoading(); });
        driver.wait(1);
        driver.settle();
    }
    void waitForPropertyPage()
    {
        // Waits for the loading text to go, then gives the page half a second more before it
        // settles.
        driver.waitUntil([this] { return !driver.sees("Loading photos and prices"); });
        driver.wait(0.5);
        driver.settle();
    }
    // By the property's name in the conversation of a reservation there.
    void openPropertyOfConversation(const Hotel &hotel, const QString &email)
    {
        const QString number =
            control("addReservation", {{"email", email}, {"hotel_id", hotel.hotel_id}})["bn"].toString();
        ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), MessageThreadRoute{number}));
        driver.waitFor(button(hotel.localizedName())).tap();
        waitForPropertyPage();
        // Compares identifiers, since the page may hold another object for the same property.
        EXPECT_EQ(Resvana::currentResvana()->hotel()->hotel_id, hotel.hotel_id);
    }
};
