/*
 * Registers the loyalty introduction as a route and two parts of the start screen, which are
 * handed over as functions that make them.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Loyalty/Introduction/RZLumaroIntroductionViewController.h"
#include "iPhoneUI/ViewControllers/Loyalty/Onboarding/RZLumaroOnboardingViewControllerPresenter.h"
#include "iPhoneUI/ViewControllers/Loyalty/StartScreen/AspiringLumaroViewController.h"

static bool openIntroduction(UIViewController &from, const LumaroIntroductionRoute &route)
{
    // Both ways of opening build the same screen with the same preferred size.
    const auto make = [&] {
        const auto screen = std::make_shared<RZLumaroIntroductionViewController>(route);
        screen->setPreferredContentSize(route.preferredContentSize);
        return screen;
    };
    if (route.isPushed)
        return pushScreen(from, make);
    return presentScreen(from, [&] {
        const auto navigation = inFormSheet(make());
        // The navigation controller is what gets presented, so it needs the size as well as the
        // screen inside it.
        navigation->setPreferredContentSize(route.preferredContentSize);
        return navigation;
    });
}

void installLoyaltyScreens(FeatureRegistry &app)
{
    app.route<LumaroIntroductionRoute>(openIntroduction);
    app.addStartScreenPart({0, [] { return std::make_shared<AspiringLumaroViewController>(); }});
    app.addStartScreenPart({400, RZLumaroOnboardingViewControllerPresenter::makeIfNeeded});
}
