/*
 * Lets callers measure horizontal positions from the leading edge while the base scroll view works
 * in physical ones. For right-to-left, offsets and rectangles are reflected within the content's
 * width, and the left and right insets change places. The reflection depends on the direction and
 * on both widths, so changes that would disturb it read the leading offset first and set it again
 * afterwards.
 */
#include "UI/Presentation/Scrolling/RZScrollView.h"

void RZScrollView::setLayoutDirection(RZLayoutDirection direction)
{
    if (direction == layoutDirection_)
        return;
    // Read before the change, because the getter and setter swap sides by the current direction. A
    // leading inset of 10 thus moves from the physical left to the right.
    const UIEdgeInsets insets = contentInset();
    keepingLeadingOffset([&] {
        change("layoutDirection", layoutDirection_, direction);
        setContentInset(insets);
    });
}

double RZScrollView::leadingContentOffset(double x, double contentWidth) const
{
    // The reflection is its own inverse: with content 1000 wide and a width of 300, 100 becomes
    // 600 and 600 becomes 100.
    return layoutDirection_ == RZLayoutDirection::RightToLeft ? contentSize().width() - x - contentWidth : x;
}

QPointF RZScrollView::mirrored(const QPointF &offset) const
{
    return {leadingContentOffset(offset.x(), bounds().width()), offset.y()};
}

QPointF RZScrollView::contentOffsetRespectingLayoutDirection() const
{
    return mirrored(contentOffset());
}

void RZScrollView::setContentOffsetRespectingLayoutDirection(const QPointF &offset, bool animated)
{
    setContentOffset(mirrored(offset), animated);
}

QRectF RZScrollView::frameForView(const UIView &view, double leadingOffset) const
{
    QRectF frame = view.frame();
    frame.moveLeft(leadingContentOffset(leadingOffset, frame.width()));
    return frame;
}

void RZScrollView::keepingLeadingOffset(const std::function<void()> &change)
{
    // Read with the old geometry and written with the new. If right-to-left content grows from
    // 1000 to 1200 in a view 300 wide, leading offset 100 moves from physical 600 to 800.
    const QPointF offset = contentOffsetRespectingLayoutDirection();
    change();
    setContentOffsetRespectingLayoutDirection(offset);
}

void RZScrollView::setFrame(const QRectF &frame)
{
    // The reflection doesn't depend on the height, so the offset can be left alone.
    if (frame.width() == bounds().width())
        UIScrollView::setFrame(frame);
    else
        keepingLeadingOffset([&] { UIScrollView::setFrame(frame); });
}

void RZScrollView::setContentSize(const QSizeF &size)
{
    // Setting the offset would stop an animation.
    if (layoutDirection_ == RZLayoutDirection::LeftToRight || size.width() == contentSize().width())
        UIScrollView::setContentSize(size);
    else
        keepingLeadingOffset([&] { UIScrollView::setContentSize(size); });
}

static UIEdgeInsets swapped(const UIEdgeInsets &insets, RZLayoutDirection direction)
{
    // Swapping twice restores the original, so one function serves both reading and writing.
    return direction == RZLayoutDirection::RightToLeft
        ? UIEdgeInsets{insets.top, insets.right, insets.bottom, insets.left}
        : insets;
}

UIEdgeInsets RZScrollView::contentInset() const
{
    return swapped(UIScrollView::contentInset(), layoutDirection_);
}

void RZScrollView::setContentInset(const UIEdgeInsets &insets)
{
    UIScrollView::setContentInset(swapped(insets, layoutDirection_));
}

void RZScrollView::scrollRectToVisible(const QRectF &rect, bool animated)
{
    const double x = leadingContentOffset(rect.x(), rect.width());
    UIScrollView::scrollRectToVisible({{x, rect.y()}, rect.size()}, animated);
}

void RZScrollView::willEndDragging(const QPointF &velocity, QPointF &target)
{
    const bool isMirrored = layoutDirection_ == RZLayoutDirection::RightToLeft;
    // The base class gets the target and velocity in leading terms, and the target it leaves is
    // turned back into a physical one.
    target = mirrored(target);
    UIScrollView::willEndDragging({isMirrored ? -velocity.x() : velocity.x(), velocity.y()}, target);
    target = mirrored(target);
}
