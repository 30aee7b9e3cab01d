/*
 * Drives the hub behind the tablet's account button: its rows, signing in and out around it,
 * lists, the loyalty programme, customer service and sign-up. The tests act on the screen through
 * driver, and some also change what lies behind it: control() works on the server's side, while
 * account(), WishListService and TabletMenuState belong to the running application. Because
 * screens change with animations and requests, steps are separated by settle() or by waiting for a
 * text. Tests that read the user's profile have to sign in first.
 */
#include "Core/DataModel/References/CSNumbersCache.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "Platform/TextInput/Editing/UIPasteboard.h"
#include "Platform/TextInput/UITextField.h"
#include "iPadUI/Root/TabletMenuState.h"

class TabletAccountHubTests : public TabletJourney
{
protected:
    bool isHubShown() { return driver.sees("MY TRIPS AND PLACES"); }
    // The button is found by its translation tag, so this also works after setLanguage("ar").
    void openHub()
    {
        driver.tap(button(translatedStringForTag("tablet_menu_account")));
        driver.settle();
    }
};

TEST_F(TabletAccountHubTests, EveryRowOpensItsScreen)
{
    launch();
    openHub();
    expectWholeTexts("account hub signed out");
    // Each round has to end on the hub again, because the next row is tapped there. The row is
    // added to the messages to tell which round failed.
    for (const char *row : {"Sign in", "Reservations", "My lists", "Recently viewed", "Recent searches"}) {
        driver.tap(row);
        driver.settle();
        EXPECT_FALSE(isHubShown()) << row;
        screenshot(QString("account hub, ") + row);
        driver.tap(button("Back"));
        driver.settle();
        EXPECT_TRUE(isHubShown()) << row;
    }
}

TEST_F(TabletAccountHubTests, SecretDealsCanBeLeftWithoutSigningIn)
{
    launch();
    // Nobody is signed in at this point, so the entry leads to the offer to create an account, and
    // closing that must lead back to the search.
    openFromAccountMenu("Secret deals");
    EXPECT_TRUE(driver.sees(button("Create an account")));
    driver.tap(button("Close"));
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Search")));
}

TEST_F(TabletAccountHubTests, ShowsSecretDealsAgainAfterExpiredSession)
{
    launch();
    signIn("member@example.com");
    openFromAccountMenu("Secret deals");
    driver.waitFor("Tonight's secret deals");
    // The application does not learn of this by itself. The update of the wishlists below makes a
    // request with the revoked token, which brings up the message.
    control("revokeTokens", {{"email", "member@example.com"}});
    WishListService::instance()->updateWishlists(true);
    driver.waitFor("You have been signed out");
    driver.settle();
    EXPECT_FALSE(driver.sees("Tonight's secret deals"));
    driver.tap(button("Sign in"));
    driver.settle();
    signInOnScreen("member@example.com");
    // The deals are not opened again from the menu: signing in on the screen that replaced them
    // has to bring them back.
    driver.waitFor("Tonight's secret deals");
}

TEST_F(TabletAccountHubTests, ClosesSignInScreenAfterAnotherUserSignsIn)
{
    launch();
    signIn("plain@example.com");
    // The first user's token is dropped without a logout, so that the sign-in offered under
    // "Reservations" can be completed by somebody else.
    account().invalidateAuthToken();
    openFromAccountMenu("Reservations");
    driver.tap(button("Sign in"));
    driver.settle();
    signInOnScreen("member@example.com");
    // Being authenticated comes before the screen has closed, hence the settle() before looking
    // for its field and button.
    driver.waitUntil([] { return account().isAuthenticated(); });
    driver.settle();
    EXPECT_FALSE(driver.sees(field("Password")));
    EXPECT_FALSE(driver.sees(button("Sign in with email")));
}

TEST_F(TabletAccountHubTests, CopiesNumberOfCustomerService)
{
    launch();
    openHub();
    const QPointF list = driver.find("Recent searches").frame().center();
    // Dragging up by 300, for example from y = 700 to y = 400, brings the lower rows into view.
    driver.drag(list, list - QPointF(0, 300));
    driver.settle();
    driver.tap("Customer service");
    driver.settle();
    screenshot("customer service");
    driver.tap("Call us");
    driver.settle();
    driver.tap("International number");
    driver.settle();
    screenshot("number to call");
    driver.tap(button("Copy number"));
    // The expected number is read from the cache that the application uses, so the test does not
    // depend on a particular number.
    EXPECT_EQ(UIPasteboard::general().string(), CSNumbersCache::instance().internationalNumber()->phoneNumber());
}

