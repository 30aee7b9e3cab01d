/*
 * Runs the shared steps for editing a profile on the tablet. They reach the editor through
 * openEditor, which goes by way of the account menu and the profile and therefore needs a
 * signed-in user.
 */
#include "Journeys/Account/EditProfileSteps.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/AccountRoutes.h"

class TabletEditProfileTests : public EditProfileSteps
{
protected:
    TabletEditProfileTests() { useTablet(); }

    void openEditor() override
    {
        driver.tap(button("Account"));
        driver.settle();
        driver.tap(account().userProfile()->displayName());
        driver.settle();
        driver.tap(button("Edit"));
        driver.settle();
        // The fields can be used only once the profile has loaded.
        driver.waitUntil([this] { return !driver.sees("Loading your profile"); });
    }
};

TEST_F(TabletEditProfileTests, EachSectionIsSavedAndShownAfterRestart)
{
    editAndRestart();
}

TEST_F(TabletEditProfileTests, KeepsWhatWasEnteredWhenSessionExpires)
{
    editWhileSessionIsExpired();
}

TEST_F(TabletEditProfileTests, ExplainsOnceThatSessionHasExpired)
{
    launch();
    signIn("plain@example.com");
    processEventsFor(1500); // the requests after a sign-in would report it, too
    // Revoked only now, so that opening the editor is what discovers it.
    control("revokeTokens", {{"email", "plain@example.com"}});
    openEditor();
    driver.waitFor("You have been signed out");
    driver.settle();
    driver.tap(button("Cancel"));
    driver.settle();
    // After the first message, closing the editor must not bring up a second one.
    EXPECT_FALSE(driver.sees("Profile not available"));
}
