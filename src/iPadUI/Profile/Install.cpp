/*
 * Registers two ways to the tablet's profile screen. ProfileRoute pushes it, while
 * AccountScreenRoute passes a navigation controller to the route's own show function, holding the
 * profile or, for a signed-out user, the sign-in.
 */
#include "Core/Account/RZUserProfileService.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPadUI/Profile/ProfileViewController.h"
#include "iPhoneUI/ViewControllers/SignIn/RKCSignInRouterViewController.h"

// Generic because two route types use it; each must have a delegate and the search flag.
static std::shared_ptr<UIViewController> makeProfile(const auto &route)
{
    const auto screen = std::make_shared<ProfileViewController>(route.delegate);
    screen->setDisableSearchFromLumaroIntroduction(route.disableSearchFromLumaroIntroduction);
    return screen;
}

void installTabletProfile(FeatureRegistry &app)
{
    app.route<ProfileRoute>(pushing([](const ProfileRoute &route) { return makeProfile(route); }),
                            RouteDevices::Tablet);
    app.route<AccountScreenRoute>(
        [](UIViewController &, const AccountScreenRoute &route) {
            // Decided anew each time the route is opened, so the screen follows the current
            // session.
            if (RZUserProfileService::instance().isAuthenticated()) {
                route.show(std::make_shared<ResvanaNavigationController>(makeProfile(route)));
                return true;
            }
            // The caller closes the popover when the user has signed in.
            const auto router = std::make_shared<RKCSignInRouterViewController>();
            router->configureWithSuccessCallback([] {});
            route.show(std::make_shared<ResvanaNavigationController>(router));
            return true;
        },
        RouteDevices::Tablet);
}
