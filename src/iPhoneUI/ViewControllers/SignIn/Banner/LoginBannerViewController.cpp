/*
 * Places the sign-in banner in a view of its own and acts as its delegate: it opens the sign-in
 * screen on a tap and hides the view when the banner folds.
 */
#include "iPhoneUI/ViewControllers/SignIn/Banner/LoginBannerViewController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIWindow.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/AccountRoutes.h"

void LoginBannerViewController::viewDidLoad()
{
    addFillingSubview(*view(), std::make_shared<RZStartupLoginBanner>(this));
}

void LoginBannerViewController::startupLoginBannerDidTapLogin(RZStartupLoginBanner &)
{
    if (!RZUserProfileService::instance().isAuthenticated())
        open(*parentViewController(), SignInRoute{});
}

void LoginBannerViewController::startupLoginBannerDidBecomeVisible(RZStartupLoginBanner &, bool isVisible)
{
    view()->setHidden(!isVisible);
    // The banner may call this inside an animation, so laying out here lets the surrounding views
    // move with it.
    if (UIWindow *window = view()->window())
        window->layoutIfNeeded();
}
