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

static std::shared_ptr<UIViewController> makeLandingPage(qint64 city)
{
    const CityGuide guide = guides().getCityGuideForUFI(city).value();
    if (!Device::isTablet()
        && RZFlatExperimentsController::sharedController().trackVariantByDeviceType("guide_tabbed_navigation") != 0)
        return std::make_shared<RZGuideLandingPageVariantViewController>(guide);
    return std::make_shared<RZGuideLandingPageViewController>(guide);
}

static std::shared_ptr<UIViewController> makeModalLandingPage(qint64 city)
{
    const auto page = makeLandingPage(city);
    if (!navigationItem(*page).leftBarButtonItem())
        addDismissButton(*page);
    return std::make_shared<ResvanaNavigationController>(page);
}

static bool openGuide(UIViewController &from, const CityGuideRoute &route)
{
    const auto guide = guides().getCityGuideForUFI(route.cityUFI);
    if (!guide)
        return false;
    const qint64 city = guide->city.cityUFI;
    if (Device::isTablet())
        return guide->isAvailableOffline() ? presentScreen(from, [=] { return makeModalLandingPage(city); })
                                           : open(from, CityGuidesListRoute{.isModal = route.isModal});

    RZGuidesLauncher::downloadGuideWithCityUFI(city, [=, opener = Weak<UIViewController>(&from)](bool isStored) {
        if (!isStored || !opener)
            return;
        if (route.isModal)
            presentScreen(*opener.get(), [=] { return makeModalLandingPage(city); });
        else
            pushScreen(*opener.get(), [=] { return makeLandingPage(city); });
    });
    return true;
}

void installGuideLanding(FeatureRegistry &app)
{
    app.route<CityGuideRoute>(openGuide);
}
