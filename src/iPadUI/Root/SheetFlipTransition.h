/*
 * Declares the animator for one direction of a sheet's flip: isPresenting_ is fixed at
 * construction, so showing and dismissing a sheet take an object each.
 */
#pragma once

#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"

// Turns a sheet in or out around its vertical axis.
class SheetFlipTransition : public UIViewControllerAnimatedTransitioning
{
public:
    explicit SheetFlipTransition(bool isPresenting) : isPresenting_(isPresenting) {}

    double transitionDuration(const UIViewControllerContextTransitioning &) const override { return 0.35; }
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

private:
    const bool isPresenting_;
};
