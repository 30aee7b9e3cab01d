/*
 * Adapts four optional callbacks to the observer interface, so that a caller can watch or veto
 * navigation without writing a class. The overrides look up their callback at the time of the
 * call, so it can be set or replaced at any point.
 */
#pragma once

#include "Platform/Foundation/Object.h"
#include "UI/Presentation/RZNavigationControllerObserver.h"

#include <functional>

// An observer built from callbacks; an unset callback allows the operation. The caller must keep it alive.
// Not used yet.
class RZNavigationControllerBlockObserver : public Object, public RZNavigationControllerObserver
{
public:
    using Controller = std::shared_ptr<UIViewController>;

    // Has no result, so a push can be watched here but not refused.
    std::function<void(UINavigationController &, const Controller &)> willPushViewControllerHandler;
    std::function<bool(UINavigationController &)> shouldPopHandler;
    std::function<bool(UINavigationController &, const Controller &)> shouldPopToViewControllerHandler;
    // Consulted for the back button only. A pop made in code asks shouldPopHandler or
    // shouldPopToViewControllerHandler instead.
    std::function<bool(UINavigationController &, UINavigationItem &)> navigationBarShouldPopItemHandler;

    void willPushViewController(UINavigationController &navigation, const Controller &controller) override
    {
        // The check is needed because calling an empty std::function throws.
        if (willPushViewControllerHandler)
            willPushViewControllerHandler(navigation, controller);
    }
    bool shouldPop(UINavigationController &navigation) override
    {
        // The right side is evaluated only when a callback is set, and its false is a veto.
        return !shouldPopHandler || shouldPopHandler(navigation);
    }
    bool shouldPopToViewController(UINavigationController &navigation, const Controller &controller) override
    {
        return !shouldPopToViewControllerHandler || shouldPopToViewControllerHandler(navigation, controller);
    }
    bool navigationBarShouldPopItem(UINavigationController &navigation, UINavigationItem &item) override
    {
        return !navigationBarShouldPopItemHandler || navigationBarShouldPopItemHandler(navigation, item);
    }
};
