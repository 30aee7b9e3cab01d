#pragma once

#include <QColor>
#include <QPainterPath>

class QPainter;

// Soft shadows; the blurred pictures are kept and stretched, since shadows of one softness look alike at any size.
void paintRoundedShadow(QPainter &painter, const QRectF &shape, double corner, double radius, const QColor &color);
void paintPathShadow(QPainter &painter, const QPainterPath &shape, double radius, const QColor &color);
