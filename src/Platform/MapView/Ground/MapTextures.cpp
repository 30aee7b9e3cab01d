/*
 * Supplies the variation that keeps flat colours from looking painted: a gradient by latitude, a
 * shade for each field or roof, and noise over the finished ground. Nothing here changes from one
 * rendering to the next, because a shade follows from the feature's first point and the noise from
 * a fixed seed and the position on the map.
 */
#include "Platform/MapView/Ground/MapTextures.h"

#include <QPainter>
#include <QRandomGenerator>

#include <cmath>

static constexpr int mottlingSize = 512;

QBrush climateBrush()
{
    static constexpr std::pair<double, QRgb> zones[] = {
        {76, 0xe4e9ec}, {68, 0x6c7358}, {58, 0x42593a},  {42, 0x66714a},  {34, 0x7d7c50},  {24, 0xb9a273},
        {10, 0x5f7040}, {0, 0x365a32},  {-14, 0x5f7040}, {-26, 0x9d8a5c}, {-42, 0x566b42}, {-64, 0xe4e9ec},
    };
    QLinearGradient gradient(0, 0, 0, MKMapSizeWorld);
    // Stops are fractions of the world's height in the map's projection, not of the latitude
    // range. North of 76 and south of -64 degrees the outermost colour simply continues.
    for (const auto &[latitude, color] : zones)
        gradient.setColorAt(MKMapPointForCoordinate({latitude, 0}).y / MKMapSizeWorld, color);
    return gradient;
}

QColor weathered(const QColor &color, const MapFeature &feature)
{
    // The feature needs at least one point.
    const QPoint corner = feature.points.first().toPoint();
    const size_t hash = qHashMulti(0, corner.x(), corner.y());
    // Takes one byte of the hash as a number from 0 to 1, so that hue, saturation and brightness
    // vary independently. A byte of 51 gives 0.2.
    const auto fraction = [hash](int byte) { return float(hash >> 8 * byte & 255) / 255; };
    const bool isRoof = feature.kind == MapFeature::Building;
    // Moves the hue of a field by -0.044 to 0.066 and that of a roof by -0.016 to 0.024.
    const float hueShift = (fraction(0) - 0.4f) * (isRoof ? 0.04f : 0.11f);
    const float saturation = isRoof ? 0.1f + 1.1f * fraction(1) : 0.8f + 0.3f * fraction(1);
    // The brightness is multiplied by 0.84 to 1.16. fromHsvF accepts nothing above 1, so a base
    // colour needs a value of at most about 0.86.
    return QColor::fromHsvF(color.hsvHueF() + hueShift, color.hsvSaturationF() * saturation,
                            color.valueF() * (0.84f + 0.32f * fraction(2)));
}

// Noise around middle grey that repeats without a seam.
static QImage mottlingImage()
{
    QRandomGenerator random(1);
    QImage image(mottlingSize, mottlingSize, QImage::Format_RGB32);
    image.fill(Qt::gray);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    // Six layers of 8 to 256 cells a side, so a cell shrinks from 64 pixels to 2. The first is
    // opaque, and the later ones are blended in at a half, a third and then 0.3.
    for (int layer = 1, cells = 8; cells <= mottlingSize / 2; ++layer, cells *= 2) {
        QImage noise(cells, cells, QImage::Format_Grayscale8);
        std::generate_n(noise.bits(), noise.sizeInBytes(), [&] { return uchar(random.bounded(256)); });
        QBrush brush(noise);
        // Both sizes are powers of two, so the division is exact and a whole number of cells fits
        // the image. Otherwise the edges would not match when it repeats.
        brush.setTransform(QTransform::fromScale(mottlingSize / cells, mottlingSize / cells));
        painter.setOpacity(std::max(1.0 / layer, 0.3));
        painter.fillRect(image.rect(), brush);
    }
    return image;
}

void paintMottling(QPainter &painter, const MapCamera &camera)
{
    static const QImage mottling = mottlingImage();
    // Fixed to the ground, so that it stays in place when the map is rendered again after a pan.
    const MKMapRect rect = camera.visibleRect();
    QBrush brush(mottling);
    // Only the remainder matters, since the brush repeats. If the left edge lies at 1300 points,
    // the brush moves left by 1300 - 2 * 512 = 276.
    brush.setTransform(QTransform::fromTranslate(-std::fmod(rect.x * camera.scale, mottlingSize),
                                                 -std::fmod(rect.y * camera.scale, mottlingSize)));
    painter.save();
    // Overlay leaves the ground as it is under middle grey, brightens it under lighter noise and
    // darkens it under darker noise.
    painter.setCompositionMode(QPainter::CompositionMode_Overlay);
    painter.setOpacity(0.5);
    painter.fillRect(QRectF(QPointF(), camera.size), brush);
    painter.restore();
}
