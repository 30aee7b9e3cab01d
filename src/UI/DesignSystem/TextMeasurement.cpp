/*
 * Measures text by laying it out and combining its lines, each rounded up to whole points before
 * it counts.
 */
#include "UI/DesignSystem/TextMeasurement.h"

#include "Platform/Text/TextLayout.h"

QSizeF sizeConstrainedToSize(const AttributedString &text, const QSizeF &size)
{
    double width = 0, height = 0;
    for (const TextLayout::Line &line : TextLayout(text, UIFont(), {.width = size.width(), .height = size.height()}).lines()) {
        width = std::max(width, std::ceil(line.frame.width()));
        height += std::ceil(line.frame.height());
    }
    // Discards the measurement for an empty text, whatever lines its layout has.
    return text.isEmpty() ? QSizeF(0, 0) : QSizeF(width, height);
}
