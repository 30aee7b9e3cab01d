#pragma once

#include "Platform/Foundation/Subscription.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIViewControllerTransitioningDelegate.h"

// The base of what is shown over a screen that stays in sight, and that knows itself how it comes and goes.
class ModalController : public UIViewController, public UIViewControllerTransitioningDelegate
{
public:
    UIModalPresentationStyle modalPresentationStyle() const override { return UIModalPresentationStyle::Custom; }
    UIViewControllerTransitioningDelegate *transitioningDelegate() override { return this; }
    // As the screen below wants it.
    unsigned supportedInterfaceOrientations() const override;
    bool shouldAutorotate() const override;

protected:
    // Once, however often the traveller asks for it.
    void close(std::function<void()> completion = {});
    // Moves what it changes along with the keyboard, for as long as the controller is in sight.
    Subscription followKeyboard(std::function<void()> makeRoom);
};
