/*
 * Checks how the currency picker turns a chosen row into a download of rates and a change of the
 * display currency. The server double keeps the request open until a test calls respondWithRates,
 * so tests can act while a download runs. The listener counts the changes reported to the
 * delegate.
 */
#include "UI/Currency/SectionedCurrencyPicker.h"

#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Localization/CurrencyServerDouble.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

namespace {

class SectionedCurrencyPickerTests : public testing::Test
{
protected:
    struct Listener : Object, CurrencyPickerDelegate
    {
        void currencyDidChange() override { ++changes; }
        int changes = 0;
    };

    SectionedCurrencyPickerTests()
    {
        driver.open(std::make_shared<UIView>());
        // Makes euro the display currency before the picker is built, so that it starts on the
        // euro row.
        readPricesIn(euro, {{euro, 1}});
        CurrencyManager::instance()->setServer(server);
        picker = std::make_shared<SectionedCurrencyPicker>();
        picker->setViewDelegate(listener);
    }

    const CurrencyCode euro{"EUR"}, australianDollar{"AUD"};
    Driver driver;
    const std::shared_ptr<CurrencyServerDouble> server = std::make_shared<CurrencyServerDouble>();
    const std::shared_ptr<Listener> listener = std::make_shared<Listener>();
    std::shared_ptr<SectionedCurrencyPicker> picker;
};

} // namespace

TEST_F(SectionedCurrencyPickerTests, CurrentCurrencyStartsNoDownload)
{
    EXPECT_GT(picker->selectedRowInComponent(0), 1);
    picker->setCurrency();
    // The callback is empty as long as no rates have been requested.
    EXPECT_FALSE(server->respondWithRates);
}

TEST_F(SectionedCurrencyPickerTests, LastConfirmedCurrencyReplacesRunningDownload)
{
    picker->selectRow(2, 0);
    picker->setCurrency();
    ASSERT_EQ(server->requestedCurrency, australianDollar);
    // Going back to euro while the Australian dollar is still loading has to replace that request,
    // although euro is already displayed.
    picker->selectCurrentCurrency();
    picker->setCurrency();
    EXPECT_EQ(server->requestedCurrency, euro);
    server->respondWithRates({euro, {{euro, 1}}}, {});
    EXPECT_EQ(CurrencyManager::instance()->displayCurrency(), euro);
    EXPECT_FALSE(CurrencyManager::instance()->isLoading());
}

TEST_F(SectionedCurrencyPickerTests, DividerChoosesNextCurrencyAndPriceFilterIsConverted)
{
    int notifications = 0;
    const Subscription changes =
        NotificationCenter::observe(RZCurrencyUniChange, [&](const auto &) { ++notifications; });
    HotelFilterPrice &filter = HotelResults::instance().filters().price;
    filter.setRange({50, 100}, euro);

    // Row 1 is a divider, so the currency in row 2 is taken.
    picker->selectRow(1, 0);
    picker->setCurrency();
    ASSERT_EQ(server->requestedCurrency, australianDollar);
    server->respondWithRates({australianDollar, {{australianDollar, 1}, {euro, 0.5}}}, {});

    // One Australian dollar is 0.5 euro here, so 50 / 0.5 = 100 and 100 / 0.5 = 200.
    EXPECT_EQ(filter.range(), (FilterRange{100, 200}));
    EXPECT_EQ(listener->changes, 1);
    EXPECT_EQ(notifications, 1);
}

TEST_F(SectionedCurrencyPickerTests, KeysCrossDividersFromBothSides)
{
    driver.open(picker);
    picker->becomeFirstResponder();
    const int rows = picker->numberOfRowsInComponent(0);
    // Up, down and up again crosses the dividers in both directions. As many presses as rows is
    // more than the way needs, so the surplus ones also show that the selection stays at the end.
    for (const auto &[key, end] :
         {std::pair(Qt::Key_Up, 0), std::pair(Qt::Key_Down, rows - 1), std::pair(Qt::Key_Up, 0)}) {
        for (int presses = 0; presses < rows; ++presses)
            driver.press(key);
        EXPECT_EQ(picker->selectedRowInComponent(0), end);
    }
}

TEST_F(SectionedCurrencyPickerTests, FailedDownloadShowsErrorAndKeepsCurrency)
{
    picker->selectRow(2, 0);
    picker->setCurrency();
    server->respondWithRates({}, Error("test", 1));
    driver.settle();
    // The error has to be on screen for this tap to find its button; afterwards neither the
    // currency nor the delegate has seen a change.
    driver.tap(button("OK"));
    EXPECT_EQ(CurrencyManager::instance()->displayCurrency(), euro);
    EXPECT_EQ(listener->changes, 0);
}
