/*
 * Scales the HSV value by 1.2 or 0.8 and keeps hue, saturation and alpha; a value of 0.9 would
 * become 1.08 and is capped at 1.
 */
#include "UI/ViewUtilities/ColorBrightness.h"

static QColor withBrightness(const QColor &color, float factor)
{
    return QColor::fromHsvF(color.hsvHueF(), color.hsvSaturationF(), std::min(color.valueF() * factor, 1.0f),
                            color.alphaF());
}

QColor lighterColor(const QColor &color)
{
    return withBrightness(color, 1.2f);
}

QColor darkerColor(const QColor &color)
{
    return withBrightness(color, 0.8f);
}
