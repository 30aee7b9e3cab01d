#pragma once

#include "Platform/Foundation/Subscription.h"
#include "Platform/Views/Presentation/UIViewControllerTransitioningDelegate.h"
#include "Platform/Views/UIViewController.h"

// Base class for modal overlays that keep the presenting screen visible and run their own transitions.
class ModalController : public UIViewController, public UIViewControllerTransitioningDelegate
{
public:
    UIModalPresentationStyle modalPresentationStyle() const override { return UIModalPresentationStyle::Custom; }
    UIViewControllerTransitioningDelegate *transitioningDelegate() override { return this; }
    // Follows the presenting screen.
    unsigned supportedInterfaceOrientations() const override;
    bool shouldAutorotate() const override;

protected:
    // Repeated calls close only once.
    void close(std::function<void()> completion = {});
    // Animates the callback's changes with the keyboard while the controller is visible.
    Subscription followKeyboard(std::function<void()> adjustLayout);
};
