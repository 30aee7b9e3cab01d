/*
 * Slides the upper of two screens between two positions: over the lower one, or one container
 * width to the side. A push runs from the side position to the covering one, a pop the other way,
 * with a shade between the screens. The completion block removes the shade, the shadow's opacity
 * and the transforms before it reports the result to the context.
 */
#include "Platform/Containers/Navigation/NavigationTransition.h"

#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"
#include "Platform/Views/UIView.h"

static constexpr double parallax = 0.3;

void NavigationTransition::animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    UIView &container = *context->containerView();
    const auto from = context->view(UITransitionSide::From), to = context->view(UITransitionSide::To);
    const auto &above = isPush_ ? to : from, &below = isPush_ ? from : to;
    to->setFrame(context->finalFrame(UITransitionSide::To));
    container.insertSubview(below, 0);
    container.addSubview(above);
    // Laid out before the animation block, so that its subviews don't animate into their first
    // positions.
    to->layoutIfNeeded();
    if (!context->isAnimated()) {
        context->completeTransition(true);
        return;
    }
    const auto shade = std::make_shared<UIView>(container.bounds());
    container.insertSubviewBelow(shade, above.get());
    // It takes the touches of other fingers while a swipe can still be cancelled, or after it was.
    shade->setUserInteractionEnabled(context->isInteractive());
    context->notifyWhenInteractionEnds(
        [=](const auto &ended) { shade->setUserInteractionEnabled(ended.isCancelled()); });
    above->layer()->setShadowOpacity(0.25);
    above->layer()->setShadowOffset({0, 0});
    above->layer()->setShadowRadius(5);

    // In a right-to-left container 320 wide, this is -320: the upper screen stands at x = -320 and
    // the covered one at 0.3 * 320 = 96.
    const double way = container.isRightToLeft() ? -container.bounds().width() : container.bounds().width();
    const auto setOver = [=](bool isOver) {
        above->setTransform(QTransform::fromTranslate(isOver ? 0 : way, 0));
        below->setTransform(QTransform::fromTranslate(isOver ? -parallax * way : 0, 0));
        shade->setBackgroundColor(QColor(0, 0, 0, isOver ? 26 : 0)); // without alpha it would let touches through
    };
    // The start state is set outside the animation block, so it applies at once.
    setOver(!isPush_);
    UIView::animate(
        context->movement(), [&] { setOver(isPush_); },
        [=](bool) {
            shade->removeFromSuperview();
            above->layer()->setShadowOpacity(0);
            above->setTransform({});
            below->setTransform({});
            context->completeTransition(!context->transitionWasCancelled());
        });
}
