/*
 * Turns a requested size into an intrinsic size and matching layout priorities, separately for the
 * two axes.
 */
#include "UI/Presentation/Overlays/RZUIPlaceholderView.h"

RZUIPlaceholderView::RZUIPlaceholderView(const QSizeF &contentSize)
{
    setContentSize(contentSize);
}

void RZUIPlaceholderView::setContentSize(const QSizeF &size)
{
    contentSize_ = size;
    // With {100, noIntrinsicMetric} the width holds at 100 with high priority, while the height
    // yields to nearly everything.
    const auto setPriorities = [this](double length, UILayoutConstraintAxis axis) {
        const float priority =
            length == noIntrinsicMetric ? UILayoutPriorityFittingSizeLevel : UILayoutPriorityDefaultHigh;
        setContentHuggingPriority(priority, axis);
        setContentCompressionResistancePriority(priority, axis);
    };
    setPriorities(size.width(), UILayoutConstraintAxis::Horizontal);
    setPriorities(size.height(), UILayoutConstraintAxis::Vertical);
    invalidateIntrinsicContentSize();
}
