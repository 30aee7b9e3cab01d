/*
 * Checks the banner that tells a signed-in guest how many stays are missing until membership. It
 * starts hidden, appears once the account's data has arrived, follows a change of language while
 * it is open and hides again on sign-out.
 */
#include "Core/Account/DemoSignIn.h"
#include "Core/Account/RZUserProfileService.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Storage/UserDefaults.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Loyalty/StartScreen/AspiringLumaroViewController.h"

namespace {

class AspiringMemberBannerTests : public ScreensUnderTest, public ServersUnderTest
{
protected:
    // A member of the fixture, so the variant is set before the test body creates the banner.
    const ExperimentVariant experiment{"lumaro_show_aspiring_lumaro_view_v2_iphone", 1};
};

} // namespace

TEST_F(AspiringMemberBannerTests, ShowsRemainingStaysUntilSignOut)
{
    const auto banner = std::make_shared<AspiringLumaroViewController>();
    driver.open(banner);
    EXPECT_TRUE(banner->view()->isHidden());

    signInToDemoAccount("three@example.com");
    driver.waitFor("2 more stays and you're a Lumaro member");
    driver.settle();
    EXPECT_FALSE(banner->view()->isHidden());
    // The flag is cleared by the first showing, so the banner doesn't animate again.
    EXPECT_FALSE(UserDefaults::standard()->boolean("RZAspiringLumaroViewShouldAnimate")) << "only the first time";

    speak("de");
    EXPECT_TRUE(driver.sees("Noch 2 Aufenthalte bis zur Lumaro-Mitgliedschaft"));

    RZUserProfileService::instance().logout();
    driver.settle();
    EXPECT_TRUE(banner->view()->isHidden());
}
