/*
 * Connects the wishlist service to the app's lifecycle: it is plugged in during the Stores phase,
 * and the lists are refreshed when the app becomes active, returns to the foreground or changes
 * language.
 */
#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Support/Lifecycle.h"
#include "Platform/Foundation/Clock.h"

void installCoreWishlists(Lifecycle &app)
{
    app.on(LaunchPhase::Stores, [] { LovedHotels::plugIn(WishListService::instance()); });
    // The activation handler is added only in this phase, so earlier activations cause no refresh.
    // release() lets the timer run on although nobody keeps its subscription.
    app.on(LaunchPhase::Refresh, [&app] {
        WishListService::instance()->migrateFavoritesToWishlistIfNeeded();
        // The response makes rows anew, so it must not arrive during the click that activates the window.
        app.on(AppEvent::DidBecomeActive,
               [] { Clock::after(1, [] { WishListService::instance()->updateWishlists(false); }).release(); });
    });
    app.on(AppEvent::WillEnterForeground, [] { WishListService::instance()->updateWishlists(false); });
    // Properties already loaded are fetched again too, as updating the lists alone doesn't replace
    // them.
    app.on(AppEvent::LanguageChanged, [] {
        WishListService::instance()->updateWishlists(true);
        for (const auto &list : WishListService::instance()->wishlists())
            list->reloadHotels();
    });
}
