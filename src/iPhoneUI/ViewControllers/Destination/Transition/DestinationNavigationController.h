#pragma once

#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Destination/Transition/RZDestinationOSViewTransitionProvider.h"

// Contains the destination screen, and is presented from the photo of a stay's card.
class DestinationNavigationController : public ResvanaNavigationController
{
public:
    DestinationNavigationController(const std::shared_ptr<UIViewController> &screen,
                                    const std::shared_ptr<URLImageView> &photo)
        : ResvanaNavigationController(screen), transitions_(photo)
    {
    }
    UIViewControllerTransitioningDelegate *transitioningDelegate() override { return &transitions_; }

private:
    RZDestinationOSViewTransitionProvider transitions_;
};
