/*
 * Declares the animated way into the full-screen child. It takes 0.4 seconds instead of the
 * inherited 0.3, and animate() reads the same value, so both durations agree.
 */
#pragma once

#include "Gallery/Transitions/RZGGalleryImageTransition.h"

// The picture springs from its thumbnail to its full-screen size.
class RZGFullScreenGalleryAppearanceTransition : public RZGGalleryImageTransition
{
public:
    explicit RZGFullScreenGalleryAppearanceTransition(const UIImage &image)
        : RZGGalleryImageTransition(Direction::Appearance, image)
    {
    }

    double transitionDuration(const UIViewControllerContextTransitioning &) const override { return 0.4; }

protected:
    void animate(UIViewControllerContextTransitioning &context) override;
};
