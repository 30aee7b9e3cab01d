/*
 * Uses one arrange() for both measuring and placing, so that the measured size and the actual
 * layout agree. Positions are calculated from the leading side, and place() mirrors them only when
 * it sets a frame.
 */
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

#include <cmath>

FrameLayout::FrameLayout(const UIView &container, double width, Purpose purpose)
    : width_(width), isMirrored_(container.isRightToLeft()), purpose_(purpose)
{
}

void FrameLayout::place(UIView &view, const QRectF &frame) const
{
    // Mirrored in a width of 300, a frame from 10 to 60 starts at 300 - 60 = 240. While measuring,
    // no view is touched.
    if (purpose_ == Purpose::Place)
        view.setFrame({{isMirrored_ ? width_ - frame.right() : frame.x(), frame.y()}, frame.size()});
}

QRectF FrameLayout::placeCentered(UIView &view, double x, double centerY) const
{
    const QSizeF size = fittingSize(view, std::max(0.0, width_ - x));
    const QRectF frame({x, std::round(centerY - size.height() / 2)}, size);
    place(view, frame);
    // Returns the unmirrored frame, so callers can go on calculating from the leading side.
    return frame;
}

double FrameLayout::stack(UIView &view, double y, double gap, double leadingMargin, double trailingMargin) const
{
    if (view.isHidden())
        return y;
    const double width = std::max(0.0, width_ - leadingMargin - trailingMargin);
    const QRectF frame(leadingMargin, y + gap, width, fittingSize(view, width).height());
    place(view, frame);
    return frame.bottom();
}

QSizeF FrameLayout::fittingSize(const UIView &view, double width)
{
    const QSizeF size = view.sizeThatFits({width, UILayoutFittingExpandedSize.height()});
    // Rounds up so that content isn't cut off, but never beyond the available width.
    return {std::min(width, std::ceil(size.width())), std::ceil(size.height())};
}

QSizeF FrameLayoutView::sizeThatFits(const QSizeF &size) const
{
    return arrange({*this, size.width(), FrameLayout::Purpose::Measure});
}

void FrameLayoutView::layoutSubviews()
{
    arrange({*this, bounds().width(), FrameLayout::Purpose::Place});
}

void FrameLayoutView::addSubviews(const std::vector<std::shared_ptr<UIView>> &views)
{
    for (const auto &view : views)
        addSubview(view);
}
