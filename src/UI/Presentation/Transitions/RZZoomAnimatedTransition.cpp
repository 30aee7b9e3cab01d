/*
 * Animates one screen from the start frame to the end frame, above the other screen. Both frames
 * must be set beforehand, also for a pop, as they are not swapped here.
 */
#include "UI/Presentation/Transitions/RZZoomAnimatedTransition.h"

#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"
#include "Platform/Views/UIView.h"

void RZZoomAnimatedTransition::animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    using enum UITransitionSide;
    const auto moving = context->view(isPop_ ? From : To), stationary = context->view(isPop_ ? To : From);
    // Cuts off contents that don't fit while the screen is small.
    moving->setClipsToBounds(true);
    context->containerView()->addSubview(stationary);
    context->containerView()->addSubview(moving);
    moving->setFrame(startFrame_);
    UIView::animate(
        context->movement(), [&] { moving->setFrame(endFrame_); },
        [context](bool) { context->completeTransition(!context->transitionWasCancelled()); });
}
