/*
 * Builds the app's fonts and adapts their sizes to the preferred text size. Text fonts go through
 * fontOfScaledSize, which on phones hands the scaling function to the font and on tablets keeps
 * the nominal size. Icon fonts are looked up by name and registered from the bundle when the
 * lookup fails. The last functions turn ratings into strings of icon glyphs, which need an icon
 * font to be displayed.
 */
#include "UI/DesignSystem/ResvanaFonts.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/Views/UIScreen.h"

#include <cmath>

// Turns the text size category into a factor of 1.067 per step. ExtraExtraLarge is 3 steps, about
// 1.21, so 16 points become 19; Small is -2 steps, about 0.88, giving 14.
static double textSizeFactor(UIContentSizeCategory textSize)
{
    using enum UIContentSizeCategory;
    // The number of steps between the preferred text size and the default.
    const auto steps = [textSize] {
        switch (textSize) {
        case ExtraSmall:
        case Small:
        case Medium: return -2;
        case ExtraLarge:
        // The accessibility sizes start again at the default and share factors with the ordinary
        // ones, which caps growth at 5 steps, about 1.38.
        case AccessibilityLarge: return 2;
        case ExtraExtraLarge:
        case AccessibilityExtraLarge: return 3;
        case ExtraExtraExtraLarge:
        case AccessibilityExtraExtraLarge: return 4;
        case AccessibilityExtraExtraExtraLarge: return 5;
        case Large:
        case AccessibilityMedium: break;
        }
        return 0;
    }();
    return std::pow(1.067, steps);
}

static double scaledSize(double size, UIContentSizeCategory textSize)
{
    const double factor = textSizeFactor(textSize);
    // At the default size the value passes through unrounded, so 12.5 stays 12.5; scaled sizes are
    // whole points.
    return factor == 1 ? size : std::round(factor * size);
}

double scaledFontSizeForSize(double size)
{
    // Reads the preference at the time of the call, so a stored result goes stale when the user
    // changes it.
    return Device::isTablet() ? size : scaledSize(size, preferredContentSizeCategory());
}

UIFont fontOfScaledSize(UIFontDescriptor face, double size)
{
    // Any size already in the descriptor is overwritten. The size given is the nominal one, before
    // scaling.
    face.pointSize = size;
    return Device::isTablet() ? UIFont(face) : UIFont::scaledFont(face, scaledSize);
}

UIFont systemFontOfScaledSize(double size, UIFontWeight weight)
{
    // The family name is looked up on the first call and kept for the rest of the run.
    static const QString family = UIFont().familyName();
    return fontOfScaledSize({.family = family, .weight = weight}, size);
}

UIFont resvanaBannerFont()
{
    const QSizeF screen = UIScreen::main().bounds().size();
    // The longer side is used, so rotating the phone doesn't change the font. A length of 0 puts
    // tablets in the smallest class.
    const double length = Device::isTablet() ? 0 : std::max(screen.width(), screen.height());
    // A length of 736 or more gives 13 points, 667 gives 12 and 568 gives 11, each before scaling.
    return systemFontOfScaledSize(length >= 736 ? 13 : length >= 667 ? 12 : 11, UIFontWeight::Semibold);
}

static UIFont sansFont(const UIFontDescriptor &face)
{
    return fontOfScaledSize(face, 16);
}

UIFont resvanaSans()
{
    return sansFont({.family = "Open Sans"});
}
UIFont resvanaSansItalic()
{
    return sansFont({.family = "Open Sans", .isItalic = true});
}
UIFont resvanaSansBold()
{
    return sansFont({.family = "Open Sans", .weight = UIFontWeight::Bold});
}
UIFont resvanaSansLight()
{
    return sansFont({.family = "Open Sans", .weight = UIFontWeight::Light});
}
UIFont resvanaSansSemiBold()
{
    return sansFont({.family = "Open Sans", .weight = UIFontWeight::Semibold});
}
UIFont resvanaSansCondBold()
{
    return sansFont({.family = "Open Sans Condensed", .weight = UIFontWeight::Bold});
}
UIFont resvanaSansCondLight()
{
    // This face is addressed as a style of the Open Sans family, whereas the condensed bold has a
    // family name of its own.
    return sansFont({.family = "Open Sans", .style = "Condensed Light", .weight = UIFontWeight::Light});
}

// The face name serves both as the font's name and as the file's base name, so the two must match.
// If the font can't be found even after registration, the system font is returned, and glyphs may
// then be missing.
static UIFont iconFont(const QString &face, double size)
{
    if (const auto font = UIFont::fontWithName(face, size))
        return *font;
    UIFont::registerFile(Bundle::main()->path(face + ".ttf"));
    return UIFont::fontWithName(face, size).value_or(UIFont::systemFont(size));
}

UIFont resvanaFontWithSize(double size)
{
    return iconFont("resvana-iconset", size);
}
UIFont cityGuideFontWithSize(double size)
{
    return iconFont("r-explorer", size);
}
UIFont recommendationsGuideFontWithSize(double size)
{
    return iconFont("vez-icons", size);
}
UIFont weatherFontWithSize(double size)
{
    return iconFont("weathericonset", size);
}
UIFont lumaroFontWithSize(double size)
{
    return iconFont("lumaro", size);
}
UIFont resvanaIconFontOfScaledSize(double size)
{
    // The size is passed twice because fontOfScaledSize replaces the one in the descriptor.
    return fontOfScaledSize(resvanaFontWithSize(size).fontDescriptor(), size);
}
UIFont resvanaIconFontBeside(const UIFont &text)
{
    return text.withFace(resvanaFontWithSize(text.pointSize()).fontDescriptor());
}
UIFont resvanaIconLargest()
{
    return resvanaIconFontOfScaledSize(72);
}

UIFont italicizedFont(const UIFont &font)
{
    const UIFontDescriptor &upright = font.fontDescriptor();
    if (upright.symbolicTraits() & UIFontTraitItalic)
        return font;
    // The existing traits are kept, so a bold font becomes bold italic.
    const auto italic = upright.withSymbolicTraits(upright.symbolicTraits() | UIFontTraitItalic);
    return italic ? font.withFace(*italic) : font;
}

static QString glyphs(double rating, QChar full, QChar half)
{
    constexpr QChar wordJoiner(0x2060);
    // Going through float absorbs tiny errors of double arithmetic: 2.9999999999 becomes 3 and
    // gives three full glyphs instead of two and a half.
    const int whole = int(std::floor(float(rating)));
    QString text;
    for (int i = 0; i < whole; ++i)
        text.append(full).append(wordJoiner);
    // The half glyph stands for any remainder above a quarter: 3.25 gives three glyphs, 3.5 and
    // 3.8 both give three and a half. Nothing is rounded up to a full glyph.
    if (rating - whole > 0.25)
        text.append(half).append(wordJoiner);
    return text;
}

QString starRatingGlyphString(double rating)
{
    return glyphs(rating, IconGlyph::star, IconGlyph::halfStar);
}

QString estimatedRatingGlyphString(double rating)
{
    return glyphs(rating, IconGlyph::circle, IconGlyph::halfCircle);
}
