#pragma once

#include "Platform/Views/UIViewControllerAnimatedTransitioning.h"

// A screen fades in where it is going to stay, and fades out when it is dismissed.
class RZFadeInAnimationController : public UIViewControllerAnimatedTransitioning
{
public:
    double transitionDuration(const UIViewControllerContextTransitioning &) const override { return 0.35; }
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;
};
