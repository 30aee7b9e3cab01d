#pragma once

#include "Core/Images/URLImage.h"
#include "Core/Reviews/OnTheGo/RZRCitySecret.h"

class UIViewController;

// Loads what the screen for a local's tip needs: the photo and the way from the property.
class RZRCitySecretController : public Object
{
public:
    RZRCitySecretController(RZRCitySecret secret, const CLLocationCoordinate2D &hotelCoordinate);

    // Completes once, on the main queue, with a screen to present or an error.
    void prepareViewController(
        std::function<void(const std::shared_ptr<UIViewController> &screen, const Error &error)> completion);

    // The user's answer on that screen, which doesn't close itself then.
    std::function<void(bool openGuides)> didFinish;

private:
    void calculateTravelTime();
    void complete(const Error &error);
    std::shared_ptr<UIViewController> makeScreen();

    RZRCitySecret citySecret_;
    const CLLocationCoordinate2D hotelCoordinate_;
    const std::shared_ptr<URLImage> photo_;
    RequestHandle directions_;
    std::function<void(const std::shared_ptr<UIViewController> &, const Error &)> completion_;
};
