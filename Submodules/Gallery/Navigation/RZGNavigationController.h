#pragma once

#include "Platform/Containers/UINavigationController.h"

class RZGNavigationControllerDelegate : public UINavigationControllerDelegate
{
public:
    // Asked for the back button only, not for pops by code.
    virtual bool navigationControllerShouldPopItem(UINavigationController &, UINavigationItem &) { return true; }
};

// Lets its delegate veto the back button, and its top controller choose the status bar's style.
class RZGNavigationController : public UINavigationController
{
public:
    using UINavigationController::UINavigationController;

    UIViewController *childViewControllerForStatusBarStyle() const override { return topViewController().get(); }
    bool navigationBarShouldPopItem(UINavigationBar &, UINavigationItem &item) override
    {
        auto *handler = dynamic_cast<RZGNavigationControllerDelegate *>(delegate());
        return !handler || handler->navigationControllerShouldPopItem(*this, item);
    }
};
