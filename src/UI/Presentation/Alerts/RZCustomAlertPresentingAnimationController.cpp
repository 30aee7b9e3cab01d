/*
 * Brings an alert in by setting its final frame, moving it away with a transform and animating
 * back to the identity.
 */
#include "UI/Presentation/Alerts/RZCustomAlertPresentingAnimationController.h"

#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"
#include "Platform/Views/UIView.h"

void RZCustomAlertPresentingAnimationController::animateTransition(
    const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    using enum RZCustomAlertTransitionStyle;
    const auto alert = context->view(UITransitionSide::To);
    const QRectF place = context->finalFrame(UITransitionSide::To);
    alert->setFrame(place);
    context->containerView()->addSubview(alert);
    // Lays out the content first, so that the animation moves a finished alert.
    alert->layoutIfNeeded();

    UIViewAnimation movement = context->movement();
    if (transitionStyle_ == Fade) {
        alert->setTransform(QTransform::fromScale(1.2, 1.2));
        alert->setAlpha(0);
    } else {
        // With a frame from 0 to 800, FromTop starts at -800 to 0 and FromBelow at 800 to 1600.
        const double way = place.bottom();
        alert->setTransform(QTransform::fromTranslate(0, transitionStyle_ == FromTop ? -way : way));
        movement.springDamping = 0.76;
        movement.springVelocity = 0.2;
    }
    UIView::animate(
        movement,
        [&] {
            alert->setTransform({});
            alert->setAlpha(1);
        },
        [context](bool) { context->completeTransition(true); });
}
