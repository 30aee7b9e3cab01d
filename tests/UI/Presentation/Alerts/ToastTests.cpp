/*
 * Shows toasts in a 320 by 500 host view and lets the driver's time run to check where they rest,
 * when they leave and what a tap does. toast() searches the host's view tree on each call, so a
 * null result means that the toast has been removed.
 */
#include "Support/Driver.h"
#include "UI/Presentation/Alerts/ToastView.h"
#include "UI/ViewUtilities/ViewTree.h"

#include <gtest/gtest.h>

namespace {

class ToastTests : public testing::Test
{
protected:
    ToastTests() { driver.open(host); }
    ToastView *toast() const { return subviewOfClass<ToastView>(*host); }

    Driver driver;
    std::shared_ptr<UIView> host = std::make_shared<UIView>(QRectF(0, 0, 320, 500));
};

} // namespace

TEST_F(ToastTests, AppearsAndHidesAfterTimeout)
{
    showToastMessage(*host, {"Saved to your list"});
    // A toast shown while another is up is dropped, neither queued nor put in its place.
    showToastMessage(*host, {"Too late"});
    driver.wait(0.75);
    EXPECT_FALSE(driver.sees("Too late"));
    // At rest the toast is centred and ends 15 points above the bottom: 500 - 15 = 485.
    EXPECT_NEAR(toast()->frame().bottom(), 485, 0.5);
    EXPECT_NEAR(toast()->frame().center().x(), 160, 0.5);
    // 0.75 + 4.9 = 5.65 seconds after showing it is still at rest; by 6.15 it is gone.
    driver.wait(4.9);
    EXPECT_NEAR(toast()->frame().bottom(), 485, 0.5);
    driver.wait(0.5);
    EXPECT_EQ(toast(), nullptr);
}

TEST_F(ToastTests, LongTextWrapsAboveAnchorBar)
{
    const auto bar = std::make_shared<UIView>(QRectF(0, 440, 320, 60));
    host->addSubview(bar);
    showToastMessage(*host, {QString("This property has just been reserved. ").repeated(4), bar});
    // The bar stays the last subview and so is drawn in front of the toast.
    EXPECT_EQ(host->subviews().back(), bar);
    driver.wait(0.75);
    const QRectF place = toast()->frame();
    // Measured from the top of the bar instead of the host's bottom: 440 - 15 = 425.
    EXPECT_NEAR(place.bottom(), 425, 0.5);
    EXPECT_GE(place.left(), 10);
    EXPECT_GT(place.height(), 60);
    EXPECT_EQ(toast()->layer()->cornerRadius(), place.height() / 2);
}

TEST_F(ToastTests, TapClosesToastAndCallsHandlerOnce)
{
    for (const double moment : {0.3, 2.0}) { // still rising, and at rest
        int taps = 0;
        showToastMessage(*host, {.text = "Saved", .onCloseByTap = [&] { ++taps; }});
        driver.wait(moment);
        const QPointF place = toast()->frame().center();
        driver.tap(place);
        // The toast is already closing, so this second tap must not reach the handler.
        driver.tap(place);
        driver.wait(0.5);
        EXPECT_EQ(taps, 1);
        EXPECT_EQ(toast(), nullptr);
    }
}

TEST_F(ToastTests, EndsWithSession)
{
    AccountSession::begin("token");
    showToastMessage(*host, {"Saved as Resvana 410158380.pdf"});
    driver.wait(0.75);
    AccountSession::end(AccountSession::End::SignedOut);
    driver.wait(0.5);
    EXPECT_EQ(toast(), nullptr);
}
