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

TEST_F(EditProfileJourneyTests, KeepsWhatWasEnteredWhenSessionExpires)
{
    editWhileSessionIsExpired();
}
