/*
 * Presents a content controller in an RZPopoverView and runs the transitions in both directions
 * itself. animateTransition() leads to present(), which places the view, builds the bubble around
 * the content's view and animates it in, or to dismiss(), which reverses this. Both finish the
 * transition in the animation's completion. While the popover is up, size and text changes go
 * through followSource(), which converts the source rectangle anew and moves the bubble. A
 * non-null presentingViewController() serves as the sign that the popover is presented.
 */
#include "UI/Presentation/Popovers/RZPopoverViewController.h"

#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/EnclosingController.h"
#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"
#include "Platform/Views/UIWindow.h"
#include "UI/Presentation/Popovers/RZPopoverView.h"

static constexpr double presentDuration = 0.4, dismissDuration = 0.25, resizeDuration = 0.35;

RZPopoverViewController::RZPopoverViewController(std::shared_ptr<UIViewController> contentViewController)
    : contentViewController_(std::move(contentViewController))
{
}

void RZPopoverViewController::setSourceView(Weak<UIView> view)
{
    if (presentingViewController())
        qWarning("The source view of a popover can't change while it is presented.");
    else
        sourceView_ = std::move(view);
}

void RZPopoverViewController::setSourceRect(const QRectF &rect)
{
    if (presentingViewController())
        qWarning("The source rectangle of a popover can't change while it is presented.");
    else
        sourceRect_ = rect;
}

RZPopoverView &RZPopoverViewController::popoverView()
{
    // The cast holds because loadView() installs an RZPopoverView.
    return static_cast<RZPopoverView &>(*view());
}

void RZPopoverViewController::loadView()
{
    auto popover = std::make_shared<RZPopoverView>(guarded(this, [this] { dismissViewController(true); }));
    popover->setMaximumPopoverSizeInsets({5, 5, 5, 5});
    // In a view 800 high the bubble, including its arrow, gets at most 600.
    popover->setMaximumPopoverHeightFraction(0.75);
    popover->setAutoresizingMask(FlexibleSize);
    setView(popover);
}

void RZPopoverViewController::setDesiredContentSize(const QSizeF &size, bool animated)
{
    // Stored in either case: present() uses a size that was set early, and followSource() applies
    // it again after later changes.
    desiredContentSize_ = size;
    if (presentingViewController())
        popoverView().setPopoverContentSize(size, animated, resizeDuration);
}

std::optional<QSizeF> RZPopoverViewController::currentContentSize()
{
    return presentingViewController() ? popoverView().currentBubbleViewContentSize() : std::nullopt;
}

std::optional<QSizeF> RZPopoverViewController::maxAvailableContentSize()
{
    // The source view is held weakly and may be gone while the popover is still up.
    if (!presentingViewController() || !sourceView_)
        return {};
    return popoverView().maxPopoverContentSizeForSize(view()->bounds().size(), sourceRectInPopover());
}

QRectF RZPopoverViewController::sourceRectInPopover()
{
    // Converts from the source view's coordinates to the popover's. Both members are dereferenced
    // unchecked: present() fills them in, and the other callers check the weak view again.
    return sourceView_->convertRectTo(*sourceRect_, view().get());
}

UIStatusBarStyle RZPopoverViewController::preferredStatusBarStyle() const
{
    // Keeps the presenter's style, so the status bar doesn't change when the popover appears over
    // it.
    const auto presenter = presentingViewController();
    return presenter ? presenter->preferredStatusBarStyle() : UIViewController::preferredStatusBarStyle();
}

unsigned RZPopoverViewController::supportedInterfaceOrientations() const
{
    return contentViewController_->supportedInterfaceOrientations();
}

// The window may have been resized while a whole screen covered the popover. Its view was in no window then.
void RZPopoverViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    const UIView *const container = view()->superview();
    if (!container || view()->frame() == container->bounds())
        return;
    // The frame comes first because followSource() measures the new bounds.
    view()->setFrame(container->bounds());
    followSource();
}

void RZPopoverViewController::viewDidDisappear(bool animated)
{
    UIViewController::viewDidDisappear(animated);
    // The view also disappears when another screen covers it. That isn't a dismissal, so the
    // handler must not run then.
    if (isBeingDismissed() && didDismissHandler_)
        didDismissHandler_();
}

