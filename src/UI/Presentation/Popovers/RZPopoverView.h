#pragma once

#include "UI/Presentation/Popovers/RZPopoverBubbleView.h"

class PopoverBackdrop;

// Darkens the screen and shows a bubble on it that points at a part of what lies below.
class RZPopoverView : public UIView
{
public:
    explicit RZPopoverView(std::function<void()> touchedBeside);

    const std::shared_ptr<PopoverBackdrop> &dimmedBackgroundView() const { return dimmedBackgroundView_; }
    const std::shared_ptr<RZPopoverBubbleView> &bubbleView() const { return bubbleView_; }
    // How close the bubble may come to the edges, and how much of the height it may take.
    void setMaximumPopoverSizeInsets(const UIEdgeInsets &insets) { maximumPopoverSizeInsets_ = insets; }
    void setMaximumPopoverHeightFraction(double fraction) { maximumPopoverHeightFraction_ = fraction; }
    // Where the arrow touches what it points at.
    const QPointF &sourcePoint() const { return sourcePoint_; }

    // The bubble stands on the side where there is more room.
    static RZPopoverArrowDirection arrowDirectionForSize(const QSizeF &container, const QRectF &sourceRect);
    static QPointF sourcePointForSize(const QSizeF &container, const QRectF &sourceRect);
    QSizeF maxPopoverContentSizeForSize(const QSizeF &container, const QRectF &sourceRect) const;
    // Absent without a bubble.
    std::optional<QSizeF> currentBubbleViewContentSize() const;

    // Without a desired size the content gets all the room there is.
    void createAndAddPopoverWithContainerSize(const QSizeF &container, const std::optional<QSizeF> &desiredContentSize,
                                              const QRectF &sourceRect, const std::shared_ptr<UIView> &contentView);
    // What the bubble points at has moved, or the container has another size.
    void updateSourcePointWithContainerSize(const QSizeF &container, const QRectF &sourceRect);
    void setPopoverContentSize(const QSizeF &size, bool animated, double animationDuration = 0,
                               std::function<void()> completion = {});
    void showPopoverAnimated(bool animated, double animationDuration, std::function<void()> completion = {});
    // Takes the bubble away in the end.
    void hidePopoverAnimated(bool animated, double animationDuration, std::function<void()> completion = {});

    void layoutSubviews() override;

private:
    void pinBubble(const QSizeF &container, const QRectF &sourceRect);
    void removeBubble();

    const std::shared_ptr<PopoverBackdrop> dimmedBackgroundView_;
    std::shared_ptr<RZPopoverBubbleView> bubbleView_;
    std::shared_ptr<NSLayoutConstraint> bubbleFrameWidthConstraint_, bubbleFrameHeightConstraint_;
    LayoutConstraints pins_; // to what the bubble points at
    UIEdgeInsets maximumPopoverSizeInsets_;
    double maximumPopoverHeightFraction_ = 1;
    QPointF sourcePoint_;
};
