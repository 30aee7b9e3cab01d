#pragma once

#include <QImage>
#include <QRectF>

class QBrush;
class QPainter;

// Rounds the edges to whole pixels. A line has the same thickness in all positions, and a gap between two areas doesn't
// close. Qt would round each edge by itself, and halves in either direction, depending on the floating-point error.
QRectF wholePixels(const QRectF &rect, const QPainter &painter);
QImage transparentImage(const QSize &pixels, double scale);
// At the nearest pixel.
void drawPicture(QPainter &painter, const QPointF &position, const QImage &picture);
void fillRounded(QPainter &painter, const QRectF &rect, double radius, const QBrush &brush);
