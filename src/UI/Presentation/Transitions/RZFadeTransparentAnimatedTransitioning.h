/*
 * Animates one direction of the transition, fixed at construction, so a presentation and its
 * dismissal each need an object of their own.
 */
#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"
#include "UI/Presentation/Transitions/RZFadeTransparentAnimationProtocol.h"

// Scales a screen's main view up from near zero while moving it into place; reversed on dismissal.
class RZFadeTransparentAnimatedTransitioning : public UIViewControllerAnimatedTransitioning
{
public:
    RZFadeTransparentAnimatedTransitioning(Weak<RZFadeTransparentAnimationProtocol> viewsDelegate, bool isPresentation)
        : viewsDelegate_(std::move(viewsDelegate)), isPresentation_(isPresentation)
    {
    }

    double transitionDuration(const UIViewControllerContextTransitioning &) const override
    {
        // Leaving takes less than half the time of arriving.
        return isPresentation_ ? 0.4 : 0.15;
    }
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

private:
    // Weak, so the animator doesn't keep the delegate alive; it has to be checked for null before
    // use.
    const Weak<RZFadeTransparentAnimationProtocol> viewsDelegate_;
    const bool isPresentation_;
};
