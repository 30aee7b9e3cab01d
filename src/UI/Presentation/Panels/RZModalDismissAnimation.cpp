/*
 * Slides the leaving view down by the container's full height, using a transform so that its frame
 * stays as it was. The transition is completed when the slide ends, or at once if it isn't
 * animated.
 */
#include "UI/Presentation/Panels/RZModalDismissAnimation.h"

#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"
#include "Platform/Views/UIView.h"

void RZModalDismissAnimation::animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    if (!context->isAnimated()) {
        context->completeTransition(true);
        return;
    }
    const std::shared_ptr<UIView> panel = context->view(UITransitionSide::From);
    const double way = context->containerView()->bounds().height();
    UIView::animate(
        {.duration = transitionDuration(*context), .curve = CAMediaTimingFunction::easeOut()},
        [&] { panel->setTransform(QTransform::fromTranslate(0, way)); },
        [context, panel](bool) {
            // Completed before the reset, which would otherwise bring the panel back into place
            // during the transition.
            context->completeTransition(true);
            panel->setTransform({}); // for the next time it is shown
        });
}
