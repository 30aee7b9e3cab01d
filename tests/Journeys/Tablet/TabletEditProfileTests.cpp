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
