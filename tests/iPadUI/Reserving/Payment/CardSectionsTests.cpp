/*
 * Tests the payment form's card sections on a tablet, for stored cards and for a new one. Input
 * comes mostly from taps and keys, and failure() gives the message of the section's validation.
 * The sections work on the card of the shared stay; section->save() completes it, so tests look at
 * the stay's number, code and flags after that call. A member has to be signed in before the
 * sections are built if stored cards are to be offered.
 */
#include "Core/DataModel/Responses/Hotels/RZJSONCreditCard.h"
#include "Core/Reserving/MemberWithCards.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "DataSources/RZDefaultDataSourceDelegate.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/FocusNavigation.h"
#include "UI/ScreensUnderTest.h"
#include "iPadUI/Reserving/Payment/RZAddCreditCardDataSource.h"
#include "iPadUI/Reserving/Payment/RZCreditCardsDataSource.h"
#include "iPadUI/Reserving/Payment/RZCreditCardsSegmentedDataSource.h"

class CardSectionsTests : public ScreensUnderTest, public MemberWithCards
{
protected:
    CardSectionsTests()
    {
        Device::setTablet(true);
        driver.openWindow({768, 1024});
    }

    // Puts the given sections into one segmented source, in this order, and shows it in a table.
    // The table gets rows and taps handled by the section, and the updater, made for this table,
    // is the section's delegate. It is kept as a member for the length of the test.
    void show(const std::vector<std::shared_ptr<RZDataSource>> &children)
    {
        for (const auto &child : children)
            section->addDataSource(child);
        const auto table = std::make_shared<UITableView>(QRectF(0, 0, 768, 1024), UITableViewStyle::Grouped);
        updater = std::make_shared<RZDefaultDataSourceDelegate>(*table);
        section->setDelegate(updater);
        section->registerReusableViewsWithTableView(*table);
        table->setDataSource(section);
        table->setDelegate(section);
        driver.open(table);
    }

    void showForMember()
    {
        // The cards come with the account, so signing in and choosing the stay's card precede the
        // sections that show them.
        signIn();
        initializeCreditCards(*stay, true);
        show({std::make_shared<RZCreditCardsDataSource>(stay), std::make_shared<RZAddCreditCardDataSource>(stay)});
    }

    // The type picker starts with American Express, the only type that needs the cardholder's name here.
    void typeVisaNumberForAmericanExpress()
    {
        show({std::make_shared<RZAddCreditCardDataSource>(stay)});
        // Opening the picker is enough to take its first type; Escape closes it again.
        driver.tap("Card type");
        driver.press(Qt::Key_Escape);
        // A failed assertion leaves this helper but not the test that called it.
        ASSERT_TRUE(stay->creditCard->type->isAmericanExpress());
        driver.find(field("Card number")).type("4111 1111 1111 1111");
        ASSERT_TRUE(driver.sees(field("Cardholder")));
    }

    // Empty if validation finds nothing to complain about.
    QString failure() const
    {
        const auto result = section->validateFields();
        return result ? result->message : QString();
    }

    const std::shared_ptr<RZCreditCardsSegmentedDataSource> section =
        std::make_shared<RZCreditCardsSegmentedDataSource>(stay);
    std::shared_ptr<RZDefaultDataSourceDelegate> updater;
};

TEST_F(CardSectionsTests, SavesCodeOfChosenStoredCardOnly)
{
    showForMember();
    EXPECT_EQ(failure(), "The security code has 3 digits. If it is refused, please check it or use another card.");
    // Moves the focus to the field that failed, so the digits typed next land there without a tap.
    EXPECT_TRUE(section->refineInputForField(section->validateFields()->field));
    driver.type("737");
    EXPECT_EQ(failure(), "");

    driver.tap(button("1111"));
    Driver::saveScreenshot("cards-tablet-chooser");
    driver.tap("4444");
    Driver::saveScreenshot("cards-tablet-company");
    EXPECT_TRUE(driver.sees("Company card"));
    // The 737 belonged to the first card. Choosing the other one asks for its code anew.
    EXPECT_NE(failure(), "");
    driver.find(field("Security code")).type("123");
    driver.tap(button("Done"));
    EXPECT_EQ(driver.window()->firstResponder(), nullptr);
    section->save();
    EXPECT_EQ(stay->creditCard->storedCardId, "2");
    EXPECT_EQ(stay->creditCard->cvc, "123");
    // The first card is the one for which 737 was typed. Codes go into the stay's card and must
    // not stay behind in the profile.
    EXPECT_EQ(RZUserProfileService::instance().userProfile()->creditCards.front()->cvc, "");

    driver.tap(button("What's this?"));
    driver.wait(4);
    Driver::saveScreenshot("cards-tablet-cvc");
}

TEST_F(CardSectionsTests, SavesNothingInStayWithoutCard)
{
    showForMember();
    // Saving has to cope with a missing card and must not create one.
    stay->creditCard = nullptr; // as when the form closes
    section->save();
    EXPECT_EQ(stay->creditCard, nullptr);
}

TEST_F(CardSectionsTests, DropsStoredCardAndCodeOnSignOut)
{
    showForMember();
    driver.find(field("Security code")).type("737");
    RZUserProfileService::instance().logout();
    // The form follows the sign-out with a delay, so this waits for the stored card to leave the
    // screen.
    driver.waitUntil([&] { return !driver.sees("4444"); });
    EXPECT_FALSE(stay->creditCard->isStoredCard());
    // The typed code went with the card, and the empty form for a new card can't pass.
    EXPECT_NE(failure(), "");
}

