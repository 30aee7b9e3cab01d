/*
 * Paints a compass face of fixed size: a translucent white disc with a red half-needle pointing up
 * and a grey one pointing down.
 */
#include "Platform/MapView/MapCompass.h"

#include <QPainter>

MapCompass::MapCompass() : UIView(QRectF(0, 0, 32, 32))
{
    setUserInteractionEnabled(false);
}

void MapCompass::drawRect(QPainter &painter, const QRectF &)
{
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(QPen(QColor(0, 0, 0, 40), 1));
    painter.setBrush(QColor(255, 255, 255, 235));
    painter.drawEllipse(inset(bounds(), 1, 1));

    // From here on the origin is the middle of the view, so the needle's tips lie 11 points from
    // it.
    painter.translate(bounds().center());
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(0xe5, 0x3e, 0x35));
    painter.drawPolygon(QPolygonF{{-4, 0}, {0, -11}, {4, 0}});
    painter.setBrush(QColor(0x9a, 0xa3, 0xad));
    painter.drawPolygon(QPolygonF{{-4, 0}, {0, 11}, {4, 0}});
}
