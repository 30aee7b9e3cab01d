/*
 * Registers the help screens: a route that pushes the customer care page, and two menu entries.
 * The route and the customer care entry share makeCustomerCare(), so both open the same kind of
 * page, newly made on each call.
 */
#include "Platform/Foundation/Device.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/HelpRoutes.h"
#include "iPhoneUI/ViewControllers/Help/Centre/RZHelpCenterViewController.h"
#include "iPhoneUI/ViewControllers/Help/CustomerCare/CustomerCareViewController.h"

static std::shared_ptr<UIViewController> makeCustomerCare()
{
    return std::make_shared<CustomerCareViewController>();
}

void installHelpScreens(FeatureRegistry &app)
{
    // The route's value is ignored because the page takes no parameters.
    app.route<CustomerCareRoute>(pushing([](const auto &) { return makeCustomerCare(); }));
    // This entry is not listed on tablets, while the customer care entry below sets no such
    // condition.
    app.addMenuEntry({.order = 800,
                      .identifier = "help-centre",
                      .title = "lu_help_centre_name"_tag,
                      .icon = "ricon-help",
                      .make = [] { return std::make_shared<RZHelpCenterViewController>(); },
                      .isListed = [] { return !Device::isTablet(); }});
    app.addMenuEntry({.order = 900,
                      .identifier = "customer-care",
                      .title = "cuca_title"_tag,
                      .icon = "ricon-questionhelp",
                      .make = makeCustomerCare});
}
