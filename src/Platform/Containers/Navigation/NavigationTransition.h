#pragma once

#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"

// A push slides the new screen over the old one, which moves by a third and dims. A pop is the reverse.
class NavigationTransition : public UIViewControllerAnimatedTransitioning
{
public:
    explicit NavigationTransition(bool isPush) : isPush_(isPush) {}

    double transitionDuration(const UIViewControllerContextTransitioning &) const override { return 0.4; }
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

private:
    bool isPush_;
};
