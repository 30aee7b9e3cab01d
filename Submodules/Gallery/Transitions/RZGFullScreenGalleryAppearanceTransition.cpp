/*
 * Computes where the picture ends up, from its own size and the child's rectangle, and springs it
 * there. A damping below 1 lets it overshoot slightly before it settles.
 */
#include "Gallery/Transitions/RZGFullScreenGalleryAppearanceTransition.h"

#include "Gallery/Cells/RZGFullScreenGalleryImageView.h"

void RZGFullScreenGalleryAppearanceTransition::animate(UIViewControllerContextTransitioning &context)
{
    const QRectF screen = transitioningRect(UITransitionSide::To);
    movePicture(*context.containerView(), RZGFullScreenGalleryImageView::fittedRect(image().size(), screen),
                {.duration = transitionDuration(context), .springDamping = 0.8, .springVelocity = 0.6});
}
