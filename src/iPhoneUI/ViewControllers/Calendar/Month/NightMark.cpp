/*
 * Builds the moon as styled text. Kerning grows with the icon: size 10 and spacing 0.2 give 2.
 */
#include "iPhoneUI/ViewControllers/Calendar/Month/NightMark.h"

#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/ResvanaFonts.h"

AttributedString nightMark(double size, double raised, double spacing)
{
    return {IconGlyph::halfMoon,
            {.font = resvanaFontWithSize(size), .kerning = spacing * size, .baselineOffset = raised}};
}
