/*
 * Tests the profile page and the ways in which it loses its user: an expired token, the sign-out
 * button and a disconnected login. openProfile shows the page inside a presented navigation
 * controller, with the fixture as its delegate. signOuts therefore counts how often the page
 * reports that its user has gone.
 */
#include "Journeys/Tablet/TabletJourney.h"
#include "Platform/Views/UIWindow.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"

namespace {

class TabletProfileTests : public TabletJourney, public Object, public RZUserProfileSignoutDelegate
{
protected:
    void openProfile(const QString &email)
    {
        launch();
        signIn(email);
        // The empty controller is the root of the stack, on which the profile is opened as it
        // would be from another page.
        const auto hub = std::make_shared<ResvanaNavigationController>(std::make_shared<UIViewController>());
        // Presented above the whole window, and settled before the profile is opened on the
        // controller at its top.
        resvana->window()->rootViewController()->presentViewController(hub, true);
        driver.settle();
        // The page reports to the fixture, which outlives the body of the test.
        ASSERT_TRUE(open(*hub->topViewController(), ProfileRoute{.delegate = this}));
        driver.settle();
    }
    void profileControllerDidSignOut() override { ++signOuts; }

    int signOuts = 0;
};

} // namespace

TEST_F(TabletProfileTests, ShowsDetailsUntilTheTokenExpires)
{
    openProfile("member@example.com");
    expectWholeTexts("profile");
    EXPECT_TRUE(driver.sees("+34 935 550 102"));
    EXPECT_TRUE(driver.sees("Carrer de la Marina 88"));
    // The page has to clear the personal details by itself, without a tap.
    account().invalidateAuthToken();
    driver.settle();
    EXPECT_FALSE(driver.sees("+34 935 550 102"));
    // Exactly one report: none would leave the owner of the page unaware, and two could close too
    // much.
    EXPECT_EQ(signOuts, 1);
}

TEST_F(TabletProfileTests, SignsOutAfterAsking)
{
    openProfile("both@example.com");
    screenshot("profile with Facebook");
    driver.tap(button("Sign out"));
    // Cancelling must keep the user signed in. The second round confirms, and only that one may
    // add to signOuts.
    driver.tap(button("Cancel"));
    EXPECT_TRUE(account().isAuthenticated());
    driver.tap(button("Sign out"));
    driver.tap(button("Continue"));
    EXPECT_FALSE(account().isAuthenticated());
    EXPECT_EQ(signOuts, 1);
}

TEST_F(TabletProfileTests, ConfirmsThatFacebookIsDisconnectedAfterSigningOut)
{
    launch();
    // This account has no password, so disconnecting the login also signs the user out.
    account().loginWithFBAccessToken({"fb-only", "900001"}, [](const Error &) {});
    driver.waitUntil([] { return account().isAuthenticated(); });
    // The menu's entry for the profile carries the user's display name, which is known once
    // signing in is done.
    openFromAccountMenu(account().userProfile()->displayName());
    driver.tap(button("Disconnect"));
    driver.tap(button("Continue"));
    driver.settle();
    driver.tap(button("Disconnect from Facebook"));
    driver.waitFor(button("OK, got it"));
    driver.settle();
    screenshot("Facebook disconnected without a password");
    EXPECT_FALSE(account().isAuthenticated());
    // The address must still be on the screen though the account is gone, because the message
    // tells the user which one it concerned.
    EXPECT_TRUE(driver.sees("facebook@example.com"));
    driver.tap(button("OK, got it"));
    driver.settle();
    EXPECT_TRUE(driver.sees("Sign in"));
}
