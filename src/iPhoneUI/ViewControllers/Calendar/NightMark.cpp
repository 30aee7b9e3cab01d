/*
 * Builds the moon as text. Kerning grows with size: 8 at 0.01 gives 0.08.
 */
#include "iPhoneUI/ViewControllers/Calendar/NightMark.h"

#include "UI/DesignSystem/ResvanaFonts.h"

AttributedString nightMark(double size, double raised, double spacing)
{
    constexpr QChar halfMoon(0xB20B);
    return {halfMoon, {.font = resvanaFontWithSize(size), .kerning = spacing * size, .baselineOffset = raised}};
}
