/*
 * Draws small images from colours and shapes, and makes changed copies of existing images. Most
 * functions paint into a fresh UIImage::drawn canvas, while greyscaleImage and
 * imageWithInvertedAlpha go through withEachPixel and change the bitmap directly. The source
 * images are left as they are. Where painting steps are stacked, their order decides the result,
 * above all around clips and composition modes.
 */
#include "UI/ViewUtilities/ImageDrawing.h"

#include "Platform/Storage/ImageEncoding.h"
#include "Platform/Text/TextLayout.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <QPainterPath>

static QRectF area(const QSizeF &size)
{
    return {{}, size};
}

static void clipToRoundedRect(QPainter &painter, const QSizeF &size, double cornerRadius)
{
    QPainterPath path;
    path.addRoundedRect(area(size), cornerRadius, cornerRadius);
    painter.setClipPath(path);
}

UIImage imageFromColor(const QColor &color, const QSizeF &size, double cornerRadius, const QColor &backgroundColor)
{
    // If the image is stretched, so is a pixel that is only partly covered.
    const QRectF wholePixels(QPointF(), UIScreen::main().aligned({size.width(), size.height()}));
    return UIImage::drawn(wholePixels.size(), [&](QPainter &painter) {
        // The background stays visible only outside the rounded corners.
        painter.fillRect(wholePixels, backgroundColor);
        painter.setBrush(color);
        painter.drawRoundedRect(wholePixels, cornerRadius, cornerRadius);
    });
}

UIImage resizableImageFromColor(const QColor &color, const QColor &backgroundColor, int cornerRadius)
{
    // A radius of 4 gives a side of 9: two fixed caps of 4 and one point between them that
    // stretches.
    const double side = 2 * cornerRadius + 1, cap = cornerRadius;
    return imageFromColor(color, {side, side}, cornerRadius, backgroundColor).resizable({cap, cap, cap, cap});
}

UIImage circle(int size, const QColor &color)
{
    return UIImage::drawn(QSizeF(size, size), [&](QPainter &painter) {
        painter.setPen(QPen(color, 2));
        // The pen is centred on the outline. At size 20 the rectangle runs from 2 to 18 and the
        // stroke from 1 to 19, so it isn't cut off at the edge.
        painter.drawEllipse(QRectF(2, 2, size - 4, size - 4));
    });
}

UIImage filledCircle(int size, const QColor &color, int border, const QColor &borderColor)
{
    return UIImage::drawn(QSizeF(size, size), [&](QPainter &painter) {
        // The fill is painted over the inner half of the stroke. With size 20 and border 2 the
        // stroke starts 1 point from the edge and the fill at 2 points, which leaves a ring 1
        // point wide.
        const QRectF ellipse(border, border, size - 2 * border, size - 2 * border);
        if (border > 0) {
            painter.setPen(QPen(borderColor, border));
            painter.drawEllipse(ellipse);
        }
        painter.setPen(Qt::NoPen);
        painter.setBrush(color);
        painter.drawEllipse(ellipse);
    });
}

UIImage imageForCheckMarkInCircle(double size, const QColor &color, const QColor &fillColor, double borderWidth)
{
    return UIImage::drawn({size, size}, [&](QPainter &painter) {
        painter.setBrush(fillColor);
        painter.drawEllipse(QRectF(0, 0, size, size));
        // The second ellipse must not fill again, or a translucent fill colour would be laid on
        // twice.
        painter.setBrush(Qt::NoBrush);
        if (borderWidth > 0) {
            painter.setPen(QPen(color, borderWidth));
            // Moved in by half the pen's width, so that the stroke's outer side just touches the
            // image's edge: a border of 2 runs from 0 to 2.
            painter.drawEllipse(inset(QRectF(0, 0, size, size), borderWidth / 2, borderWidth / 2));
        }
        // The mark is text set at half the circle's size, then centred by its measured size,
        // because a glyph is rarely square.
        const TextLayout mark(QStringLiteral("ricon-ricon-tickfull"), resvanaFontWithSize(size / 2));
        mark.paint(painter, {(size - mark.size().width()) / 2, (size - mark.size().height()) / 2}, color);
    });
}

UIImage mergeImages(const UIImage &first, const UIImage &second)
{
    // The result has the first image's size, so parts of a larger second image are cut off.
    return UIImage::drawn(first.size(), [&](QPainter &painter) {
        painter.drawImage(area(first.size()), first.bitmap());
        QRectF place = area(second.size());
        // A 10 point image on a 40 point one lands at 15, 15.
        place.moveCenter(area(first.size()).center());
        painter.drawImage(place, second.bitmap());
    });
}