// Screens

double RZPopoverViewController::transitionDuration(const UIViewControllerContextTransitioning &context) const
{
    return isComing(context) ? presentDuration : dismissDuration;
}

void RZPopoverViewController::animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    if (isComing(*context))
        present(context);
    else
        dismiss(context);
}

void RZPopoverViewController::present(const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    UIView &container = *context->containerView();
    addChildViewController(contentViewController_);
    view()->setFrame(container.bounds());
    // The view has to be in the hierarchy at its final size before sourceRectInPopover() can
    // convert between it and the source view.
    container.addSubview(view());
    if (!sourceView_ || !sourceRect_) {
        qWarning("A popover needs a source view and a source rectangle before it is presented.");
        // If either part is missing, both are replaced by an empty rectangle in the middle of the
        // popover itself. At 400 x 800 the tip lands at (200, 400), and the bubble hangs below it
        // because the exact middle counts as the upper half.
        sourceView_ = view();
        sourceRect_ = QRectF(view()->bounds().center(), QSizeF(0, 0));
    }
    popoverView().createAndAddPopoverWithContainerSize(container.bounds().size(), desiredContentSize_,
                                                       sourceRectInPopover(), contentViewController_->view());
    // Automatic forwarding is switched off for this class, so the content learns of its appearance
    // only from these calls. Each begin needs the matching end in the completion.
    contentViewController_->beginAppearanceTransition(true, context->isAnimated());
    // The captured context stays alive until the animation ends. Without animation the completion
    // runs before this call returns.
    popoverView().showPopoverAnimated(context->isAnimated(), presentDuration, [this, context] {
        contentViewController_->endAppearanceTransition();
        contentViewController_->didMoveToParentViewController(this);
        context->completeTransition(true);
    });
}

void RZPopoverViewController::dismiss(const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    // Has to be called by hand before the removal, which by itself only reports that the move is
    // done.
    contentViewController_->willMoveToParentViewController(nullptr);
    contentViewController_->beginAppearanceTransition(false, context->isAnimated());
    // The bubble is already removed when this completion runs, so the content's disappearance ends
    // with its view off the screen.
    popoverView().hidePopoverAnimated(context->isAnimated(), dismissDuration, [this, context] {
        contentViewController_->endAppearanceTransition();
        contentViewController_->removeFromParentViewController();
        context->completeTransition(true);
    });
}

void RZPopoverViewController::viewWillTransitionToSize(const QSizeF &size,
                                                       UIViewControllerTransitionCoordinator &coordinator)
{
    UIViewController::viewWillTransitionToSize(size, coordinator);
    coordinator.animateAlongsideTransition(guarded(this, [this](const auto &) { followSource(); }));
}

void RZPopoverViewController::textSizeDidChange()
{
    if (!presentingViewController() || !view()->window())
        return;
    view()->window()->layoutIfNeeded(); // moves the source
    followSource();
}

void RZPopoverViewController::followSource()
{
    // A bubble exists only after present() has made sure of a source rectangle, so just the weak
    // view needs a check.
    if (!sourceView_ || !popoverView().bubbleView())
        return;
    const QSizeF container = view()->bounds().size();
    popoverView().updateSourcePointWithContainerSize(container, sourceRectInPopover());
    // Without a desired size this asks for the whole container and lets the bubble's limits trim
    // it: in 400 x 800 the width becomes 390 and the height at most 600.
    const QSizeF size = desiredContentSize_.value_or(container);
    if (trackVariant("ios_ar_logging_for_popoversize") == 1)
        RZCrashlyticsWrapper::log(QString("Popover content resized to %1 x %2").arg(size.width()).arg(size.height()));
    // With a variant other than 0 the bubble still moves but keeps its previous size constraints.
    if (trackVariant("ios_ar_popover_contentsize_kill_switch") == 0)
        popoverView().setPopoverContentSize(size, false);
}

RZPopoverViewController *rzPopoverViewController(const UIViewController &controller)
{
    return enclosingController<RZPopoverViewController>(controller);
}
