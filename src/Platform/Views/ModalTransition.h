#pragma once

#include "Platform/Views/UIModalPresentation.h"
#include "Platform/Views/UIViewControllerAnimatedTransitioning.h"

// How controllers come and go that bring no animator of their own.
class ModalTransition : public UIViewControllerAnimatedTransitioning
{
public:
    ModalTransition(UIModalTransitionStyle style, bool isPresenting) : style_(style), isPresenting_(isPresenting) {}

    double transitionDuration(const UIViewControllerContextTransitioning &context) const override;
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

private:
    UIModalTransitionStyle style_;
    bool isPresenting_;
};
