/*
 * Registers the landing page for tablets, together with two views that the registry for
 * server-driven layouts knows by name. The route decides whether the page goes on top of the
 * current screen or of the start screen.
 */
#include "ServerDrivenViews/Layouts/SSVViewRegistry.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "iPadUI/LandingPage/RZUFILandingPageIpadDateView.h"
#include "iPadUI/LandingPage/RZUFILandingPageSearchIpadView.h"
#include "iPadUI/LandingPage/RZUFILandingPageViewController_iPad.h"

// In place of the start screen, the page lies above it, so that the back button leads there.
static bool showLandingPage(UIViewController &from, const LandingPageRoute &route)
{
    using Page = RZUFILandingPageViewController_iPad;
    if (!route.isPushed)
        RZUI::shared().openHomePage();
    // Read after openHomePage(), so that it is the page just opened. It is dereferenced only if
    // the route isn't pushed.
    const auto homePage = RZUI::shared().homePage();
    return pushScreen(route.isPushed ? from : *homePage, [&] { return std::make_shared<Page>(route); });
}

void installTabletLandingPage(FeatureRegistry &app)
{
    SSVViewRegistry &views = SSVViewRegistry::shared();
    views.add<RZUFILandingPageIpadDateView>("RZUFILandingPageIpadDateView");
    views.add<RZUFILandingPageSearchIpadView>("RZUFILandingPageSearchIpadView");
    app.route<LandingPageRoute>(showLandingPage, RouteDevices::Tablet);
}
