/*
 * Paints the background with as few blended pixels as it can. Rounded or turned layers are filled
 * as one antialiased shape. An unscaled layer with sublayers first has the pixels they cover taken
 * out of its visible region, and only the rest is filled. Other layers are filled whole.
 */
#include "Platform/Layers/Painting/BackgroundPainting.h"

#include "Platform/Layers/CALayer.h"
#include "Platform/Layers/Painting/CoveredPixels.h"
#include "Platform/Layers/Painting/LayerPainting.h"

#include <QPainter>

// Qt blends an area of more than 95 rows on several threads, and waking them takes longer than blending.
static void fill(QPainter &painter, const QRectF &area, const QColor &color)
{
    constexpr int rows = 64;
    const QTransform toPixels = painter.deviceTransform();
    const QRect pixels = toPixels.mapRect(area).toAlignedRect();
    if (color.alpha() == 255 || pixels.height() <= rows) {
        painter.fillRect(area, color);
        return;
    }
    const QTransform toPoints = toPixels.inverted();
    // A translucent area of 150 rows is filled in strips from rows 0, 64 and 128. The last strip
    // reaches too far, so each is cut to the area.
    for (int top = pixels.top(); top <= pixels.bottom(); top += rows)
        painter.fillRect(toPoints.mapRect(QRectF(pixels.left(), top, pixels.width(), rows)) & area, color);
}

void paintBackground(const CALayer &layer, QPainter &painter, const QRectF &visible)
{
    const QColor &color = layer.backgroundColor();
    if (layer.cornerRadius() > 0 || painter.transform().type() > QTransform::TxScale) {
        fillRounded(painter, layer.bounds(), layer.cornerRadius(), color);
        return;
    }
    const QRectF area = wholePixels(layer.bounds(), painter);
    if (layer.sublayers().empty() || painter.transform().type() > QTransform::TxTranslate) {
        fill(painter, area, color);
        return;
    }
    const QTransform toPixels = painter.deviceTransform(), toPoints = toPixels.inverted();
    const QRect pixels = toPixels.mapRect(area & visible).toAlignedRect();
    QRegion uncovered(pixels);
    for (const auto &sublayer : layer.sublayers()) {
        // Sublayers go from back to front. Once one shows its backdrop, pixels covered by later
        // ones must still be painted, as they can show through it.
        if (!removeCoveredPixels(uncovered, *sublayer, toPixels, pixels))
            break;
    }
    for (const QRect &part : uncovered)
        fill(painter, toPoints.mapRect(QRectF(part)) & area, color);
}
