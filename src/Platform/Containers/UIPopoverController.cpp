/*
 * Shows a controller's view in a bubble that is added straight to the window.
 * presentPopoverFromRect() builds a container with the backdrop below and the bubble on top, and
 * the container's layout calls place(). The other methods go by container_, which is set from
 * presenting until dismissal begins; the fade-out then works with its own references.
 */
#include "Platform/Containers/UIPopoverController.h"

#include "Platform/Views/ArrangedView.h"
#include "Platform/Views/Presentation/PopoverBackdrop.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIWindow.h"

UIPopoverController::UIPopoverController(std::shared_ptr<UIViewController> content)
    : content_(std::move(content)),
      // It still fades out after the popover has been dismissed.
      backdrop_(std::make_shared<PopoverBackdrop>(guarded(this, [this] { touchedOutside(); }))),
      bubble_(std::make_shared<PopoverBubble>())
{
    backdrop_->setClosesOnEscape(true);
    // Held weakly, so that a backdrop still fading out neither owns the content nor calls one that
    // is gone.
    backdrop_->setEscapesContentFirst([content = Weak<UIViewController>(content_.get())] {
        return content && content->accessibilityPerformEscape();
    });
    backdrop_->setBackgroundColor(QColor(0, 0, 0, 26));
    preferredSizeChanged_ = content_->observe("preferredContentSize", [this] {
        if (container_)
            container_->setNeedsLayout();
    });
}

UIPopoverController::~UIPopoverController()
{
    // The container's layout callback uses this object, so the container leaves the window at
    // once, without a fade.
    if (container_) {
        content_->setAppearance(false, false);
        container_->removeFromSuperview();
    }
}

void UIPopoverController::setPopoverContentSize(const QSizeF &size, bool animated)
{
    size_ = size;
    if (container_)
        UIView::animate(animated ? 0.25 : 0, [this] {
            place();
            bubble_->layoutIfNeeded();
        });
}

QSizeF UIPopoverController::popoverContentSize() const
{
    // A size counts only if both sides are positive: 400 by 0 falls through to the preferred size
    // and, if that is empty too, to 320 by 480.
    if (!size_.isEmpty())
        return size_;
    const QSizeF preferred = content_->preferredContentSize();
    return preferred.isEmpty() ? QSizeF(320, 480) : preferred;
}

void UIPopoverController::setPassthroughViews(std::vector<Weak<UIView>> views)
{
    backdrop_->setPassthroughViews(std::move(views));
}

void UIPopoverController::presentPopoverFromRect(const QRectF &rect, const std::shared_ptr<UIView> &inView,
                                                 unsigned permittedArrowDirections, bool animated)
{
    UIWindow *const window = inView->window();
    if (!window) {
        qWarning("A popover can't be shown: its source isn't on the screen.");
        return;
    }
    source_ = inView;
    rect_ = rect;
    directions_ = permittedArrowDirections;
    if (container_) { // already shown: only reposition it
        container_->setNeedsLayout();
        return;
    }
    window->endEditing(true); // first, because a field may then show an error, which belongs behind the popover
    container_ = std::make_shared<ArrangedView>(*this, window->bounds(), [this] { place(); });
    container_->setAccessibilityViewIsModal(true);
    content_->beginAppearanceTransition(true, animated);
    bubble_->setContentView(content_->view());
    backdrop_->setFrame(container_->bounds());
    container_->addSubview(backdrop_);
    container_->addSubview(bubble_);
    window->addSubview(container_);
    // Places the bubble before the fade starts, so that only the alpha is animated.
    container_->layoutIfNeeded();
    container_->setAlpha(0);
    UIView::animate(
        animated ? 0.2 : 0, [this] { container_->setAlpha(1); },
        [content = content_](bool) { content->endAppearanceTransition(); });
}

void UIPopoverController::dismissPopoverAnimated(bool animated)
{
    // Cleared first, so a second call returns here and place() leaves the fading bubble alone.
    const auto container = std::exchange(container_, nullptr);
    if (!container)
        return;
    if (content_->presentedViewController())
        content_->dismissViewController(false);
    content_->beginAppearanceTransition(false, animated);
    container->setUserInteractionEnabled(false);
    container->setAccessibilityElementsHidden(true);
    // The second click of a double click would reach the screen behind.
    if (animated)
        UIApplication::shared().beginIgnoringInteractionEvents();
    // The completion owns the container and the content, so the fade can finish even if the
    // popover is destroyed meanwhile.
    UIView::animate(
        animated ? 0.2 : 0, [&] { container->setAlpha(0); },
        [container, content = content_, animated](bool) {
            if (animated)
                UIApplication::shared().endIgnoringInteractionEvents();
            container->removeFromSuperview();
            content->endAppearanceTransition();
        });
}

void UIPopoverController::place()
{
    if (!container_) // still fading out
        return;
    const UIView *source = source_.get();
    // The rectangle is in the source's coordinates and is converted at each layout, so the bubble
    // follows a source that has moved. Without a source on the screen the anchor is empty.
    const QRectF anchor = source && source->window() ? source->convertRectTo(rect_, container_.get()) : QRectF();
    bubble_->place(anchor, popoverContentSize(), directions_, popoverArea(container_->bounds()));
}

void UIPopoverController::touchedOutside()
{
    // The delegate is asked before anything changes, so a refusal leaves the popover as it is.
    // Code that calls dismissPopoverAnimated() itself bypasses both delegate calls.
    if (!container_ || (delegate_ && !delegate_->popoverControllerShouldDismissPopover(*this)))
        return;
    dismissPopoverAnimated(true);
    if (delegate_)
        delegate_->popoverControllerDidDismissPopover(*this);
}
