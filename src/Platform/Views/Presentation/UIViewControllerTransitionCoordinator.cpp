/*
 * Collects steps and runs them with a transition. Steps added before begin() wait and share one
 * animation; later ones start at once with the full movement. end() runs the completions.
 */
#include "Platform/Views/Presentation/UIViewControllerTransitionCoordinator.h"

#include "Platform/Views/UIView.h"

void UIViewControllerTransitionCoordinator::animateAlongsideTransition(Step animation, Step completion)
{
    if (completion)
        completions_.push_back(std::move(completion));
    if (!animation)
        return;
    if (hasBegun_)
        UIView::animate(movement_, [&] { animation(*this); });
    else
        animations_.push_back(std::move(animation));
}

void UIViewControllerTransitionCoordinator::begin()
{
    hasBegun_ = true;
    // Emptied first, so that a second begin() runs nothing twice and a step that adds another
    // doesn't change the list being walked.
    const auto animations = std::exchange(animations_, {});
    if (animations.empty())
        return;
    UIView::animate(movement_, [&] {
        for (const Step &animation : animations)
            animation(*this);
    });
}

void UIViewControllerTransitionCoordinator::endInteraction(bool isCancelled)
{
    isInteractive_ = false;
    isCancelled_ = isCancelled;
    for (const Step &step : std::exchange(interactionEnds_, {}))
        step(*this);
}

void UIViewControllerTransitionCoordinator::end()
{
    for (const Step &completion : std::exchange(completions_, {}))
        completion(*this);
}