TEST_F(CardSectionsTests, FollowsDirectPaymentTermsThatArriveLater)
{
    RZJSONCreditCard visa;
    visa.creditcard_id = CreditCardType::Visa;
    visa.bookable = visa.is_direct_payment = true;
    // Visa has to be among the hotel's types, marked for direct payment, before the form is built.
    stay->hotel()->ccTypesById[CreditCardType::Visa] = CreditCardType::creditCardWithJSON(visa);
    showForMember();
    // Sends terms to the form that is already open, as an answer with the price would. The code's
    // field must go and come back with requiresCVC, while the stored Visa card stays.
    const auto acceptOnlyVisa = [this](bool requiresCVC) {
        RZDirectPaymentDetails terms;
        terms.paymentMethods = {{CreditCardType::Visa, requiresCVC}};
        stay->updatePriceBreakdownResults(RZBookPriceBreakdown(), terms);
        driver.settle();
    };
    acceptOnlyVisa(false);
    EXPECT_TRUE(driver.sees("1111"));
    EXPECT_FALSE(driver.sees(field("Security code")));

    acceptOnlyVisa(true);
    EXPECT_TRUE(driver.sees(field("Security code")));
}

TEST_F(CardSectionsTests, NumberDoesNotChangeTheChosenType)
{
    typeVisaNumberForAmericanExpress();
    // Leaves the number's field. The digits are those of a Visa card, yet the type chosen by hand
    // wins, and with it the cardholder's field stays.
    driver.press(Qt::Key_Tab);
    EXPECT_TRUE(stay->creditCard->type->isAmericanExpress());
    EXPECT_TRUE(driver.sees(field("Cardholder")));
}

TEST_F(CardSectionsTests, TabStopsAtHelpButtonsInBothDirections)
{
    typeVisaNumberForAmericanExpress();
    // Presses the key several times and notes the name of the view that has the focus after each
    // press.
    const auto reached = [this](int presses, Qt::Key key) {
        QStringList names;
        for (int i = 0; i < presses; ++i) {
            driver.press(key);
            names << PluggedIn<FocusNavigation>::get().focusedView()->accessibilityLabel();
        }
        return names;
    };
    EXPECT_EQ(reached(3, Qt::Key_Tab), (QStringList{"Security code (CVC)", "What's this?", "Cardholder's name"}));
    // Starts at the cardholder's name, where the first round ended, and passes the same stops back
    // to the card number.
    EXPECT_EQ(reached(3, Qt::Key_Backtab), (QStringList{"What's this?", "Security code (CVC)", "Card number"}));
}

TEST_F(CardSectionsTests, ChecksAndSavesNewCard)
{
    // Has to be set for the last check: saving marks the card as a business card for such a stay.
    stay->setTravelPurpose(TravelPurpose::Business);
    show({std::make_shared<RZAddCreditCardDataSource>(stay)});
    EXPECT_FALSE(driver.sees("Save this card"));
    EXPECT_EQ(failure(), "Please fill in: Card type");
    // Opens a picker and closes it by a tap near the window's right edge, which leaves the value
    // the picker started with.
    const auto pick = [this](const char *name) {
        driver.tap(name);
        driver.tap(QPointF(760, 700));
        driver.settle();
    };
    pick("Card type");
    ASSERT_TRUE(stay->creditCard->type->isAmericanExpress());
    driver.find(field("Card number")).type("3782 822463 10005");
    driver.find(field("Cardholder")).type("Ada Byron");
    pick("Expiry date");
    // Set directly on the card instead of turning the picker. Two months before the check-out is
    // refused, while the date of the check-out itself is still accepted.
    stay->creditCard->expirationDate = stay->checkout().addMonths(-2);
    EXPECT_TRUE(failure().contains("expires before")) << qPrintable(failure());
    stay->creditCard->expirationDate = stay->checkout();
    driver.find(field("Security code")).type("737");
    // Three digits were enough for the stored card above, but American Express needs four. The
    // field keeps the focus, so typing 1 makes 7371.
    EXPECT_EQ(failure(), "The security code has 4 digits. If it is refused, please check it or use another card.");
    driver.type("1");
    Driver::saveScreenshot("cards-tablet-new");
    ASSERT_EQ(failure(), "");

    section->save();
    // Saved without the spaces that were typed.
    EXPECT_EQ(stay->creditCard->number, "378282246310005");
    EXPECT_EQ(stay->creditCard->cvc, "7371");
    EXPECT_TRUE(stay->creditCard->businessCreditCard);
}

TEST_F(CardSectionsTests, SavesNewCardToAccountOnlyWhileSwitchIsOn)
{
    signIn();
    show({std::make_shared<RZAddCreditCardDataSource>(stay)});
    // The tap comes after the checks, so each value is what the tap of the round before left: off
    // at first, then on, then off again.
    for (const bool isOn : {false, true, false}) {
        section->save();
        EXPECT_EQ(stay->creditCard->saveCreditCard, isOn);
        EXPECT_FALSE(stay->creditCard->businessCreditCard);
        driver.tap("Save this card to my account");
    }
}
