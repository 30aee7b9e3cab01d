/*
 * Paints a single-colour triangle that spans the bounds of its view.
 */
#pragma once

#include "Platform/Views/UIView.h"

#include <QPainter>

// A triangle that points up.
class RZTriangleView : public UIView
{
public:
    explicit RZTriangleView(const QColor &color) : color_(color) {}

    void drawRect(QPainter &painter, const QRectF &) override
    {
        // Without a pen no outline is added around the fill.
        painter.setPen(Qt::NoPen);
        painter.setBrush(color_);
        // A view of 20 by 10 gets the corners (0, 10), (10, 0) and (20, 10).
        painter.drawPolygon(QPolygonF({bounds().bottomLeft(), {bounds().center().x(), 0}, bounds().bottomRight()}));
    }

private:
    const QColor color_;
};
