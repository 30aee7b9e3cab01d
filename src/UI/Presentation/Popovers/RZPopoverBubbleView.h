#pragma once

#include "Platform/Views/UIView.h"

class CAShapeLayer;

// Up stands on the top edge of a bubble that lies below what it points at.
enum class RZPopoverArrowDirection { Up, Down };

// A white bubble with an arrow, cut out of whatever it holds.
class RZPopoverBubbleView : public UIView
{
public:
    RZPopoverBubbleView(RZPopoverArrowDirection direction, const QSizeF &arrowSize, double cornerRadius);

    RZPopoverArrowDirection arrowDirection() const { return arrowDirection_; }
    void setArrowDirection(RZPopoverArrowDirection direction);
    // In the bubble; near a corner the arrow stops.
    double arrowTipX() const { return arrowTipX_; }
    void setArrowTipX(double x);
    // Fills the bubble without its arrow.
    const std::shared_ptr<UIView> &contentView() const { return contentView_; }
    void setContentView(const std::shared_ptr<UIView> &view);

    // For movements that begin or end at the tip of the arrow.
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
    LayoutConstraints contentPlace_;
};
