/*
 * Keeps a layer's contents scaled to device pixels, with rounded corners already cut. Scaled
 * images are also shared between layers through a small cache, so a repeated icon is scaled once
 * while it stays there. Painting then copies the picture, or the part of it inside the window.
 */
#include "Platform/Layers/Painting/ScaledImageCache.h"

#include "Platform/Layers/Painting/LayerPainting.h"

#include <QCache>
#include <QPainter>

// Many layers show the same icon or placeholder, and scaling it takes longer than painting the rest of a cell.
static QImage scaledTo(const QSize &pixels, const QImage &contents)
{
    if (contents.size() == pixels)
        return contents;
    constexpr qsizetype keptBytes = 2 << 20;
    static QCache<std::pair<qint64, std::pair<int, int>>, QImage> pictures(keptBytes);
    // Copies of an image share their cache key, so layers with the same icon find the same entry.
    const std::pair key(contents.cacheKey(), std::pair(pixels.width(), pixels.height()));
    if (const QImage *known = pictures.object(key))
        return *known;
    const QImage picture = contents.scaled(pixels, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    // The cost is in bytes, up to 2 MiB in total. The cache owns its copy and deletes it at once
    // if it is too large, so the local one is returned.
    pictures.insert(key, new QImage(picture), std::max<qsizetype>(1, picture.sizeInBytes()));
    return picture;
}

void ScaledImageCache::paint(QPainter &painter, const QImage &contents, const QRectF &place, const QRectF &window,
                             double corner)
{
    const double scale = painter.device()->devicePixelRatioF();
    const QSize pixels = (place.size() * scale).toSize();
    // Relative to the place, so scrolling both together changes nothing. Without corners the
    // window stays out of the picture and doesn't cause a new fit.
    const QRectF rounded = corner > 0 ? (window & place).translated(-place.topLeft()) : QRectF();
    // The contents aren't compared. After forget() the empty picture has another size, which leads
    // to a new fit.
    if (picture_.size() != pixels || corner_ != corner || window_ != rounded) {
        window_ = rounded;
        corner_ = corner;
        fit(contents, pixels, scale);
    }
    if (window.contains(place)) {
        drawPicture(painter, place.topLeft(), picture_);
    } else {
        const QRectF part = place & window;
        painter.drawImage(part, picture_, QRectF((part.topLeft() - place.topLeft()) * scale, part.size() * scale));
    }
}

void ScaledImageCache::fit(const QImage &contents, const QSize &pixels, double scale)
{
    picture_ = scaledTo(pixels, contents);
    picture_ = picture_.convertToFormat(picture_.hasAlphaChannel() || corner_ > 0 ? QImage::Format_ARGB32_Premultiplied
                                                                                  : QImage::Format_RGB32);
    picture_.setDevicePixelRatio(scale);
    if (corner_ <= 0)
        return;
    QImage shape = transparentImage(pixels, scale);
    QPainter cutter(&shape);
    fillRounded(cutter, window_, corner_, Qt::black);
    // Keeps the contents only where the black shape is, with its soft edges.
    cutter.setCompositionMode(QPainter::CompositionMode_SourceIn);
    cutter.drawImage(QPointF(), picture_);
    cutter.end();
    picture_ = shape;
}
