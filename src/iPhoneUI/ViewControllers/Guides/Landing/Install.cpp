/*
 * Installs the handler that opens a guide's landing page. On a tablet, a guide that is available
 * offline opens at once and any other leads to the list of guides. Other devices go through the
 * launcher's download first and open the page when the guide is stored.
 */
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/Device.h"
#include "UI/Guides/Opening/RZGuidesLauncher.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/RZGuideLandingPageViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Tabs/RZGuideLandingPageVariantViewController.h"

static CityGuidesPersistence &guides()
{
    return *CityGuidesPersistence::sharedPersistence();
}

static bool hasTabs(const CityGuideRoute &route)
{
    // The experiment comes last, so a tablet route from outside the list does not reach the
    // tracking call.
    return (!Device::isTablet() || route.isFromList)
        && RZFlatExperimentsController::sharedController().trackVariantByDeviceType("guide_tabbed_navigation") != 0;
}

// Returns false if the opening screen is no longer on top.
static bool showLandingPage(UIViewController &from, const CityGuideRoute &route, qint64 city)
{
    // On a tablet the plain page is modal whatever the route says, while the tabbed page follows
    // route.isModal.
    const bool isTabbed = hasTabs(route), isModal = route.isModal || (Device::isTablet() && !isTabbed);
    // Uses the locals by reference, so it must run before this function returns. It reads the
    // guide again, which must still be stored.
    const auto make = [&]() -> std::shared_ptr<UIViewController> {
        const CityGuide guide = guides().getCityGuideForUFI(city).value();
        std::shared_ptr<UIViewController> page;
        if (isTabbed)
            page = std::make_shared<RZGuideLandingPageVariantViewController>(guide);
        else
            page = std::make_shared<RZGuideLandingPageViewController>(guide);
        if (!isModal)
            return page;
        // A modal page needs a way out, but a button that the page has set itself is kept.
        if (!navigationItem(*page).leftBarButtonItem())
            addDismissButton(*page);
        return std::make_shared<ResvanaNavigationController>(page);
    };
    const bool isShown = isModal ? presentScreen(from, make) : pushScreen(from, make);
    if (isShown && route.opened)
        route.opened();
    return isShown;
}

static bool openGuide(UIViewController &from, const CityGuideRoute &route)
{
    const auto guide = guides().getCityGuideForUFI(route.cityUFI);
    if (!guide)
        return false;
    const qint64 city = guide->city.cityUFI;
    if (Device::isTablet())
        return guide->isAvailableOffline() ? showLandingPage(from, route, city)
                                           : open(from, CityGuidesListRoute{.isModal = route.isModal});

    // The opener is held weakly, as it may be closed during the download; the page is then not
    // shown. The route is copied, because the reference may not last that long.
    RZGuidesLauncher::downloadGuideWithCityUFI(city, [=, opener = Weak<UIViewController>(&from)](bool isStored) {
        if (isStored && opener)
            showLandingPage(*opener.get(), route, city);
    });
    // True means that the request was accepted; the page may still follow later, or not at all.
    return true;
}

void installGuideLanding(FeatureRegistry &app)
{
    app.route<CityGuideRoute>(openGuide);
}
