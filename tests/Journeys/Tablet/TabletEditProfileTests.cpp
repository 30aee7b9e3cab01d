#include "Journeys/Account/EditProfileSteps.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/AccountRoutes.h"

class TabletEditProfileTests : public EditProfileSteps
{
protected:
    TabletEditProfileTests() { useTablet(); }

    void openEditor() override
    {
        ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), ProfileRoute{}));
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
