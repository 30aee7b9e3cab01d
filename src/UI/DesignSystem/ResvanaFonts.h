/*
 * Names the fonts that screens use, so that sizes and weights are chosen in one place. Most names
 * are thin wrappers around systemFontOfScaledSize with a fixed nominal size and weight, ordered by
 * size. Sizes are those at the default text size; what appears on a phone may differ. Several
 * names give the same font, and some differ from their neighbours in a way the name doesn't show,
 * so check the numbers before swapping one for another.
 */
#pragma once

#include "Platform/Text/UIFont.h"

// The brand's type scale. On phones, all sizes except icons follow the user's preferred text size, also while a font is
// in use; on tablets they are fixed.
UIFont fontOfScaledSize(UIFontDescriptor face, double size);
// For other lengths that follow the text size. Compute them in each layout.
double scaledFontSizeForSize(double size);
// Uses the family of the default UIFont. The weight is regular unless given.
UIFont systemFontOfScaledSize(double size, UIFontWeight weight = UIFontWeight::Regular);

inline UIFont resvanaSmallest()
{
    return systemFontOfScaledSize(10);
}
// One point smaller than the other fonts named BodySmall, which are 11.
inline UIFont resvanaBodySmallBold()
{
    return systemFontOfScaledSize(10, UIFontWeight::Bold);
}

inline UIFont resvanaBodySmall()
{
    return systemFontOfScaledSize(11);
}
inline UIFont resvanaBodySmallLight()
{
    return systemFontOfScaledSize(11, UIFontWeight::Light);
}
inline UIFont resvanaBodySmallMedium()
{
    return systemFontOfScaledSize(11, UIFontWeight::Medium);
}
inline UIFont resvanaBodySmallSemibold()
{
    return systemFontOfScaledSize(11, UIFontWeight::Semibold);
}
// The bold counterpart of resvanaBodySmall, at the same 11 points.
inline UIFont resvanaBoldSmall()
{
    return systemFontOfScaledSize(11, UIFontWeight::Bold);
}

// Regular weight at 12 points, while resvanaBodySmallLight is light at 11.
inline UIFont resvanaBodySmallerLight()
{
    return systemFontOfScaledSize(12);
}
// Bold, at the same 12 points as resvanaBodySmallerLight. Receipts use it for discount names.
inline UIFont resvanaBoldSmallerLight()
{
    return systemFontOfScaledSize(12, UIFontWeight::Bold);
}

inline UIFont resvanaBody()
{
    return systemFontOfScaledSize(13);
}
// Gives the same font as resvanaBody; a change to one doesn't reach the other.
inline UIFont resvanaSystemThirteen()
{
    return systemFontOfScaledSize(13);
}
inline UIFont resvanaBodyLight()
{
    return systemFontOfScaledSize(13, UIFontWeight::Light);
}
inline UIFont resvanaBodyMedium()
{
    return systemFontOfScaledSize(13, UIFontWeight::Medium);
}
inline UIFont resvanaBodyBold()
{
    return systemFontOfScaledSize(13, UIFontWeight::Bold);
}

inline UIFont resvanaSystemFourteen()
{
    return systemFontOfScaledSize(14);
}
// The same 14-point regular font as resvanaSystemFourteen.
inline UIFont resvanaOnlineButton()
{
    return systemFontOfScaledSize(14);
}
inline UIFont resvanaBoldSystemFourteen()
{
    return systemFontOfScaledSize(14, UIFontWeight::Bold);
}

inline UIFont resvanaSubtitle()
{
    return systemFontOfScaledSize(15);
}
inline UIFont resvanaSubtitleThin()
{
    return systemFontOfScaledSize(15, UIFontWeight::Thin);
}
inline UIFont resvanaSubtitleLight()
{
    return systemFontOfScaledSize(15, UIFontWeight::Light);
}
inline UIFont resvanaSubtitleMedium()
{
    return systemFontOfScaledSize(15, UIFontWeight::Medium);
}
// The bold font of the 15-point subtitle group. It is unrelated to resvanaHeading2, which has 24
// points.
inline UIFont resvanaHeader2()
{
    return systemFontOfScaledSize(15, UIFontWeight::Bold);
}

inline UIFont resvanaBubble()
{
    return systemFontOfScaledSize(16);
}
inline UIFont resvanaBoldBubble()
{
    return systemFontOfScaledSize(16, UIFontWeight::Bold);
}
// The same font as resvanaBoldBubble.
inline UIFont hotelLargeBoldFont()
{
    return systemFontOfScaledSize(16, UIFontWeight::Bold);
}

inline UIFont resvanaSystemSeventeen()
{
    return systemFontOfScaledSize(17);
}
inline UIFont resvanaBoldParagraph()
{
    return systemFontOfScaledSize(17, UIFontWeight::Bold);
}

