/*
 * Moves the picture to the rectangle that the destination controller reports, in the inherited 0.3
 * seconds and without a spring. The rectangle is read after beginTransition(), when the thumbnail
 * has been revealed.
 */
#pragma once

#include "Gallery/Transitions/RZGGalleryImageTransition.h"

// The picture returns to its thumbnail.
class RZGFullScreenGalleryDismissalTransition : public RZGGalleryImageTransition
{
public:
    explicit RZGFullScreenGalleryDismissalTransition(const UIImage &image)
        : RZGGalleryImageTransition(Direction::Dismissal, image)
    {
    }

protected:
    void animate(UIViewControllerContextTransitioning &context) override
    {
        movePicture(*context.containerView(), transitioningRect(UITransitionSide::To),
                    {.duration = transitionDuration(context)});
    }
};
