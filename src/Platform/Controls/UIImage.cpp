/*
 * Builds images and adapts them to the place where they are drawn. The modifying methods work on a
 * copy and change its settings or bitmap, so the original stays as it was. Resizing, tinting and
 * mirroring wait until adapted() gets a size, a tint and a direction, and its results are kept in
 * a cache per thread. Sizes and caps are in points and are multiplied by the scale only where
 * pixels are needed.
 */
#include "Platform/Controls/UIImage.h"

#include "Platform/Layers/Painting/LayerPainting.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Views/UIScreen.h"

#include <QCache>
#include <QPainter>

#include <array>

static QImage colored(const QImage &bitmap, const QColor &color, QPainter::CompositionMode mode)
{
    // The format has an alpha channel, which the composition modes used here depend on.
    QImage picture = bitmap.convertToFormat(QImage::Format_ARGB32_Premultiplied);
    QPainter painter(&picture);
    painter.setCompositionMode(mode);
    // A painter on an image with a device pixel ratio works in points, so a bitmap 60 pixels wide
    // at scale 3 is filled over a width of 20.
    painter.fillRect(QRectF(QPointF(), picture.deviceIndependentSize()), color);
    return picture;
}

UIImage UIImage::named(const QString &name, const QSizeF &size)
{
    return Bundle::main()->image(name, UIScreen::main().scale(), size);
}

UIImage UIImage::drawn(const QSizeF &size, const std::function<void(QPainter &)> &draw, double scale)
{
    if (scale == 0)
        scale = UIScreen::main().scale();
    QImage image = transparentImage((size * scale).toSize(), scale);
    // Nothing can be painted on a null image, so draw isn't called for one.
    if (image.isNull())
        return {};
    QPainter painter(&image);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    painter.setPen(Qt::NoPen);
    draw(painter);
    // QImage makes a deep copy while a painter is active on it. Ending first lets the result share
    // the pixels.
    painter.end();
    return image;
}

UIImage UIImage::resizable(const UIEdgeInsets &caps, UIImageResizingMode mode) const
{
    UIImage image = *this;
    image.isResizable_ = true;
    image.caps_ = caps;
    image.resizingMode_ = mode;
    return image;
}

UIImage UIImage::stretchable(double leftCap, double topCap) const
{
    // A cap of 0 means no caps in that direction.
    const auto farCap = [](double cap, double length) { return cap > 0 ? std::max(0.0, length - cap - 1) : 0; };
    // With a width of 21 and a left cap of 10, the right cap is 21 - 10 - 1 = 10, which leaves the
    // point from 10 to 11 to stretch.
    return resizable({topCap, leftCap, farCap(topCap, size().height()), farCap(leftCap, size().width())},
                     UIImageResizingMode::Stretch);
}

UIImage UIImage::withRenderingMode(UIImageRenderingMode mode) const
{
    UIImage image = *this;
    image.renderingMode_ = mode;
    return image;
}

UIImage UIImage::shaded(const QColor &shade) const
{
    UIImage image = *this;
    // SourceAtop keeps the bitmap's alpha, so transparent pixels stay transparent and a
    // translucent shade lets the picture show through.
    image.bitmap_ = colored(bitmap_, shade, QPainter::CompositionMode_SourceAtop);
    return image;
}

UIImage UIImage::flippedForRightToLeft() const
{
    UIImage image = *this;
    image.flips_ = true;
    return image;
}

namespace {

// The key of a cached result. The hash leaves out the caps, the resizing mode and the mirroring;
// keys that differ only in those collide and are told apart by the comparison.
struct Adaptation
{
    qint64 bitmap;
    QSizeF size;
    UIEdgeInsets caps;
    UIImageResizingMode resizingMode;
    QColor tint;
    bool isMirrored;

