/*
 * Draws attributed text into an image of the text's own size, aligned to the screen's pixels, and
 * leaves the bitmap setup to UIImage::drawn().
 */
#include "UI/DesignSystem/Icons/FontIcon.h"

#include "Platform/Text/TextLayout.h"
#include "Platform/Views/UIScreen.h"

#include <QPainter>

UIImage imageFromAttributedText(const AttributedString &text)
{
    if (text.isEmpty())
        return {};
    const double scale = UIScreen::main().scale();
    const TextLayout layout(text, UIFont());
    return UIImage::drawn(layout.pixelAlignedSize(scale),
                          [&](QPainter &painter) { layout.paint(painter, {}, Qt::black); });
}
