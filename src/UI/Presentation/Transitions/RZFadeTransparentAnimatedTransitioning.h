#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/Views/UIViewControllerAnimatedTransitioning.h"
#include "UI/Presentation/Transitions/RZFadeTransparentAnimationProtocol.h"

// The main view of a screen grows from next to nothing while it flies to its place, and goes the same way back.
class RZFadeTransparentAnimatedTransitioning : public UIViewControllerAnimatedTransitioning
{
public:
    RZFadeTransparentAnimatedTransitioning(Weak<RZFadeTransparentAnimationProtocol> viewsDelegate, bool isPresentation)
        : viewsDelegate_(std::move(viewsDelegate)), isPresentation_(isPresentation)
    {
    }

    double transitionDuration(const UIViewControllerContextTransitioning &) const override
    {
        return isPresentation_ ? 0.4 : 0.15;
    }
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

private:
    const Weak<RZFadeTransparentAnimationProtocol> viewsDelegate_;
    const bool isPresentation_;
};
