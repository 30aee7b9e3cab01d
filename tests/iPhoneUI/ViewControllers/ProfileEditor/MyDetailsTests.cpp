/*
 * Checks the details form when it is a child inside another screen's scroll view and not a screen
 * of its own. The fixture builds that host at a chosen window size, and the tests then look at
 * keyboard avoidance, section titles, navigation on tablets and the optional sign-out button.
 * Edits go through the shared profile editor, so signing in has to come first.
 */
#include "Platform/Foundation/Device.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Presentation/Forms/KeyboardInset.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/ProfileEditorUnderTest.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/RZMyDetailsViewController.h"

class MyDetailsTests : public ProfileEditorUnderTest
{
protected:
    // Embeds the details in a scrolling screen, as the profile does.
    void openDetailsOf(const QString &email, const QSizeF &window)
    {
        signInToDemoAccount(email);
        // The base fixture has already opened a tall phone window, which has to go before one of
        // the requested size is opened.
        driver.closeWindow();
        driver.openWindow(window);
        const auto screen = std::make_shared<UIViewController>();
        const auto scroll = std::make_shared<UIScrollView>();
        addFillingSubview(*screen->view(), scroll);
        details->setProfileDataProvider(userProfileEditor());
        screen->addChildViewController(details);
        addFillingSubview(*scroll, details->view());
        // Filling a scroll view ties the form to the content's edges and leaves its width open.
        // Matching the screen's width settles it, so the form scrolls vertically only.
        activate({details->view()->width() == screen->view()->width()});
        keyboardInset = insetForKeyboard(*scroll);
        navigation = std::make_shared<ResvanaNavigationController>(screen);
        driver.open(navigation);
        driver.settle();
    }

    // Held by the fixture so that the scroll view keeps adjusting to the keyboard for the whole
    // test.
    Subscription keyboardInset;
    const std::shared_ptr<RZMyDetailsViewController> details = std::make_shared<RZMyDetailsViewController>();
};

TEST_F(MyDetailsTests, EditsInsideScrollingScreen)
{
    openDetailsOf("business@example.com", {375, 667});
    Driver::saveScreenshot("my-details");
    enter("VAT number", "GB999999999");
    // The keyboard takes the lowest 216 of 667, so the field has to end above 451.
    EXPECT_LT(driver.find(field("VAT number")).frame().bottom(), 667 - 216) << "above the keyboard";
    Driver::saveScreenshot("my-details-typing");
    EXPECT_EQ(userProfileEditor()->edited()->companyVAT, "GB999999999");
    details->endEditing();
    driver.settle();
    EXPECT_FALSE(driver.sees(button("Done")));
    EXPECT_EQ(details->titleForKeyPath("zipCode"), "Address > Postcode");
    EXPECT_EQ(details->titleForKeyPath("unknown"), "");

    userProfileEditor()->edit([](RZUserProfile &profile) { profile.isBusinessBooker = false; });
    driver.settle();
    EXPECT_FALSE(driver.sees(field("VAT number")));
    // Titles are found for fields that are currently hidden too, whereas an unknown key path gives
    // an empty title.
    EXPECT_EQ(details->titleForKeyPath("companyVAT"), "Company details > VAT number");
}

TEST_F(MyDetailsTests, ShowsWholeTitleAboveCompanyOfTravelTool)
{
    openDetailsOf("employee@example.com", {375, 2400});
    Driver::saveScreenshot("my-details-company");
    const QRectF title = driver.find("RESVANA FOR BUSINESS").frame();
    EXPECT_LE(title.bottom(), driver.find("Your account belongs to").frame().top());
}

TEST_F(MyDetailsTests, PushesFormsOnTablets)
{
    // Set before the screens are built, so that they are created for a tablet.
    Device::setTablet(true);
    openDetailsOf("member@example.com", {768, 1024});
    Driver::saveScreenshot("my-details-tablet");
    driver.tap("Family");
    // The form is pushed onto the stack beside the host screen, making two controllers, and Cancel
    // pops it again.
    EXPECT_EQ(navigation->viewControllers().size(), 2);
    Driver::saveScreenshot("profile-group-tablet");
    driver.tap(button("Cancel"));
    driver.settle();
    EXPECT_EQ(navigation->viewControllers().size(), 1);
}

TEST_F(MyDetailsTests, ShowsSignOutButtonOnRequest)
{
    openDetailsOf("plain@example.com", {375, 2400});
    EXPECT_FALSE(driver.sees("Sign out"));
    int taps = 0;
    // Setting a block makes the button appear, and clearing it takes the button away, even while
    // the form is on screen.
    details->setLogoutBlock([&] { ++taps; });
    driver.settle();
    driver.tap("Sign out");
    EXPECT_EQ(taps, 1);
    Driver::saveScreenshot("my-details-sign-out");
    details->setLogoutBlock(nullptr);
    driver.settle();
    EXPECT_FALSE(driver.sees("Sign out"));
}
