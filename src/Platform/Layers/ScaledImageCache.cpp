/*
 * Scales contents to the device pixels of their place, cuts rounded corners if there are any, and
 * keeps the result for later calls. Painting copies the whole picture if the window contains the
 * place, otherwise only the part they share.
 */
#include "Platform/Layers/ScaledImageCache.h"

#include "Platform/Layers/LayerPainting.h"

#include <QPainter>

void ScaledImageCache::paint(QPainter &painter, const QImage &contents, const QRectF &place, const QRectF &window,
                             double corner)
{
    const double scale = painter.device()->devicePixelRatioF();
    const QSize pixels = (place.size() * scale).toSize();
    if (picture_.size() != pixels || corner_ != corner)
        fit(contents, pixels, (window & place).translated(-place.topLeft()), corner, scale);
    if (window.contains(place)) {
        painter.drawImage(place.topLeft(), picture_);
    } else {
        const QRectF part = place & window;
        // The target is in points, the source in pixels: if the window starts 10 points below the
        // place at 200 %, copying starts at row 20.
        painter.drawImage(part, picture_, QRectF((part.topLeft() - place.topLeft()) * scale, part.size() * scale));
    }
}

void ScaledImageCache::fit(const QImage &contents, const QSize &pixels, const QRectF &window, double corner,
                           double scale)
{
    corner_ = corner;
    picture_ =
        contents.size() == pixels ? contents : contents.scaled(pixels, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    // Opaque pictures without corners do without an alpha channel, so they can be copied instead
    // of blended.
    picture_ = picture_.convertToFormat(picture_.hasAlphaChannel() || corner > 0 ? QImage::Format_ARGB32_Premultiplied
                                                                                 : QImage::Format_RGB32);
    picture_.setDevicePixelRatio(scale);
    if (corner <= 0)
        return;
    // Shape and picture have the same size and scale, so the window, given relative to the place,
    // fits both.
    QImage shape = transparentImage(pixels, scale);
    QPainter cutter(&shape);
    fillRounded(cutter, window, corner, Qt::black);
    cutter.setCompositionMode(QPainter::CompositionMode_SourceIn);
    cutter.drawImage(QPointF(), picture_);
    cutter.end();
    picture_ = shape;
}
