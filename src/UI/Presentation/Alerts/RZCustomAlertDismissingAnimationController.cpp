/*
 * Moves a dismissed alert off the screen: Fade only lowers its alpha, the other styles push it
 * down with a spring. The completion handler then ends the transition.
 */
#include "UI/Presentation/Alerts/RZCustomAlertDismissingAnimationController.h"

#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"
#include "Platform/Views/UIView.h"

void RZCustomAlertDismissingAnimationController::animateTransition(
    const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    const auto alert = context->view(UITransitionSide::From);
    const bool fades = transitionStyle_ == RZCustomAlertTransitionStyle::Fade;
    UIViewAnimation movement = context->movement();
    if (!fades) {
        movement.springDamping = 0.8;
        movement.springVelocity = 0.1;
    }
    UIView::animate(
        movement,
        [&] {
            // The slide covers 1.2 container heights, so 960 in a container 800 high.
            if (fades)
                alert->setAlpha(0);
            else
                alert->setTransform(QTransform::fromTranslate(0, 1.2 * context->containerView()->bounds().height()));
        },
        [context, alert](bool) {
            alert->setTransform({}); // it may be shown again
            // UIKit transitions stay unfinished until this is called.
            context->completeTransition(true);
        });
}
