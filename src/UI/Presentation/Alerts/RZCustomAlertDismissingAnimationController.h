/*
 * Declares the exit animator of a custom alert, which keeps one style from construction on.
 */
#pragma once

#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"
#include "UI/Presentation/Alerts/RZCustomAlertTransitionStyle.h"

class RZCustomAlertDismissingAnimationController : public UIViewControllerAnimatedTransitioning
{
public:
    explicit RZCustomAlertDismissingAnimationController(RZCustomAlertTransitionStyle style) : transitionStyle_(style) {}

    double transitionDuration(const UIViewControllerContextTransitioning &) const override { return 0.7; }
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

private:
    /* Fade is the one style treated differently; FromTop and FromBelow leave the same way. */
    const RZCustomAlertTransitionStyle transitionStyle_;
};
