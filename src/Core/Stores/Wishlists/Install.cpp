#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Support/Lifecycle.h"

void installCoreWishlists(Lifecycle &app)
{
    app.on(LaunchPhase::Stores, [] { LovedHotels::plugIn(WishListService::instance()); });
    app.on(LaunchPhase::Refresh, [] { WishListService::instance()->migrateFavoritesToWishlistIfNeeded(); });
    app.on(AppEvent::WillEnterForeground, [] { WishListService::instance()->updateWishlists(false); });
}
