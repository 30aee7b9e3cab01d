/*
 * Paints a line from a kept picture if the painter's engine is a raster one, and as glyphs
 * otherwise. paint() takes the scale from the painter's transform on each call, rounds it up to a
 * whole number, and asks keptPicture() for the line at that scale. The picture is then copied
 * pixel for pixel where the transform allows it, or else stretched smoothly to its size in points.
 * A null picture, from a line without ink or one that is too large, also leads to glyphs.
 */
#include "Platform/Text/LinePictures.h"

#include <QCache>
#include <QPaintEngine>

#include <cmath>

namespace {

constexpr int keptBytes = 24 << 20;
// In pixels, for the width as well as the height.
constexpr int largestSide = 4096;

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

// The picture covers the ink, widened to whole pixels and by one more on each side for soft edges.
// `corner` remembers where that area begins relative to the text's start, and can be negative.
LinePicture paintedPicture(const TypesetText &text, int line, const QColor &color, double screenScale)
{
    const double pixelsPerPoint = screenScale * text.scale;
    const QRectF ink = text.ink(text.lines[line]);
    const QRectF pixels(ink.topLeft() * pixelsPerPoint, ink.size() * pixelsPerPoint);
    const QRect covered = pixels.toAlignedRect().adjusted(-1, -1, 1, 1);
    if (ink.isEmpty() || covered.width() > largestSide || covered.height() > largestSide)
        return {};
    LinePicture picture{QImage(covered.size(), QImage::Format_ARGB32_Premultiplied), covered.topLeft()};
    picture.image.fill(Qt::transparent);
    QPainter painter(&picture.image);
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    // The shift comes before the scaling, so it is in pixels, like `covered`.
    painter.translate(-covered.topLeft());
    painter.scale(pixelsPerPoint, pixelsPerPoint);
    text.paint(painter, text.lines[line], color);
    painter.end();
    picture.image.setDevicePixelRatio(screenScale);
    return picture;
}

const LinePicture &keptPicture(const TypesetText &text, int line, const QColor &color, double screenScale)
{
    // One cache per thread, so no lock is needed. The cost of a picture is its size in bytes.
    static thread_local QCache<LinePictureKey, LinePicture> pictures(keptBytes);
    const LinePictureKey key{text.number, line, color.rgba(), screenScale};
    if (const LinePicture *picture = pictures.object(key))
        return *picture;
    auto *picture = new LinePicture(paintedPicture(text, line, color, screenScale));
    pictures.insert(key, picture, picture->image.sizeInBytes());
    return *picture;
}

// Some part of the line may be on the device: letters reach out of their line, but not by more than its height.
bool isInSight(const QPainter &painter, const QTransform &toDevice, const TypesetText &text, int line,
               const QPointF &start)
{
    const auto &[height, width] = std::pair(text.lines[line].height * text.scale, text.lines[line].width * text.scale);
    const QRectF reach(start.x() - height, start.y() - 2 * height, width + 2 * height, 3 * height);
    const QPaintDevice &device = *painter.device();
    return toDevice.mapRect(reach).intersects(QRectF(0, 0, device.width(), device.height()));
}

} // namespace

void LinePictures::paint(QPainter &painter, const TypesetText &text, int line, const QPointF &start,
                         const QColor &color)
{
    const QTransform toDevice = painter.deviceTransform();
    // The square root of the determinant is the enlargement even when the view is turned, where
    // m11 alone would shrink with the angle. Rounded up below, 1.7 becomes 2, while 2.0005 stays 2
    // because of the small deduction.
    const double scale = std::sqrt(std::abs(toDevice.determinant()));
    const bool isRaster = painter.paintEngine()->type() == QPaintEngine::Raster;
    if (isRaster && !isInSight(painter, toDevice, text, line, start))
        return;
    // While a screen moves in depth or turns, its text is that of a whole scale, as if it were painted on a sheet.
    const double sheetScale = std::ceil(scale - 0.001);
    // Other engines, such as those for PDF, get no picture and so keep their text as glyphs.
    const LinePicture *picture = isRaster ? &keptPicture(text, line, color, sheetScale) : nullptr;
    if (!picture || picture->image.isNull()) {
        painter.save();
        painter.translate(start);
        painter.scale(text.scale, text.scale);
        text.paint(painter, text.lines[line], color);
        painter.restore();
        return;
    }
    QPointF corner = start + QPointF(picture->corner) / sheetScale;
    if (toDevice.type() <= QTransform::TxScale && toDevice.m11() == sheetScale && toDevice.m22() == sheetScale) {
        // On whole pixels text is sharp, and taken over fastest.
        const QPointF pixel = toDevice.map(corner);
        // At a scale of 2, a corner at x = 7.2 is pixel 14.4. It moves back by 0.4 pixels, or 0.2
        // points, to 7.
        corner += QPointF(std::round(pixel.x()) - pixel.x(), std::round(pixel.y()) - pixel.y()) / sheetScale;
        painter.drawImage(corner, picture->image);
        return;
    }
    const bool wasSmooth = painter.testRenderHint(QPainter::SmoothPixmapTransform);
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    // The target is given in points, so a picture painted at 2 appears at the right size while the
    // view is at 1.7.
    painter.drawImage(QRectF(corner, QSizeF(picture->image.size()) / sheetScale), picture->image);
    painter.setRenderHint(QPainter::SmoothPixmapTransform, wasSmooth);
}
