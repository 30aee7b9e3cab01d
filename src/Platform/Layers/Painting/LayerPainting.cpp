#include "Platform/Layers/Painting/LayerPainting.h"

#include "Platform/Foundation/NearestPixel.h"

#include <QPainter>

QRectF wholePixels(const QRectF &rect, const QPainter &painter)
{
    if (painter.transform().type() > QTransform::TxScale)
        return rect; // turned, so its edges aren't rows of pixels
    const QTransform toPixels = painter.deviceTransform();
    const bool isSharp = painter.transform().type() <= QTransform::TxTranslate;
    const auto rounded = [&](double pixels) { return isSharp ? nearestPixel(pixels) : pixels; };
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
        painter.drawImage(wholePixels({position, picture.deviceIndependentSize()}, painter).topLeft(), picture);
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
