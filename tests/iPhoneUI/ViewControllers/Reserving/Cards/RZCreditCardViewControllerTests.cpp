/*
 * Tests the screen for a new card on its own, without the chooser around it. The fixture opens it
 * on the stay, and its callback adds one entry to results for each outcome: null for a cancel,
 * otherwise the card. The length of results therefore tells how often the screen has reported, and
 * the entry tells how it ended.
 */
#include "Core/Reserving/MemberWithCards.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Reserving/Cards/NewCard/RZCreditCardViewController.h"

class RZCreditCardViewControllerTests : public ScreensUnderTest, public MemberWithCards
{
protected:
    RZCreditCardViewControllerTests()
    {
        const auto screen = std::make_shared<RZCreditCardViewController>(
            stay, [this](bool cancelled, const auto &card) { results.push_back(cancelled ? nullptr : card); });
        driver.open(std::make_shared<ResvanaNavigationController>(screen));
    }

    // While a picker is open there can be more than one "Done" button, and the last one found is
    // the picker's.
    void closePicker() { driver.findAll(button("Done")).back().tap(); }

    std::vector<std::shared_ptr<CreditCard>> results;
};

// The number is typed in two parts, 4111 and 1111, and "Done" is tapped with the field still being
// edited, so 41111111 shows that the unfinished text counts. The Cancel after it must not add a
// second result. No month is chosen in the picker, so the expiry month has to start at that of the
// check-out.
TEST_F(RZCreditCardViewControllerTests, ReturnsCardOnceIncludingTextBeingTyped)
{
    driver.find(field("Card number")).type("4111");
    driver.press(Qt::Key_Tab);
    driver.settle();
    closePicker();
    driver.press(Qt::Key_Return);
    driver.settle();
    Driver::saveScreenshot("cards-new-picker");
    closePicker();
    driver.tap({QAccessible::CheckBox, "Use this card for business trips"});
    Driver::saveScreenshot("cards-new");
    driver.find(field("Card number")).type("1111");
    driver.tap(button("Done"));
    driver.tap(button("Cancel"));

    ASSERT_EQ(results.size(), 1u);
    const CreditCard &card = orEmpty(results.front());
    EXPECT_EQ(card.number, "41111111");
    EXPECT_EQ(card.cardholder, "Ada Byron");
    EXPECT_NE(card.type, nullptr);
    EXPECT_EQ(card.expireMonth(), stay->checkout().month());
    EXPECT_TRUE(card.businessCreditCard);
    EXPECT_FALSE(card.saveCreditCard);
}

TEST_F(RZCreditCardViewControllerTests, NamesFirstMissingField)
{
    driver.tap("Use this card");
    EXPECT_TRUE(driver.sees("Please fill in: Card number"));
    driver.press(Qt::Key_Escape);
    driver.settle();
    EXPECT_TRUE(results.empty());
}
