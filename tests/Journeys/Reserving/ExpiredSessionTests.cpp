/*
 * Lets the session expire while a card or a captcha is being filled in, and checks that the input
 * closes and that no reservation is made from the form. ExpiredSessionJourney adds the expiry to
 * the journey it is given, one for reserving and one for a stay. The tests run once for each value
 * of `nextUsers`.
 */
#include "Core/DataModel/Payments/CreditCard.h"
#include "Journeys/Account/ExpiredSessionJourney.h"
#include "Journeys/Reserving/ReservingJourney.h"
#include "Journeys/Stays/DestinationJourney.h"

class ExpiredSessionTests : public ExpiredSessionJourney<ReservingJourney>
{
protected:
    void openStepTwo()
    {
        openRoomList();
        openFormWithOneRoom();
        goToStepTwo();
    }
};

TEST_P(ExpiredSessionTests, ClosesCardThatIsBeingTyped)
{
    openStepTwo();
    driver.tap(stay().creditCard->maskedNumberLastDigits());
    driver.waitFor("Use a new card").tap();
    driver.settle();
    driver.find(field("Card number")).type("4111111111111111");
    driver.tap("Expiry date");
    driver.findAll(QAccessible::Slider).back().increase();
    driver.tap(button("Done"));
    // The value is read from the field before the session expires, so the test need not know how
    // the field groups the digits.
    expireAndGoOn(driver.find(field("Card number")).value(), {"Use this card", "Cancel", "Continue", "Reserve now"});
    EXPECT_TRUE(reservationsOnServer().isEmpty());
}

TEST_P(ExpiredSessionTests, ClosesCaptcha)
{
    openStepTwo();
    // Copied now, because after the expiry the stay may have no card to ask.
    const QString card = stay().creditCard->maskedNumberLastDigits();
    control("refuseReservation", {{"reason", "captcha"}, {"times", 1}});
    typeMissingSecurityCode();
    confirm();
    driver.waitFor(field("Digits"));
    driver.settle();
    // Expiry and going on are separate calls here, so that the captcha can be checked in between.
    expire();
    EXPECT_FALSE(driver.sees(field("Digits")));
    goOn(card, {"Cancel", "OK", "Reserve now", "Continue"});
    // Both accounts are checked, so that an order under either of them would be noticed.
    for (const char *email : {"member@example.com", "plain@example.com"})
        EXPECT_TRUE(reservationsOnServer(email).isEmpty());
}

using ExpiredSessionInStayTests = ExpiredSessionJourney<DestinationJourney>;

TEST_P(ExpiredSessionInStayTests, ClosesCardForAttractionPass)
{
    openPaymentOfPass();
    driver.tap(button("Use another card"));
    driver.settle();
    driver.type("4111111111111111");
    expireAndGoOn(driver.findAll(field()).front().value(), {"Pay", "OK", "Back", "Close"});
}

// Parameterized tests run only for suites that are instantiated, so each suite needs its own line.
INSTANTIATE_TEST_SUITE_P(NextUsers, ExpiredSessionInStayTests, nextUsers, nameOfNextUser);
INSTANTIATE_TEST_SUITE_P(NextUsers, ExpiredSessionTests, nextUsers, nameOfNextUser);
