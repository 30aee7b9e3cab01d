/*
 * Runs the prompt about denied location access, either presented or embedded as a child
 * controller. The card reports its taps here, and each handler checks for a parent to find out
 * which way the prompt was shown, since the two have to be removed differently. The cancel block
 * runs after the later button or the escape gesture, but not after the settings button.
 */
#include "iPhoneUI/ViewControllers/Destinations/LocationAccess/RZLocationPermissionDeniedViewController.h"

#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Positioning/CLLocationManager.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIApplication.h"
#include "UI/Presentation/ChildViewController.h"
#include "UI/Presentation/Transitions/RZFadeInAnimationController.h"

#include <QUrl>

RZLocationPermissionDeniedViewController::RZLocationPermissionDeniedViewController()
{
    // With the custom style UIKit leaves the presenting view in place, so it can be seen through
    // this controller's transparent background. The controller supplies the fade animations
    // itself.
    setModalPresentationStyle(UIModalPresentationStyle::Custom);
    setTransitioningDelegate(this);
}

RZLocationPermissionDeniedViewController::Animator
RZLocationPermissionDeniedViewController::animationControllerForPresentedController(const Controller &,
                                                                                    const Controller &,
                                                                                    const Controller &)
{
    return std::make_shared<RZFadeInAnimationController>();
}

RZLocationPermissionDeniedViewController::Animator
RZLocationPermissionDeniedViewController::animationControllerForDismissedController(const Controller &)
{
    return std::make_shared<RZFadeInAnimationController>();
}

// Holds when location services are off altogether or the user has denied access. With services on,
// a status that is still undetermined gives false, so the system can ask first.
bool RZLocationPermissionDeniedViewController::shouldShow()
{
    return !CLLocationManager::locationServicesEnabled()
        || CLLocationManager::authorizationStatus() == CLAuthorizationStatus::Denied;
}

void RZLocationPermissionDeniedViewController::viewDidLoad()
{
    const auto alertView = std::make_shared<RZLocationPermissionDeniedAlertView>(this);
    view()->setBackgroundColor(Qt::transparent);
    addFillingSubview(*view(), alertView);
    // The position is read just once, here. A value set later doesn't move the card.
    alertView->setModalPositionY(modalTopYPosition_);
}

void RZLocationPermissionDeniedViewController::didTapOnOpenSettings()
{
    const auto openSettings = [] { UIApplication::shared().openURL(QUrl(UIApplicationOpenSettingsURLString)); };
    if (parentViewController()) {
        detachChildViewController(*this);
        openSettings();
    } else {
        // The settings open once the dismissal has finished. The lambda captures nothing, so it
        // doesn't need this controller to be alive by then.
        dismissViewController(true, openSettings);
    }
}

void RZLocationPermissionDeniedViewController::didTapOnLater()
{
    constexpr double fadingTime = 0.33;
    if (!parentViewController()) {
        dismissViewController(true, cancelBlock_);
        return;
    }
    // Detaching may release the last other reference to this controller, so the completion holds
    // one of its own until the cancel block has run.
    const auto self = sharedPointerTo(*this);
    UIView::animate(
        fadingTime, [&] { view()->setAlpha(0); },
        [self](bool) {
            detachChildViewController(*self);
            // Calling an empty std::function throws, and setting a cancel block is optional.
            if (self->cancelBlock_)
                self->cancelBlock_();
        });
}

bool RZLocationPermissionDeniedViewController::accessibilityPerformEscape()
{
    didTapOnLater();
    // Tells the system that the gesture has been handled here.
    return true;
}
