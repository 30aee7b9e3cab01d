#pragma once

#include <QChar>

// The sections of a city guide, as characters of the guides' icon font; see cityGuideFontWithSize().
namespace GuideGlyph {

inline constexpr QChar map(0xE61F);
inline constexpr QChar districts(0xE62B);
inline constexpr QChar secrets(0xE62C);
inline constexpr QChar attractions(0xE632);
inline constexpr QChar transport(0xE639);
inline constexpr QChar restaurants(0xE64C);
inline constexpr QChar money(0xE668);
inline constexpr QChar plugs(0xE676);
inline constexpr QChar languages(0xE677);
inline constexpr QChar practicalInformation(0xE6AA);
inline constexpr QChar savedPlaces(0xE90E);

} // namespace GuideGlyph
