#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/Profile/RZProfileNavigator.h"

void installProfileScreens(FeatureRegistry &app)
{
    app.addMenuEntry({.order = 500,
                      .identifier = "profile",
                      .title = "ios_my_stay_profile"_tag,
                      .icon = "ricon-avatar",
                      .make = [] { return std::make_shared<RZProfileNavigator>(); },
                      .isTab = true,
                      .hasOwnMenuItem = true});
}