inline UIFont resvanaTitle()
{
    return systemFontOfScaledSize(18);
}
// The same font as resvanaTitle.
inline UIFont resvanaSystemEighteen()
{
    return systemFontOfScaledSize(18);
}
inline UIFont resvanaTitleThin()
{
    return systemFontOfScaledSize(18, UIFontWeight::Thin);
}
inline UIFont resvanaTitleLight()
{
    return systemFontOfScaledSize(18, UIFontWeight::Light);
}
inline UIFont resvanaTitleMedium()
{
    return systemFontOfScaledSize(18, UIFontWeight::Medium);
}
inline UIFont resvanaTitleSemibold()
{
    return systemFontOfScaledSize(18, UIFontWeight::Semibold);
}
inline UIFont resvanaTitleBold()
{
    return systemFontOfScaledSize(18, UIFontWeight::Bold);
}

inline UIFont resvanaHeading1()
{
    return systemFontOfScaledSize(20);
}
inline UIFont resvanaHeading1Light()
{
    return systemFontOfScaledSize(20, UIFontWeight::Light);
}
inline UIFont resvanaHeading1Medium()
{
    return systemFontOfScaledSize(20, UIFontWeight::Medium);
}
inline UIFont resvanaHeading1Bold()
{
    return systemFontOfScaledSize(20, UIFontWeight::Bold);
}

inline UIFont resvanaHeading2()
{
    return systemFontOfScaledSize(24);
}
inline UIFont resvanaHeading2Light()
{
    return systemFontOfScaledSize(24, UIFontWeight::Light);
}
inline UIFont resvanaHeading2Medium()
{
    return systemFontOfScaledSize(24, UIFontWeight::Medium);
}
// The bold weight that goes with the 24-point resvanaHeading2 fonts.
inline UIFont resvanaExtraLargeBold()
{
    return systemFontOfScaledSize(24, UIFontWeight::Bold);
}

// Bold, unlike resvanaSuperSize, which is larger but regular.
inline UIFont resvanaUberSize()
{
    return systemFontOfScaledSize(26, UIFontWeight::Bold);
}

inline UIFont resvanaHeading3()
{
    return systemFontOfScaledSize(28);
}
inline UIFont resvanaHeading3Thin()
{
    return systemFontOfScaledSize(28, UIFontWeight::Thin);
}
inline UIFont resvanaHeading3Light()
{
    return systemFontOfScaledSize(28, UIFontWeight::Light);
}

inline UIFont resvanaSuperSize()
{
    return systemFontOfScaledSize(32);
}

inline UIFont resvanaHeading4Thin()
{
    return systemFontOfScaledSize(34, UIFontWeight::Thin);
}
inline UIFont resvanaHeading4Light()
{
    return systemFontOfScaledSize(34, UIFontWeight::Light);
}
inline UIFont resvanaHeading4Medium()
{
    return systemFontOfScaledSize(34, UIFontWeight::Medium);
}

// Larger on taller phones.
UIFont resvanaBannerFont();

// The Open Sans fonts have a nominal size of 16 and, like the system fonts, scale on phones. For
// another size, pass a descriptor to fontOfScaledSize.
UIFont resvanaSans();
UIFont resvanaSansItalic();
UIFont resvanaSansBold();
UIFont resvanaSansLight();
UIFont resvanaSansSemiBold();
UIFont resvanaSansCondBold();
UIFont resvanaSansCondLight();

// Icon fonts. A glyph is a character (U+B000 to U+B3FF in the first font) or a name such as "ricon-heart".
UIFont resvanaFontWithSize(double size);
// Like the first icon font, these take the size literally and don't follow the preferred text
// size. Each is registered on first need, and the system font stands in if that fails.
UIFont cityGuideFontWithSize(double size);
UIFont recommendationsGuideFontWithSize(double size);
UIFont weatherFontWithSize(double size);
UIFont lumaroFontWithSize(double size);
// Nominally 72 points and scaled on phones, in the first icon font.
UIFont resvanaIconLargest();
// For icons from the first icon font that should grow with the text but have no text font to
// follow.
UIFont resvanaIconFontOfScaledSize(double size);
// As large as the text, which it follows.
UIFont resvanaIconFontBeside(const UIFont &text);

// The preferred-partner icon.
inline constexpr QChar preferredPartnerGlyph(0xB055);

// Returns the font unchanged if its face has no italic.
UIFont italicizedFont(const UIFont &font);

// One glyph per whole point plus a half glyph for the remainder, joined so that they don't wrap.
QString starRatingGlyphString(double rating);
// The same rule as for stars, drawn with circles, so the two kinds of rating can be told apart.
QString estimatedRatingGlyphString(double rating);
