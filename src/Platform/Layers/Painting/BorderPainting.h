#pragma once

#include <QRectF>

class QColor;
class QPainter;

// Paints a border inside the bounds.
void paintBorder(QPainter &painter, const QRectF &bounds, double width, const QColor &color, double cornerRadius);
