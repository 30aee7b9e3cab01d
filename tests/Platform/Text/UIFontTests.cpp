#include "Platform/Text/FontBook.h"
#include "Platform/Text/SpokenText.h"
#include "Platform/Text/TextLayout.h"
#include "Platform/Text/UIContentSizeCategory.h"

#include <gtest/gtest.h>

#include <QGlyphRun>
#include <QRawFont>
#include <QTemporaryDir>
#include <QTextLayout>

namespace {

// A font "test-icons" with U+B002, 0.8 wide, and a glyph 1 wide for the text "ricon-heart", whose letters are 0.1 wide.
const char iconFont[] =
    "AAAEsHja3VPPaxNBFP5mZ03atLUGIooWiTXQS9NafxRFRZCoFAqRNh7sRddsmgTyi2YLET14CIKe9FapB/XksRbBi3+AR6/1ojf7B7TgITB+Mz"
    "tpF0G9+5bd99733rx9M+8bCABDeAyJ0zcXb197P/shB7jzRO/nF6fPXB/ZuQWIC/TvFetey7mzeYn+J/qdcu3B8rOxxjHA0TnjlZLnz7yb2mRM"
    "x2crBOIN+ZT2Dt9MpR504l9oQazxM15rFj2x5Uxw/Tn6Y3Wv08IoYowfpZ9uePVS73OGtWVA/2Or2Q7YJ8Wd1HHo3vlurf/cvjt6eRdSbuvoj8"
    "LuRFTLbdnVCg5C4RrZVa90JIybSlFxDTJiNfZW7ovEN/EcB5jxbxHR8lcpVNkNx/bQhf9bfpoTISbTtkP/j5Ud0wmQ4lcY7ZrsFA4RcZGFhyJK"
    "qKKJFQQbjlL63xatoNFH1Vf1Vr1RrwG1rl6qtbyKnMlw5I8xDBjGHMEpTOEicshjibVaeIgneGFXJfiwr5nzZw8nEgmEqExzRxpNnkxqu/fd4n"
    "o+fZx275Gt4vOxVXzfx3+CahnAso0KnhT2WBanJywD9/EY7aSesDtIJIXj1nZwENPWdiN4jPaVQqkdpOeKzUZ7oVRerXkrAYFsVQMocGBtBCTa"
    "HInQJA3aWCBWxipqJAdJYTOypE4/I7x7f+O5mfwJTELkbswXuEtzO1TIJVGrlj3DnvDeuiYqiAhkrHa5pyGzLoFBnkaMN0wSGWZMUOMXk1ucUg"
    "==";

bool registerIconFont()
{
    static const QTemporaryDir folder; // the file is read again for each new font size
    QFile file(folder.filePath("icons.ttf"));
    return file.open(QIODevice::WriteOnly) && file.write(qUncompress(QByteArray::fromBase64(iconFont))) > 0
        && file.flush() && UIFont::registerFile(file.fileName());
}

double widthOf(const QString &text, const UIFont &font)
{
    return TextLayout(text, font).size().width();
}

} // namespace

TEST(UIFontTests, HasPhoneSystemFontMetrics)
{
    const UIFont font;
    EXPECT_EQ(font, UIFont::systemFont(17));
    EXPECT_NEAR(font.lineHeight(), 20.3, 0.05);
    EXPECT_NEAR(font.ascender(), 16.2, 0.05);
    EXPECT_LT(font.descender(), 0);
    EXPECT_LT(font.xHeight(), font.capHeight());
    EXPECT_NEAR(UIFont::systemFont(8.5).lineHeight() * 2, font.lineHeight(), 1e-9);
}

TEST(UIFontTests, PreferredFontsFollowTheContentSize)
{
    const auto sizes = [](UIContentSizeCategory category) {
        setPreferredContentSizeCategory(category);
        std::vector<double> sizes;
        for (const auto style :
             {UIFontTextStyle::Title1, UIFontTextStyle::Body, UIFontTextStyle::Footnote, UIFontTextStyle::Caption2})
            sizes.push_back(UIFont::preferredFont(style).pointSize());
        return sizes;
    };
    using Sizes = std::vector<double>;
    EXPECT_EQ(sizes(UIContentSizeCategory::ExtraSmall), (Sizes{25, 14, 12, 11}));
    EXPECT_EQ(sizes(UIContentSizeCategory::ExtraExtraExtraLarge), (Sizes{34, 23, 19, 17}));
    EXPECT_EQ(sizes(UIContentSizeCategory::AccessibilityExtraExtraExtraLarge), (Sizes{34, 53, 19, 17}));
    EXPECT_EQ(sizes(UIContentSizeCategory::Large), (Sizes{28, 17, 13, 11}));
}

