/*
 * Declares the animator for dismissing a panel; its slide asks transitionDuration() for the time,
 * so both agree.
 */
#pragma once

#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"

// Slides a panel down off the screen.
class RZModalDismissAnimation : public UIViewControllerAnimatedTransitioning
{
public:
    double transitionDuration(const UIViewControllerContextTransitioning &) const override { return 0.3; }
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;
};
