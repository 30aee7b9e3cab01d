/*
 * Registers factories for two routes with the feature registry. Each factory wraps its screen in a
 * navigation controller of its own, and that container is what gets presented.
 */
#include "Platform/Foundation/Device.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "iPhoneUI/ViewControllers/Destination/Attractions/RZAttractionsNotificationViewController.h"
#include "iPhoneUI/ViewControllers/Destination/Screen/RZDestinationOSScreenViewController.h"
#include "iPhoneUI/ViewControllers/Destination/Transition/DestinationNavigationController.h"

static std::shared_ptr<UIViewController> makeDestinationScreen(const DestinationScreenRoute &route)
{
    // The photo goes to the container and not to the screen, because the container supplies the
    // transition that starts from it.
    return std::make_shared<DestinationNavigationController>(
        std::make_shared<RZDestinationOSScreenViewController>(route.resvana), route.photo);
}

static std::shared_ptr<UIViewController> makeRecommendations(const AttractionRecommendationsRoute &route)
{
    const auto navigation =
        std::make_shared<ResvanaNavigationController>(std::make_shared<RZAttractionsNotificationViewController>(route));
    // The style is set on the container, since the screen inside it isn't presented by itself.
    if (Device::isTablet())
        navigation->setModalPresentationStyle(UIModalPresentationStyle::FormSheet);
    return navigation;
}

void installDestinationScreens(FeatureRegistry &app)
{
    app.route<DestinationScreenRoute>(presenting(makeDestinationScreen));
    app.route<AttractionRecommendationsRoute>(presenting(makeRecommendations));
}
