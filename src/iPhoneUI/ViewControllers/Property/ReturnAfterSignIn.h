#pragma once

#include "UI/Presentation/RZNavigationControllerObserver.h"

// When prices have become stale while the reservation form was open, "back" skips the room list and returns to the
// property's page.
class ReturnAfterSignIn : public Object, public RZNavigationControllerObserver
{
public:
    explicit ReturnAfterSignIn(UIViewController &page) : page_(page) {}

    bool pricesAreStale = false;

    bool shouldPop(UINavigationController &navigation) override;
    bool navigationBarShouldPopItem(UINavigationController &navigation, UINavigationItem &) override
    {
        return shouldPop(navigation);
    }
    bool shouldPopToViewController(UINavigationController &navigation,
                                   const std::shared_ptr<UIViewController> &target) override;

private:
    UIViewController &page_;
};
