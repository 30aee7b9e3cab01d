/*
 * Builds the two menu entries of the recents, so that phones and tablets share order, identifier
 * and title and differ in the screen they make.
 */
#include "iPhoneUI/ViewControllers/Recents/RecentsMenuEntries.h"

#include "Platform/Foundation/Device.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/RecentlyViewedMenuItem.h"

TopLevelScreen recentlyViewedMenuEntry(ScreenFactory make, bool forTablet)
{
    // On a phone isTablet() is false, so an entry made with forTablet false is listed and one made
    // with true is not.
    return {.order = 400,
            .identifier = "recent-hotels",
            .title = "ios_sidebar_menu_viewed"_tag,
            .icon = RecentlyViewedMenuItem::icon,
            .make = std::move(make),
            .isListed = [=] { return Device::isTablet() == forTablet; },
            .hasOwnMenuItem = !forTablet};
}

TopLevelScreen recentSearchesMenuEntry(ScreenFactory make, bool forTablet)
{
    return {.order = 450,
            .identifier = "recent-searches",
            .title = "ios_sidebar_menu_searched"_tag,
            .icon = "ricon-search",
            .make = std::move(make),
            .isListed = [=] { return Device::isTablet() == forTablet; }};
}
