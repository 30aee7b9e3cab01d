/*
 * Builds the dimming view up front. At the transition it gives the screen its final place, shifts
 * it down by its own height and springs it back while the dimming view darkens.
 */
#include "UI/Presentation/Transitions/RZModalPopupAnimatedTransitionPresent.h"

#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"

RZModalPopupAnimatedTransitionPresent::RZModalPopupAnimatedTransitionPresent() : shadeView_(std::make_shared<UIView>())
{
    shadeView_->setBackgroundColor(Qt::black);
    shadeView_->setAutoresizingMask(FlexibleSize);
    // Lets the dismissal, which is a separate object, find this view in the container.
    shadeView_->setTag(shadeTag);
}

void RZModalPopupAnimatedTransitionPresent::animateTransition(
    const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    constexpr double cornerRadius = 5, darkness = 0.5;
    const auto screen = context->view(UITransitionSide::To), behind = context->view(UITransitionSide::From);
    shadeView_->setFrame(behind->frame());
    shadeView_->setAlpha(0);

    const QRectF place = inset(behind->frame(), marginSize().width(), marginSize().height());
    screen->layer()->setCornerRadius(cornerRadius);
    screen->layer()->setMasksToBounds(true);
    // The final place is set through bounds and center, which a transform doesn't alter. A place
    // 720 high then starts 720 lower, and clearing the transform brings it home.
    screen->setBounds({{}, place.size()});
    screen->setCenter(place.center());
    screen->setTransform(QTransform::fromTranslate(0, place.height()));
    // The dimming view goes in first, so that the screen lies above it.
    context->containerView()->addSubview(shadeView_);
    context->containerView()->addSubview(screen);
    screen->layoutIfNeeded();

    UIViewAnimation movement = context->movement();
    movement.springDamping = 0.8;
    movement.springVelocity = 5;
    UIView::animate(
        movement,
        [&] {
            shadeView_->setAlpha(darkness);
            screen->setTransform({});
        },
        [context](bool) { context->completeTransition(!context->transitionWasCancelled()); });
}
