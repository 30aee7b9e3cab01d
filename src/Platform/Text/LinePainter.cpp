/*
 * Paints lines of a TypesetText, on a raster engine from images kept per thread and on other
 * engines directly as glyphs. The constructor reads the painter's transform once and derives the
 * image scale from it, so that transform has to stay the same while the LinePainter is in use.
 * paint() skips a line that is off the device, gets its image from cachedPicture(), and falls back
 * on paintGlyphs() when the image is null.
 */
#include "Platform/Text/LinePainter.h"

#include "Platform/Foundation/NearestPixel.h"

#include <QCache>
#include <QPaintEngine>
#include <QPainter>

#include <cmath>

namespace {

// QCache deletes an object at once if it costs more than the whole cache, and cachedPicture()
// still returns the object after inserting it. The limit of a quarter, 2 MiB, rules that out.
constexpr qsizetype cacheBytes = 8 << 20, largestPictureBytes = cacheBytes / 4;

// Whatever changes the pixels of a picture has to be part of this key, or a line is drawn with
// another's picture.
struct LinePictureKey
{
    quint64 text;
    int line;
    QRgb color;
    double screenScale;

    friend bool operator==(const LinePictureKey &, const LinePictureKey &) = default;
    friend size_t qHash(const LinePictureKey &key, size_t seed = 0)
    {
        return qHashMulti(seed, key.text, key.line, key.color, key.screenScale);
    }
};

struct LinePicture
{
    QImage image;
    QPoint corner; // in pixels from the start of the text
};

// Gives a null image for a line without ink or with too many pixels. At 2 pixels per point, ink at
// (0.3, -9.2) of 20 by 12 points covers the pixels from (0, -19) to (41, 6). With the margin the
// image is 43 by 27 and its corner (-1, -20).
LinePicture paintedPicture(const TypesetText &text, int line, const QColor &color, double screenScale)
{
    const double pixelsPerPoint = screenScale * text.scale;
    const QRectF ink = text.ink(text.lines[line]);
    const QRectF pixels(ink.topLeft() * pixelsPerPoint, ink.size() * pixelsPerPoint);
    const QRect covered = pixels.toAlignedRect().adjusted(-1, -1, 1, 1);
    constexpr qsizetype bytesPerPixel = 4;
    if (ink.isEmpty() || bytesPerPixel * covered.width() * covered.height() > largestPictureBytes)
        return {};
    LinePicture picture{QImage(covered.size(), QImage::Format_ARGB32_Premultiplied), covered.topLeft()};
    picture.image.fill(Qt::transparent);
    QPainter painter(&picture.image);
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    painter.translate(-covered.topLeft());
    painter.scale(pixelsPerPoint, pixelsPerPoint);
    text.paint(painter, text.lines[line], color);
    painter.end();
    // Set after painting, because a painter begun on an image with a ratio would scale by it once
    // more.
    picture.image.setDevicePixelRatio(screenScale);
    return picture;
}

const LinePicture &cachedPicture(const TypesetText &text, int line, const QColor &color, double screenScale)
{
    static thread_local QCache<LinePictureKey, LinePicture> pictures(cacheBytes);
    const LinePictureKey key{text.number, line, color.rgba(), screenScale};
    if (const LinePicture *picture = pictures.object(key))
        return *picture;
    auto *picture = new LinePicture(paintedPicture(text, line, color, screenScale));
    pictures.insert(key, picture, picture->image.sizeInBytes());
    return *picture;
}

// While a view is enlarged or turned, a whole number, so that not every frame needs new pictures.
double pixelsPerPoint(const QPainter &painter)
{
    const QTransform toDevice = painter.deviceTransform();
    if (painter.transform().type() <= QTransform::TxTranslate)
        return toDevice.m11();
    // An enlargement of 2.3 gives 3, one of 2.0005 still 2. The lower limit keeps the scale, by
    // which others divide, from being 0.
    return std::max(std::ceil(std::sqrt(std::abs(toDevice.determinant())) - 0.001), 1.0);
}

} // namespace

// isUpright_ is computed from toDevice_ and scale_, so both have to be declared before it.
LinePainter::LinePainter(QPainter &painter)
    : painter_(painter), toDevice_(painter.deviceTransform()),
      isScreen_(painter.paintEngine()->type() == QPaintEngine::Raster), scale_(pixelsPerPoint(painter)),
      isUpright_(toDevice_.type() <= QTransform::TxScale && toDevice_.m11() == scale_ && toDevice_.m22() == scale_)
{
}

QPointF LinePainter::wholePixel(const QPointF &point) const
{
    if (!isScreen_ || !isUpright_)
        return point;
    const QPointF pixel = toDevice_.map(point);
    // At a scale of 2, x = 10.3 is pixel 20.6. It moves by 0.4 pixels, which is 0.2 points, to
    // 10.5.
    return point + QPointF(nearestPixel(pixel.x()) - pixel.x(), nearestPixel(pixel.y()) - pixel.y()) / scale_;
}

void LinePainter::paint(const TypesetText &text, int line, const QPointF &start, const QColor &color)
{
    if (!isScreen_) {
        paintGlyphs(text, line, start, color);
        return;
    }
    if (!isWithinVisibleArea(text, line, start))
        return;
    const auto &[image, corner] = cachedPicture(text, line, color, scale_);
    if (image.isNull()) {
        paintGlyphs(text, line, start, color);
    } else if (isUpright_) {
        painter_.drawImage(wholePixel(start + QPointF(corner) / scale_), image);
    } else {
        const bool wasSmooth = painter_.testRenderHint(QPainter::SmoothPixmapTransform);
        painter_.setRenderHint(QPainter::SmoothPixmapTransform);
        painter_.drawImage(start + QPointF(corner) / scale_, image);
        painter_.setRenderHint(QPainter::SmoothPixmapTransform, wasSmooth);
    }
}

// Glyphs can overflow their line, but rarely by more than its height.
bool LinePainter::isWithinVisibleArea(const TypesetText &text, int line, const QPointF &start) const
{
    const double width = text.lines[line].width * text.scale;
    const double height = text.lines[line].height * text.scale;
    const QRectF reach(start.x() - height, start.y() - 2 * height, width + 2 * height, 3 * height);
    // Windows report their size in points and images in pixels; the larger interpretation is safe for both.
    const QPaintDevice &device = *painter_.device();
    const double ratio = device.devicePixelRatioF();
    return toDevice_.mapRect(reach).intersects(QRectF(0, 0, device.width() * ratio, device.height() * ratio));
}

void LinePainter::paintGlyphs(const TypesetText &text, int line, const QPointF &start, const QColor &color)
{
    painter_.save();
    painter_.translate(start);
    painter_.scale(text.scale, text.scale);
    text.paint(painter_, text.lines[line], color);
    painter_.restore();
}
