#pragma once

#include "Platform/Views/UIViewControllerTransitioningDelegate.h"

// Lets controllers slide up from below as panels, and back down.
class PanelTransitions : public UIViewControllerTransitioningDelegate
{
public:
    Animator animationControllerForPresentedController(const Controller &, const Controller &,
                                                       const Controller &) override;
    Animator animationControllerForDismissedController(const Controller &) override;
};
