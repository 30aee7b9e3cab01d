/*
 * Tests the short results list beside a hotel page on a tablet, starting with no property chosen.
 * Taps on a row load that property into the same screen, and the tests make this overlap with slow
 * answers, sold-out rooms and a changed setting.
 */
#include "Core/Localization/RZSettings.h"
#include "iPadUI/Property/SplitView/RZHotelSplitViewController.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/ResultsUnderTest.h"

// The list beside the page, without a property yet.
class SmallHotelResultsListTests : public ResultsUnderTest
{
protected:
    SmallHotelResultsListTests()
    {
        useTablet({1024, 768});
        const auto home = std::make_shared<IPadViewController>();
        driver.open(std::make_shared<UINavigationController>(home));
        screen = std::make_shared<RZHotelSplitViewController>(Resvana::currentResvana(), false);
        presentInSheet(*home, [&] { return screen; }, UIModalPresentationStyle::FullScreen);
    }

    // Filled before the constructor's body opens the screen, so the indexes in the tests keep
    // meaning the same hotels.
    const Hotels hotels = results().allRelevant();
    std::shared_ptr<RZHotelSplitViewController> screen;
};

TEST_F(SmallHotelResultsListTests, OpensPropertyWhileAnotherIsLoading)
{
    // The delay keeps the first property loading while the second is tapped. The page must end up
    // with the second, whichever answer comes last.
    injectFault({{"fault", "delay"}, {"amount", 2000}});
    screen->loadHotelWithId(hotels[0]->hotel_id);
    driver.settle();
    driver.tap(hotels[1]->name);
    driver.settle();
    EXPECT_TRUE(driver.sees(heading(hotels[1]->name)));
}

TEST_F(SmallHotelResultsListTests, ShowsThatRoomsWereTakenSinceTheSearch)
{
    // Sold out after the search, so the list still offers the hotel until it is opened.
    control("sellOut", {{"hotel_id", hotels[0]->hotel_id}});
    driver.tap(hotels[0]->name);
    // The press is held until the first row changes to "Sold out". Updating the list must not
    // swallow the tap on the second row.
    driver.touch(driver.find(hotels[1]->name).frame().center());
    driver.waitFor("Sold out");
    driver.lift(); // the press began before the row changed
    driver.settle();
    EXPECT_TRUE(driver.sees(heading(hotels[1]->name)));
}

TEST_F(SmallHotelResultsListTests, ShowsDistancesInChosenUnit)
{
    stay().setSearchLocation(place("hallein"));
    // Changes the unit while the list is open, so its rows have to be updated in place.
    for (const auto &[unit, distance] : {std::pair(DistanceUnit::Miles, " miles from Hallein"),
                                         std::pair(DistanceUnit::Kilometres, " km from Hallein")}) {
        RZSettings::shared()->setDistanceUnit(unit);
        driver.settle();
        EXPECT_TRUE(driver.sees(distance)) << distance;
    }
}
