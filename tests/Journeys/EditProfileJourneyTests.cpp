/*
 * Runs the whole edit, restart and check sequence as one test.
 */
#include "Journeys/EditProfileSteps.h"

class EditProfileJourneyTests : public EditProfileSteps
{
};

TEST_F(EditProfileJourneyTests, EachSectionIsSavedAndShownAfterRestart)
{
    editAndRestart();
}
