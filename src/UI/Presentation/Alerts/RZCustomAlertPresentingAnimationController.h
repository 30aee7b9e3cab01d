/*
 * Declares the entry animator of a custom alert, which keeps one style from construction on.
 */
#pragma once

#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"
#include "UI/Presentation/Alerts/RZCustomAlertTransitionStyle.h"

class RZCustomAlertPresentingAnimationController : public UIViewControllerAnimatedTransitioning
{
public:
    explicit RZCustomAlertPresentingAnimationController(RZCustomAlertTransitionStyle style) : transitionStyle_(style) {}

    double transitionDuration(const UIViewControllerContextTransitioning &) const override { return 0.7; }
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

private:
    /* Chooses between a fade with shrinking and a slide, and for a slide the side it starts from. */
    const RZCustomAlertTransitionStyle transitionStyle_;
};
