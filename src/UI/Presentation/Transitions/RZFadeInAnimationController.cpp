/*
 * Works out the direction from the two controllers, then fades the view that comes or goes; the
 * other view is left alone.
 */
#include "UI/Presentation/Transitions/RZFadeInAnimationController.h"

#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"
#include "Platform/Views/UIViewController.h"

void RZFadeInAnimationController::animateTransition(
    const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    using enum UITransitionSide;
    // On dismissal, the incoming controller is the one that presented the outgoing one.
    const bool isDismissal = context->viewController(To)->presentedViewController() == context->viewController(From);
    const auto view = context->view(isDismissal ? From : To);
    if (!isDismissal) {
        view->setFrame(context->finalFrame(To));
        context->containerView()->addSubview(view);
        // Lays the contents out now, so that their first layout isn't part of the fade.
        view->layoutIfNeeded();
        view->setAlpha(0);
    }
    UIView::animate(
        context->movement(), [&] { view->setAlpha(isDismissal ? 0 : 1); },
        [context](bool) { context->completeTransition(true); });
}
