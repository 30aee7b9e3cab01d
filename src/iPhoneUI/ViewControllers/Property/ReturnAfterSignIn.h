#pragma once

#include "Platform/Foundation/Object.h"
#include "UI/Presentation/RZNavigationControllerObserver.h"

class HotelPageData;

// When prices have become stale while the reservation form was open, "back" skips the room list and returns to the
// property's page.
class ReturnAfterSignIn : public Object, public RZNavigationControllerObserver
{
public:
    ReturnAfterSignIn(UIViewController &page, const HotelPageData &data) : page_(page), data_(data) {}

    bool shouldPop(UINavigationController &navigation) override;
    bool navigationBarShouldPopItem(UINavigationController &navigation, UINavigationItem &) override
    {
        return shouldPop(navigation);
    }
    bool shouldPopToViewController(UINavigationController &navigation,
                                   const std::shared_ptr<UIViewController> &target) override;

private:
    UIViewController &page_;
    const HotelPageData &data_;
};
