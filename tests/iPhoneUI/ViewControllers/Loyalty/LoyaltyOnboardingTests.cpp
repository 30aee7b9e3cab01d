/*
 * Checks the cards that welcome a new member: when they appear, that they appear once, and how
 * they page. A presenter sits as an invisible helper inside a start screen and presents the cards
 * when the account calls for it and that screen is in front. The paging tests skip the presenter
 * and open the cards directly with photos of their own.
 */
#include "Core/Account/DemoSignIn.h"
#include "Core/Account/Loyalty/RZLumaroOnboardingInfo.h"
#include "Core/Account/RZUserProfileService.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Controls/UIPageControl.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Loyalty/Onboarding/RZLumaroOnboardingViewController.h"
#include "iPhoneUI/ViewControllers/Loyalty/Onboarding/RZLumaroOnboardingViewControllerPresenter.h"

namespace {

// The presenter as a child of a start screen.
class LoyaltyOnboardingTests : public ScreensUnderTest, public ServersUnderTest
{
protected:
    void openStartScreen()
    {
        start = std::make_shared<UIViewController>();
        // Null means that there is nothing to introduce, and the start screen then stays without a
        // presenter. Sign in before calling this.
        if (const auto presenter = RZLumaroOnboardingViewControllerPresenter::makeIfNeeded()) {
            start->addChildViewController(presenter);
            start->view()->addSubview(presenter->view());
        }
        navigation = std::make_shared<ResvanaNavigationController>(start);
        driver.open(navigation);
    }

    const ExperimentVariant experiment{"lumaro_show_onboarding_v4", 1};
    std::shared_ptr<UIViewController> start;
    std::shared_ptr<ResvanaNavigationController> navigation;
};

// One photo has no place name and another a long one, so the screenshots cover both cases.
std::shared_ptr<UIViewController> onboardingWithPhotos()
{
    const UIImage photo = UIImage::named("StartScreen");
    return std::make_shared<RZLumaroOnboardingViewController>(std::vector<LumaroOnboardingPhotos::Photo>{
        {photo, "Lisbon"}, {photo, "San Cristóbal de La Laguna"}, {photo, "Vienna"}, {photo, ""}, {photo, "Oslo"}});
}

} // namespace

TEST_F(LoyaltyOnboardingTests, IntroducesMemberOnce)
{
    signInToDemoAccount("member@example.com");
    openStartScreen();
    driver.waitFor(heading("Congratulations!"));
    driver.settle();
    driver.tap(button("See your benefits"));
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("You pay less")));
    driver.tap(button("What else?"));
    driver.settle();
    driver.tap(button("Start searching"));
    driver.settle();
    EXPECT_FALSE(start->presentedViewController());

    // The record of the showing may arrive after the cards have closed, hence the wait. Once it is
    // there, no presenter is made.
    ASSERT_TRUE(waitFor(RZLumaroOnboardingInfo::isOnboardingShown));
    EXPECT_FALSE(RZLumaroOnboardingViewControllerPresenter::makeIfNeeded());
}

TEST_F(LoyaltyOnboardingTests, WaitsUntilTheStartScreenIsInFront)
{
    signInToDemoAccount("member@example.com");
    openStartScreen();
    // Covers the start screen before the cards can appear. They must hold back for the whole wait,
    // then come when the cover is popped.
    navigation->pushViewController(std::make_shared<UIViewController>(), false);
    driver.settle();
    EXPECT_FALSE(waitFor([this] { return bool(navigation->presentedViewController()); }, 500));
    navigation->popViewController(false);
    driver.waitFor(heading("Congratulations!"));
}

TEST_F(LoyaltyOnboardingTests, DropsPhotosWhenMemberSignsOut)
{
    signInToDemoAccount("member@example.com");
    openStartScreen();
    // Signs out without waiting for the cards, so that they are still being prepared. Nothing may
    // be presented afterwards.
    RZUserProfileService::instance().logout();
    EXPECT_FALSE(waitFor([this] { return bool(start->presentedViewController()); }, 500));
}

TEST_F(LoyaltyOnboardingTests, PagesInReadingDirection)
{
    for (const char *language : {"en", "ar"}) {
        speak(language);
        driver.open(onboardingWithPhotos());
        driver.settle();
        driver.saveScreenshot(QString("Loyalty onboarding, ") + language);
        const bool isRTL = *language == 'a';
        for (int page = 1; page < 3; ++page) {
            // The finger moves towards the start of the line: from 320 to 60 in English, from 60
            // to 320 in Arabic. Two drags lead from card 1 to card 3, which has the search button.
            driver.drag({isRTL ? 60.0 : 320.0, 300}, {isRTL ? 320.0 : 60.0, 300});
            driver.settle();
            driver.saveScreenshot(QString("Loyalty onboarding, %1, card %2").arg(language).arg(page + 1));
        }
        EXPECT_TRUE(driver.sees(button(isRTL ? "ابدأ البحث" : "Start searching")));
    }
}

TEST_F(LoyaltyOnboardingTests, DotsFollowTheWheel)
{
    const auto onboarding = onboardingWithPhotos();
    driver.open(onboarding);
    driver.settle();
    // A wheel moves the view without a finger. A push of 60 must end on the next card, and the
    // dots must agree.
    subviewOfClass<UIScrollView>(*onboarding->view(), true)->scrollBy({60, 0}, true);
    driver.settle();
    EXPECT_EQ(subviewOfClass<UIPageControl>(*onboarding->view(), true)->currentPage(), 1);
}

TEST_F(LoyaltyOnboardingTests, TellsEachVisibleCardHowFarItIsAway)
{
    std::vector<std::shared_ptr<RZIntroCardView>> cards(3);
    // The value 9 marks a card that has not been told its position; real ones here lie between -1
    // and 1.
    std::vector<double> positions(3, 9);
    for (size_t i = 0; i < cards.size(); ++i) {
        cards[i] = std::make_shared<RZIntroCardView>();
        cards[i]->cardDidMoveBlock = [&, i](double position) { positions[i] = position; };
    }
    const auto view = std::make_shared<RZIntroCardsView>(cards, nullptr);
    view->setFrame(driver.window()->bounds());
    driver.open(view);
    driver.settle();
    // At rest the first card alone is visible, at 0, so the other two keep their 9.
    EXPECT_EQ(positions, (std::vector<double>{0, 9, 9}));
    driver.touch({300, 300});
    driver.moveTo({150, 300});
    EXPECT_GT(positions[0], 0) << "leaves";
    // Neighbours lie one page apart: with the first card at 0.4, the second is at -0.6. The third
    // is still out of sight and hears nothing.
    EXPECT_DOUBLE_EQ(positions[1], positions[0] - 1) << "arrives";
    EXPECT_EQ(positions[2], 9);
    // Comes after the checks, since the cards may slide to a resting place once the finger is
    // gone.
    driver.lift();
}
