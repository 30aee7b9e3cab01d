/*
 * Declares an animator whose style and direction are fixed on construction, so presenting and
 * dismissing take separate objects.
 */
#pragma once

#include "Platform/Views/Presentation/UIModalPresentation.h"
#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"

// The default animator for modal presentations.
class ModalTransition : public UIViewControllerAnimatedTransitioning
{
public:
    ModalTransition(UIModalTransitionStyle style, bool isPresenting) : style_(style), isPresenting_(isPresenting) {}

    double transitionDuration(const UIViewControllerContextTransitioning &context) const override;
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

private:
    UIModalTransitionStyle style_;
    // Also selects the view that moves: the arriving one if true, the leaving one if false.
    bool isPresenting_;
};
