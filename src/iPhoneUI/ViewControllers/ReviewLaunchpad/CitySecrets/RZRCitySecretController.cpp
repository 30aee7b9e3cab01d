/*
 * Prepares the screen for a local's tip in steps: it loads the photo, asks for the travel time
 * from the hotel, then builds the screen. Each step starts in the callback of the one before and
 * stores its result in citySecret_, which makeScreen passes on. An error in either request ends
 * the chain.
 */
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/CitySecrets/RZRCitySecretController.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/MapServices/MKDirections.h"
#include "UI/Presentation/Panels/RZCardContainerViewController.h"
#include "UI/Presentation/Popups/RZPopupController.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/CitySecrets/RZRCitySecretViewController.h"

RZRCitySecretController::RZRCitySecretController(RZRCitySecret secret, const CLLocationCoordinate2D &hotelCoordinate)
    : citySecret_(std::move(secret)), hotelCoordinate_(hotelCoordinate),
      photo_(std::make_shared<URLImage>(citySecret_.photoURL))
{
    photo_->setShouldLoadRemoteImage(true);
}

// Holds a single completion, so a second call before the first has finished replaces it.
void RZRCitySecretController::prepareViewController(
    std::function<void(const std::shared_ptr<UIViewController> &screen, const Error &error)> completion)
{
    completion_ = std::move(completion);
    photo_->loadWithCallback(guarded(this, [this](const UIImage &image, const Error &error, bool) {
        if (error)
            return complete(error);
        citySecret_.photoImage = image;
        calculateTravelTime();
    }));
}

void RZRCitySecretController::calculateTravelTime()
{
    const MKDirectionsRequest request{{{hotelCoordinate_}}, {{citySecret_.coordinate}}};
    directions_ = MKDirections::calculateDirections(
        request, DispatchQueue::main(), [this](const MKDirectionsResponse &response, const Error &error) {
            // Routes are read only after success. If there are several, the first one counts.
            if (!error)
                citySecret_.expectedTravelTime = response.routes.front().expectedTravelTime;
            complete(error);
        });
}

void RZRCitySecretController::complete(const Error &error)
{
    // The owner gets either a screen or an error with a null screen, never a screen without its
    // photo step completed.
    completion_(error ? nullptr : makeScreen(), error);
}

std::shared_ptr<UIViewController> RZRCitySecretController::makeScreen()
{
    // Any variant but 0 means a popup. The screen and its container have to agree, so both use
    // this one value.
    const bool isPopup = trackVariant("ios_shared_popup_component_feedback_forms") != 0;
    const auto screen = std::make_shared<RZRCitySecretViewController>(citySecret_, isPopup);
    screen->didFinish = guarded(this, [this](bool openGuides) { didFinish(openGuides); });
    if (isPopup)
        return std::make_shared<RZPopupController>(screen);
    return std::make_shared<RZCardContainerViewController>(screen, RZCardContainerOptions{.showCloseButton = true});
}
