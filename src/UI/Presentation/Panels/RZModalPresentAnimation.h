/*
 * Declares the animator for presenting a panel; its slide asks transitionDuration() for the time,
 * so both agree.
 */
#pragma once

#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"

// Slides a panel up from the bottom.
class RZModalPresentAnimation : public UIViewControllerAnimatedTransitioning
{
public:
    double transitionDuration(const UIViewControllerContextTransitioning &) const override { return 0.3; }
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;
};
