/*
 * Adds a triangle at one edge of the gradient label, drawn by a shape layer of its own. A new
 * direction or size only requests a layout; layoutSubviews then computes the path from the current
 * bounds and places the layer. A new colour goes straight to the layer.
 */
#include "UI/DesignSystem/Labels/RZGradientLabelViewWithArrow.h"

#include "Platform/Layers/CAShapeLayer.h"
#include "UI/DesignSystem/ResvanaColors.h"

RZGradientLabelViewWithArrow::RZGradientLabelViewWithArrow() : arrowLayer_(std::make_shared<CAShapeLayer>())
{
    setArrowColor(resvanaYellowColor());
    layer()->addSublayer(arrowLayer_);
}

void RZGradientLabelViewWithArrow::setDirection(RZArrowDirection direction)
{
    direction_ = direction;
    setNeedsLayout();
}

void RZGradientLabelViewWithArrow::setArrowSize(const QSizeF &size)
{
    arrowSize_ = size;
    setNeedsLayout();
}

void RZGradientLabelViewWithArrow::setArrowColor(const QColor &color)
{
    arrowLayer_->setFillColor(color);
}

void RZGradientLabelViewWithArrow::layoutSubviews()
{
    RZGradientLabelView::layoutSubviews();
    const QPainterPath path = arrow();
    const QRectF place = path.boundingRect();
    // The path is in the view's coordinates. With the path's rectangle as bounds and its centre as
    // position, the layer's coordinates match the view's, so the path needs no shift.
    arrowLayer_->setBounds(place);
    arrowLayer_->setPosition(place.center());
    arrowLayer_->setPath(path);
}

QPainterPath RZGradientLabelViewWithArrow::arrow() const
{
    const QRectF box = bounds();
    const QPointF middle = box.center();
    const double half = arrowSize_.width() / 2, length = arrowSize_.height();
    // halfBase leads from the middle of the base to one of its corners: horizontal for Top and
    // Bottom, vertical for Left and Right.
    const auto triangle = [](const QPointF &tip, const QPointF &base, const QPointF &halfBase) {
        QPainterPath path(tip);
        path.lineTo(base - halfBase);
        path.lineTo(base + halfBase);
        path.closeSubpath();
        return path;
    };
    switch (direction_) {
    case RZArrowDirection::Top: return triangle({middle.x(), box.top() - length}, {middle.x(), box.top()}, {half, 0});
    case RZArrowDirection::Left:
        return triangle({box.left() - length, middle.y()}, {box.left(), middle.y()}, {0, half});
    case RZArrowDirection::Bottom:
        // For bounds of 100 by 40 at the origin and the default arrow of 24 by 12, the tip is at
        // (50, 52) and the base runs from (38, 40) to (62, 40).
        return triangle({middle.x(), box.bottom() + length}, {middle.x(), box.bottom()}, {half, 0});
    case RZArrowDirection::Right:
        return triangle({box.right() + length, middle.y()}, {box.right(), middle.y()}, {0, half});
    }
    return {};
}
