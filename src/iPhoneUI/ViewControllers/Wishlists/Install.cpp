#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Wishlists/WishListAlerts.h"
#include "Core/Stores/Wishlists/WishListService.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/WishlistRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Popovers/IPadPopoverViewController.h"
#include "iPhoneUI/ViewControllers/Wishlists/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Wishlists/RZAddWishlistController.h"

namespace {

class ShownWishListAlerts : public WishListAlerts
{
public:
    void showRefreshError(const Error &error) const override { showError(error); }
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
    auto &popover = from.attached<WishlistPopover>().controller;
    const auto dismiss = guarded(&from, [&popover] { popover->dismissPopoverAnimated(true); });
    popover =
        std::make_shared<IPadPopoverViewController>(std::make_shared<RZAddWishlistController>(*route.hotel, dismiss));
    popover->setPopoverContentSize({360, 520});
    popover->presentPopoverAtView(route.sourceView);
}

bool saveHotel(UIViewController &from, const SaveHotelRoute &route)
{
    WishListService &service = *WishListService::instance();
    if (!service.useWishlist()) {
        service.flipFavoriteStatusForHotel(*route.hotel);
        return true;
    }
    if (route.sourceView) {
        showWishlistsInPopover(from, route);
        return true;
    }
    return presentScreen(from, [&] {
        const auto screen = RZAddWishlistController::modalControllerForHotel(*route.hotel);
        screen->setModalPresentationStyle(UIModalPresentationStyle::FormSheet);
        return screen;
    });
}

} // namespace

void installWishlistScreens(FeatureRegistry &app)
{
    app.on(LaunchPhase::PlugIn, [] { WishListAlerts::plugIn(std::make_shared<ShownWishListAlerts>()); });
    app.route<SaveHotelRoute>(saveHotel);
    app.addCataloguePage({"Hearts", "Saved and not saved", showHearts});
}
