/*
 * Connects the profile with the rest of the app: a route, a menu entry that is also a tab, a
 * catalogue page and a view class for server-driven layouts. The route and the menu entry each
 * create a new navigator when used.
 */
#include "ServerDrivenViews/Layouts/SSVViewRegistry.h"
#include "UI/Avatars/RZAvatarView.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "iPhoneUI/ViewControllers/Profile/Catalogue/ProfilePage.h"
#include "iPhoneUI/ViewControllers/Profile/RZProfileNavigator.h"

void installProfileScreens(FeatureRegistry &app)
{
    app.route<AccountScreenRoute>([](UIViewController &, const AccountScreenRoute &route) {
        route.show(std::make_shared<RZProfileNavigator>());
        return true;
    });
    app.addMenuEntry({.order = 500,
                      .identifier = "profile",
                      .title = "ios_my_stay_profile"_tag,
                      .icon = "ricon-avatar",
                      .make = [] { return std::make_shared<RZProfileNavigator>(); },
                      .isTab = true,
                      .hasOwnMenuItem = true});
    app.addCataloguePage({"Profile", "Headers and travel preferences", showProfileViews});
    // Registered under its class name in a later launch phase, not during this call.
    app.on(LaunchPhase::PlugIn, [] { SSVViewRegistry::shared().add<RZAvatarView>("RZAvatarView"); });
}
