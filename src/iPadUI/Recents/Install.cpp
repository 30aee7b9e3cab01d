#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/TabletMenuRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPadUI/Recents/RecentHotelsViewController_iPad.h"
#include "iPadUI/Root/IPadViewController.h"
#include "iPhoneUI/ViewControllers/Recents/RecentsMenuEntries.h"

namespace {

using Tab = RecentHotelsViewController::Tab;

ScreenFactory recentsInNavigation(Tab tab, bool showOnlyFavorites = false)
{
    return [=] {
        const auto list = std::make_shared<RecentHotelsViewController_iPad>(tab, showOnlyFavorites);
        const auto navigation = std::make_shared<ResvanaNavigationController>(list);
        navigation->setPreferredContentSize(list->preferredContentSize());
        return navigation;
    };
}

bool showReservations(UIViewController &from, const TabletReservationsRoute &route)
{
    IPadViewController *screen = enclosingTabletScreen(from);
    if (!screen)
        return false;
    const auto list = recentsInNavigation(Tab::Reservations)();
    screen->showPopover(list, route.source ? route.source : screen->btnMyResvana(), list->preferredContentSize());
    return true;
}

} // namespace

void installTabletRecents(FeatureRegistry &app)
{
    app.addMenuEntry(favoritesMenuEntry(recentsInNavigation(Tab::Viewed, true), true));
    app.addMenuEntry(recentlyViewedMenuEntry(recentsInNavigation(Tab::Viewed), true));
    app.addMenuEntry(recentSearchesMenuEntry(recentsInNavigation(Tab::Searches), true));
    app.route<TabletReservationsRoute>(showReservations);
}
