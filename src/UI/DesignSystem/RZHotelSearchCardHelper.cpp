#include "UI/DesignSystem/RZHotelSearchCardHelper.h"

#include "UI/DesignSystem/ResvanaFonts.h"

AttributedString RZHotelSearchCardHelper::appendString(const AttributedString &text, QChar icon,
                                                       const QColor &iconColor)
{
    constexpr double gap = 5;
    const double size = resvanaBodySmall().pointSize();
    AttributedString line(icon, {.font = resvanaFontWithSize(size), .color = iconColor, .kerning = gap});
    line.append(text);
    line.addAttributes(0, line.length(), {.paragraphStyle = ParagraphStyle{.headIndent = size + gap}});
    return line;
}
