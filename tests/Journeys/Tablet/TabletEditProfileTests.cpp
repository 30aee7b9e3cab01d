#include "Journeys/EditProfileSteps.h"

class TabletEditProfileTests : public EditProfileSteps
{
};

TEST_F(TabletEditProfileTests, EachSectionIsSavedAndShownAfterRestart)
{
    useTablet();
    editAndRestart();
}
