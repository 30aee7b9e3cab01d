/*
 * Runs the shared steps for editing a profile with the editor reached through the menu, and adds a
 * test for confirming an email address. That test leaves the application and comes back, once
 * after the address was confirmed from the screen and once while a click is being held.
 */
#include "Core/Networking/Requests/Account/RZKResendConfirmationEmailRequestConfig.h"
#include "Journeys/Account/EditProfileSteps.h"

class EditProfileJourneyTests : public EditProfileSteps
{
protected:
    void openEditor() override
    {
        driver.tap(button("Menu"));
        driver.tap(account().userProfile()->displayName());
        driver.settle();
        driver.tap("My profile");
    }
};

TEST_F(EditProfileJourneyTests, EachSectionIsSavedAndShownAfterRestart)
{
    editAndRestart();
}

TEST_F(EditProfileJourneyTests, AddressIsConfirmedAfterReturnToTheApplication)
{
    const ExperimentVariant emails("bb_multiple_emails_profile_iphone", 2);
    // Ends with the address marked as not confirmed, the state that waitUntilConfirmed later waits
    // to see gone.
    const auto addAddress = [this](const char *address) {
        reach("Add an email address").tap();
        driver.type(address);
        submit("Save");
        reach("Not confirmed");
    };
    const auto waitUntilConfirmed = [this] {
        driver.waitUntil([this] { return !driver.sees("Not confirmed"); });
        driver.settle();
    };
    launch();
    signIn("plain@example.com");
    openEditor();
    addAddress("paula@example.com");
    driver.tap("paula@example.com");
    driver.settle();
    driver.tap("Send another confirmation message"); // the stand-in server confirms the address
    dismissAlert("We've sent you a message");
    application->setState(UIApplicationState::Inactive);
    application->setState(UIApplicationState::Active);
    driver.tap(button("Cancel"));
    waitUntilConfirmed();

    addAddress("work@example.com");
    application->setState(UIApplicationState::Inactive);
    // Sending the request directly confirms the address behind the screen's back, so the row still
    // reads "Not confirmed" afterwards.
    EXPECT_FALSE(send(RZKResendConfirmationEmailRequestConfig("work@example.com")).error);
    EXPECT_TRUE(driver.sees("Not confirmed"));
    // The finger goes down before the application is active and is lifted after it. The click must
    // still open the choices for the address, although the return also calls for a new profile.
    driver.touch(driver.find("work@example.com").frame().center()); // the click that activates the window
    application->setState(UIApplicationState::Active);
    driver.wait(0.5);
    processEventsFor(300); // a response would make the table anew
    driver.lift();
    driver.settle();
    EXPECT_TRUE(driver.sees("Send another confirmation message"));
    driver.tap(button("Cancel"));
    waitUntilConfirmed();
}

TEST_F(EditProfileJourneyTests, KeepsWhatWasEnteredWhenSessionExpires)
{
    editWhileSessionIsExpired();
}
