/*
 * Animates an alert in or out, or puts it in place at once if the transition isn't animated.
 * Either way it ends with completeTransition().
 */
#include "Platform/Containers/Alerts/AlertTransition.h"

#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"
#include "Platform/Views/UIView.h"

void AlertTransition::animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    const auto view = context->view(isPresenting_ ? UITransitionSide::To : UITransitionSide::From);
    if (isPresenting_) {
        // The frame is set and laid out before the scale is applied, so that the subviews already
        // have their places and just the whole view animates.
        view->setFrame(context->finalFrame(UITransitionSide::To));
        context->containerView()->addSubview(view);
        view->layoutIfNeeded();
    }
    if (!context->isAnimated()) {
        context->completeTransition(true);
        return;
    }
    if (isPresenting_) {
        view->setTransform(QTransform::fromScale(1.2, 1.2));
        view->setAlpha(0);
    }
    UIViewAnimation movement = context->movement();
    // Full damping lets the alert settle without overshooting.
    if (isPresenting_)
        movement.springDamping = 1;
    UIView::animate(
        movement,
        [&] {
            view->setTransform({});
            view->setAlpha(isPresenting_ ? 1 : 0);
        },
        [context, view](bool) {
            // After fading out, the view becomes opaque again, ready for another presentation.
            view->setAlpha(1);
            context->completeTransition(true);
        });
}
