/*
 * Paints a shape in layers: the gradient, a plain fill over it, then the border. The subclass
 * supplies the outline for each rectangle.
 */
#include "UI/DesignSystem/Bubbles/GraphicShape.h"

#include <QPainter>

void GraphicShape::draw(QPainter &painter, const QRectF &rect) const
{
    painter.save();
    painter.setRenderHint(QPainter::Antialiasing);
    // Needs two colours, since one would make the divisor 0. Three colours stop at 0, 0.5 and 1.
    if (gradientStopColors.size() > 1) {
        QLinearGradient gradient(rect.topLeft(), rect.bottomLeft());
        const double last = double(gradientStopColors.size() - 1);
        for (qsizetype stop = 0; stop < gradientStopColors.size(); ++stop)
            gradient.setColorAt(double(stop) / last, gradientStopColors[stop]);
        painter.fillPath(outline(rect), gradient);
    }
    if (fillColor.isValid())
        painter.fillPath(outline(rect), fillColor);
    if (borderColor.isValid()) {
        // A stroke lies half on each side of its path, so moving the path inwards keeps the border
        // within the rectangle.
        const double half = borderWidth / 2;
        painter.strokePath(outline(rect.adjusted(half, half, -half, -half)), QPen(borderColor, borderWidth));
    }
    painter.restore();
}
