#pragma once

#include "UI/DesignSystem/Labels/RZGradientLabelView.h"

class CAShapeLayer;

enum class RZArrowDirection { Top, Left, Bottom, Right };

// The arrow is drawn outside the bounds, so the view must not clip.
class RZGradientLabelViewWithArrow : public RZGradientLabelView
{
public:
    RZGradientLabelViewWithArrow();

    RZArrowDirection direction() const { return direction_; }
    void setDirection(RZArrowDirection direction);
    // The arrow's base width and length.
    const QSizeF &arrowSize() const { return arrowSize_; }
    void setArrowSize(const QSizeF &size);
    void setArrowColor(const QColor &color);
    const std::shared_ptr<CAShapeLayer> &arrowLayer() const { return arrowLayer_; }

    void layoutSubviews() override;

private:
    QPainterPath arrow() const;

    std::shared_ptr<CAShapeLayer> arrowLayer_;
    RZArrowDirection direction_ = RZArrowDirection::Bottom;
    QSizeF arrowSize_{24, 12};
};
