/*
 * Hands out a new animator for each presentation and dismissal. Call setViewsDelegate() before the
 * screen is presented: an animator copies the weak reference when it is made, so a later change
 * reaches only the animators made after it.
 */
#pragma once

#include "Platform/Views/Presentation/UIViewControllerTransitioningDelegate.h"
#include "UI/Presentation/Transitions/RZFadeTransparentAnimatedTransitioning.h"

// Presents and dismisses with RZFadeTransparentAnimatedTransitioning. The screen holds it weakly.
class RZFadeTransparentTransitionDelegate : public Object, public UIViewControllerTransitioningDelegate
{
public:
    void setViewsDelegate(Weak<RZFadeTransparentAnimationProtocol> delegate) { viewsDelegate_ = std::move(delegate); }

    Animator animationControllerForPresentedController(const Controller &, const Controller &,
                                                       const Controller &) override
    {
        return std::make_shared<RZFadeTransparentAnimatedTransitioning>(viewsDelegate_, true);
    }
    Animator animationControllerForDismissedController(const Controller &) override
    {
        return std::make_shared<RZFadeTransparentAnimatedTransitioning>(viewsDelegate_, false);
    }

private:
    Weak<RZFadeTransparentAnimationProtocol> viewsDelegate_;
};
