/*
 * Paints a border that lies wholly inside the bounds. Square corners on whole pixels are painted
 * as four plain rectangles; if that isn't possible, the sharp variant paints nothing and returns
 * false, and an antialiased stroke follows.
 */
#include "Platform/Layers/Painting/BorderPainting.h"

#include <QPainter>

#include <cmath>

// The same pixels as an antialiased stroke, if its edges lie between pixels.
static bool paintSharpBorder(QPainter &painter, const QRectF &bounds, double width, const QColor &color)
{
    const QTransform &toPixels = painter.deviceTransform();
    const QRectF outer = toPixels.mapRect(bounds);
    const double pixels = width * toPixels.m11();
    const auto isWhole = [](double position) { return std::abs(position - std::round(position)) < 1e-6; };
    // Positions are checked in device pixels, so a width of 1.5 is whole at 200 %. Borders thicker
    // than half the shorter side are refused, because opposite strips would overlap.
    if (painter.transform().type() > QTransform::TxTranslate || !isWhole(pixels) || !isWhole(outer.left())
        || !isWhole(outer.top()) || !isWhole(outer.right()) || !isWhole(outer.bottom())
        || 2 * width > std::min(bounds.width(), bounds.height()))
        return false;
    // The strips must not overlap, or a translucent colour would be darker there. For 100 x 50 and
    // width 2, top and bottom are 100 x 2, the sides 2 x 46.
    const QRectF inner = bounds.adjusted(0, width, 0, -width);
    painter.setRenderHint(QPainter::Antialiasing, false);
    painter.fillRect(QRectF(bounds.topLeft(), inner.topRight()), color);
    painter.fillRect(QRectF(inner.topLeft(), QSizeF(width, inner.height())), color);
    painter.fillRect(QRectF(inner.right() - width, inner.top(), width, inner.height()), color);
    painter.fillRect(QRectF(inner.bottomLeft(), bounds.bottomRight()), color);
    return true;
}

void paintBorder(QPainter &painter, const QRectF &bounds, double width, const QColor &color, double cornerRadius)
{
    if (cornerRadius <= 0 && paintSharpBorder(painter, bounds, width, color))
        return;
    const double half = width / 2;
    // A stroke is centred on its path, so path and radius shrink by half the width: radius 10 and
    // width 2 give a path radius of 9, and an outer edge of 10.
    const double corner = std::max(0.0, std::min({cornerRadius, bounds.width() / 2, bounds.height() / 2}) - half);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(QPen(color, width, Qt::SolidLine, Qt::SquareCap, Qt::MiterJoin));
    painter.setBrush(Qt::NoBrush);
    painter.drawRoundedRect(bounds.adjusted(half, half, -half, -half), corner, corner);
}
