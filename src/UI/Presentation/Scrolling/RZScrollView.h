#pragma once

#include "Platform/Scrolling/UIScrollView.h"

enum class RZLayoutDirection { LeftToRight, RightToLeft };

// Scrolls sideways, in the direction in which its content is read. Insets, rectangles to show and what the delegate is
// told count from the leading end; frames of subviews stay physical.
class RZScrollView : public UIScrollView
{
public:
    using UIScrollView::UIScrollView;

    RZLayoutDirection layoutDirection() const { return layoutDirection_; }
    // What is at the leading edge stays there, here and when a size changes.
    void setLayoutDirection(RZLayoutDirection direction);

    // From a leading position of something that wide to the physical one, and back.
    double leadingContentOffset(double x, double contentWidth) const;
    QPointF contentOffsetRespectingLayoutDirection() const;
    void setContentOffsetRespectingLayoutDirection(const QPointF &offset, bool animated = false);
    // Where a view stands whose leading edge is that far from the leading end.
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
