/*
 * Runs a search against the test servers, so that a test can start from its results. The
 * constructor sets the dates and the place on the current stay, starts the search and waits for
 * it. stay() and results() return objects shared with the code under test, so a change made
 * through them is seen there at once.
 */
#pragma once

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/ApplicationDouble.h"
#include "Core/Support/ApplicationServices.h"
#include "Platform/Foundation/Calendar.h"
#include "Support/Driver.h"
#include "UI/ScreensUnderTest.h"

// A finished search for two adults in Salzburg, with the results on screen.
class ResultsUnderTest : public ServersUnderTest, public ScreensUnderTest
{
protected:
    ResultsUnderTest()
    {
        // The member is already initialized when this body runs. It is plugged in first, so that
        // it is in place before the search starts.
        ApplicationServices::plugIn(application);
        stay().setCheckin(Calendar::today().addDays(20));
        const auto city = place("salzburg");
        stay().setDestination(city);
        stay().setSearchLocation(city);
        results().search(stay().searchOptions(), "test");
        // Waits for the nearest location as well as for the end of loading, because tests read
        // both.
        driver.waitUntil([] { return !results().isLoading() && results().nearestLocation(); });
        driver.open(std::make_shared<UIView>());
    }

    static std::shared_ptr<const City> place(const char *name)
    {
        // Takes the best single match from the atlas, so the name must match at least one place.
        const AtlasPlace &place = *servers().world().atlas().matching(name, 1).at(0);
        return std::make_shared<City>(place.id, place.name, CountryCode(place.countryCode),
                                      CLLocationCoordinate2D{place.latitude, place.longitude});
    }
    static Resvana &stay() { return *Resvana::currentResvana(); }
    static HotelResults &results() { return HotelResults::instance(); }

    const std::shared_ptr<ApplicationDouble> application = std::make_shared<ApplicationDouble>();
};
