/*
 * Scrubs a transition by hand: starting it hands the context a pace, updates pause that pace at a
 * chosen moment, and finishing or cancelling lets it run on or back. Once the context is gone or
 * no longer interactive, these calls leave the animation alone.
 */
#include "Platform/Views/Presentation/UIPercentDrivenInteractiveTransition.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Layers/Animation/AnimationPace.h"

void UIPercentDrivenInteractiveTransition::startInteractiveTransition(
    const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    context_ = context;
    pace_ = std::make_shared<AnimationPace>();
    context->animate(pace_);
}

void UIPercentDrivenInteractiveTransition::updateInteractiveTransition(double percentComplete)
{
    percentComplete_ = std::clamp(percentComplete, 0.0, 1.0);
    if (!context_ || !context_->isInteractive())
        return;
    pace_->pauseAt(percentComplete_ * context_->transitionDuration());
    context_->updateInteractiveTransition(percentComplete_);
}

void UIPercentDrivenInteractiveTransition::finishInteractiveTransition()
{
    if (!context_ || !context_->isInteractive())
        return;
    pace_->run(completionSpeed_);
    context_->finishInteractiveTransition();
}

void UIPercentDrivenInteractiveTransition::cancelInteractiveTransition()
{
    if (!context_ || !context_->isInteractive())
        return;
    // Read before the pace turns round. Paused at 0.3 seconds with a completion speed of 2, the
    // way back takes 0.15 seconds; undo() follows then, on a pace that the closure keeps alive.
    const double reverseDuration = pace_->now() / completionSpeed_;
    pace_->run(-completionSpeed_);
    context_->cancelInteractiveTransition();
    Clock::after(reverseDuration, [pace = pace_] { pace->undo(); }).release();
}
