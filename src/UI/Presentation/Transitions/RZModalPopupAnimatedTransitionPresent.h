#pragma once

#include "Platform/Views/UIView.h"
#include "UI/Presentation/Transitions/RZModalPopupAnimatedTransitionBase.h"

// The screen springs up from below while the shade darkens what is behind it.
class RZModalPopupAnimatedTransitionPresent : public RZModalPopupAnimatedTransitionBase
{
public:
    RZModalPopupAnimatedTransitionPresent();

    // Takes gesture recognizers before the transition begins.
    const std::shared_ptr<UIView> &shadeView() const { return shadeView_; }

    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

private:
    const std::shared_ptr<UIView> shadeView_;
};
