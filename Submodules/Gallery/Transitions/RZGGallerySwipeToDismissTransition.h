#pragma once

#include "Gallery/Transitions/RZGGalleryTransition.h"
#include "Platform/Views/UIView.h"

// Follows the user's drag. The gallery calls complete() once the picture has left the screen or returned.
class RZGGallerySwipeToDismissTransition : public RZGGalleryTransition
{
public:
    RZGGallerySwipeToDismissTransition() : RZGGalleryTransition(Direction::Dismissal) {}

protected:
    void animate(UIViewControllerContextTransitioning &context) override
    {
        UIView::animate(transitionDuration(context), [this] { animateAlongside(); });
    }
};
