/*
 * Gives map and list journeys a common start: a search for Lisbon typed into the form, ending on
 * the loaded results.
 */
#pragma once

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Journeys/Account/AccountJourney.h"

// A journey that goes from the phone's start screen to the results.
class ResultsJourney : public AccountJourney
{
protected:
    void searchLisbon()
    {
        driver.tap(button(translatedStringForTag("ios_search_box_enter_dest_hotel_name")));
        // Typing starts only once the known cities are loaded, so that "Lisb" can be matched.
        driver.waitUntil([] { return KnownCities::instance().isLoaded(); });
        driver.find(field()).type("Lisb");
        driver.waitFor("Lisbon");
        driver.settle();
        driver.tap("Lisbon");
        driver.tap(button(translatedStringForTag("select_these_days")));
        driver.wait(1.1);
        const HotelResults &results = HotelResults::instance();
        driver.waitUntil([&] { return results.totalHotelsCount() > 0; });
        driver.settle();
        // The button's text contains the count, which therefore has to be read after loading has
        // settled.
        driver.tap(pluralizedStringForTag("ios_show_number_of_properties", results.totalHotelsCount()));
        driver.waitFor(button("Sort"));
    }
};
