/*
 * Registers the phone screens of the recents with the app: the route to a list, two menu entries,
 * and the card views that server-driven layouts look up by name. Screens are made inside the
 * lambdas, so none exists until it is asked for.
 */
#include "ServerDrivenViews/Layouts/SSVViewRegistry.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/RecentsRoutes.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/RecentHotelsViewController.h"
#include "iPhoneUI/ViewControllers/Recents/RecentsMenuEntries.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/RecentlyViewHotelsViewController.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/Views/RZRecentlyViewCardContentView.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/Views/RZRecentlyViewCardView.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/Views/RZRecentlyViewHotelPhotoView.h"

void installRecentsScreens(FeatureRegistry &app)
{
    using Hub = RecentHotelsViewController;
    app.route<RecentsListRoute>([](UIViewController &, const RecentsListRoute &route) {
        using List = RecentsListRoute::List;
        // Favourites are no tab of their own but the Viewed tab with the flag set: List::Favorites
        // gives (Viewed, true), List::Searches gives (Searches, false), and any other list gives
        // (Viewed, false).
        route.show(std::make_shared<Hub>(route.list == List::Searches ? Hub::Tab::Searches : Hub::Tab::Viewed,
                                         route.list == List::Favorites));
        return true;
    });
    // The false marks the entry as the phone one, so it is not listed on a tablet.
    app.addMenuEntry(
        recentlyViewedMenuEntry([] { return std::make_shared<RecentlyViewHotelsViewController>(); }, false));
    app.addMenuEntry(recentSearchesMenuEntry([] { return std::make_shared<Hub>(Hub::Tab::Searches); }, false));

    SSVViewRegistry &views = SSVViewRegistry::shared();
    views.add<RZRecentlyViewCardContentView>("RZRecentlyViewCardContentView");
    views.add<RZRecentlyViewCardView>("RZRecentlyViewCardView");
    views.add<RZRecentlyViewHotelPhotoView>("RZRecentlyViewHotelPhotoView");
}
