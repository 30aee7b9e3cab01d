/*
 * Holds the Search button down for two seconds to reach the list of test properties, picks each in
 * turn, and expects it as the first result.
 */
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/TestHotels.h"
#include "Journeys/Property/PropertyJourney.h"

using TestPropertiesTests = PropertyJourney;

TEST_F(TestPropertiesTests, FindsEachTestPropertyFromDeveloperList)
{
    if (!isDevelopmentBuild)
        GTEST_SKIP();
    launch();
    for (const TestHotel &hotel : testHotels()) {
        driver.touch(driver.find(button("Search")).frame().center());
        driver.wait(2);
        driver.lift();
        screenshot("test properties");
        driver.tap(hotel.shortName);
        driver.waitUntil([&] {
            const auto &found = HotelResults::instance().primaryRelevant();
            return !found.empty() && found.front()->hotel_id == hotel.id;
        });
        waitForResults();
        // The next property needs the start screen's Search button again.
        restart();
    }
}
