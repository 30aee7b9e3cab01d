/*
 * Tests the profile screen: travel preferences, personal details, signing out and the link to
 * Facebook. Most tests open it through openProfile, change something and then wait until the
 * editor has no unsaved changes or the account has the new value. Experiment variants choose
 * between a page with a "Save" button and one that saves without it, and have to be set before the
 * launch.
 */
#include "Core/Account/Editing/RZUserProfileData.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Account/AccountJourney.h"

namespace {

class ProfileTests : public AccountJourney
{
protected:
    void openProfile(const QString &email = "member@example.com")
    {
        launch();
        signIn(email);
        openAccountEntry();
    }
    // Separate from openProfile because a restart keeps the session, so the way through the menu
    // is all that has to be repeated. The entry bears the name of the user, which needs a loaded
    // profile.
    void openAccountEntry()
    {
        driver.tap(button("Menu"));
        driver.tap(account().userProfile()->displayName());
        driver.settle();
    }
};

} // namespace

TEST_F(ProfileTests, SavesTravelPreferences)
{
    const ExperimentVariant budget("ios_profile_estimated_budget_range_iphone", 1);
    openProfile();
    expectWholeTexts("preferences");
    // The row is hidden until "Show more" is tapped, which is why the test taps that button again
    // after the restart.
    EXPECT_FALSE(driver.sees("Restaurant"));
    driver.tap(button("Show more"));
    EXPECT_TRUE(driver.find("Parking").isSelected());
    driver.tap("Restaurant");
    driver.find({QAccessible::Slider, "Star rating"}).increase();
    driver.find("Lowest budget").increase();
    expectWholeTexts("edited preferences");

    // Fails a single call, so the first "Save" brings the alert and the second one goes through.
    injectFault({{"fault", "fault"}, {"amount", 1000}, {"calls", "mobile.updateProfile"}, {"times", 1}});
    driver.tap(button("Save"));
    dismissAlert("Profile not saved");
    // The choice must survive the failed attempt, or the second "Save" would have nothing to send.
    EXPECT_TRUE(driver.find("Restaurant").isSelected());
    driver.tap(button("Save"));
    driver.waitUntil([] { return !userProfileEditor()->isDirty(); });

    restart();
    openAccountEntry();
    driver.tap(button("Show more"));
    EXPECT_TRUE(driver.find("Restaurant").isSelected());
    EXPECT_TRUE(driver.sees("4 stars or more"));
    // The tap clears the saved choice and "Cancel" must bring it back, so the row ends up selected
    // again.
    driver.tap("Restaurant");
    driver.tap(button("Cancel"));
    EXPECT_TRUE(driver.find("Restaurant").isSelected());
}

TEST_F(ProfileTests, SavesImprovedPreferencesWithoutAButton)
{
    const ExperimentVariant improved("ios_improved_profile_preferences_iphone", 1);
    const ExperimentVariant prominent("ios_profile_match_for_you_prominence_iphone", 2);
    openProfile();
    expectWholeTexts("improved preferences");
    driver.tap("Restaurant");
    EXPECT_FALSE(driver.sees(button("Save")));
    // Changing to the other tab is what saves here, in place of the button.
    driver.tap("My profile");
    driver.waitUntil([] { return !userProfileEditor()->isDirty(); });
}

TEST_F(ProfileTests, SavesPersonalDetailsTogetherWithPreferences)
{
    openProfile();
    driver.tap("Pets allowed");
    // The tabs are hidden while there are unsaved preferences, so the test has to save before it
    // can go on to the details.
    EXPECT_FALSE(driver.sees("My profile"));
    driver.tap(button("Save"));
    driver.waitUntil([] { return !userProfileEditor()->isDirty(); });
    driver.tap("My profile");
    driver.find(field("First name")).tap();
    driver.type("e");
    // The greeting shows the saved name and not the one being typed, so the added "e" appears in
    // it only after saving.
    EXPECT_TRUE(driver.sees(heading("Hello Mateo")));
    expectWholeTexts("typing a name");
    driver.tap(button("Save"));
    driver.waitUntil([] { return account().userProfile()->firstName == u"Mateoe"; });
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Hello Mateoe")));
}

