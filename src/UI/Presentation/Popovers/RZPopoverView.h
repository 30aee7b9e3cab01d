#pragma once

#include "UI/Presentation/Popovers/RZPopoverBubbleView.h"

class PopoverBackdrop;

// Dims the screen and shows a bubble that points at a source rectangle.
class RZPopoverView : public UIView
{
public:
    explicit RZPopoverView(std::function<void()> touchedOutside);

    const std::shared_ptr<PopoverBackdrop> &dimmedBackgroundView() const { return dimmedBackgroundView_; }
    const std::shared_ptr<RZPopoverBubbleView> &bubbleView() const { return bubbleView_; }
    // The bubble's minimum edge insets and maximum height fraction.
    void setMaximumPopoverSizeInsets(const UIEdgeInsets &insets) { maximumPopoverSizeInsets_ = insets; }
    void setMaximumPopoverHeightFraction(double fraction) { maximumPopoverHeightFraction_ = fraction; }
    // The position of the arrow's tip.
    const QPointF &sourcePoint() const { return sourcePoint_; }

    // Puts the bubble on the side with more space.
    static RZPopoverArrowDirection arrowDirectionForSize(const QSizeF &container, const QRectF &sourceRect);
    static QPointF sourcePointForSize(const QSizeF &container, const QRectF &sourceRect);
    QSizeF maxPopoverContentSizeForSize(const QSizeF &container, const QRectF &sourceRect) const;
    // Nullopt if there is no bubble.
    std::optional<QSizeF> currentBubbleViewContentSize() const;

    // Without a desired size, the content fills the available space.
    void createAndAddPopoverWithContainerSize(const QSizeF &container, const std::optional<QSizeF> &desiredContentSize,
                                              const QRectF &sourceRect, const std::shared_ptr<UIView> &contentView);
    // Call when the source has moved or the container was resized.
    void updateSourcePointWithContainerSize(const QSizeF &container, const QRectF &sourceRect);
    void setPopoverContentSize(const QSizeF &size, bool animated, double animationDuration = 0,
                               std::function<void()> completion = {});
    void showPopoverAnimated(bool animated, double animationDuration, std::function<void()> completion = {});
    // Removes the bubble after the animation.
    void hidePopoverAnimated(bool animated, double animationDuration, std::function<void()> completion = {});

    void layoutSubviews() override;

private:
    void pinBubble(const QSizeF &container, const QRectF &sourceRect);
    void removeBubble();

    const std::shared_ptr<PopoverBackdrop> dimmedBackgroundView_;
    std::shared_ptr<RZPopoverBubbleView> bubbleView_;
    std::shared_ptr<NSLayoutConstraint> bubbleFrameWidthConstraint_, bubbleFrameHeightConstraint_;
    LayoutConstraints pins_; // to the source point
    UIEdgeInsets maximumPopoverSizeInsets_;
    double maximumPopoverHeightFraction_ = 1;
    QPointF sourcePoint_;
};
