#include "iPhoneUI/ViewControllers/Recents/RecentsMenuEntries.h"

#include "Core/Stores/Wishlists/WishListService.h"
#include "Platform/Foundation/Device.h"
#include "iPhoneUI/ViewControllers/Recents/Viewed/RecentlyViewedMenuItem.h"

TopLevelScreen favoritesMenuEntry(ScreenFactory make, bool forTablet)
{
    return {.order = 100,
            .identifier = "favorites",
            .title = "my_favourite_hotels_ios"_tag,
            .icon = "ricon-heart",
            .make = std::move(make),
            .isListed = [=] { return Device::isTablet() == forTablet && !WishListService::instance()->useWishlist(); }};
}

TopLevelScreen recentlyViewedMenuEntry(ScreenFactory make, bool forTablet)
{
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
