/*
 * Walks the inline sign-in presenter through two accounts in one run. The presenter gets a factory
 * for the signed-in screen, the test signs in, logs out, and signs in again as someone else.
 * signInAs waits for a title that contains the address it has just typed, so it only gets past
 * that wait once the signed-in screen for that account is showing.
 */
#include "Core/Account/RZUserProfileService.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Platform/TextInput/UITextField.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/SignIn/RKCInlineSignInPresenterViewController.h"

struct InlineSignInTests : ScreensUnderTest, ServersUnderTest
{
    void signInAs(const QString &email)
    {
        driver.tap(button("Sign in with email"));
        driver.find(field("Email address")).view<UITextField>().setText(email);
        driver.find(field("Password")).type(demoPassword());
        driver.press(Qt::Key_Return);
        driver.waitFor("Deals of " + email);
        driver.settle();
    }
};

TEST_F(InlineSignInTests, ShowsSignInUntilSignedInAndRebuildsScreenForEachAccount)
{
    const auto presenter = std::make_shared<RKCInlineSignInPresenterViewController>([] {
        const auto screen = std::make_shared<UIViewController>();
        screen->setTitle("Deals of " + RZUserProfileService::instance().authEmail());
        return screen;
    });
    driver.open(std::make_shared<ResvanaNavigationController>(presenter));
    signInAs("plain@example.com");
    EXPECT_FALSE(driver.sees(field("Password")));

    RZUserProfileService::instance().logout();
    driver.settle();
    EXPECT_FALSE(driver.sees("Deals of"));
    EXPECT_EQ(UIApplication::shared().statusBarStyle(), UIStatusBarStyle::LightContent);
    signInAs("member@example.com");
}