    friend bool operator==(const Adaptation &, const Adaptation &) = default;
    friend size_t qHash(const Adaptation &one, size_t seed = 0)
    {
        return qHashMulti(seed, one.bitmap, one.size.width(), one.size.height(), one.tint.rgba());
    }
};

} // namespace

QImage UIImage::adapted(const QSizeF &size, const QColor &tint, bool isRightToLeft) const
{
    const bool isTemplate = renderingMode_ == UIImageRenderingMode::AlwaysTemplate;
    const bool isMirrored = flips_ && isRightToLeft;
    const bool isResized = isResizable_ && size != this->size();
    // Returning the bitmap itself preserves its cache key, by which UIImageView recognises an
    // unchanged picture.
    if (isNull() || !(isTemplate || isMirrored || isResized))
        return bitmap_;
    // Cached because many views use the same icons and backgrounds.
    static thread_local QCache<Adaptation, QImage> cache(8 << 20);
    // Inputs that don't affect the result get a fixed value, so an untinted image has one entry
    // whatever the tint.
    const Adaptation key{bitmap_.cacheKey(), isResized ? size : QSizeF(),  caps_,
                         resizingMode_,      isTemplate ? tint : QColor(), isMirrored};
    if (const QImage *known = cache.object(key))
        return *known;
    QImage picture = isResized ? resized(size) : bitmap_;
    if (isMirrored)
        picture = picture.mirrored(true, false);
    // SourceIn takes only the alpha from the picture: a half-transparent pixel of any colour
    // becomes the tint at half strength.
    if (isTemplate)
        picture = colored(picture, tint, QPainter::CompositionMode_SourceIn);
    // The cache owns the new object and counts its bytes against 8 << 20. It deletes an object
    // that costs more than that at once, so the local picture is returned instead.
    cache.insert(key, new QImage(picture), std::max<qsizetype>(1, picture.sizeInBytes()));
    return picture;
}

// The boundaries of the first cap, the middle and the second cap. Caps that don't fit shrink proportionally.
static std::array<double, 4> parts(double length, double before, double after)
{
    // Caps of 6 and 9 in a length of 10 get a share of 2/3, which gives the boundaries 0, 4, 4 and
    // 10.
    const double share = before + after > length ? length / (before + after) : 1;
    return {0, before * share, length - after * share, length};
}

QImage UIImage::resized(const QSizeF &size) const
{
    QImage picture = transparentImage((size * scale()).toSize(), scale());
    if (picture.isNull())
        return {};
    QPainter painter(&picture);
    // The caps are equally large in the source and the target. From 20 to 100 points with caps of
    // 8, the boundaries 0, 8, 12, 20 become 0, 8, 92, 100, so only the middle grows.
    const auto fromX = parts(this->size().width(), caps_.left, caps_.right);
    const auto fromY = parts(this->size().height(), caps_.top, caps_.bottom);
    const auto toX = parts(size.width(), caps_.left, caps_.right), toY = parts(size.height(), caps_.top, caps_.bottom);
    for (size_t row = 0; row < 3; ++row) {
        for (size_t column = 0; column < 3; ++column) {
            const QRectF from(QPointF(fromX[column], fromY[row]), QPointF(fromX[column + 1], fromY[row + 1]));
            const QRectF to(QPointF(toX[column], toY[row]), QPointF(toX[column + 1], toY[row + 1]));
            if (from.isEmpty() || to.isEmpty())
                continue;
            // Source rectangles are in pixels: at scale 2, 4 points from 8 are 8 pixels from 16.
            const QRect pixels = QRectF(from.topLeft() * scale(), from.size() * scale()).toRect();
            if (resizingMode_ == UIImageResizingMode::Tile) {
                // Starts the first tile at the corner of this part rather than at the picture's
                // origin.
                painter.setBrushOrigin(to.topLeft());
                painter.fillRect(to, QBrush(bitmap_.copy(pixels)));
            } else {
                painter.drawImage(to, bitmap_, pixels);
            }
        }
    }
    return picture;
}
