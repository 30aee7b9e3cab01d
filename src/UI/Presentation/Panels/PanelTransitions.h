/*
 * Supplies the animations for presenting and dismissing a panel, once set as its transitioning
 * delegate.
 */
#pragma once

#include "Platform/Views/Presentation/UIViewControllerTransitioningDelegate.h"

// Slide-up and slide-down transitions for panels.
class PanelTransitions : public UIViewControllerTransitioningDelegate
{
public:
    // The controllers are ignored and nothing is stored, so one instance can serve several panels.
    Animator animationControllerForPresentedController(const Controller &, const Controller &,
                                                       const Controller &) override;
    Animator animationControllerForDismissedController(const Controller &) override;
};