TEST_F(TabletAccountHubTests, UpdatesOnSignInAndSignOut)
{
    launch();
    openFromAccountMenu("Sign in");
    signIn("member@example.com");
    driver.settle();
    EXPECT_TRUE(isHubShown());
    EXPECT_FALSE(driver.sees(button("Create account")));
    // The count is set directly in the shared state, without any reservations behind it, and the
    // row must show exactly that as its value.
    TabletMenuState::shared().setNotViewedResvanas(3);
    screenshot("account hub");
    EXPECT_EQ(driver.find("Reservations").value(), "3");

    driver.tap(account().userProfile()->displayName());
    driver.settle();
    // The logout happens while the profile is open. The hub has to come back in its signed-out
    // form, with the button that was absent above.
    account().logout();
    driver.settle();
    EXPECT_TRUE(isHubShown());
    EXPECT_TRUE(driver.sees(button("Create account")));
}

TEST_F(TabletAccountHubTests, LeadsMemberToTheLoyaltyProgramme)
{
    // The variant is in place before the launch and lives until the end of the test.
    const ExperimentVariant variant("easy_lumaro_productpage_access_ipad", 1);
    launch();
    signIn("member@example.com");
    openHub();
    screenshot("account hub of a member");
    driver.tap("More about Lumaro");
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Free extras")));
    screenshot("loyalty introduction");
    driver.tap(button("Back"));
    driver.settle();
    EXPECT_TRUE(isHubShown());
}

TEST_F(TabletAccountHubTests, ProfileDescribesTheLoyaltyProgrammeToMember)
{
    launch();
    signIn("member@example.com");
    // The entry is labelled with the user's own name, which is known only after the sign-in.
    openFromAccountMenu(account().userProfile()->displayName());
    expectWholeTexts("member's profile");
    driver.tap("More about Lumaro");
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Free extras")));
    screenshot("loyalty introduction from the profile");
    driver.tap(button("Cancel"));
}

TEST_F(TabletAccountHubTests, CreatesAccountOnTheWebSite)
{
    launch();
    openHub();
    driver.tap(button("Create account"));
    driver.waitFor("Create your account");
    driver.settle();
    screenshot("sign-up page");
    // The fields of the page are told apart by position: the address is first, the password
    // second.
    driver.findAll(field()).at(0).type("new@example.com");
    driver.findAll(field()).at(1).type(demoPassword());
    driver.tap(button("Create account"));
    driver.waitFor("Your account is ready. You can now sign in.");
    // Creating the account does not sign in, so the new address is used for a sign-in of its own.
    signIn("new@example.com");
}

TEST_F(TabletAccountHubTests, SavedPropertyOpensOutsideThePopover)
{
    launch();
    signIn("member@example.com");
    openFromAccountMenu("My lists");
    driver.waitFor("Summer trip").tap();
    driver.waitFor("Ask for a room at the back");
    screenshot("wishlist");
    driver.tap(button("Edit note"));
    driver.settle();
    screenshot("note");
    driver.tap(button("Cancel"));
    driver.settle();
    // The property is tapped by its note. Once the note is out of sight the lists have closed, and
    // the current search must hold the hotel.
    driver.tap("Ask for a room at the back");
    driver.settle();
    EXPECT_FALSE(driver.sees("Ask for a room at the back"));
    EXPECT_NE(Resvana::currentResvana()->hotel(), nullptr);
}

TEST_F(TabletAccountHubTests, ConfirmationOfNotificationKeepsHalfWrittenNote)
{
    launch();
    signIn("member@example.com");
    // The number returned here serves twice: the notification refers to it, and the confirmation
    // is recognised by it.
    const QString number = control("addReservation", {{"email", "member@example.com"}})["bn"].toString();
    openFromAccountMenu("My lists");
    driver.waitFor("Summer trip").tap();
    driver.waitFor(button("Edit note")).tap();
    driver.settle();
    // The note is not saved before the notification arrives, so its text exists only in the open
    // editor.
    driver.type("Half a note");
    tapPush(control("notify", {{"email", "member@example.com"}, {"action", "open-confirmation"}, {"bn", number}}));
    driver.waitFor(number);
    returnAfterAnHour();
    screenshot("confirmation above a note, after an hour");
    EXPECT_TRUE(driver.sees(number));
    driver.tap(button("Done"));
    driver.settle();
    // Closing the confirmation must uncover the same editor with its text, even after the hour in
    // the background.
    EXPECT_TRUE(driver.find(field()).value().contains("Half a note"));
}

TEST_F(TabletAccountHubTests, ListsStayOpenAfterSignInFromThem)
{
    launch();
    setLanguage("ar");
    openHub();
    screenshot("account hub");
    driver.tap(translatedStringForTag("ios_sidebar_menu_lists"));
    driver.settle();
    driver.tap(translatedStringForTag("sign_in"));
    driver.settle();
    screenshot("sign-in from the lists");
    driver.tap(button(translatedStringForTag("ios_login_sign_in_email")));
    driver.settle();
    // The fields are found by position, whatever the language. The address is set on the field
    // itself, the password is typed, and Return sends both.
    driver.findAll(field()).at(0).view<UITextField>().setText("member@example.com");
    driver.findAll(field()).at(1).type(demoPassword());
    driver.press(Qt::Key_Return);
    driver.waitFor("Summer trip");
    driver.settle();
    screenshot("lists after sign-in");
    EXPECT_FALSE(isHubShown());
}
