/*
 * Builds one line of attributed text from an icon, a space and the given text, in the app's
 * reading direction. The icon takes its size from the small body font, and one paragraph style
 * then covers the whole line.
 */
#include "UI/DesignSystem/RZHotelSearchCardHelper.h"

#include "Platform/Views/UIApplication.h"
#include "UI/DesignSystem/ResvanaFonts.h"

AttributedString RZHotelSearchCardHelper::appendString(const AttributedString &text, QChar icon,
                                                       const QColor &iconColor)
{
    constexpr QChar enSpace(0x2002), rightToLeftMark(0x200F);
    // The direction comes from the app, not from the text, so a Latin hotel name in a
    // right-to-left interface still has its icon on the right.
    const bool isRightToLeft = UIApplication::shared().isRightToLeft();
    const UIFont font = resvanaBodySmall();
    AttributedString line(icon, {.font = resvanaIconFontBeside(font), .color = iconColor});
    // Icon glyphs are strong left-to-right characters and would pull a leading number into their run.
    line.append({isRightToLeft ? QString(rightToLeftMark) + enSpace : QString(enSpace), {.font = font}});
    line.append(text);
    // The indent applies to wrapped lines and leaves room for icon and space: at 11 points it is
    // 16.5. It is added last because attributes reach only the text that is already there.
    const ParagraphStyle style{.baseWritingDirection =
                                   isRightToLeft ? WritingDirection::RightToLeft : WritingDirection::LeftToRight,
                               .headIndent = font.pointSize() * 1.5};
    line.addAttributes({.paragraphStyle = style});
    return line;
}
