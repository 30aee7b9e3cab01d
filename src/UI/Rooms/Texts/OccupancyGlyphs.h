#pragma once

#include <QString>

// Texts for the icon font.

inline QString personGlyphs(int count)
{
    return QString("ricon-occupancy").repeated(count);
}

inline constexpr int largestCountGlyph = 25;

// The small "×3" that follows a person; blank below 3.
inline QChar countGlyph(int count)
{
    constexpr std::u16string_view glyphs =
        u"   34567890\uB0FB\uB0FC\uB0FD\uB0FE\uB0FF\uB100\uB101\uB102\uB103\uB109\uB104\uB105\uB106\uB107\uB108";
    return glyphs[size_t(std::clamp(count, 0, largestCountGlyph))];
}
