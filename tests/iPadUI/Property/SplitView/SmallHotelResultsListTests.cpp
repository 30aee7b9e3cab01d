#include "iPadUI/Property/SplitView/RZHotelSplitViewController.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/ResultsUnderTest.h"

using SmallHotelResultsListTests = ResultsUnderTest;

TEST_F(SmallHotelResultsListTests, OpensPropertyWhileAnotherIsLoading)
{
    useTablet({1024, 768});
    const auto home = std::make_shared<IPadViewController>();
    driver.open(std::make_shared<UINavigationController>(home));
    const auto screen = std::make_shared<RZHotelSplitViewController>(Resvana::currentResvana(), false);
    presentInSheet(
        *home, [&] { return screen; }, UIModalPresentationStyle::FullScreen);

    const Hotels hotels = results().allRelevant();
    injectFault({{"fault", "delay"}, {"amount", 2000}});
    screen->loadHotelWithId(hotels[0]->hotel_id);
    driver.settle();
    driver.tap(hotels[1]->name);
    driver.settle();
    EXPECT_TRUE(driver.sees(heading(hotels[1]->name)));
}
