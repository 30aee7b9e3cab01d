#pragma once

#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"

// Fades a screen in at its final frame, and out on dismissal.
class RZFadeInAnimationController : public UIViewControllerAnimatedTransitioning
{
public:
    double transitionDuration(const UIViewControllerContextTransitioning &) const override { return 0.35; }
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;
};