TEST(UIFontTests, FontsInUseFollowTheContentSize)
{
    const UIFont body = UIFont::preferredFont(UIFontTextStyle::Body), fixed = body.fixed();
    const UIFont italic = body.withFace(UIFont::italicSystemFont(10).fontDescriptor());
    const double width = widthOf("Hotel", body);
    setPreferredContentSizeCategory(UIContentSizeCategory::ExtraExtraExtraLarge);
    EXPECT_EQ(body.pointSize(), 23);
    EXPECT_EQ(italic.pointSize(), 23);
    EXPECT_EQ(fixed.pointSize(), 17);
    EXPECT_GT(widthOf("Hotel", body), width * 1.2);
    EXPECT_EQ(widthOf("Hotel", fixed), width);
    setPreferredContentSizeCategory(UIContentSizeCategory::Large);
    EXPECT_EQ(widthOf("Hotel", body), width);
}

TEST(UIFontTests, AddsAndRemovesTraits)
{
    const UIFontDescriptor medium = UIFont::systemFont(13, UIFontWeight::Medium).fontDescriptor();
    EXPECT_EQ(medium.symbolicTraits(), 0u);
    EXPECT_EQ(medium.withSymbolicTraits(0), medium);
    const UIFont boldItalic(medium.withSymbolicTraits(UIFontTraitBold | UIFontTraitItalic).value());
    EXPECT_EQ(boldItalic.fontDescriptor().symbolicTraits(), 3u);
    EXPECT_EQ(boldItalic.pointSize(), 13);
    EXPECT_GT(widthOf("Hotel", boldItalic), widthOf("Hotel", UIFont(medium)));
    EXPECT_EQ(boldItalic.fontDescriptor().withSymbolicTraits(UIFontTraitItalic),
              UIFont::italicSystemFont(13).fontDescriptor());
}

TEST(UIFontTests, IconFontsDrawCodePointsAndNames)
{
    EXPECT_FALSE(UIFont::fontWithName("test-icons", 20));
    EXPECT_FALSE(UIFont::registerFile("/nowhere.ttf"));
    ASSERT_TRUE(registerIconFont());
    const UIFont icons = UIFont::fontWithName("test-icons", 20).value();
    EXPECT_EQ(UIFont::fontWithName("Test Icons", 20)->familyName(), icons.familyName());
    EXPECT_EQ(icons.lineHeight(), 20);
    EXPECT_FALSE(icons.fontDescriptor().withSymbolicTraits(UIFontTraitItalic));

    // The code point belongs to a Korean letter, which other fonts have too.
    EXPECT_NEAR(widthOf(QString(QChar(u'\uB002')), icons), 16, 0.01);
    EXPECT_NEAR(widthOf(u"\uB002\u2060\uB002\u2060"_qs, icons), 32, 0.01);
    EXPECT_NEAR(widthOf("ricon-heart", icons), 20, 0.01);

    AttributedString mixed("3 ");
    mixed.append({"ricon-heart", {.font = icons}});
    EXPECT_NEAR(TextLayout(mixed, UIFont()).size().width(), widthOf("3 |", UIFont()) - widthOf("|", UIFont()) + 20,
                0.1);
    mixed.append(AttributedString(TextAttachment()));
    EXPECT_EQ(spokenText(mixed), "3");
}

TEST(UIFontTests, UsesCharacterVariantsOfNewLanguage)
{
    for (const auto &[language, family] :
         {std::pair("en", "Noto Sans CJK SC"), std::pair("ja", "Noto Sans CJK JP"),
          std::pair("zh-Hant", "Noto Sans CJK TC"), std::pair("en", "Noto Sans CJK SC")}) {
        FontBook::setLanguage(language);
        QTextLayout layout(u"直"_qs, FontBook::qtFont(UIFont()));
        layout.beginLayout();
        layout.createLine();
        layout.endLayout();
        EXPECT_EQ(layout.glyphRuns().value(0).rawFont().familyName(), family) << language;
    }
}
