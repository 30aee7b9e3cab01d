/*
 * Gives property tests a shared start: a fixed day, a search by typed city, and helpers for dates
 * and scrolling. Waits rest on the state of the result store, followed by settling the screen, so
 * that the next tap meets a finished layout.
 */
#pragma once

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Journeys/Account/AccountJourney.h"

// For journeys that start from the phone's results for Salzburg.
class PropertyJourney : public AccountJourney
{
protected:
    // A fixed day keeps the January 2027 dates in the tests ahead of today.
    PropertyJourney() { setToday({2026, 12, 30}); }

    // Returns the first result.
    std::shared_ptr<Hotel> searchSalzburg() { return searchFor("Salzburg"); }

    std::shared_ptr<Hotel> searchFor(const QString &city)
    {
        driver.tap(button(translatedStringForTag("ios_search_box_enter_dest_hotel_name")));
        // Leaves out the last two letters, "Salzbu" for "Salzburg", so that seeing the full name
        // means a suggestion has appeared.
        driver.find(field()).type(city.chopped(2));
        driver.waitUntil([&] { return driver.sees(city); });
        driver.settle();
        driver.tap(city);
        driver.press(Qt::Key_Escape); // closes the calendar
        driver.settle();
        driver.tap(driver.sees(button("Search")) ? button("Search") : button("Show")); // with the number of properties
        waitForResults();
        return HotelResults::instance().primaryRelevant().front();
    }

    void waitForResults()
    {
        driver.waitUntil([] {
            // Results of an earlier search can still be there during a new one, so both conditions
            // count. The first also makes front() in searchFor() valid.
            return !HotelResults::instance().primaryRelevant().empty() && !HotelResults::instance().isLoading();
        });
        driver.settle();
    }

    // On a property's page.
    void pickDates(QDate checkin, QDate checkout)
    {
        const DateStyle spoken{"EEEEdMMMMy", DateStyle::Form::Template};
        scrollToEnd();
        driver.tap("Check-in date");
        driver.tap(spoken(checkin));
        driver.tap(spoken(checkout));
        driver.tap(button(translatedStringForTag("select_these_days")));
    }

    void scrollToEnd()
    {
        driver.drag({180, 480}, {180, 100}, 0.1);
        driver.settle();
        driver.drag({180, 480}, {180, 100}, 0.1);
        driver.settle();
    }
};
