/*
 * Tests the chooser of stored cards, presented over an empty form and working on the card of the
 * shared stay. A test first prepares stay->creditCard, as a member or with fillInStay, then opens
 * the chooser, drives it by its visible texts and reads the result back from the stay. isClosed
 * records that the chooser has disappeared. It is not reset, so it stays true if a test opens a
 * second chooser.
 */
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/MemberWithCards.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/TextInput/UITextField.h"
#include "UI/Presentation/CancellableScreen.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Reserving/Cards/StoredCards/ManageCCViewController.h"

class ManageCCViewControllerTests : public ScreensUnderTest, public MemberWithCards
{
protected:
    // Makes a new chooser on each call but keeps the same form and stay, so a second call shows
    // what an earlier choice left behind. The final settle lets the presentation finish before the
    // test taps anything.
    void openChooser()
    {
        driver.open(form);
        const auto chooser = std::make_shared<ManageCCViewController>(stay);
        chooser->didDisappear = [this] { isClosed = true; };
        form->presentViewController(std::make_shared<ResvanaNavigationController>(chooser), true);
        driver.settle();
    }

    // Signs in before the stay's cards are set up, and opens the chooser last so that it finds
    // them. The stay then starts with the card 1111.
    void openAsMember()
    {
        signIn();
        initializeCreditCards(*stay, true);
        openChooser();
    }

    // Closes the alert again with Escape, so that the next tap reaches the screen below it.
    void expectAlert(const char *text)
    {
        EXPECT_TRUE(driver.sees(text)) << text;
        driver.press(Qt::Key_Escape);
        driver.settle();
    }

    const std::shared_ptr<UIViewController> form = std::make_shared<UIViewController>();
    bool isClosed = false;
};

// The cards 5100 and 0018 each raise an alert and leave the choice at 1111, while 4444 is taken
// over and closes the chooser.
TEST_F(ManageCCViewControllerTests, ChoosesCopyOfUsableCardAndExplainsOthers)
{
    // Needs a name, because a temporary would be destroyed at the end of this line, before the
    // chooser opens.
    const ExperimentVariant badges("show_accepted_credit_cards", 1);
    openAsMember();
    Driver::saveScreenshot("cards-chooser");
    EXPECT_TRUE(driver.sees("This property accepts these cards"));
    driver.tap("5100");
    expectAlert("This card has expired");
    driver.tap("0018");
    expectAlert("doesn't accept Maestro");
    EXPECT_EQ(stay->creditCard->number, "1111");

    driver.tap("4444");
    EXPECT_TRUE(isClosed);
    EXPECT_EQ(stay->creditCard->storedCardId, "2");
    // Compares pointers, not contents: the stay must not share the profile's own object, or edits
    // made for this stay would reach the profile.
    EXPECT_NE(stay->creditCard, RZUserProfileService::instance().userProfile()->creditCards.front());
}

TEST_F(ManageCCViewControllerTests, NewCardAfterCompanyCardIsPersonal)
{
    openAsMember();
    driver.tap("4444");
    // Without a company card chosen first, the unticked box below would prove nothing.
    ASSERT_TRUE(stay->creditCard->businessCreditCard);
    openChooser();
    driver.tap("Use a new card");
    EXPECT_FALSE(driver.find({QAccessible::CheckBox, "Use this card for business trips"}).isSelected());
}

TEST_F(ManageCCViewControllerTests, FollowsLanguage)
{
    openAsMember();
    EXPECT_TRUE(driver.sees(heading("My cards")));
    driver.tap("Use a new card");
    // The language changes while the new card's fields are open, so the texts on show have to be
    // replaced in place. The expected statement is looked up after this line and is therefore
    // German too.
    speak("de");
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Meine Karten")));
    driver.scrollPage();
    EXPECT_TRUE(driver.sees(translatedStringForTag("cc_storage_statement")));
}

