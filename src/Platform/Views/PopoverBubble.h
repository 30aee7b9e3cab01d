#pragma once

#include "Platform/Views/UIView.h"

class CAShapeLayer;

// Where a popover's arrow points: up means that the bubble stands below what it points at.
enum UIPopoverArrowDirection : unsigned {
    UIPopoverArrowDirectionUp = 1 << 0,
    UIPopoverArrowDirectionDown = 1 << 1,
    UIPopoverArrowDirectionLeft = 1 << 2,
    UIPopoverArrowDirectionRight = 1 << 3,
    UIPopoverArrowDirectionAny = 15,
    UIPopoverArrowDirectionUnknown = 0,
};

// The white balloon of a popover with its content and its arrow.
class PopoverBubble : public UIView
{
public:
    PopoverBubble();

    void setContentView(const std::shared_ptr<UIView> &view);
    // Stands beside the anchor, on the first permitted side that has room for the content, else on the largest.
    // Without an anchor it stands in the middle. All in coordinates of the superview.
    void place(const QRectF &anchor, const QSizeF &contentSize, unsigned permittedDirections, const QRectF &room);
    UIPopoverArrowDirection arrowDirection() const { return direction_; }

    void layoutSubviews() override;

private:
    QRectF contentFrame() const;

    std::shared_ptr<CAShapeLayer> balloon_;
    std::shared_ptr<UIView> inside_;
    UIPopoverArrowDirection direction_ = UIPopoverArrowDirectionUnknown;
    double arrowPosition_ = 0; // along the edge on which it stands
};

// Where in a container bubbles may stand: below the status bar and off the edges.
QRectF popoverArea(const QRectF &container);
