#include "Platform/Layers/Painting/LayerPainting.h"

#include <QPainter>

QImage transparentImage(const QSize &pixels, double scale)
{
    QImage picture(pixels, QImage::Format_ARGB32_Premultiplied);
    picture.setDevicePixelRatio(scale);
    picture.fill(Qt::transparent);
    return picture;
}

void drawPicture(QPainter &painter, const QPointF &position, const QImage &picture)
{
    const QTransform toPoints = painter.transform();
    if (painter.deviceTransform().type() > QTransform::TxTranslate) {
        painter.drawImage(position, picture);
        return;
    }
    // Between pixels, Qt omits the first row of the picture if the clip ends there.
    const QPoint pixel = toPoints.map(position).toPoint();
    painter.resetTransform();
    painter.drawImage(pixel, picture);
    painter.setTransform(toPoints);
}

void fillRounded(QPainter &painter, const QRectF &rect, double radius, const QBrush &brush)
{
    const double corner = std::min({radius, rect.width() / 2, rect.height() / 2});
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    painter.setBrush(brush);
    painter.drawRoundedRect(rect, corner, corner);
}
