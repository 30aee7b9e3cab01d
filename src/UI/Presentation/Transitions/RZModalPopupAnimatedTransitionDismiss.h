#pragma once

#include "UI/Presentation/Transitions/RZModalPopupAnimatedTransitionBase.h"

// The screen slides down and takes the shade with it.
class RZModalPopupAnimatedTransitionDismiss : public RZModalPopupAnimatedTransitionBase
{
public:
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;
};
