#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Support/Lifecycle.h"

void installCoreWishlists(Lifecycle &app)
{
    app.on(LaunchPhase::Stores, [] { LovedHotels::plugIn(WishListService::instance()); });
    app.on(LaunchPhase::Refresh, [] { WishListService::instance()->migrateFavoritesToWishlistIfNeeded(); });
    app.on(AppEvent::WillEnterForeground, [] { WishListService::instance()->updateWishlists(false); });
    app.on(AppEvent::LanguageChanged, [] {
        WishListService::instance()->updateWishlists(true);
        for (const auto &list : WishListService::instance()->wishlists())
            list->reloadHotels();
    });
}
