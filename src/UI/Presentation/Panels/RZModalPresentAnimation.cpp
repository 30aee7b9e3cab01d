/*
 * Puts the arriving view at its final frame in the container and slides it up from one panel
 * height below. An unanimated transition completes as soon as the view is in place.
 */
#include "UI/Presentation/Panels/RZModalPresentAnimation.h"

#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"
#include "Platform/Views/UIView.h"

void RZModalPresentAnimation::animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    const std::shared_ptr<UIView> panel = context->view(UITransitionSide::To);
    panel->setFrame(context->finalFrame(UITransitionSide::To));
    context->containerView()->addSubview(panel);
    if (!context->isAnimated()) {
        context->completeTransition(true);
        return;
    }
    // Lays out the content first, so that only the panel's transform is animated.
    panel->layoutIfNeeded();
    panel->setTransform(QTransform::fromTranslate(0, panel->bounds().height()));
    UIView::animate(
        {.duration = transitionDuration(*context), .curve = CAMediaTimingFunction::easeOut()},
        [&] { panel->setTransform({}); }, [context](bool) { context->completeTransition(true); });
}
