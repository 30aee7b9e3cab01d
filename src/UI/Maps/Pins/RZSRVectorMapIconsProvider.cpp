/*
 * Draws property pins in code and caches them by the flags that shape them. image builds the key,
 * and on a miss iconImage chooses between bubble, heart and dot, which all go through
 * drawnWithShadow. A new flag that affects the drawing must also enter the key, or different pins
 * would share one image.
 */
#include "UI/Maps/Pins/RZSRVectorMapIconsProvider.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Layers/Painting/Blur.h"
#include "UI/DesignSystem/Icons/FontIcon.h"
#include "UI/DesignSystem/Icons/RZSimpleImageBlockCache.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ImageDrawing.h"

#include <QPainter>
#include <QPainterPath>

namespace {

constexpr QColor pinBlue(8, 150, 255);
constexpr QColor selectedPinBlue(24, 79, 205);
constexpr QColor pinGray(104, 104, 104);

// The defaults serve bubbles and hearts; dots pass their own values.
struct PinShadow
{
    double opacity = 0.64;
    double offset = 1.1;
    double blur = 3;
};

UIImage drawnWithShadow(const QSizeF &size, const PinShadow &shadow, const std::function<void(QPainter &)> &draw)
{
    // The shape is drawn alone first, so that its shadow can be made from its exact silhouette.
    const UIImage shape = UIImage::drawn(size, draw);
    // The blur works on bitmap pixels, hence the scale: a blur of 3 at scale 2 gives 3 / 3 * 2 =
    // 2.
    const QImage shade =
        blurred(tintedImage(shape, Qt::black).bitmap(), shadow.blur / 3 * shape.scale(), BlurEdge::Transparent);
    return UIImage::drawn(size, [&](QPainter &painter) {
        painter.setOpacity(shadow.opacity);
        // The shadow goes down first, so the shape covers it except where it is offset or blurred
        // outwards.
        painter.drawImage(QRectF({shadow.offset, shadow.offset}, size), shade);
        painter.setOpacity(1);
        painter.drawImage(QPointF(), shape.bitmap());
    });
}

QPainterPath bubbleOutline()
{
    QPainterPath box, tip;
    box.addRoundedRect(QRectF(5, 4, 35, 23.6), 3, 3);
    // The box ends at 4 + 23.6 = 27.6 and the tip starts at 27, so they overlap and unite without
    // a gap. The point at 22.5 is the middle of the 45 wide canvas.
    tip.addPolygon({{{19.64, 27}, {25.36, 27}, {22.5, 31}}});
    return box.united(tip);
}

enum class BubbleContent { Empty, Bed };

UIImage bubbleImage(const QColor &color, BubbleContent content)
{
    static constexpr QRectF bed[] = {{12, 8, 2, 15}, {31, 13, 2, 10}, {14, 18, 18, 2}, {20, 15, 9, 2}, {16, 15, 2, 2}};
    return drawnWithShadow({45, 34}, {}, [&](QPainter &painter) {
        painter.fillPath(bubbleOutline(), color);
        if (content == BubbleContent::Bed) {
            for (const QRectF &part : bed)
                painter.fillRect(part, Qt::white);
        }
    });
}

UIImage heartImage(const QColor &color)
{
    constexpr QRectF canvas(0, 0, 45, 35);
    const UIImage glyph = imageFromAttributedText(
        AttributedString(QString(IconGlyph::heart), {.font = resvanaFontWithSize(28), .color = color}));
    return drawnWithShadow(canvas.size(), {}, [&](QPainter &painter) {
        QRectF place({}, glyph.size());
        // The glyph's size depends on the font, so it is centred instead of placed at fixed
        // coordinates.
        place.moveCenter(canvas.center());
        painter.drawImage(place, glyph.bitmap());
    });
}

} // namespace

UIImage RZSRVectorMapIconsProvider::image() const
{
    // A numbered result with no other flag and a shadowSize of 3 has the key 0:0:0:1:1:0:0:3.
    const QString key = QString::asprintf("%d:%d:%d:%d:%d:%d:%d:%g", selected, lumaro, roomsAvailable, presentInSR,
                                          numbered, heart, small, shadowSize);
    return RZSimpleImageBlockCache::cachedImageForKey(key, [this] { return iconImage(); });
}

UIImage RZSRVectorMapIconsProvider::hotelBubbleImage() const
{
    // The prefix keeps these keys apart from those of image(). Only lumaro affects this picture,
    // so no other flag is in the key.
    return RZSimpleImageBlockCache::cachedImageForKey(QString::asprintf("hotelImage:%d", lumaro), [this] {
        return bubbleImage(lumaro ? resvanaYellowColor() : pinBlue, BubbleContent::Bed);
    });
}

UIImage RZSRVectorMapIconsProvider::iconImage() const
{
    const QColor blue = selected ? selectedPinBlue : pinBlue;
    // Yellow replaces both blues, so selection does not change the colour of a lumaro pin.
    const QColor color = lumaro ? resvanaYellowColor() : blue;
    if (!presentInSR) {
        // Gray wins over yellow when there are no rooms. Selection turns the dot into a bubble.
        const QColor fill = roomsAvailable ? color : pinGray;
        return selected ? bubbleImage(fill, BubbleContent::Bed) : dot(fill, Qt::white);
    }
    if (heart)
        return heartImage(color);
    // Tested before selected, so a selected numbered pin keeps an empty bubble with room for its
    // number and does not get the bed.
    if (numbered)
        return bubbleImage(color, BubbleContent::Empty);
    if (selected)
        return bubbleImage(color, BubbleContent::Bed);
    return lumaro ? dot(color, pinBlue) : dot(color);
}

UIImage RZSRVectorMapIconsProvider::dot(const QColor &fill, const QColor &outline) const
{
    const double diameter = small ? 5 : 10;
    const PinShadow shadow{.opacity = 0.8, .offset = 0.46 * shadowSize, .blur = shadowSize};
    // The canvas leaves room for the shadow: a dot of 10 lies at (2, 1) on 15 by 14, with 3 free
    // at the right and bottom.
    return drawnWithShadow({diameter + 5, diameter + 4}, shadow, [&](QPainter &painter) {
        painter.setBrush(fill);
        // A pen of width 2 is centred on the edge and reaches 1 beyond it, which just fits the
        // margin at the top.
        if (outline.isValid())
            painter.setPen(QPen(outline, 2));
        painter.drawEllipse(QRectF(2, 1, diameter, diameter));
    });
}
