/*
 * Opens the page that explains membership with different route settings and checks which parts
 * appear: the greeting, the search button, the close button and the translated headings. The
 * settings and the signed-in account decide this when the page is built, while the language may
 * change later.
 */
#include "Core/Account/DemoSignIn.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Platform/Foundation/Device.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Loyalty/Introduction/RZLumaroIntroductionViewController.h"

namespace {

class LoyaltyIntroductionTests : public ScreensUnderTest, public ServersUnderTest
{
protected:
    // Builds a new page and stack on each call, so a test can compare two settings or devices.
    void open(const LumaroIntroductionRoute &settings)
    {
        driver.open(std::make_shared<ResvanaNavigationController>(
            std::make_shared<RZLumaroIntroductionViewController>(settings)));
    }
};

} // namespace

TEST_F(LoyaltyIntroductionTests, GreetsMemberAndOffersSearchOnPhones)
{
    signInToDemoAccount("member@example.com");
    int searches = 0;
    open({.fixedNavigationItem = true, .didSelectSearchNow = [&] { ++searches; }});
    EXPECT_TRUE(driver.sees(button("Close")));
    EXPECT_TRUE(driver.sees("Lumaro member Mateo"));
    EXPECT_TRUE(driver.sees(heading("10% discount"))) << "the text has a doubled per cent sign";
    driver.saveScreenshot("Loyalty introduction");
    driver.tap(button("Search now"));
    driver.settle();
    EXPECT_EQ(searches, 1);

    // Set before the second page is opened. The callback is still given, so the missing button is
    // due to the device alone.
    Device::setTablet(true);
    open({.didSelectSearchNow = [&] { ++searches; }});
    EXPECT_FALSE(driver.sees(button("Search now")));
}

TEST_F(LoyaltyIntroductionTests, LeavesOutGreetingAndSearchForAspiringMembers)
{
    open({.forAspiringLumaro = true, .isPushed = true, .didSelectSearchNow = [] {}});
    EXPECT_TRUE(driver.sees("Travel more, pay less"));
    // Plain strings look for text and button() for a control, so both the greeting and the ways
    // out are covered.
    for (const ViewQuery &absent : {ViewQuery("Lumaro member"), ViewQuery("Look for this sign when you search."),
                                    button("Search now"), button("Cancel"), button("Close")})
        EXPECT_FALSE(driver.sees(absent));
}

TEST_F(LoyaltyIntroductionTests, FollowsLanguage)
{
    open({.isPushed = true});
    speak("de");
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Bevorzugter Service")));
    EXPECT_FALSE(driver.sees(heading("Help comes first")));
}
