/*
 * Offers the lists of recent properties, searches and reservations on a tablet, through menu
 * entries and routes. The menu and the reservations popover share a factory that wraps a list in
 * its own navigation, while the recents route passes a bare list to its caller.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/RecentsRoutes.h"
#include "UI/Navigation/Routes/TabletMenuRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPadUI/Recents/RecentHotelsViewController_iPad.h"
#include "iPadUI/Root/IPadViewController.h"
#include "iPhoneUI/ViewControllers/Recents/RecentsMenuEntries.h"

namespace {

using Tab = RecentHotelsViewController::Tab;

ScreenFactory recentsInNavigation(Tab tab)
{
    // Each call builds a new list, with the tab captured by value because the factory outlives
    // this function.
    return [=] {
        const auto list = std::make_shared<RecentHotelsViewController_iPad>(tab);
        const auto navigation = std::make_shared<ResvanaNavigationController>(list);
        // Hands the list's size on to the navigation controller around it.
        navigation->setPreferredContentSize(list->preferredContentSize());
        return navigation;
    };
}

bool showList(UIViewController &, const RecentsListRoute &route)
{
    using List = RecentsListRoute::List;
    route.show(std::make_shared<RecentHotelsViewController_iPad>(
        route.list == List::Searches ? Tab::Searches : Tab::Viewed, route.list == List::Favorites));
    return true;
}

bool showReservations(UIViewController &from, const TabletReservationsRoute &route)
{
    IPadViewController *screen = enclosingTabletScreen(from);
    // The reservations need a tablet screen to hold the popover, so without one the route is
    // declined.
    if (!screen)
        return false;
    const auto list = recentsInNavigation(Tab::Reservations)();
    // Points at the menu's reservations button if the route names no source.
    screen->showPopover(list, route.source ? route.source : screen->btnMyResvana(), list->preferredContentSize());
    return true;
}

} // namespace

void installTabletRecents(FeatureRegistry &app)
{
    app.addMenuEntry(recentlyViewedMenuEntry(recentsInNavigation(Tab::Viewed), true));
    app.addMenuEntry(recentSearchesMenuEntry(recentsInNavigation(Tab::Searches), true));
    app.route<RecentsListRoute>(showList, RouteDevices::Tablet);
    app.route<TabletReservationsRoute>(showReservations);
}
