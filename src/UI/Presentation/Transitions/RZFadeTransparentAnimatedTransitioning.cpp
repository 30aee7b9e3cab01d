/*
 * Runs both directions with one helper, place(), which puts the main view either at its tiny,
 * clear start or at its full-size end. The view is first set to the state opposite to the goal,
 * then animated to the goal. If the delegate or its view is gone, nothing is scaled or moved, but
 * the transition still completes.
 */
#include "UI/Presentation/Transitions/RZFadeTransparentAnimatedTransitioning.h"

#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"
#include "UI/ViewUtilities/FrameArithmetic.h"

static void place(UIView &view, const RZFadeTransparentAnimationProtocol &way, bool isThere)
{
    // A scale of exactly zero has no inverse, so a view 300 wide shrinks to 0.3 instead.
    view.setTransform(isThere ? QTransform() : QTransform::fromScale(0.001, 0.001));
    view.setAlpha(isThere ? 1 : 0);
    setOrigin(view, isThere ? way.endAnimationPoint() : way.startAnimationPoint());
}

void RZFadeTransparentAnimatedTransitioning::animateTransition(
    const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    const UITransitionSide side = isPresentation_ ? UITransitionSide::To : UITransitionSide::From;
    const auto screen = context->view(side);
    if (isPresentation_) {
        screen->setFrame(context->finalFrame(side));
        context->containerView()->addSubview(screen);
        screen->layoutIfNeeded();
    }
    const auto *way = viewsDelegate_.get();
    const auto view = way ? way->mainView() : nullptr;
    if (view)
        place(*view, *way, !isPresentation_);
    UIViewAnimation movement = context->movement();
    movement.springDamping = 0.8;
    UIView::animate(
        movement,
        [&] {
            if (view)
                place(*view, *way, isPresentation_);
        },
        [context, screen, isPresentation = isPresentation_](bool) {
            if (!isPresentation)
                screen->removeFromSuperview();
            context->completeTransition(true);
        });
}
