/*
 * Runs an Apple Pay payment for a stay and checks the requested items and the calls that reach the
 * delegate. The fixture loads the stay, fills it in and opens a plain screen from which the
 * payment sheet is presented. The listener turns each delegate call into a text, so one list shows
 * what happened and in which order.
 */
#include "Core/Reserving/ReservableStay.h"
#include "UI/Payment/Wallet/RZPaymentsManager.h"
#include "UI/ScreensUnderTest.h"

class RZPaymentsManagerTests : public ScreensUnderTest, public ReservableStay
{
protected:
    struct Listener : Object, RZPaymentsManagerDelegate
    {
        void applePayFailed() override { events += "failed"; }
        void applePayDismissed() override { events += "dismissed"; }
        void applePaySucceededWithAdyenToken(const AdyenToken &token) override { events += token["amount"]; }

        QStringList events;
    };

    RZPaymentsManagerTests()
    {
        loadStay();
        fillInStay();
        driver.open(screen);
    }

    static RZTotalCharge total(double amount) { return {{}, {}, RZPriceValue{{}, amount}}; }
    static RZCharge charge(const QString &name, double amount) { return {RZPriceValue{{}, amount}, {}, name, {}, {}}; }

    const std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    const std::shared_ptr<Listener> listener = std::make_shared<Listener>();
    // The manager is shared, while the listener is new for each test, so each fixture hands over
    // its own. Members are initialised in the order of declaration, so listener has to stay above
    // this line.
    RZPaymentsManager &manager = RZPaymentsManager::sharedInstanceWithDelegate(listener);
};

TEST_F(RZPaymentsManagerTests, ChargesTotalAndCompletesOnce)
{
    const RZRoomBlock &block = *stay->roomBlocks().front();
    RZBookPriceBreakdown prices;
    prices.total = total(110.5);
    prices.blocks[block.blockId].priceBreakdowns = {{{charge("City tax", 10), charge("Wi-Fi", 0)}, total(110.5)}};
    stay->updatePriceBreakdownResults(prices, {});
    // The Wi-Fi charge of 0 gets no line. The room and the hotel both carry 110.5, and the 10 of
    // city tax is not added on top.
    const std::vector<PKPaymentSummaryItem> items{{"City tax", 10}, {block.name, 110.5}, {stay->hotel()->name, 110.5}};
    EXPECT_EQ(paymentRequestForResvana(*stay)->paymentSummaryItems, items);

    manager.startApplePayForResvana(*stay, *screen);
    driver.settle();
    Driver::saveScreenshot("cards-wallet");
    driver.tap(button("Pay"));
    manager.updatePKPaymentAuthorizationStatus(PKPaymentAuthorizationStatus::Success);
    // The payment is already completed by the first status, so this one must not add a failed
    // event to the list.
    manager.updatePKPaymentAuthorizationStatus(PKPaymentAuthorizationStatus::Failure);
    driver.settle();
    EXPECT_EQ(listener->events, QStringList({"110.5", "dismissed"}));
    EXPECT_EQ(screen->presentedViewController(), nullptr);
}

TEST_F(RZPaymentsManagerTests, FailsWithoutTotal)
{
    // No prices were set on the stay, so there is no total to charge. The failure has to be
    // reported within this call, as nothing is awaited.
    manager.startApplePayForResvana(*stay, *screen);
    EXPECT_EQ(listener->events, QStringList{"failed"});
}
