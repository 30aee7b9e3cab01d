/*
 * Places a presented controller's view at the bottom of its container and fades a black chrome
 * view in and out behind it. The frame comes from a custom function if one is set, otherwise from
 * the preferred size or the insets, and is computed again at each container layout. The transition
 * callbacks insert the chrome, start its fades and remove it, and a finished dismissal then calls
 * the dismiss handler. The object also returns itself when asked for a presentation controller.
 */
#include "UI/Presentation/Panels/RZModalPresentationController.h"

#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Layers/Animation/CAAnimation.h"
#include "Platform/Views/Presentation/PopoverBackdrop.h"
#include "Platform/Views/UIViewController.h"

static constexpr double chromeAlpha = 0.6;
static constexpr const char *fadeKey = "alphaAnimation";

RZModalPresentationController::RZModalPresentationController(const Controller &presented, const Controller &presenting)
    : UIPresentationController(presented, presenting),
      chromeView_(std::make_shared<PopoverBackdrop>([this] { escape(); }))
{
    presented->setModalPresentationStyle(UIModalPresentationStyle::Custom);
    chromeView_->setBackgroundColor(Qt::black);
}

std::shared_ptr<RZModalPresentationController>
RZModalPresentationController::newBottomPresentationWithPresentedViewController(const Controller &presented,
                                                                                const Controller &presenting)
{
    auto presentation = std::make_shared<RZModalPresentationController>(presented, presenting);
    presentation->setContentRectInsets(bottomPanelInsets);
    return presentation;
}

std::shared_ptr<RZModalPresentationController>
RZModalPresentationController::newSheetWithPresentedViewController(const Controller &presented,
                                                                   const Controller &presenting)
{
    auto presentation = std::make_shared<RZModalPresentationController>(presented, presenting);
    // There is no fallback to insets here, so the controller needs a preferred height. It is read
    // at each layout: 300 in bounds 800 high puts the panel at y = 500.
    presentation->setPresentedFrameForViewController([](UIViewController &controller, const QRectF &bounds) {
        const double height = controller.preferredContentSize().height();
        return QRectF(0, bounds.height() - height, bounds.width(), height);
    });
    return presentation;
}

QRectF RZModalPresentationController::frameOfPresentedViewInContainerView() const
{
    const auto presented = presentedViewController();
    if (!presented || !containerView())
        return {};
    const QRectF bounds = containerView()->bounds();
    return presentedFrame_ ? presentedFrame_(*presented, bounds) : rectForViewController(*presented, bounds);
}

QRectF RZModalPresentationController::rectForViewController(const UIViewController &controller,
                                                            const QRectF &finalFrame) const
{
    const QSizeF preferred = controller.preferredContentSize();
    // isNull() needs width and height to be zero, so a size with only a width still counts as
    // preferred. Without a preferred size the insets decide: a top fraction of 0.14 in a height of
    // 800 leaves 112 free and gives a panel of 688. The preferred width is never used.
    if (preferred.isNull() || preferred.height() == noIntrinsicMetric) {
        const double top = contentRectInsets_.top.in(finalFrame.height());
        const double bottom = contentRectInsets_.bottom.in(finalFrame.height());
        return {finalFrame.x(), top, finalFrame.width(), finalFrame.height() - top - bottom};
    }
    return {finalFrame.x(), finalFrame.height() - preferred.height(), finalFrame.width(), preferred.height()};
}

void RZModalPresentationController::containerViewWillLayoutSubviews()
{
    UIPresentationController::containerViewWillLayoutSubviews();
    presentedView()->setFrame(frameOfPresentedViewInContainerView());
    chromeView_->setFrame(containerView()->bounds());
}

void RZModalPresentationController::preferredContentSizeDidChangeForChildContentContainer(UIViewController &child)
{
    UIPresentationController::preferredContentSizeDidChangeForChildContentContainer(child);
    // Other children don't affect the panel's frame. The requested layout reaches
    // containerViewWillLayoutSubviews(), which reads the new size.
    if (containerView() && &child == presentedViewController().get())
        containerView()->setNeedsLayout();
}

// Animates the layer's opacity over the chrome's own alpha, for as long as the panel's transition
// lasts. An invalid `from` starts at the current opacity. Without an animated transition nothing
// is added, and the chrome simply keeps its alpha until it is removed.
void RZModalPresentationController::fadeChrome(const QVariant &from, double to)
{
    const auto coordinator = presentedViewController()->transitionCoordinator();
    if (!coordinator || !coordinator->isAnimated())
        return;
    CABasicAnimation fade("opacity", from, to);
    fade.duration = coordinator->transitionDuration();
    fade.timingFunction = CAMediaTimingFunction::easeOut();
    fade.fillMode = FillMode::Forwards;
    // A fade to 0 has to stay on the layer, because the alpha is still 0.6 and the chrome would
    // flash back before it is removed. A fade in can go, since it ends at that same alpha.
    fade.removedOnCompletion = to > 0;
    chromeView_->layer()->addAnimation(fade, fadeKey);
}

void RZModalPresentationController::presentationTransitionWillBegin()
{
    chromeView_->setFrame(containerView()->bounds());
    chromeView_->setAlpha(chromeAlpha);
    // Index 0 puts the chrome behind the panel, where it can't cover the content.
    containerView()->insertSubview(chromeView_, 0);
    fadeChrome(0.0, chromeAlpha);
}

void RZModalPresentationController::presentationTransitionDidEnd(bool completed)
{
    if (!completed)
        chromeView_->removeFromSuperview();
}

void RZModalPresentationController::dismissalTransitionWillBegin()
{
    fadeChrome({}, 0);
}

void RZModalPresentationController::dismissalTransitionDidEnd(bool completed)
{
    // After a cancelled dismissal this uncovers the unchanged alpha of 0.6, so the chrome is
    // dimmed again.
    chromeView_->layer()->removeAnimation(fadeKey);
    if (!completed)
        return;
    chromeView_->removeFromSuperview();
    // The handler is taken out before it is called, so it runs at most once and may set a new one.
    // A cancelled dismissal returns earlier and keeps it.
    if (const auto handler = std::exchange(dismissHandler_, nullptr))
        handler(presentedViewController());
}

std::shared_ptr<UIPresentationController>
RZModalPresentationController::presentationControllerForPresentedViewController(const Controller &, const Controller &,
                                                                                const Controller &)
{
    return sharedPointerTo(*this);
}
