/*
 * Draws shadows by blurring an alpha mask and colouring it. For rounded rectangles one small
 * picture is made per corner, radius, colour and scale, then drawn in nine parts: corners keep
 * their size, edges and centre are stretched. Shapes too small for that, and free paths, get a
 * picture of their exact shape. Both ways keep their pictures between frames.
 */
#include "Platform/Layers/Painting/ShadowPainting.h"

#include "Platform/Layers/Painting/Blur.h"
#include "Platform/Layers/Painting/LayerPainting.h"

#include <QCache>
#include <QImage>
#include <QPainter>

#include <cmath>
#include <vector>

// Turns the mask into a premultiplied image. A table holds the result for each of the 256 alpha
// values, so no pixel needs its own multiplication; colour alpha 128 and mask alpha 128 give 64.
static QImage colored(const QImage &shape, const QColor &color, double scale)
{
    QImage image(shape.size(), QImage::Format_ARGB32_Premultiplied);
    QRgb tones[256];
    for (int alpha = 0; alpha < 256; ++alpha)
        tones[alpha] = qPremultiply(qRgba(color.red(), color.green(), color.blue(), color.alpha() * alpha / 255));
    for (int y = 0; y < shape.height(); ++y) {
        const uchar *from = shape.constScanLine(y);
        auto *to = reinterpret_cast<QRgb *>(image.scanLine(y));
        for (int x = 0; x < shape.width(); ++x)
            to[x] = tones[from[x]];
    }
    image.setDevicePixelRatio(scale);
    return image;
}

// The path must already leave room for the blur within the size, as nothing is painted outside it.
static QImage blurredShape(const QPainterPath &path, const QSizeF &size, double radius, const QColor &color,
                           double scale)
{
    QImage shape(int(std::ceil(size.width() * scale)), int(std::ceil(size.height() * scale)), QImage::Format_Alpha8);
    shape.setDevicePixelRatio(scale);
    shape.fill(0);
    QPainter painter(&shape);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.fillPath(path, Qt::black);
    painter.end();
    // The blur counts in pixels: radius 4 at 200 % is a deviation of 8.
    return colored(blurred(std::move(shape), radius * scale, BlurEdge::Transparent), color, scale);
}

void paintRoundedShadow(QPainter &painter, const QRectF &shape, double corner, double radius, const QColor &color)
{
    if (shape.isEmpty())
        return;
    const double scale = painter.device()->devicePixelRatioF();
    // The radius serves as the standard deviation, and beyond three of them a Gaussian has
    // practically faded out.
    const double margin = std::ceil(3 * radius);
    corner = std::min({corner, shape.width() / 2, shape.height() / 2});
    // The cap that must not be stretched: from the shadow's outer edge to where it is uniform.
    const double edge = std::ceil(margin + std::max(margin, corner));
    // With radius 4 and corner 10 the margin is 12 and the edge 24, so the shape needs at least 24
    // points each way. Below that, opposite caps would overlap.
    const double least = 2 * (edge - margin);
    if (shape.width() < least || shape.height() < least) {
        QPainterPath path;
        path.addRoundedRect(shape, corner, corner);
        paintPathShadow(painter, path, radius, color);
        return;
    }
    static QCache<QString, QImage> pictures(200);
    // Must name everything that the picture depends on. The shape's size is missing on purpose:
    // the parts are stretched to it. The corner has been limited above, so equal results share an
    // entry.
    const QString key = QStringLiteral("%1 %2 %3 %4").arg(corner).arg(radius).arg(color.rgba()).arg(scale);
    QImage *picture = pictures.object(key);
    if (!picture) {
        // Two caps and one point between them, which is what gets stretched: 49 points in the
        // example above.
        const double side = 2 * edge + 1;
        QPainterPath path;
        path.addRoundedRect(QRectF(margin, margin, side - 2 * margin, side - 2 * margin), corner, corner);
        picture = new QImage(blurredShape(path, {side, side}, radius, color, scale));
        // The cache takes ownership. Each picture costs 1 of 200, so inserting can drop older ones
        // but not this one, and the pointer stays valid.
        pictures.insert(key, picture);
    }
    const QRectF outer = shape.adjusted(-margin, -margin, margin, margin);
    QRectF inner = outer.adjusted(edge, edge, -edge, -edge);
    // Parts that meet within a pixel would leave a hole there, or overlap.
    if (painter.transform().type() <= QTransform::TxTranslate) {
        const QTransform toPixels = painter.deviceTransform();
        inner = toPixels.inverted().mapRect(QRectF(toPixels.mapRect(inner).toRect()));
    }
    const double x[] = {outer.left(), inner.left(), inner.right(), outer.right()};
    const double y[] = {outer.top(), inner.top(), inner.bottom(), outer.bottom()};
    // Source positions are in pixels of the picture, target positions in points. With edge 24 at
    // 200 % they are 0, 48, 50 and 98.
    const double from[] = {0, edge * scale, (edge + 1) * scale, (2 * edge + 1) * scale};
    for (int row = 0; row < 3; ++row) {
        for (int column = 0; column < 3; ++column) {
            const QRectF target(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
            const QRectF source(from[column], from[row], from[column + 1] - from[column], from[row + 1] - from[row]);
            // A shape of exactly the least size has no middle part.
            if (!target.isEmpty())
                painter.drawImage(target, *picture, source);
        }
    }
}

void paintPathShadow(QPainter &painter, const QPainterPath &shape, double radius, const QColor &color)
{
    const double scale = painter.device()->devicePixelRatioF();
    const double margin = std::ceil(3 * radius);
    const QRectF area = shape.boundingRect().adjusted(-margin, -margin, margin, margin);
    if (area.isEmpty())
        return;
    // Moved to the origin, so that a shape which only changes its position finds its cached
    // picture.
    const QPainterPath moved = shape.translated(-area.topLeft());
    // Cache the last few: a popover or a badge paints the same shadow every frame.
    struct CacheEntry
    {
        QPainterPath shape;
        double radius, scale;
        QRgb color;
        QImage image;
    };
    static std::vector<CacheEntry> kept;
    auto found = std::ranges::find_if(kept, [&](const CacheEntry &one) {
        return one.radius == radius && one.scale == scale && one.color == color.rgba() && one.shape == moved;
    });
    if (found == kept.end()) {
        // Entries are in the order they were added, so the first is the oldest one, even if it was
        // used just now.
        if (kept.size() >= 16)
            kept.erase(kept.begin());
        kept.push_back({moved, radius, scale, color.rgba(), blurredShape(moved, area.size(), radius, color, scale)});
        // Adding an entry can move the others in memory, so the iterator has to be taken anew.
        found = kept.end() - 1;
    }
    drawPicture(painter, area.topLeft(), found->image);
}
