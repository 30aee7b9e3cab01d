#pragma once

#include <memory>

class UINavigationController;
class UINavigationItem;
class UIViewController;

// Notified before a ResvanaNavigationController pushes or pops, and can veto a pop.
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
    // Called when the user taps the back button.
    virtual bool navigationBarShouldPopItem(UINavigationController &, UINavigationItem &) { return true; }
};
