#include "Platform/Layers/Painting/BackgroundPainting.h"

#include "Platform/Layers/CALayer.h"
#include "Platform/Layers/Painting/CoveredPixels.h"
#include "Platform/Layers/Painting/LayerPainting.h"

#include <QPainter>

#include <cmath>

// A line has the same thickness in all positions, and a gap between two areas doesn't close. Qt would round each edge
// by itself, and halves in either direction, depending on the floating-point error.
static QRectF wholePixels(const QRectF &rect, const QPainter &painter)
{
    const QTransform toPixels = painter.deviceTransform();
    const bool isSharp = painter.transform().type() <= QTransform::TxTranslate;
    const auto rounded = [&](double pixels) { return isSharp ? std::floor(pixels + 0.5 + 1e-6) : pixels; };
    const auto edges = [&](double start, double length) {
        constexpr double thickestLine = 3;
        if (length >= thickestLine)
            return std::pair(rounded(start), rounded(start + length));
        const double thickness = std::max(1.0, rounded(length));
        // At 100 %, half a point at the end of a row and half a point at the start of the next one are the same pixel.
        const double first = rounded(length < 1 ? start : start + (length - thickness) / 2);
        return std::pair(first, first + thickness);
    };
    const QRectF exact = toPixels.mapRect(rect);
    const auto [left, right] = edges(exact.x(), exact.width());
    const auto [top, bottom] = edges(exact.y(), exact.height());
    return toPixels.inverted().mapRect(QRectF(QPointF(left, top), QPointF(right, bottom)));
}

// Qt blends an area of more than 95 rows on several threads, and waking them takes longer than blending.
static void fill(QPainter &painter, const QRectF &area, const QColor &color)
{
    constexpr int rows = 64;
    const QTransform toPixels = painter.deviceTransform();
    const QRect pixels = toPixels.mapRect(area).toAlignedRect();
    if (color.alpha() == 255 || pixels.height() <= rows) {
        painter.fillRect(area, color);
        return;
    }
    const QTransform toPoints = toPixels.inverted();
    for (int top = pixels.top(); top <= pixels.bottom(); top += rows)
        painter.fillRect(toPoints.mapRect(QRectF(pixels.left(), top, pixels.width(), rows)) & area, color);
}

void paintBackground(const CALayer &layer, QPainter &painter, const QRectF &visible)
{
    const QColor &color = layer.backgroundColor();
    if (layer.cornerRadius() > 0 || painter.transform().type() > QTransform::TxScale) {
        fillRounded(painter, layer.bounds(), layer.cornerRadius(), color);
        return;
    }
    const QRectF area = wholePixels(layer.bounds(), painter);
    if (layer.sublayers().empty() || painter.transform().type() > QTransform::TxTranslate) {
        fill(painter, area, color);
        return;
    }
    const QTransform toPixels = painter.deviceTransform(), toPoints = toPixels.inverted();
    const QRect pixels = toPixels.mapRect(area & visible).toAlignedRect();
    QRegion uncovered(pixels);
    for (const auto &sublayer : layer.sublayers()) {
        if (!removeCoveredPixels(uncovered, *sublayer, toPixels, pixels))
            break;
    }
    for (const QRect &part : uncovered)
        fill(painter, toPoints.mapRect(QRectF(part)) & area, color);
}