TEST_F(ManageCCViewControllerTests, RestoresCardOnCancelAfterEdits)
{
    fillInStay();
    // A copy by value, since the chooser may edit the very object that the stay points to.
    const CreditCard before = *stay->creditCard;
    openChooser();
    driver.find(field("Card number")).type("9");
    driver.tap("Card type");
    driver.press(Qt::Key_Down);
    driver.press(Qt::Key_Escape);
    driver.settle();
    // Escape may have closed just the list of card types or the whole chooser. Cancel can be
    // tapped only in the first case, and the card must be restored in both.
    if (!isClosed)
        driver.tap(button("Cancel"));
    EXPECT_TRUE(*stay->creditCard == before);
}

// "Use a new card" replaces the stay's card at once, before anything is confirmed, so a screen
// closed from outside has to put the old one back. cancelScreens comes before the dismissal
// because it is given the controller that is still presented.
TEST_F(ManageCCViewControllerTests, RestoresCardWhenLinkClosesScreen)
{
    openAsMember();
    const QString before = stay->creditCard->storedCardId;
    driver.tap("Use a new card");
    EXPECT_FALSE(stay->creditCard->isStoredCard());
    cancelScreens(*form->presentedViewController());
    form->dismissViewController(false);
    driver.settle();
    EXPECT_TRUE(isClosed);
    EXPECT_EQ(stay->creditCard->storedCardId, before);
}

TEST_F(ManageCCViewControllerTests, ForgetsCVCWhenNumberChanges)
{
    fillInStay();
    stay->creditCard->cvc = "737";
    openChooser();
    // Replaces the whole number in one go, where typing would add to the digits already there. The
    // CVC belonged to the old number and must not be kept with the new one.
    driver.find(field("Card number")).view<UITextField>().setText("5555 5555 5555 4444");
    driver.tap("Use this card");
    EXPECT_EQ(stay->creditCard->number, "5555555555554444");
    EXPECT_EQ(stay->creditCard->cvc, "");
}

TEST_F(ManageCCViewControllerTests, ChecksNewCardBeforeFinishing)
{
    openAsMember();
    driver.tap("Use a new card");
    Driver::saveScreenshot("cards-chooser-new");
    driver.tap("Use this card");
    expectAlert("Please fill in: Card number");
    EXPECT_FALSE(isClosed);
}

TEST_F(ManageCCViewControllerTests, RefusesCardThatExpiresBeforeCheckOut)
{
    fillInStay();
    // Two months before check-out: a stay that ends in May gets a card that ends in March.
    stay->creditCard->expirationDate = stay->checkout().addMonths(-2);
    openChooser();
    driver.tap(button("Done"));
    expectAlert("expires before your stay ends");
}

// Clears the number alone, so the card holder from fillInStay must survive. The number is typed in
// groups of four and stored as 16 digits without spaces.
TEST_F(ManageCCViewControllerTests, TakesNumberWithoutSpaces)
{
    fillInStay();
    stay->creditCard->number.clear();
    openChooser();
    driver.find(field("Card number")).type("4111 1111 1111 1111");
    driver.tap("Use this card");
    EXPECT_TRUE(isClosed);
    EXPECT_EQ(stay->creditCard->number, "4111111111111111");
    EXPECT_EQ(stay->creditCard->cardholder, "Ada Byron");
}

TEST_F(ManageCCViewControllerTests, DropsStoredCardOnSignOut)
{
    openAsMember();
    RZUserProfileService::instance().logout();
    // The list follows the sign-out with a delay, so the test waits for a stored card to vanish
    // before it cancels. Cancel normally brings back the earlier card, but here that was a stored
    // card of the member who has left.
    driver.waitUntil([&] { return !driver.sees("4444"); });
    driver.tap(button("Cancel"));
    EXPECT_FALSE(stay->creditCard->isStoredCard());
}

TEST_F(ManageCCViewControllerTests, TicksChosenCardInArabic)
{
    speak("ar");
    openAsMember();
    Driver::saveScreenshot("cards-chooser-arabic");
    // Finds a row by its digits, which works the same whatever the language of the other texts.
    const auto accessory = [this](const char *digits) {
        return driver.find(digits).view<UITableViewCell>().accessoryType();
    };
    EXPECT_EQ(accessory("1111"), UITableViewCellAccessoryType::Checkmark);
    EXPECT_EQ(accessory("4444"), UITableViewCellAccessoryType::None);
}
