/*
 * Signs in to a demo account, opens the profile editor on a navigation stack and offers helpers
 * for typing, saving and reading back the stored profile. Sign-in comes before the editor opens,
 * because the screen works on the signed-in user's profile editor.
 */
#pragma once

#include "Core/Account/DemoSignIn.h"
#include "Core/Account/Editing/RZUserProfileData.h"
#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Locations/LocalizedCodeNames.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/RZEditProfileViewController.h"

// The edit-profile screen of a signed-in user, over another screen.
class ProfileEditorUnderTest : public ScreensUnderTest, public ServersUnderTest
{
protected:
    // On a phone so tall that all rows are visible.
    ProfileEditorUnderTest()
    {
        // Plugged in before a screen opens, so that country codes can be shown as names.
        LetterCodeNames::plugIn(std::make_shared<LocalizedCodeNames>());
        driver.closeWindow();
        driver.openWindow({375, 2400});
    }

    void openEditorOf(const QString &email)
    {
        signInToDemoAccount(email);
        openEditor();
    }
    void openEditor()
    {
        const auto screen = std::make_shared<RZEditProfileViewController>();
        screen->setProfileDataProvider(userProfileEditor());
        navigation = std::make_shared<ResvanaNavigationController>(std::make_shared<UIViewController>());
        driver.open(navigation);
        navigation->pushViewController(screen, false);
        driver.settle();
    }

    // Asks the service at each call, so call it again after a save instead of keeping the
    // reference.
    static const RZUserProfile &stored() { return *RZUserProfileService::instance().userProfile(); }

    // Replaces a field's text.
    void enter(const QString &title, const QString &text)
    {
        driver.tap(field(title));
        driver.press(Qt::Key_A, Qt::ControlModifier);
        driver.type(text);
    }
    void save()
    {
        driver.tap(button("Save"));
        // Waits for the changes to be accepted, so use this only where the save is expected to
        // succeed.
        driver.waitUntil([] { return !userProfileEditor()->isDirty(); });
        driver.settle();
    }

    // As a member it is in force before the editor opens and until the test ends.
    const ExperimentVariant emails{"bb_multiple_emails_profile_iphone", 2};
    std::shared_ptr<ResvanaNavigationController> navigation;
};
