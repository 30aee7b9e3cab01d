/*
 * Paints a turned layer into an image of device pixels, with the rotation already applied, and
 * copies that to the screen without any transform. The picture is painted again when the revision,
 * the size in pixels or the transform relative to the image changes.
 */
#include "Platform/Layers/Painting/TurnedPicture.h"

#include "Platform/Layers/Painting/LayerPainting.h"

#include <QPainter>

#include <cmath>

// Rounding errors must not make a difference when the layer scrolls by whole pixels.
static double roundedPosition(double pixels)
{
    constexpr double steps = 64;
    // Positions snap to 1/64 pixel: 12.3 and 12.3000001 both become 787/64.
    return std::round(pixels * steps) / steps;
}

void TurnedPicture::paint(QPainter &painter, const QRectF &area, quint64 revision,
                          const std::function<void(QPainter &)> &paintLayer)
{
    const double scale = painter.device()->devicePixelRatioF();
    const QTransform toPixels = painter.deviceTransform();
    const QRect pixels = toPixels.mapRect(area).toAlignedRect();
    // Subtracting the image's corner leaves just the offset within it, so a move by whole pixels
    // gives the same transform.
    const QTransform toImage(toPixels.m11(), toPixels.m12(), toPixels.m21(), toPixels.m22(),
                             roundedPosition(toPixels.dx()) - pixels.x(), roundedPosition(toPixels.dy()) - pixels.y());
    if (revision_ != revision || toImage_ != toImage || image_.size() != pixels.size()) {
        revision_ = revision;
        toImage_ = toImage;
        image_ = transparentImage(pixels.size(), scale);
        QPainter inside(&image_);
        // The painter multiplies by the image's pixel ratio itself, which has to be cancelled as
        // the transform already leads to pixels.
        inside.setTransform(toImage * QTransform::fromScale(1 / scale, 1 / scale));
        inside.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
        paintLayer(inside);
    }
    const QTransform before = painter.transform();
    painter.setTransform(QTransform());
    painter.setRenderHint(QPainter::SmoothPixmapTransform, false);
    painter.drawImage(painter.deviceTransform().inverted().map(QPointF(pixels.topLeft())), image_);
    painter.setTransform(before);
}
