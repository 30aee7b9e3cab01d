/*
 * Checks that skipping pixels hidden behind opaque layers leaves the painted picture unchanged.
 * One test asks removeCoveredPixels directly whether a layer empties a region; the other compares
 * CALayer::paint with a simple back-to-front painter on random trees. The random generator has a
 * fixed seed, so the tree number in a failure leads back to the same tree.
 */
#include "Platform/Layers/CALayer.h"
#include "Platform/Layers/Painting/CoveredPixels.h"

#include <gtest/gtest.h>

#include <QPainter>

#include <random>

namespace {

std::shared_ptr<CALayer> layerWith(const QRectF &frame, const QColor &color)
{
    const auto layer = std::make_shared<CALayer>();
    layer->setFrame(frame);
    layer->setBackgroundColor(color);
    return layer;
}

bool covers(const CALayer &layer)
{
    // At scale 2 these 400 pixels are 200 points, so a 200 by 200 layer at the origin just fills
    // the region.
    const QRect pixels(0, 0, 400, 400);
    QRegion region(pixels);
    removeCoveredPixels(region, layer, QTransform::fromScale(2, 2), pixels);
    return region.isEmpty();
}

// Opaque, translucent and hidden layers at whole pixels, some of which clip their sublayers.
std::shared_ptr<CALayer> randomLayer(std::mt19937 &random, int depth)
{
    const auto below = [&](int end) { return int(random() % unsigned(end)); };
    // Two thirds of the layers are opaque; the others have alpha 0 or 120, so what lies behind
    // them must still be painted.
    const auto layer = layerWith(QRectF(below(100) - 30, below(100) - 30, 60 + below(200), 60 + below(200)),
                                 QColor::fromHsv(below(360), 200, 200, below(3) ? 255 : below(2) * 120));
    layer->setHidden(below(8) == 0);
    layer->setMasksToBounds(below(2) == 0);
    for (int count = depth > 0 ? below(4) : 0; count > 0; --count)
        layer->addSublayer(randomLayer(random, depth - 1));
    return layer;
}

// The reference for the comparison. It knows only frame, background, hiding and clipping, so a
// property added to randomLayer has to be handled here as well.
void paintEveryPixel(QPainter &painter, const CALayer &layer)
{
    if (layer.isHidden())
        return;
    painter.save();
    painter.translate(layer.frame().topLeft());
    painter.fillRect(layer.bounds(), layer.backgroundColor());
    // Intersecting keeps the clips of the ancestors in force, and restore then lifts this clip
    // before the next sibling is painted.
    if (layer.masksToBounds())
        painter.setClipRect(layer.bounds(), Qt::IntersectClip);
    for (const auto &sublayer : layer.sublayers())
        paintEveryPixel(painter, *sublayer);
    painter.restore();
}

QImage painted(const std::function<void(QPainter &)> &paint)
{
    QImage image(400, 400, QImage::Format_RGB32);
    image.setDevicePixelRatio(2);
    image.fill(Qt::black);
    QPainter painter(&image);
    paint(painter);
    return image;
}

} // namespace

TEST(CoveredPixelsTests, OnlyPlainOpaqueLayersCover)
{
    const QRectF everything(0, 0, 200, 200);
    EXPECT_TRUE(covers(*layerWith(everything, Qt::white)));
    // The top edge lands at 0.25 * 2 = 0.5 pixels, so the first row is only half covered and has
    // to stay in the region.
    EXPECT_FALSE(covers(*layerWith(everything.adjusted(0, 0.25, 0, 0), Qt::white)));
    for (const auto &change : std::vector<std::function<void(CALayer &)>>{
             [](CALayer &layer) { layer.setHidden(true); },
             [](CALayer &layer) { layer.setOpacity(0.9); },
             [](CALayer &layer) { layer.setCornerRadius(4); },
             [](CALayer &layer) { layer.setTransform(QTransform().rotate(1)); },
             [](CALayer &layer) { layer.setMask(std::make_shared<CALayer>()); },
             [](CALayer &layer) { layer.setBackgroundColor(QColor(255, 255, 255, 254)); },
         }) {
        // The parent is transparent, so only the child can cover. Checking before and after the
        // change ties the lost cover to that one property.
        const auto layer = layerWith(everything, Qt::white), parent = layerWith(everything, Qt::transparent);
        parent->addSublayer(layer);
        EXPECT_TRUE(covers(*parent));
        change(*layer);
        EXPECT_FALSE(covers(*parent));
    }
}

TEST(CoveredPixelsTests, PaintsSamePixelsAsWithoutSkipping)
{
    std::mt19937 random(1);
    for (int tree = 0; tree < 200; ++tree) {
        const auto layer = randomLayer(random, 3);
        const QImage expected = painted([&](QPainter &painter) { paintEveryPixel(painter, *layer); });
        ASSERT_EQ(painted([&](QPainter &painter) { layer->paint(painter, QRectF(0, 0, 200, 200)); }), expected)
            << "tree " << tree;
    }
}