TEST_F(ProfileTests, TabsStayInPlaceWhenFormCloses)
{
    openProfile();
    driver.tap("My profile");
    // Remembers where the tab is before the form opens, as the form may move the page and closing
    // it must put everything back.
    const QRectF tab = driver.find("My profile").frame();
    driver.tap("Add a travel group");
    driver.tap(button("Cancel"));
    driver.settle();
    EXPECT_EQ(driver.find("My profile").frame(), tab);
}

TEST_F(ProfileTests, SignsOutFromTheDetails)
{
    openProfile();
    driver.tap("My profile");
    expectWholeTexts("my profile");
    driver.tap(button("Sign out"));
    // Signing out has to be confirmed, so the first tap alone does not end the session.
    driver.tap(button("Continue"));
    EXPECT_FALSE(account().isAuthenticated());
    driver.waitFor(button("Sign in with email"));
}

TEST_F(ProfileTests, SigningOutDropsChangesWithoutAlert)
{
    const ExperimentVariant improved("ios_improved_profile_preferences_iphone", 1);
    openProfile();
    driver.tap("My profile");
    driver.find(field("First name")).tap();
    driver.type("e");
    // Signs out in code while the name has an unsaved change. The page must drop the change and
    // not try to save it, which would fail without a session and raise the alert.
    account().logout();
    driver.waitFor(button("Sign in with email"));
    driver.settle();
    EXPECT_FALSE(driver.sees("Profile not saved"));
}

TEST_F(ProfileTests, DisconnectsFacebookAndConnectsItAgain)
{
    openProfile("both@example.com");
    driver.tap("My profile");
    expectWholeTexts("profile with Facebook");
    driver.tap(button("Disconnect from Facebook"));
    // The same title is tapped twice, and only then does the test expect the notice that the link
    // is gone.
    driver.tap(button("Disconnect from Facebook"));
    driver.waitFor(button("OK, got it"));
    expectWholeTexts("Facebook disconnected");
    driver.tap(button("OK, got it"));
    driver.waitFor(button("Connect with Facebook"));
    driver.settle();
    driver.tap(button("Connect with Facebook"));
    driver.waitFor(button("Continue as Bruno Tavares"));
    driver.settle();
    driver.tap(button("Continue as Bruno Tavares"));
    driver.waitFor(button("Disconnect from Facebook"));
}

TEST_F(ProfileTests, ConfirmsThatFacebookIsDisconnectedAfterSigningOut)
{
    launch();
    // Signs in through Facebook alone. The result is not needed in the callback, since the next
    // line waits for the session.
    account().loginWithFBAccessToken({"fb-only", "900001"}, [](const Error &) {});
    driver.waitUntil([] { return account().isAuthenticated(); });
    openAccountEntry();
    driver.tap("My profile");
    driver.tap(button("Disconnect from Facebook"));
    driver.tap(button("Disconnect from Facebook"));
    expectWholeTexts("password before disconnecting Facebook");
    // No password has been entered, so this must neither disconnect the account nor end the
    // session.
    driver.tap(button("Save and disconnect"));
    driver.tap(button("OK"));
    EXPECT_TRUE(account().isAuthenticated());
    driver.tap(button("Disconnect from Facebook"));
    driver.waitFor(button("OK, got it"));
    expectWholeTexts("Facebook disconnected without a password");
    // Without Facebook or a password there is no way to stay signed in, so the session ends, while
    // the notice still shows the address of the account.
    EXPECT_FALSE(account().isAuthenticated());
    EXPECT_TRUE(driver.sees("facebook@example.com"));
    driver.tap(button("OK, got it"));
    EXPECT_TRUE(driver.sees(button("Sign in with email")));
}

TEST_F(ProfileTests, ShowsPreferencesFromRightToLeft)
{
    setLanguage("ar");
    launch();
    signIn("member@example.com");
    // The button has its Arabic title here, so openAccountEntry, which looks for "Menu", cannot be
    // used.
    driver.tap(button("القائمة"));
    driver.tap(account().userProfile()->displayName());
    expectWholeTexts("preferences");
}
