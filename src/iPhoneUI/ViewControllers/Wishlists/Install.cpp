#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Wishlists/WishListAlerts.h"
#include "Core/Stores/Wishlists/WishListService.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/WishlistRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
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

bool saveHotel(UIViewController &from, const SaveHotelRoute &route)
{
    WishListService &service = *WishListService::instance();
    if (!service.useWishlist()) {
        service.flipFavoriteStatusForHotel(*route.hotel);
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
