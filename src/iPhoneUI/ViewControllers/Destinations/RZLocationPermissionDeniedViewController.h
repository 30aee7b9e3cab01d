#pragma once

#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIViewControllerTransitioningDelegate.h"
#include "iPhoneUI/ViewControllers/Destinations/RZLocationPermissionDeniedAlertView.h"

// Shown when the traveller wants something around them, and doesn't let the application know where they are. It is
// either presented, and then fades in, or embedded over all of its parent's view. It goes by itself.
class RZLocationPermissionDeniedViewController : public UIViewController,
                                                 public UIViewControllerTransitioningDelegate,
                                                 public RZLocationPermissionDeniedAlertViewDelegate
{
public:
    RZLocationPermissionDeniedViewController();

    static bool shouldShow();

    // What lies above stays in sight. To be set before the view is loaded.
    void setModalTopYPosition(double y) { modalTopYPosition_ = y; }
    // Runs once the prompt is gone, unless the traveller went to the settings.
    void setCancelBlock(std::function<void()> cancelBlock) { cancelBlock_ = std::move(cancelBlock); }

    void viewDidLoad() override;
    void didTapOnLater() override;
    void didTapOnOpenSettings() override;
    bool accessibilityPerformEscape() override;
    Animator animationControllerForPresentedController(const Controller &, const Controller &,
                                                       const Controller &) override;
    Animator animationControllerForDismissedController(const Controller &) override;

private:
    void removeFromParent();

    double modalTopYPosition_ = 0;
    std::function<void()> cancelBlock_;
};
