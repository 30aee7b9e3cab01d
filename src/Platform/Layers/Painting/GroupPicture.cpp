/*
 * Renders a group into its own image and draws that until the revision, area or pixel size
 * changes. Within the paint callback, keepOnly can cut the finished picture to a shape.
 */
#include "Platform/Layers/Painting/GroupPicture.h"

#include "Platform/Layers/Painting/LayerPainting.h"

#include <QPainter>

#include <cmath>

void GroupPicture::paint(QPainter &painter, const QRectF &area, quint64 revision, const Paint &paintLayer)
{
    const double scale = painter.device()->devicePixelRatioF();
    const QSize pixels(int(std::ceil(area.width() * scale)), int(std::ceil(area.height() * scale)));
    if (pixels.isEmpty())
        return;
    if (revision_ != revision || area_ != area || image_.size() != pixels) {
        if (image_.size() != pixels)
            image_ = QImage(pixels, QImage::Format_ARGB32_Premultiplied);
        image_.setDevicePixelRatio(scale);
        image_.fill(Qt::transparent);
        area_ = area;
        revision_ = revision;
        QPainter inside(&image_);
        // The area's corner becomes the image's origin, so the callback can paint in its usual
        // coordinates.
        inside.translate(-area.topLeft());
        paintLayer(inside);
    }
    drawPicture(painter, area.topLeft(), image_);
}

void GroupPicture::keepOnly(QPainter &painter, const QRectF &area, const Paint &paintShape)
{
    // The painter must be the one that paint() hands out: its device has to be a QImage, with the
    // area's corner at its origin.
    const auto &image = static_cast<const QImage &>(*painter.device());
    QImage shape = transparentImage(image.size(), image.devicePixelRatio());
    QPainter cutter(&shape);
    cutter.translate(-area.topLeft());
    paintShape(cutter);
    cutter.end();
    // Keeps the existing pixels in proportion to the shape's alpha, so edges stay smooth.
    painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
    painter.drawImage(area.topLeft(), shape);
}
