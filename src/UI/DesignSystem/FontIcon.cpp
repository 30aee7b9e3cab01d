/*
 * Paints attributed text into a transparent bitmap that has the screen's pixel density.
 */
#include "UI/DesignSystem/FontIcon.h"

#include "Platform/Text/TextLayout.h"
#include "Platform/Views/UIScreen.h"

#include <QPainter>

UIImage imageFromAttributedText(const AttributedString &text)
{
    if (text.isEmpty())
        return {};
    const double scale = UIScreen::main().scale();
    const TextLayout layout(text, UIFont());
    // At scale 2, a text of 10 by 12 points gets 20 by 24 pixels. The device pixel ratio, set
    // before painting starts, lets the painter work in points.
    QImage image((layout.pixelAlignedSize(scale) * scale).toSize(), QImage::Format_ARGB32_Premultiplied);
    image.setDevicePixelRatio(scale);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    layout.paint(painter, {}, Qt::black);
    return image;
}
