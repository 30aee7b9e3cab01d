/*
 * Works the payment method screen with taps and typed keys, and checks that the cards fold away,
 * that focus moves from field to field and that a tap near a field still reaches it. Each test
 * starts from a newly opened screen, so those about card fields tap "Use a new card" first.
 */
#include "UI/Payment/Methods/RKCResvanaPaymentViewController.h"
#include "UI/ScreensUnderTest.h"

class PaymentMethodScreenTests : public ScreensUnderTest
{
protected:
    PaymentMethodScreenTests() { driver.open(std::make_shared<RKCResvanaPaymentViewController>()); }
};

TEST_F(PaymentMethodScreenTests, CollapsesCardsWhileOtherMethodIsChosen)
{
    Driver::saveScreenshot("cards-methods");
    driver.tap("PayPal");
    EXPECT_FALSE(driver.sees(button("Use a new card")));
    Driver::saveScreenshot("cards-methods-collapsed");
    driver.tap("Credit card");
    EXPECT_TRUE(driver.sees(button("Use a new card")));
}

TEST_F(PaymentMethodScreenTests, MovesFocusThroughCardsFields)
{
    driver.tap(button("Use a new card"));
    driver.type("41x11");
    // The letter is dropped, which leaves 4111. The two deletions together must take just one
    // digit, as the 2 typed next has to make 4112.
    driver.press(Qt::Key_Backspace);
    driver.press(Qt::Key_Backspace);
    // Typed without a tap in between, so each field has to pass the focus on once it is complete.
    driver.type("2"
                "222233334444"
                "0830"
                "Ada Byron");
    Driver::saveScreenshot("cards-methods-input");
    EXPECT_EQ(driver.find(field("Card number")).value(), "4112");
    EXPECT_EQ(driver.find(field("Expiry date")).value(), "08/30");
    EXPECT_EQ(driver.find(field("Cardholder")).value(), "Ada Byron");

    driver.find(field("Security code")).type("123");
    EXPECT_EQ(driver.window()->firstResponder(), nullptr);
}

TEST_F(PaymentMethodScreenTests, TapBesideFieldOfCardEditsIt)
{
    driver.tap(button("Use a new card"));
    const Control expiry = driver.find(field("Expiry date"));
    const QRectF place = expiry.frame();
    for (const double y : {place.top() - 7, place.bottom() + 7}) {
        // Moves the focus away first, otherwise the second round could pass just because the
        // expiry date kept it from the first.
        driver.tap(field("Cardholder"));
        driver.tap(QPointF(place.center().x(), y));
        EXPECT_EQ(driver.window()->firstResponder(), &expiry.view());
    }
}
