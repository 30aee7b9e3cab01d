#pragma once

#include "Platform/Views/UIView.h"

class CAShapeLayer;

// With Up, the arrow is on the top edge and the bubble is below its source.
enum class RZPopoverArrowDirection { Up, Down };

// A white bubble with an arrow that masks its content.
class RZPopoverBubbleView : public UIView
{
public:
    RZPopoverBubbleView(RZPopoverArrowDirection direction, const QSizeF &arrowSize, double cornerRadius);

    RZPopoverArrowDirection arrowDirection() const { return arrowDirection_; }
    void setArrowDirection(RZPopoverArrowDirection direction);
    // In bubble coordinates, clamped near the corners.
    double arrowTipX() const { return arrowTipX_; }
    void setArrowTipX(double x);
    // Fills the bubble without its arrow.
    const std::shared_ptr<UIView> &contentView() const { return contentView_; }
    void setContentView(const std::shared_ptr<UIView> &view);

    // Anchors animations at the tip of the arrow.
    void updateLayerAnchorPoint();

    void layoutSubviews() override;

private:
    void pinContentView();
    QPainterPath currentMaskLayerPath() const;

    const QSizeF arrowSize_;
    const double cornerRadius_;
    const std::shared_ptr<CAShapeLayer> maskLayer_;
    RZPopoverArrowDirection arrowDirection_;
    double arrowTipX_ = 0;
    std::shared_ptr<UIView> contentView_;
    LayoutConstraints contentConstraints_;
};
