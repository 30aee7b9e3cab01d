#pragma once

#include "Platform/Views/UIView.h"

class CAShapeLayer;

// The direction of a popover's arrow: up means that the bubble is below its anchor.
enum UIPopoverArrowDirection : unsigned {
    UIPopoverArrowDirectionUp = 1 << 0,
    UIPopoverArrowDirectionDown = 1 << 1,
    UIPopoverArrowDirectionLeft = 1 << 2,
    UIPopoverArrowDirectionRight = 1 << 3,
    UIPopoverArrowDirectionAny = 15,
    UIPopoverArrowDirectionUnknown = 0,
};

// A popover's white bubble, with its content and arrow.
class PopoverBubble : public UIView
{
public:
    PopoverBubble();

    void setContentView(const std::shared_ptr<UIView> &view);
    // Positions the bubble on the first permitted side of the anchor where the content fits, or else on the largest
    // side. Without an anchor it is centred. All in superview coordinates.
    void place(const QRectF &anchor, const QSizeF &contentSize, unsigned permittedDirections, const QRectF &room);
    UIPopoverArrowDirection arrowDirection() const { return direction_; }

    void layoutSubviews() override;

private:
    QRectF contentFrame() const;

    std::shared_ptr<CAShapeLayer> arrow_;
    std::shared_ptr<UIView> inside_;
    UIPopoverArrowDirection direction_ = UIPopoverArrowDirectionUnknown;
    double arrowPosition_ = 0; // along its edge
    Subscription pageChanges_;
};

// The area of a container available to popovers: below the status bar and inset from the edges.
QRectF popoverArea(const QRectF &container);
