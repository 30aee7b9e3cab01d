/*
 * Closes an overlay on a tap outside it or on Escape, both through the same close_ function. For
 * Escape, closeFrontmostOverlay() searches the view tree for the frontmost overlay or modal view
 * and acts only if that is a backdrop that asked for it.
 */
#include "Platform/Views/Presentation/PopoverBackdrop.h"

#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIApplication.h"

PopoverBackdrop::PopoverBackdrop(std::function<void()> close) : close_(std::move(close))
{
    setAutoresizingMask(FlexibleSize);
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(close_));
    setLeadsBack(*this);
}

UIView *PopoverBackdrop::frontmostOverlayOrModalView(UIView &view)
{
    if (view.isHidden() || view.accessibilityElementsHidden()) // such as a popover that fades out
        return nullptr;
    // Later subviews lie in front, so they are searched first, and descendants come before the
    // view itself.
    for (auto subview = view.subviews().rbegin(); subview != view.subviews().rend(); ++subview) {
        if (UIView *found = frontmostOverlayOrModalView(**subview))
            return found;
    }
    const auto *backdrop = dynamic_cast<PopoverBackdrop *>(&view);
    return (backdrop && backdrop->closesOnEscape_) || view.accessibilityViewIsModal() ? &view : nullptr;
}

bool PopoverBackdrop::closeFrontmostOverlay(UIView &root)
{
    const auto *backdrop = dynamic_cast<PopoverBackdrop *>(frontmostOverlayOrModalView(root));
    // A modal view in front fails the cast, and so shields the overlays behind it. A backdrop can
    // also be found merely for being modal, hence the second check.
    if (!backdrop || !backdrop->closesOnEscape_)
        return false;
    const auto escapeContent = backdrop->escapeContent_; // both can destroy the backdrop
    const auto close = backdrop->close_;
    if (!escapeContent || !escapeContent())
        close();
    // Escape counts as handled even if the content used it and the overlay stays open.
    return true;
}

UIView *PopoverBackdrop::hitTest(const QPointF &point, const UIEvent *event)
{
    for (const auto &view : passthrough_) {
        if (UIView *hit = view ? view->hitTest(view->convertPointFrom(point, this), event) : nullptr)
            return hit;
    }
    return UIView::hitTest(point, event);
}

void PopoverBackdrop::didMoveToWindow()
{
    // Reports both arrival in a window and removal from it, with true for arrival.
    HastyTaps::shared().screenChanged(window() != nullptr);
}

QString PopoverBackdrop::defaultAccessibilityLabel() const
{
    return UIApplication::shared().systemText("Dismiss popup");
}
