/*
 * Walks down a layer tree and subtracts opaque backgrounds from a region. Only layers that are
 * certain to be opaque, upright and unrounded count; for others the pixels stay, which costs time
 * but leaves no hole. The walk ends at the first layer that needs its backdrop.
 */
#include "Platform/Layers/Painting/CoveredPixels.h"

#include "Platform/Layers/CALayer.h"

#include <algorithm>
#include <cmath>

// Rounds inwards, since a partly covered pixel still shows what is below: 0.3 to 9.8 gives pixels
// 1 to 8. QRect takes the last pixel itself, hence the -1.
static QRect wholePixelsIn(const QRectF &area)
{
    constexpr double tolerance = 1e-6;
    return {QPoint(int(std::ceil(area.left() - tolerance)), int(std::ceil(area.top() - tolerance))),
            QPoint(int(std::floor(area.right() + tolerance)) - 1, int(std::floor(area.bottom() + tolerance)) - 1)};
}

bool removeCoveredPixels(QRegion &region, const CALayer &layer, const QTransform &toPixels, const QRect &clip)
{
    constexpr int smallest = 10'000; // painting less than that twice is faster
    if (layer.backdropReach())
        return false;
    if (layer.isHidden() || layer.opacity() < 1 || layer.isAnimating() || !layer.transform().isIdentity()
        || layer.mask() || layer.cornerRadius() > 0 || layer.shouldRasterize())
        return !layer.showsBackdrop();
    const QTransform inside = layer.toSuperlayer() * toPixels;
    const QRect covered = wholePixelsIn(inside.mapRect(layer.bounds())) & clip;
    if (covered.width() * covered.height() < smallest || !region.intersects(covered))
        return !layer.showsBackdrop();
    if (layer.backgroundColor().alpha() == 255) {
        region -= covered;
        return !layer.showsBackdrop();
    }
    // What a clipping layer cuts off covers nothing.
    const QRect innerClip = layer.masksToBounds() ? covered : clip;
    return std::ranges::all_of(layer.sublayers(), [&](const auto &sublayer) {
        return removeCoveredPixels(region, *sublayer, inside, innerClip);
    });
}
