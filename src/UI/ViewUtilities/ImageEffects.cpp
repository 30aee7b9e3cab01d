/*
 * Blurs, saturates and tints images at the screen's scale. Both ways in, applyBlur and
 * blurredImageFromImage, share blurredAndSaturated for the heavy work. The first adds mask and
 * tint and returns at once with the result, the second does neither and delivers through a
 * callback. The named effects are presets of applyBlur.
 */
#include "UI/ViewUtilities/ImageEffects.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Layers/Painting/Blur.h"
#include "Platform/Views/UIScreen.h"

#include <QPainter>

static void saturate(QImage &image, double factor)
{
    // Luminance weights of the channels.
    constexpr double red = 0.2126, green = 0.7152, blue = 0.0722;
    for (int y = 0; y < image.height(); ++y) {
        const auto line = reinterpret_cast<QRgb *>(image.scanLine(y));
        std::transform(line, line + image.width(), line, [factor](QRgb pixel) {
            const double light = red * qRed(pixel) + green * qGreen(pixel) + blue * qBlue(pixel);
            const auto channel = [&](int value) {
                // Moves the channel away from the pixel's grey: with factor 1.8, grey 100 and
                // value 150 it becomes 190. The upper limit is alpha and not 255, because in
                // premultiplied pixels no channel may exceed it.
                return std::clamp(qRound(light + factor * (value - light)), 0, qAlpha(pixel));
            };
            return qRgba(channel(qRed(pixel)), channel(qGreen(pixel)), channel(qBlue(pixel)), qAlpha(pixel));
        });
    }
}

static QImage blurredAndSaturated(const UIImage &image, double radius, double saturation, double scale)
{
    const QSize pixels = (image.size() * scale).toSize();
    // Under one point on a side there is nothing to blur, and callers get a null image.
    if (image.size().width() < 1 || image.size().height() < 1)
        return {};
    // Brought to screen pixels first, so that the radius in points can be multiplied by the same
    // scale.
    QImage result = image.bitmap()
                        .scaled(pixels, Qt::IgnoreAspectRatio, Qt::SmoothTransformation)
                        .convertToFormat(QImage::Format_ARGB32_Premultiplied);
    if (radius > 0)
        result = blurred(std::move(result), radius * scale, BlurEdge::Extended);
    if (!qFuzzyCompare(saturation, 1))
        saturate(result, saturation);
    return result;
}

UIImage applyBlur(const UIImage &image, double radius, const QColor &tintColor, double saturationDeltaFactor,
                  const UIImage &maskImage)
{
    const double scale = UIScreen::main().scale();
    // Without a blur the saturation factor is ignored, and only mask and tint have an effect.
    QImage effect = blurredAndSaturated(image, radius, radius > 0 ? saturationDeltaFactor : 1, scale);
    if (effect.isNull())
        return {};
    effect.setDevicePixelRatio(1); // to paint in pixels
    const QRectF area({}, QSizeF(effect.size()));
    if (!maskImage.isNull()) {
        QPainter painter(&effect);
        // First the effect is kept only where the mask is opaque, then the original is slid in
        // behind it and shows through the gaps. The mask is stretched over the whole image.
        painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
        painter.drawImage(area, maskImage.bitmap());
        painter.setCompositionMode(QPainter::CompositionMode_DestinationOver);
        painter.drawImage(area, image.bitmap());
    }
    // Comes after the mask, so the sharp parts are tinted too. An invalid colour means no tint.
    if (tintColor.isValid())
        QPainter(&effect).fillRect(area, tintColor);
    // Restores the size in points: at scale 2, 200 pixels count as 100 points again.
    effect.setDevicePixelRatio(scale);
    return effect;
}

UIImage applyLightEffect(const UIImage &image)
{
    return applyBlur(image, 30, QColor::fromRgbF(1, 1, 1, 0.3f), 1.8);
}

UIImage applyExtraLightEffect(const UIImage &image)
{
    return applyBlur(image, 20, QColor::fromRgbF(0.97f, 0.97f, 0.97f, 0.82f), 1.8);
}

UIImage applyDarkEffect(const UIImage &image)
{
    return applyBlur(image, 20, QColor::fromRgbF(0.11f, 0.11f, 0.11f, 0.73f), 1.8);
}

UIImage applyTintEffect(const UIImage &image, const QColor &color)
{
    QColor tint = color;
    tint.setAlphaF(0.6f);
    // Factor -1 mirrors each channel about the pixel's grey: with grey 100, a value of 150 becomes
    // 50.
    return applyBlur(image, 10, tint, -1);
}

void blurredImageFromImage(const UIImage &image, std::function<void(const UIImage &)> completion, double radius)
{
    static const DispatchQueue queue("image blur");
    // The scale is read here, on the caller's thread, and travels with the copied image, so the
    // background work doesn't ask the screen.
    queue.async([image, completion = std::move(completion), radius, scale = UIScreen::main().scale()] {
        const QImage result = blurredAndSaturated(image, radius, 1.8, scale);
        // The completion also runs for an image that was too small, with an empty result.
        DispatchQueue::main().async([result, completion] { completion(result); });
    });
}
