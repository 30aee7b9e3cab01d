#pragma once

#include <QImage>
#include <QRectF>

class QBrush;
class QPainter;

QImage transparentImage(const QSize &pixels, double scale);
// At the nearest pixel.
void drawPicture(QPainter &painter, const QPointF &position, const QImage &picture);
void fillRounded(QPainter &painter, const QRectF &rect, double radius, const QBrush &brush);
