#pragma once

#include <QColor>
#include <QPainterPath>

class QPainter;

// Blurred shadows. The images are cached and stretched, since shadows with the same radius look alike at any size.
void paintRoundedShadow(QPainter &painter, const QRectF &shape, double corner, double radius, const QColor &color);
void paintPathShadow(QPainter &painter, const QPainterPath &shape, double radius, const QColor &color);
