/*
 * Animates one view in or out, either sliding it over the container's bottom edge or fading it.
 * The same setAway function serves both directions: it sets the starting state, then the opposite
 * one inside the animation, and finally restores the view before the context is told of the end.
 */
#include "Platform/Views/Presentation/ModalTransition.h"

#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"
#include "Platform/Views/UIView.h"

double ModalTransition::transitionDuration(const UIViewControllerContextTransitioning &) const
{
    return style_ == UIModalTransitionStyle::CoverVertical ? 0.45 : 0.35;
}

void ModalTransition::animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    const UITransitionSide side = isPresenting_ ? UITransitionSide::To : UITransitionSide::From;
    const std::shared_ptr<UIView> view = context->view(side);
    if (isPresenting_) {
        view->setFrame(context->finalFrame(side));
        context->containerView()->addSubview(view);
        view->layoutIfNeeded();
    }
    if (!context->isAnimated()) {
        context->completeTransition(true);
        return;
    }
    UIViewAnimation movement = context->movement();
    std::function<void(bool)> setAway = [view](bool isAway) { view->setAlpha(isAway ? 0 : 1); };
    if (style_ == UIModalTransitionStyle::CoverVertical) {
        // The distance that puts the view's top at the container's bottom: in a container 800
        // high, a view at 200 moves by 600.
        const double delta = context->containerView()->bounds().height() - view->frame().top();
        setAway = [view, delta](bool isAway) { view->setTransform(QTransform::fromTranslate(0, isAway ? delta : 0)); };
        if (!context->isInteractive())
            movement.springDamping = 1;
    }
    // A presented view starts away, a dismissed one in place.
    setAway(isPresenting_);
    UIView::animate(
        movement, [&] { setAway(!isPresenting_); },
        [context, setAway](bool) {
            setAway(false); // restore the view's original state
            // A cancelled transition still has to be completed, but with false.
            context->completeTransition(!context->transitionWasCancelled());
        });
}
