#pragma once

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Journeys/Account/AccountJourney.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/StartSearch.h"

// A journey on a tablet, which starts in portrait.
class TabletJourney : public AccountJourney
{
protected:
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
        driver.waitUntil([] { return KnownCities::instance().isLoaded(); });
        driver.type(city.chopped(2));
        driver.waitFor({QAccessible::ListItem, city});
        screenshot("destination popover");
        driver.tap({QAccessible::ListItem, city});
    }
    void startSearch(const QString &city = "Lisbon")
    {
        chooseCity(city);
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
        driver.waitUntil([] { return !HotelResults::instance().isLoading(); });
        driver.wait(1);
        driver.settle();
    }
    void waitForPropertyPage()
    {
        driver.waitUntil([this] { return !driver.sees("Loading photos and prices"); });
        driver.wait(0.5);
        driver.settle();
    }
};
