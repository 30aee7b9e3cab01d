/*
 * Checks the fonts and colours of the design system: sizes by preferred text size and device, the
 * family behind each font function, star ratings as glyphs, and colours made from numbers. The
 * text size and the kind of device are set globally, not passed to the font functions.
 */
#include "Platform/Foundation/Device.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <gtest/gtest.h>

TEST(ResvanaFontsTests, SizesFollowPreferredTextSize)
{
    using enum UIContentSizeCategory;
    const struct
    {
        // Sizes don't simply grow with the category: AccessibilityMedium gives 13 and 18 again, as
        // Large does.
        UIContentSizeCategory category;
        double body, title;
    } cases[] = {{Large, 13, 18},
                 {Small, 11, 16},
                 {ExtraLarge, 15, 20},
                 {ExtraExtraExtraLarge, 17, 23},
                 {AccessibilityMedium, 13, 18},
                 {AccessibilityExtraExtraExtraLarge, 18, 25}};
    for (const auto &[category, body, title] : cases) {
        setPreferredContentSizeCategory(category);
        EXPECT_EQ(resvanaBody().pointSize(), body);
        EXPECT_EQ(resvanaTitleBold().pointSize(), title);
    }
    Device::setTablet(true);
    // The largest category is still set from the last case and gave 18 before. A tablet ignores
    // it.
    EXPECT_EQ(resvanaBody().pointSize(), 13);
}

TEST(ResvanaFontsTests, EveryFaceIsAvailable)
{
    const std::pair<UIFont, const char *> fonts[] = {
        {resvanaFontWithSize(20), "resvana-iconset"},
        {cityGuideFontWithSize(20), "r-explorer"},
        {recommendationsGuideFontWithSize(20), "vez-icons"},
        {resvanaSans(), "Open Sans"},
        {resvanaSansItalic(), "Open Sans"},
        {resvanaSansBold(), "Open Sans"},
        {resvanaSansLight(), "Open Sans"},
        {resvanaSansSemiBold(), "Open Sans"},
        {resvanaSansCondBold(), "Open Sans"},
        {resvanaSansCondLight(), "Open Sans"},
    };
    // Compares only the beginning, so a condensed family whose name starts with "Open Sans" passes
    // as well.
    for (const auto &[font, family] : fonts)
        EXPECT_TRUE(font.familyName().startsWith(family)) << family << " is " << font.familyName().toStdString();
    const UIFont italic = italicizedFont(resvanaBody());
    EXPECT_NE(italic, resvanaBody());
    EXPECT_EQ(italicizedFont(italic), italic);
}

TEST(ResvanaFontsTests, ARatingIsNeverRoundedUpToAWholeGlyph)
{
    const QString full = QString(QChar(0xB002)) + QChar(0x2060), half = QString(QChar(0xB001)) + QChar(0x2060);
    EXPECT_EQ(starRatingGlyphString(0), QString());
    EXPECT_EQ(starRatingGlyphString(0.5), half);
    // The remainder of 0.25 is dropped, while 0.9 gives a half star and not a fourth full one.
    EXPECT_EQ(starRatingGlyphString(3.25), full.repeated(3));
    EXPECT_EQ(starRatingGlyphString(3.9), full.repeated(3) + half);
}

TEST(ResvanaFontsTests, ReadsColourFromLowest24Bits)
{
    // The top byte, 0xff here, is ignored. Opacity comes from the second argument alone: 0.5 * 255
    // = 127.5, rounded to 128.
    EXPECT_EQ(colorWithHexColor(0xff123456), QColor(0x12, 0x34, 0x56));
    EXPECT_EQ(colorWithHexColor(0x123456, 0.5f).rgba(), qRgba(0x12, 0x34, 0x56, 128));
}
