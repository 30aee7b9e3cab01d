/*
 * Runs the steps shared by the gallery transitions. animateTransition() places both views, sends
 * the begin step and calls the subclass's animate(), which sends the animate step from its
 * animation block. When the movement is over, complete() reports the result to the context, and
 * animationEnded() sends the end step. The context is held weakly, so the controllers are looked
 * up anew at each step.
 */
#include "Gallery/Transitions/RZGGalleryTransition.h"

#include "Platform/Containers/Navigation/UINavigationController.h"

void RZGGalleryTransition::animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    context_ = context;
    const auto &from = context->view(UITransitionSide::From), &to = context->view(UITransitionSide::To);
    to->setFrame(context->finalFrame(UITransitionSide::To));
    // The child is always the upper one.
    if (isAppearance())
        context->containerView()->addSubview(to);
    else
        context->containerView()->insertSubviewBelow(to, from.get());
    // Layout comes before the begin step, since the participants may then look up cells and report
    // rectangles that depend on the final frame.
    to->layoutIfNeeded();
    tellParticipants(&RZGAnimatedTransitioning::beginTransition);
    animate(*context);
}

void RZGGalleryTransition::animateAlongside()
{
    tellParticipants(&RZGAnimatedTransitioning::animateTransition);
}

void RZGGalleryTransition::complete()
{
    if (const auto context = context_.lock())
        context->completeTransition(!isCancelled());
}

void RZGGalleryTransition::animationEnded(bool)
{
    tellParticipants(&RZGAnimatedTransitioning::endTransition);
}

QRectF RZGGalleryTransition::transitioningRect(UITransitionSide side) const
{
    RZGAnimatedTransitioning *gallery = participant(side);
    if (!gallery)
        return {};
    const QRectF rect = gallery->transitioningRectForTransition(*this);
    // The gallery answers in its own view's coordinates, but the picture moves in the container.
    return context_->view(side)->convertRectTo(rect, context_->containerView());
}

UIViewController *RZGGalleryTransition::controller(UITransitionSide side) const
{
    UIViewController *controller = context_ ? context_->viewController(side).get() : nullptr;
    const auto *navigation = dynamic_cast<UINavigationController *>(controller);
    // The context may name a navigation controller; the gallery is then the one on top of its
    // stack.
    return navigation ? navigation->topViewController().get() : controller;
}

RZGAnimatedTransitioning *RZGGalleryTransition::participant(UITransitionSide side) const
{
    return dynamic_cast<RZGAnimatedTransitioning *>(controller(side));
}

void RZGGalleryTransition::tellParticipants(void (RZGAnimatedTransitioning::*step)(const RZGAnimatedTransition &))
{
    for (const auto side : {UITransitionSide::From, UITransitionSide::To}) {
        if (RZGAnimatedTransitioning *gallery = participant(side))
            (gallery->*step)(*this);
    }
}
