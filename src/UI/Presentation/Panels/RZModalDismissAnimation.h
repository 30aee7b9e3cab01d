#pragma once

#include "Platform/Views/UIViewControllerAnimatedTransitioning.h"

// A panel slides down until it is out of sight.
class RZModalDismissAnimation : public UIViewControllerAnimatedTransitioning
{
public:
    double transitionDuration(const UIViewControllerContextTransitioning &) const override { return 0.3; }
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;
};
