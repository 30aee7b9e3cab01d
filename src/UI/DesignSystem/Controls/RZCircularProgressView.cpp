/*
 * Shows progress as the stroked part of a full circle. The path depends on the bounds and the line
 * width, while the layer's stroke end is the only store of the progress.
 */
#include "UI/DesignSystem/Controls/RZCircularProgressView.h"

RZCircularProgressView::RZCircularProgressView()
{
    shapeLayer().setFillColor(Qt::transparent);
    shapeLayer().setStrokeEnd(0);
    setPathBlock([this](const QRectF &bounds) {
        constexpr double smallest = 35;
        // The stroke is centred on the path, so one line width comes off: bounds of 50 by 40 with
        // a line of 4 give a circle of 36. Bounds below 35 are treated as 35, and the ring then
        // extends beyond them.
        const double diameter =
            std::max(smallest, std::min(bounds.width(), bounds.height())) - shapeLayer().lineWidth();
        QRectF circle(0, 0, diameter, diameter);
        circle.moveCenter(bounds.center());
        QPainterPath ring;
        ring.arcMoveTo(circle, 90);
        ring.arcTo(circle, 90, -360);
        return ring;
    });
}

void RZCircularProgressView::setProgressArcThickness(double thickness)
{
    shapeLayer().setLineWidth(thickness);
    setNeedsLayout();
}

void RZCircularProgressView::setProgress(double progress, bool animated)
{
    if (animated)
        UIView::animate(0.75, [&] { shapeLayer().setStrokeEnd(progress); });
    else
        shapeLayer().setStrokeEnd(progress);
}
