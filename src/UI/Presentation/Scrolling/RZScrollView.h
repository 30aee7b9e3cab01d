#pragma once

#include "Platform/Scrolling/UIScrollView.h"

enum class RZLayoutDirection { LeftToRight, RightToLeft };

// A horizontal scroll view that follows the layout direction. Insets, target rectangles and delegate offsets are
// measured from the leading edge; subview frames stay physical.
class RZScrollView : public UIScrollView
{
public:
    using UIScrollView::UIScrollView;

    RZLayoutDirection layoutDirection() const { return layoutDirection_; }
    // Preserves the leading offset, as does a size change.
    void setLayoutDirection(RZLayoutDirection direction);

    // Converts between leading and physical offsets for the given width.
    double leadingContentOffset(double x, double contentWidth) const;
    QPointF contentOffsetRespectingLayoutDirection() const;
    void setContentOffsetRespectingLayoutDirection(const QPointF &offset, bool animated = false);
    // The frame of a view at the given leading offset.
    QRectF frameForView(const UIView &view, double leadingOffset) const;

    void setFrame(const QRectF &frame) override;
    void setContentSize(const QSizeF &size) override;
    UIEdgeInsets contentInset() const override;
    void setContentInset(const UIEdgeInsets &insets) override;
    void scrollRectToVisible(const QRectF &rect, bool animated) override;

protected:
    void willEndDragging(const QPointF &velocity, QPointF &target) override;

private:
    QPointF mirrored(const QPointF &offset) const;
    void keepingLeadingOffset(const std::function<void()> &change);

    RZLayoutDirection layoutDirection_ = RZLayoutDirection::LeftToRight;
};
