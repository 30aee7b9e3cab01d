#pragma once

#include "UI/Presentation/Transitions/RZModalPopupAnimatedTransitionBase.h"

// Slides the screen down and removes the dimming view.
class RZModalPopupAnimatedTransitionDismiss : public RZModalPopupAnimatedTransitionBase
{
public:
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;
};
