/*
 * Turns a drag on the full-screen picture into an interactive pop: the start of the drag creates
 * both objects and pops, moves update the interaction, and the release finishes or cancels it. The
 * transition completes only when the release animation has ended.
 */
#include "Gallery/FullScreen/RZGSwipeDismissal.h"

#include "Platform/Containers/Navigation/UINavigationController.h"

#include <cmath>

// Approaches 1 ever more slowly; an offset of 0.4 gives about 0.39.
static double dismissalProgress(double relativeOffset)
{
    return 1 - std::exp(-relativeOffset / 0.8);
}

void RZGSwipeDismissal::fullScreenGalleryViewWillBeginDragging()
{
    auto *navigation = navigationController(gallery_);
    if (!navigation || !gallery_.isVisible())
        return;
    transition_ = std::make_shared<RZGGallerySwipeToDismissTransition>();
    interaction_ = std::make_shared<UIPercentDrivenInteractiveTransition>();
    navigation->popViewController(true);
}

void RZGSwipeDismissal::fullScreenGalleryViewDidDrag(double relativeOffset)
{
    if (interaction_)
        interaction_->updateInteractiveTransition(dismissalProgress(relativeOffset));
}

bool RZGSwipeDismissal::fullScreenGalleryViewShouldDecelerateBack(double relativeOffset, double velocity)
{
    if (!interaction_)
        return true;
    // An offset of about 0.067 already reaches a progress of 0.08.
    const bool dismisses = std::abs(velocity) > 0.8 || dismissalProgress(relativeOffset) > 0.08;
    if (dismisses)
        interaction_->finishInteractiveTransition();
    else
        interaction_->cancelInteractiveTransition();
    return !dismisses;
}

void RZGSwipeDismissal::fullScreenGalleryViewDidEndDecelerating()
{
    // The local reference below keeps the transition alive while it completes.
    interaction_ = nullptr;
    // Completing the transition may destroy the gallery and this object.
    if (const auto transition = std::exchange(transition_, nullptr))
        transition->complete();
}
