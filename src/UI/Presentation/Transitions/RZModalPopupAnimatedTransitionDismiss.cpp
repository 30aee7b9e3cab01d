/*
 * Moves the outgoing screen down while the dimming view clears, then takes both views out of the
 * container.
 */
#include "UI/Presentation/Transitions/RZModalPopupAnimatedTransitionDismiss.h"

#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"
#include "Platform/Views/UIView.h"

void RZModalPopupAnimatedTransitionDismiss::animateTransition(
    const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    const auto screen = context->view(UITransitionSide::From);
    // The height of the screen below is enough to leave it: from y 20 over a screen 800 high, the
    // popup ends at 820.
    const double way = context->view(UITransitionSide::To)->frame().height();
    // The presentation ran in another animator object, so the dimming view is found by the tag
    // they share; it may be null.
    UIView *const shade = context->containerView()->viewWithTag(shadeTag);
    UIView::animate(
        context->movement(),
        [&] {
            screen->setFrame(screen->frame().translated(0, way));
            if (shade)
                shade->setAlpha(0);
        },
        [context, screen, shade = Weak<UIView>(shade)](bool) {
            if (shade)
                shade->removeFromSuperview();
            screen->removeFromSuperview();
            context->completeTransition(!context->transitionWasCancelled());
        });
}
