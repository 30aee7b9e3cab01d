/*
 * Hosts one of two root screens, wishlists or favourites, depending on what the service says is in
 * use. Each change to the lists checks this again, but the screen is replaced only when the answer
 * differs.
 */
#include "iPhoneUI/ViewControllers/Wishlists/WishlistsNavigator.h"

#include "Core/Stores/Wishlists/WishListService.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/Navigation/Routes/RecentsRoutes.h"
#include "UI/Navigation/SideMenuInteraction.h"
#include "UI/Navigation/SideMenuItem.h"
#include "iPhoneUI/ViewControllers/Wishlists/RZMyWishlistsController.h"

WishlistsNavigator::WishlistsNavigator()
{
    setSideMenuItem(*this, std::make_shared<SideMenuItem>(QString(), iconImage("ricon-heart", 22, Qt::white)));
    listChanges_ =
        NotificationCenter::observe(RZWishListDidChange, [this](const Notification &) { updatePresentation(); });
    updatePresentation();
}

std::shared_ptr<UIViewController> WishlistsNavigator::makeScreen()
{
    if (WishListService::instance()->useWishlist())
        return std::make_shared<RZMyWishlistsController>();
    std::shared_ptr<UIViewController> favorites;
    // Only serves as the starting point that open() needs. The route hands its screen to the
    // callback, which has to run before this method returns because it writes to a local variable.
    UIViewController from;
    open(from, RecentsListRoute{RecentsListRoute::List::Favorites, [&](const auto &screen) { favorites = screen; }});
    return favorites;
}

void WishlistsNavigator::updatePresentation()
{
    const bool usesWishlists = WishListService::instance()->useWishlist();
    // The empty optional equals neither true nor false, so the first call always installs a
    // screen. Later calls with the same answer stop here and keep the screens the user has pushed.
    if (std::exchange(showsWishlists_, usesWishlists) == usesWishlists)
        return;
    const auto screen = makeScreen();
    installSideMenuBarButtonItem(*screen);
    setPreferredContentSize(screen->preferredContentSize());
    setViewControllers({screen});
    sideMenuItem(*this).setTitle(
        [usesWishlists] { return usesWishlists ? "ios_sidebar_menu_lists"_tag : "my_favourite_hotels_ios"_tag; });
}
