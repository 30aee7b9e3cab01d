#pragma once

#include "Platform/Views/UIViewControllerAnimatedTransitioning.h"

// The new screen slides over the old one, which gives way by a third and darkens; the way back is the reverse.
class NavigationTransition : public UIViewControllerAnimatedTransitioning
{
public:
    explicit NavigationTransition(bool isPush) : isPush_(isPush) {}

    double transitionDuration(const UIViewControllerContextTransitioning &) const override { return 0.4; }
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

private:
    bool isPush_;
};
