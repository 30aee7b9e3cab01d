/*
 * Lays a black view under the alert and changes its alpha together with the transition. Both
 * transition callbacks go through setDimmed(), while the layout callback keeps the alert and the
 * dimming view in step with the container's size.
 */
#include "UI/Presentation/Alerts/RZCustomAlertPresentationController.h"

#include "Platform/Views/UIViewController.h"

RZCustomAlertPresentationController::RZCustomAlertPresentationController(
    const std::shared_ptr<UIViewController> &presented, const std::shared_ptr<UIViewController> &presenting)
    : UIPresentationController(presented, presenting), backgroundDimmingView_(std::make_shared<UIView>())
{
    backgroundDimmingView_->setBackgroundColor(Qt::black);
    backgroundDimmingView_->setAlpha(0);
}

void RZCustomAlertPresentationController::presentationTransitionWillBegin()
{
    // Index 0 keeps the dimming below the alert's view.
    containerView()->insertSubview(backgroundDimmingView_, 0);
    setDimmed(true);
}

void RZCustomAlertPresentationController::dismissalTransitionWillBegin()
{
    setDimmed(false);
}

void RZCustomAlertPresentationController::setDimmed(bool dimmed)
{
    const auto dim = [this, dimmed](auto &) { backgroundDimmingView_->setAlpha(dimmed ? 0.4 : 0); };
    // Without a coordinator the alpha stays as it is.
    if (const auto change = presentedViewController()->transitionCoordinator())
        change->animateAlongsideTransition(dim);
}

void RZCustomAlertPresentationController::containerViewWillLayoutSubviews()
{
    // The transform is reserved for the animation.
    const QRectF place = frameOfPresentedViewInContainerView();
    // Bounds and centre don't depend on the transform, whereas a frame set during a slide would.
    presentedView()->setBounds({{}, place.size()});
    presentedView()->setCenter(place.center());
    backgroundDimmingView_->setFrame(containerView()->bounds());
}
