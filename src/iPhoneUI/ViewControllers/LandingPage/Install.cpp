/*
 * Connects the landing page route and its search view to the app: a pushed route goes onto the
 * caller's navigation, another one takes the home page's place.
 */
#include "ServerDrivenViews/Layouts/SSVViewRegistry.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "iPhoneUI/ViewControllers/LandingPage/RZUFILandingPageViewController.h"

static bool openLandingPageRoute(UIViewController &from, const LandingPageRoute &route)
{
    using Page = RZUFILandingPageViewController;
    if (route.isPushed)
        return pushScreen(from, [&] { return std::make_shared<Page>(route); });
    // The home page is opened first, then the new page is put in its place.
    RZUI::shared().openHomePage();
    RZUI::shared().replaceHomePage(std::make_shared<Page>(route));
    return true;
}

void installLandingPage(FeatureRegistry &app)
{
    SSVViewRegistry::shared().add<RZUFILandingPageSearchView>("RZUFILandingPageSearchView");
    app.route<LandingPageRoute>(openLandingPageRoute);
}
