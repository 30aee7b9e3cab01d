/*
 * Tells the direction of a transition by checking whether this controller is the one coming in.
 */
#include "UI/Presentation/Transitions/SelfAnimatedController.h"

#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"

bool SelfAnimatedController::isComing(const UIViewControllerContextTransitioning &context) const
{
    return context.viewController(UITransitionSide::To).get() == this;
}
