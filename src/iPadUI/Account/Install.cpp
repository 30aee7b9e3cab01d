/*
 * Registers the tablet's route to the account menu, which shows a new hub in a popover and returns
 * false if no tablet screen encloses the caller.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/TabletMenuRoutes.h"
#include "iPadUI/Account/RZMyResvanaViewController.h"
#include "iPadUI/Root/IPadViewController.h"

static bool showAccountMenu(UIViewController &from, const TabletAccountMenuRoute &route)
{
    IPadViewController *screen = enclosingTabletScreen(from);
    if (!screen)
        return false;
    const auto hub = std::make_shared<RZMyResvanaViewController>();
    screen->showPopover(hub, route.source ? route.source : screen->btnMyResvana(), hub->preferredContentSize());
    // Comes after the popover, since showAccount() opens its screen from the hub.
    if (route.showsAccount)
        hub->showAccount();
    return true;
}

void installTabletAccount(FeatureRegistry &app)
{
    app.route<TabletAccountMenuRoute>(showAccountMenu, RouteDevices::Tablet);
}
