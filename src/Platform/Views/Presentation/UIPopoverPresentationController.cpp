/*
 * Shows a controller inside an arrowed bubble, above a dimmed backdrop. Each request for the frame
 * places the bubble afresh against its anchor, and the bubble stands in for the controller's own
 * view as the presented view. Touches outside and escape() take the same path: the delegate may
 * refuse, and otherwise the presenter dismisses the popover and the delegate is told on
 * completion.
 */
#include "Platform/Views/Presentation/UIPopoverPresentationController.h"

#include "Platform/Views/Presentation/ModalTransition.h"
#include "Platform/Views/Presentation/PopoverBackdrop.h"
#include "Platform/Views/UIViewController.h"

UIPopoverPresentationController::UIPopoverPresentationController(const std::shared_ptr<UIViewController> &presented,
                                                                 const std::shared_ptr<UIViewController> &presenting)
    : UIPresentationController(presented, presenting),
      backdrop_(std::make_shared<PopoverBackdrop>([this] { touchedOutside(); })),
      bubble_(std::make_shared<PopoverBubble>())
{
    backdrop_->setBackgroundColor(QColor(0, 0, 0, 26));
}

void UIPopoverPresentationController::setPassthroughViews(std::vector<Weak<UIView>> views)
{
    backdrop_->setPassthroughViews(std::move(views));
}

void UIPopoverPresentationController::setDelegate(Weak<UIPopoverPresentationControllerDelegate> delegate)
{
    popoverDelegate_ = std::move(delegate);
}

UIModalPresentationStyle UIPopoverPresentationController::adaptivePresentationStyle() const
{
    // Without a live delegate the answer is the same as the delegate's default.
    if (!popoverDelegate_)
        return UIModalPresentationStyle::FullScreen;
    const UIModalPresentationStyle style = popoverDelegate_->adaptivePresentationStyle(*this);
    return style == UIModalPresentationStyle::None ? UIModalPresentationStyle::Popover : style;
}

QRectF UIPopoverPresentationController::frameOfPresentedViewInContainerView() const
{
    UIView *const container = containerView().get();
    QSizeF size = presentedViewController()->preferredContentSize();
    if (size.isEmpty())
        size = QSizeF(320, 480);
    // Stays null if there is no source view, which makes place() centre the bubble.
    QRectF anchor;
    if (const UIView *source = sourceView_.get())
        anchor = source->convertRectTo(sourceRect_.value_or(source->bounds()), container);
    // Although this method is const, it moves the bubble and can change arrowDirection(). The
    // frame is read back because place() chooses the side.
    bubble_->place(anchor, size, permittedDirections_, popoverArea(container->bounds()));
    return bubble_->frame();
}

std::optional<UITraitCollection> UIPopoverPresentationController::overrideTraitCollection() const
{
    return UITraitCollection{UIUserInterfaceSizeClass::Compact, UIUserInterfaceSizeClass::Regular};
}

void UIPopoverPresentationController::presentationTransitionWillBegin()
{
    backdrop_->setFrame(containerView()->bounds());
    containerView()->insertSubview(backdrop_, 0);
    // The base class asks for the frame before calling this, so the bubble has been placed before
    // it receives its content.
    bubble_->setContentView(presentedViewController()->view());
    backdrop_->setAlpha(0);
    presentedViewController()->transitionCoordinator()->animateAlongsideTransition(
        [this](auto &) { backdrop_->setAlpha(1); });
}

void UIPopoverPresentationController::dismissalTransitionWillBegin()
{
    // There may be no coordinator when leave() removes the popover without a transition.
    if (const auto coordinator = presentedViewController()->transitionCoordinator())
        coordinator->animateAlongsideTransition([this](auto &) { backdrop_->setAlpha(0); });
}

std::shared_ptr<UIViewControllerAnimatedTransitioning>
UIPopoverPresentationController::animator(bool isPresenting) const
{
    // The presented controller's modalTransitionStyle() has no influence here, but an animator
    // from its transitioning delegate still takes precedence.
    return std::make_shared<ModalTransition>(UIModalTransitionStyle::CrossDissolve, isPresenting);
}

void UIPopoverPresentationController::touchedOutside()
{
    if (popoverDelegate_ && !popoverDelegate_->popoverPresentationControllerShouldDismissPopover(*this))
        return;
    presentingViewController()->dismissViewController(
        true, guarded(this, [this] {
            if (popoverDelegate_)
                popoverDelegate_->popoverPresentationControllerDidDismissPopover(*this);
        }));
}
