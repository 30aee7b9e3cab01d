/*
 * Draws a filled star as a polygon around the middle of a square image.
 */
#include "UI/Loyalty/Aspiring/StarImage.h"

#include <QPainter>
#include <QtMath>

UIImage starImage(int points, double outerRadius, double innerRadius, const QColor &fillColor)
{
    QPolygonF star;
    for (int corner = 0; corner < 2 * points; ++corner) {
        // With 16 points there are 32 corners, 11.25 degrees apart, the even ones at the inner
        // radius.
        const double angle = corner * M_PI / points, radius = corner % 2 == 0 ? innerRadius : outerRadius;
        star << QPointF(outerRadius + std::cos(angle) * radius, outerRadius + std::sin(angle) * radius);
    }
    return UIImage::drawn({2 * outerRadius, 2 * outerRadius}, [&](QPainter &painter) {
        painter.setBrush(fillColor);
        painter.drawPolygon(star);
    });
}
