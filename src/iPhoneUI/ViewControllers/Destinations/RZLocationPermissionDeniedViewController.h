#pragma once

#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/Destinations/RZLocationPermissionDeniedAlertView.h"

// Shown when the traveller wants something around them, and doesn't let the application know where they are. It is either
// presented or embedded over all of its parent's view, and goes by itself.
class RZLocationPermissionDeniedViewController : public UIViewController,
                                                 public RZLocationPermissionDeniedAlertViewDelegate
{
public:
    static bool shouldShow();

    // What lies above stays in sight. To be set before the view is loaded.
    void setModalTopYPosition(double y) { modalTopYPosition_ = y; }
    // Runs once the prompt is gone, unless the traveller went to the settings.
    void setCancelBlock(std::function<void()> cancelBlock) { cancelBlock_ = std::move(cancelBlock); }

    void viewDidLoad() override;
    void didTapOnLater() override;
    void didTapOnOpenSettings() override;
    bool accessibilityPerformEscape() override;

private:
    void removeFromParent();

    double modalTopYPosition_ = 0;
    std::function<void()> cancelBlock_;
};
