#pragma once

#include <memory>

class UINavigationController;
class UINavigationItem;
class UIViewController;

// Hears what a ResvanaNavigationController is about to do, and may keep a screen from being left.
class RZNavigationControllerObserver
{
public:
    virtual ~RZNavigationControllerObserver() = default;

    virtual void willPushViewController(UINavigationController &, const std::shared_ptr<UIViewController> &) {}
    virtual bool shouldPop(UINavigationController &) { return true; }
    virtual bool shouldPopToViewController(UINavigationController &, const std::shared_ptr<UIViewController> &)
    {
        return true;
    }
    // The traveller has pressed the back button.
    virtual bool navigationBarShouldPopItem(UINavigationController &, UINavigationItem &) { return true; }
};
