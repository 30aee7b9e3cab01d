#include "ServerDrivenViews/Layouts/SSVViewRegistry.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/RecentHotelsViewController.h"
#include "iPhoneUI/ViewControllers/Recents/RecentsMenuEntries.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/RecentlyViewHotelsViewController.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/Views/RZRecentlyViewCardContentView.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/Views/RZRecentlyViewCardView.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/Views/RZRecentlyViewHotelPhotoView.h"

void installRecentsScreens(FeatureRegistry &app)
{
    using Hub = RecentHotelsViewController;
    app.addMenuEntry(favoritesMenuEntry([] { return std::make_shared<Hub>(Hub::Tab::Viewed, true); }, false));
    app.addMenuEntry(
        recentlyViewedMenuEntry([] { return std::make_shared<RecentlyViewHotelsViewController>(); }, false));
    app.addMenuEntry(recentSearchesMenuEntry([] { return std::make_shared<Hub>(Hub::Tab::Searches); }, false));

    SSVViewRegistry &views = SSVViewRegistry::shared();
    views.add<RZRecentlyViewCardContentView>("RZRecentlyViewCardContentView");
    views.add<RZRecentlyViewCardView>("RZRecentlyViewCardView");
    views.add<RZRecentlyViewHotelPhotoView>("RZRecentlyViewHotelPhotoView");
}
