#include "UI/DesignSystem/Shapes/RoundedCorners.h"

QPainterPath roundedCornersPath(const QRectF &rect, unsigned corners, const QSizeF &radii)
{
    const QSizeF quarter = rect.size() / 2;
    const std::pair<UIRectCorner, QPointF> quarters[] = {
        {RectCornerTopLeft, rect.topLeft()},
        {RectCornerTopRight, {rect.center().x(), rect.top()}},
        {RectCornerBottomLeft, {rect.left(), rect.center().y()}},
        {RectCornerBottomRight, rect.center()},
    };
    QPainterPath path;
    path.setFillRule(Qt::WindingFill);
    path.addRoundedRect(rect, radii.width(), radii.height());
    for (const auto &[corner, origin] : quarters) {
        if (!(corners & corner))
            path.addRect({origin, quarter});
    }
    return path;
}
