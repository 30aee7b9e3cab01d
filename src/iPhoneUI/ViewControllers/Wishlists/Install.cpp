/*
 * Connects the wishlist screens to the app: alerts, routes, a menu entry and catalogue pages, all
 * registered by installWishlistScreens. A request to save a property goes to saveHotel, which
 * toggles the favourite directly, opens a popover or presents a modal screen, depending on the
 * service and on whether the route names a source view.
 */
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Wishlists/WishListAlerts.h"
#include "Core/Stores/Wishlists/WishListService.h"
#include "Platform/Foundation/Device.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/RZTabBarController.h"
#include "UI/Navigation/Routes/WishlistRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Popovers/IPadPopoverViewController.h"
#include "iPhoneUI/ViewControllers/Wishlists/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Wishlists/RZAddWishlistController.h"
#include "iPhoneUI/ViewControllers/Wishlists/RZMyWishlistsController.h"
#include "iPhoneUI/ViewControllers/Wishlists/WishlistsNavigator.h"

namespace {

class ShownWishListAlerts : public WishListAlerts
{
public:
    // The leading :: picks the free function; without it the method would call itself.
    void showError(const Error &error) const override { ::showError(error); }
    void explainFirstFavorite() const override
    {
        showMessage(translatedStringForTag("add_first_favorite"), translatedStringForTag("add_to_favorites"));
    }
};

// Attached to the screen that opened the popover, which doesn't keep itself alive.
struct WishlistPopover
{
    std::shared_ptr<IPadPopoverViewController> controller;
};

void showWishlistsInPopover(UIViewController &from, const SaveHotelRoute &route)
{
    // A reference into the storage attached to the screen, so it stays valid only as long as that
    // screen does.
    auto &popover = from.attached<WishlistPopover>().controller;
    // Made before the popover exists, which works because the reference is read only when dismiss
    // runs. The guard ties the callback to the screen that owns the storage.
    const auto dismiss = guarded(&from, [&popover] { popover->dismissPopoverAnimated(true); });
    // Assigning here also lets go of the controller from an earlier popover on the same screen.
    popover =
        std::make_shared<IPadPopoverViewController>(std::make_shared<RZAddWishlistController>(*route.hotel, dismiss));
    popover->setPopoverContentSize({415, 600});
    popover->presentPopoverAtView(route.sourceView);
}

bool saveHotel(UIViewController &from, const SaveHotelRoute &route)
{
    WishListService &service = *WishListService::instance();
    // Without wishlists there is nothing to choose, so the favourite status is flipped and no
    // screen opens.
    if (!service.useWishlist()) {
        service.flipFavoriteStatusForHotel(*route.hotel);
        return true;
    }
    // A popover needs a view to point at; without one the lists come up as a modal screen.
    if (route.sourceView) {
        showWishlistsInPopover(from, route);
        return true;
    }
    return presentScreen(from, [&] { return RZAddWishlistController::modalControllerForHotel(*route.hotel); });
}

// The list of further tabs pushes the screen itself.
std::shared_ptr<UIViewController> makeMenuScreen()
{
    // On a phone with tabs the result is a plain screen that can be pushed; otherwise it is the
    // whole navigator.
    if (!Device::isTablet() && RZTabBarController::isTabControllerDisplay())
        return WishlistsNavigator::makeScreen();
    return std::make_shared<WishlistsNavigator>();
}

} // namespace

void installWishlistScreens(FeatureRegistry &app)
{
    // Plugged in during a launch phase rather than at once, unlike the routes and pages below,
    // which are registered directly.
    app.on(LaunchPhase::PlugIn, [] { WishListAlerts::plugIn(std::make_shared<ShownWishListAlerts>()); });
    app.route<SaveHotelRoute>(saveHotel);
    app.route<MyWishlistsRoute>(pushing([](const auto &) { return std::make_shared<RZMyWishlistsController>(); }));
    app.addMenuEntry({.order = 100,
                      .identifier = "wish-lists",
                      .title = "ios_sidebar_menu_lists"_tag,
                      .icon = "ricon-heart",
                      .make = makeMenuScreen,
                      .hasOwnMenuItem = true});
    app.addCataloguePage({"Hearts", "Saved and not saved", showHearts});
    app.addCataloguePage({"Wishlist rows", "Saved properties and notes", showWishlistRows});
}
