#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "iPhoneUI/ViewControllers/Profile/RZProfileNavigator.h"
#include "iPhoneUI/ViewControllers/Profile/RZProfileViewController.h"

void installProfileScreens(FeatureRegistry &app)
{
    app.route<AccountScreenRoute>([](UIViewController &, const AccountScreenRoute &route) {
        route.show(std::make_shared<RZProfileNavigator>());
        return true;
    });
    app.route<ProfileRoute>(pushing([](const auto &) { return std::make_shared<RZProfileViewController>(); }));
    app.addMenuEntry({.order = 500,
                      .identifier = "profile",
                      .title = "ios_my_stay_profile"_tag,
                      .icon = "ricon-avatar",
                      .make = [] { return std::make_shared<RZProfileNavigator>(); },
                      .isTab = true,
                      .hasOwnMenuItem = true});
}
