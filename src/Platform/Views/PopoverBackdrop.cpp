/*
 * Covers the area around a popover with a view whose tap calls the given close function, while
 * hits on passthrough views go to those views instead.
 */
#include "Platform/Views/PopoverBackdrop.h"

#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UITapGestureRecognizer.h"

PopoverBackdrop::PopoverBackdrop(std::function<void()> close)
{
    setAutoresizingMask(FlexibleSize);
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(std::move(close)));
}

UIView *PopoverBackdrop::hitTest(const QPointF &point, const UIEvent *event)
{
    for (const auto &view : passthrough_) {
        // Each view is asked in its own coordinates, and a weak reference that is now null is
        // skipped.
        if (UIView *hit = view ? view->hitTest(view->convertPointFrom(point, this), event) : nullptr)
            return hit;
    }
    return UIView::hitTest(point, event);
}

QString PopoverBackdrop::defaultAccessibilityLabel() const
{
    return UIApplication::shared().systemText("Dismiss popup");
}
