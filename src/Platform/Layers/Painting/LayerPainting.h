#pragma once

#include <QImage>
#include <QRectF>

class QBrush;
class QPainter;

QImage transparentImage(const QSize &pixels, double scale);
void fillRounded(QPainter &painter, const QRectF &rect, double radius, const QBrush &brush);
