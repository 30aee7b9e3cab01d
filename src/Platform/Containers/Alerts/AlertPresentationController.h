/*
 * Decides where an alert or action sheet stands and what happens around it, while the content and
 * its wishes for height stay with the presented view.
 */
#pragma once

#include "Platform/Views/Presentation/UIPresentationController.h"

// Positions an alert in the centre, or an action sheet at the bottom, of a dimmed screen.
class AlertPresentationController : public UIPresentationController
{
public:
    // `touchedOutside` runs at a tap on the shade. What the tap means, such as dismissal, is up to
    // the caller.
    AlertPresentationController(const std::shared_ptr<UIViewController> &presented,
                                const std::shared_ptr<UIViewController> &presenting, bool isSheet,
                                std::function<void()> touchedOutside);

    QRectF frameOfPresentedViewInContainerView() const override;
    void presentationTransitionWillBegin() override;
    void dismissalTransitionWillBegin() override;
    void containerViewWillLayoutSubviews() override;

protected:
    std::shared_ptr<UIViewControllerAnimatedTransitioning> animator(bool isPresenting) const override;

private:
    void setDimmed(bool dimmed);

    const bool isSheet_;
    std::shared_ptr<UIView> shade_;
    // Must not outlive the controller, which its callback uses.
    Subscription keyboardMoves_;
};
