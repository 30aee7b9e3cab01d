#pragma once

#include "Platform/Views/Presentation/UIViewControllerTransitioningDelegate.h"
#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/Destinations/LocationAccess/RZLocationPermissionDeniedAlertView.h"

// Shown when the user searches nearby but has denied location access. It is either presented with a fade or embedded
// over its parent's view, and dismisses itself.
class RZLocationPermissionDeniedViewController : public UIViewController,
                                                 public UIViewControllerTransitioningDelegate,
                                                 public RZLocationPermissionDeniedAlertViewDelegate
{
public:
    RZLocationPermissionDeniedViewController();

    static bool shouldShow();

    // The area above stays visible. Set this before the view loads.
    void setModalTopYPosition(double y) { modalTopYPosition_ = y; }
    // Called after dismissal, unless the user opened the settings.
    void setCancelBlock(std::function<void()> cancelBlock) { cancelBlock_ = std::move(cancelBlock); }

    void viewDidLoad() override;
    void didTapOnLater() override;
    void didTapOnOpenSettings() override;
    bool accessibilityPerformEscape() override;
    Animator animationControllerForPresentedController(const Controller &, const Controller &,
                                                       const Controller &) override;
    Animator animationControllerForDismissedController(const Controller &) override;

private:
    double modalTopYPosition_ = 0;
    std::function<void()> cancelBlock_;
};
