/*
 * Traces the rectangle clockwise from the middle of its left edge, passing each corner by an arc
 * or through the corner point.
 */
#include "UI/DesignSystem/Shapes/RoundedCorners.h"

QPainterPath roundedCornersPath(const QRectF &rect, unsigned corners, const QSizeF &radii)
{
    // Radii of 30 in a rectangle 100 wide and 40 high give an ellipse of 60 by 40, so the vertical
    // radius shrinks to 20.
    QRectF ellipse(QPointF(), (2 * radii).boundedTo(rect.size()));
    // A single outline, because a pixel that two shapes half cover would be filled.
    QPainterPath path({rect.left(), rect.center().y()});
    const auto addCorner = [&](UIRectCorner corner, const QPointF &point, double startAngle) {
        // arcTo() first draws a line to the start of the arc, which forms the straight edges.
        if ((corners & corner) && !ellipse.isEmpty())
            path.arcTo(ellipse, startAngle, -90);
        else
            path.lineTo(point);
    };
    ellipse.moveTopLeft(rect.topLeft());
    addCorner(RectCornerTopLeft, rect.topLeft(), 180);
    ellipse.moveTopRight(rect.topRight());
    addCorner(RectCornerTopRight, rect.topRight(), 90);
    ellipse.moveBottomRight(rect.bottomRight());
    addCorner(RectCornerBottomRight, rect.bottomRight(), 0);
    ellipse.moveBottomLeft(rect.bottomLeft());
    addCorner(RectCornerBottomLeft, rect.bottomLeft(), 270);
    path.closeSubpath();
    return path;
}
