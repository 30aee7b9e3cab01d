/*
 * Runs the toolbar above the hotel results inside a plain screen and checks its sort and currency
 * buttons. Taps go through the driver, and their effects are read from the shared results, the
 * toolbar's delegate or the accessible names and values. The currency test puts a double in place
 * of the server and answers by hand.
 */
#include "iPadUI/Results/RZHotelResultsToolbarController.h"

#include "Core/Localization/CurrencyServerDouble.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Device.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

namespace {

class RZHotelResultsToolbarControllerTests : public testing::Test
{
protected:
    RZHotelResultsToolbarControllerTests()
    {
        Device::setTablet(true);
        const auto screen = std::make_shared<UIViewController>();
        screen->addChildViewController(toolbar);
        screen->view()->setBackgroundColor(Qt::white);
        screen->view()->addSubview(toolbar->view());
        toolbar->view()->setFrame({0, 20, 768, 60});
        driver.open(screen);
    }

    Driver driver{{768, 1024}};
    // Members are initialised before the constructor's body, which is why it can already add the
    // toolbar to the screen.
    std::shared_ptr<RZHotelResultsToolbarController> toolbar = std::make_shared<RZHotelResultsToolbarController>();
};

} // namespace

TEST_F(RZHotelResultsToolbarControllerTests, ButtonShowsSortOrderAndOpensPicker)
{
    driver.tap(button("Sort: Most popular"));
    driver.saveScreenshot("Results toolbar");
    driver.tap("Price (low to high)");
    EXPECT_EQ(HotelResults::instance().sortType(), HotelSortType::PriceLowToHigh);
    EXPECT_EQ(driver.names(), QStringList({"Currency", "Filter", "Sort: Price (low to high)"}));

    // At a width of 420 the visible title loses "Sort: ", while the button is still found by its
    // full accessible name.
    toolbar->view()->setFrame({0, 20, 420, 60});
    driver.settle();
    EXPECT_EQ(driver.find(button("Sort: Price (low to high)")).view<UIButton>().title(), "Price (low to high)");
}

TEST_F(RZHotelResultsToolbarControllerTests, DelegateCanDeferSortPicker)
{
    // Keeps the function that opens the picker instead of calling it, so the test decides when
    // that happens.
    struct Delegate : Object, RZHotelResultsToolbarControllerDelegate
    {
        void hotelResultsToolbarControllerWhenReadyToChangeSort(RZHotelResultsToolbarController &,
                                                                const std::function<void()> &open) override
        {
            change = open;
        }
        std::function<void()> change;
    };
    const auto delegate = std::make_shared<Delegate>();
    toolbar->setDelegate(delegate);
    driver.tap(button("Sort"));
    // "Name" is one of the sort orders in the picker, so its absence shows that the picker is
    // still closed.
    EXPECT_FALSE(driver.sees("Name"));
    delegate->change();
    driver.settle();
    EXPECT_TRUE(driver.sees("Name"));
}

TEST_F(RZHotelResultsToolbarControllerTests, ClosingCurrencyPopoverAppliesChoice)
{
    const auto server = std::make_shared<CurrencyServerDouble>();
    CurrencyManager::instance()->setServer(server);
    driver.tap(button("Currency"));
    driver.find(QAccessible::Slider).increase();
    driver.settle();
    driver.saveScreenshot("Currency popover");
    driver.tap(button("Done"));
    // An empty function would throw when called, so the test stops here if closing the popover
    // requested no rates.
    ASSERT_TRUE(server->respondWithRates);
    // Rates are returned for the very currency that was asked for; after that the button must show
    // the choice made one step along the slider.
    server->respondWithRates({server->requestedCurrency}, {});
    EXPECT_EQ(driver.find(button("Currency")).value(), "AUD");
}
