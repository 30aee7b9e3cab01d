/*
 * Lays the text out within the given size, then takes the widest line as the width and the sum of
 * the lines as the height.
 */
#include "UI/DesignSystem/Text/TextMeasurement.h"

#include "Platform/Text/TextLayout.h"

QSizeF sizeConstrainedToSize(const AttributedString &text, const QSizeF &size)
{
    if (text.isEmpty())
        return {0, 0};
    double width = 0, height = 0;
    const TextLayout layout(text, UIFont(), {.width = size.width(), .height = size.height()});
    for (const TextLayout::Line &line : layout.lines()) {
        width = std::max(width, std::ceil(line.frame.width()));
        height += std::ceil(line.frame.height());
    }
    return {width, height};
}
