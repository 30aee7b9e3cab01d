/*
 * Hands out a new animation object for each presentation and each dismissal, so no animation state
 * is carried from one transition to the next.
 */
#include "UI/Presentation/Panels/PanelTransitions.h"

#include "UI/Presentation/Panels/RZModalDismissAnimation.h"
#include "UI/Presentation/Panels/RZModalPresentAnimation.h"

PanelTransitions::Animator
PanelTransitions::animationControllerForPresentedController(const Controller &, const Controller &, const Controller &)
{
    return std::make_shared<RZModalPresentAnimation>();
}

PanelTransitions::Animator PanelTransitions::animationControllerForDismissedController(const Controller &)
{
    return std::make_shared<RZModalDismissAnimation>();
}
