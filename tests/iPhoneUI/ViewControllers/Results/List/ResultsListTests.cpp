#include "Platform/Containers/UINavigationController.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/ResultsUnderTest.h"
#include "iPhoneUI/ViewControllers/Results/List/HotelResultsPresentationController.h"

namespace {

class ResultsListTests : public ResultsUnderTest
{
protected:
    void openList()
    {
        const auto form = std::make_shared<UIViewController>();
        navigation = std::make_shared<ResvanaNavigationController>(form);
        driver.open(navigation);
        navigation->pushViewController(std::make_shared<HotelResultsPresentationController>(), true);
        driver.settle();
    }

    std::shared_ptr<ResvanaNavigationController> navigation;
};

} // namespace

TEST_F(ResultsListTests, ShowsWhatWasFound)
{
    openList();
    Driver::savePicture("results-list");
    EXPECT_TRUE(driver.sees(results().primaryRelevant().front()->name));
}