UIImage scaledToSize(const UIImage &image, const QSizeF &size)
{
    // Proportions aren't kept: a 40 by 20 image drawn to 20 by 20 is squeezed to half its width.
    return UIImage::drawn(size, [&](QPainter &painter) { painter.drawImage(area(size), image.bitmap()); });
}

UIImage imageByOverlayingImage(const UIImage &image, const QColor &backgroundColor, const QSizeF &size,
                               double cornerRadius)
{
    return UIImage::drawn(size, [&](QPainter &painter) {
        // Filled before the clip is set, so that the corners outside the rounding show the
        // background colour.
        painter.fillRect(area(size), backgroundColor);
        clipToRoundedRect(painter, size, cornerRadius);
        painter.drawImage(area(size), image.bitmap());
    });
}

UIImage imageWithBorderPadding(const UIImage &image, int padding)
{
    const QSizeF size = image.size().grownBy(QMarginsF(padding, padding, padding, padding));
    // A 20 by 10 image with padding 3 becomes 26 by 16. The last argument is the scale: one pixel
    // per point, whatever the screen has.
    return UIImage::drawn(
        size,
        [&](QPainter &painter) {
            painter.drawImage(QRectF({double(padding), double(padding)}, image.size()), image.bitmap());
        },
        1);
}

UIImage imageByApplyingAlpha(const UIImage &image, double alpha)
{
    return UIImage::drawn(image.size(), [&](QPainter &painter) {
        // Multiplies the alpha that is already there, so 0.5 turns a half transparent pixel into a
        // quarter opaque one.
        painter.setOpacity(alpha);
        painter.drawImage(area(image.size()), image.bitmap());
    });
}

static UIImage withEachPixel(const UIImage &image, const std::function<QRgb(QRgb)> &change)
{
    // This format isn't premultiplied, so the callbacks get plain channel values and can change
    // alpha without adjusting the colours.
    QImage changed = image.bitmap().convertToFormat(QImage::Format_ARGB32);
    for (int y = 0; y < changed.height(); ++y) {
        const auto line = reinterpret_cast<QRgb *>(changed.scanLine(y));
        std::transform(line, line + changed.width(), line, change);
    }
    return changed;
}

UIImage greyscaleImage(const UIImage &image)
{
    return withEachPixel(image, [](QRgb pixel) {
        // The weights add up to 1, so white stays 255 and pure green becomes 150.
        const int light = qRound(0.3 * qRed(pixel) + 0.59 * qGreen(pixel) + 0.11 * qBlue(pixel));
        return qRgba(light, light, light, qAlpha(pixel));
    });
}

UIImage imageWithInvertedAlpha(const UIImage &image)
{
    // Flips the eight alpha bits and leaves the colour alone: 0 becomes 255 and 64 becomes 191.
    return withEachPixel(image, [](QRgb pixel) { return pixel ^ 0xff000000; });
}

UIImage tintedImage(const UIImage &image, const QColor &color)
{
    return UIImage::drawn(
        image.size(),
        [&](QPainter &painter) {
            painter.drawImage(area(image.size()), image.bitmap());
            // From here on the paint takes over the alpha of what is already drawn and replaces
            // its colours, so the image has to be painted first. Its own scale is passed on to
            // keep its resolution.
            painter.setCompositionMode(QPainter::CompositionMode_SourceIn);
            painter.fillRect(area(image.size()), color);
        },
        image.scale());
}

UIImage roundedImage(const UIImage &image)
{
    return UIImage::drawn(
        image.size(),
        [&](QPainter &painter) {
            // Any opaque colour would do, as only the ellipse's alpha survives the next step. An
            // image that isn't square gets an oval outline.
            painter.setBrush(Qt::black);
            painter.drawEllipse(area(image.size()));
            painter.setCompositionMode(QPainter::CompositionMode_SourceIn);
            painter.drawImage(area(image.size()), image.bitmap());
        },
        image.scale());
}

QString dataUriForHTML(const UIImage &image)
{
    // The media type in the prefix has to match the PNG encoder.
    return "data:image/png;base64," + QString::fromLatin1(pngData(image.bitmap()).toBase64());
}

UIImage flagForCountry(const QString &countryCode)
{
    // The code goes into the image name unchanged, so its spelling and case have to match the
    // resource.
    return UIImage::named("country-" + countryCode);
}

UIImage flagForLanguage(const QString &languageCode)
{
    return UIImage::named("lang_" + languageCode);
}
