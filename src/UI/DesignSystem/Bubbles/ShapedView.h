/*
 * Hands painting to a shared shape, giving it the whole bounds and not the update rectangle, so a
 * partial repaint keeps the same geometry.
 */
#pragma once

#include "Platform/Views/UIView.h"
#include "UI/DesignSystem/Bubbles/GraphicShape.h"

// Draws a shape that fills its bounds.
class ShapedView : public UIView
{
public:
    ShapedView(const QRectF &frame, std::shared_ptr<const GraphicShape> shape) : UIView(frame), shape_(std::move(shape))
    {
    }

    void drawRect(QPainter &painter, const QRectF &) override { shape_->draw(painter, bounds()); }

private:
    const std::shared_ptr<const GraphicShape> shape_;
};
