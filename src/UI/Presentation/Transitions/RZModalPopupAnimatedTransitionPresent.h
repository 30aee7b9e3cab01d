#pragma once

#include "Platform/Views/UIView.h"
#include "UI/Presentation/Transitions/RZModalPopupAnimatedTransitionBase.h"

// Springs the screen up from the bottom while dimming the background.
class RZModalPopupAnimatedTransitionPresent : public RZModalPopupAnimatedTransitionBase
{
public:
    RZModalPopupAnimatedTransitionPresent();

    // Gesture recognizers can be added before the transition starts.
    const std::shared_ptr<UIView> &shadeView() const { return shadeView_; }

    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

private:
    const std::shared_ptr<UIView> shadeView_;
};
