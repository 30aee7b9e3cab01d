/*
 * Checks the two readers of marked-up text. RZAttributedStringProvider parses nested elements and
 * entities and stops at the first error, keeping what it has read. The function from TagStyles
 * applies a given table of styles to tagged words and leaves tags without an end as plain text.
 */
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/RZAttributedStringProvider.h"
#include "UI/DesignSystem/Text/TagStyles.h"

#include <gtest/gtest.h>

static AttributedString read(const QString &markup)
{
    return RZAttributedStringProvider::attributedStringForTag(markup, UIFont::systemFont(15));
}

TEST(MarkupTests, ElementsChangeFontColorAndLink)
{
    const AttributedString text =
        read("from <b>90 <i>euros</i></b><br/><font color=\"UIColor.resvanaGreenColor\" size=\"20\">free</font> "
             "<a href=\"https://example.org/a?b=1&amp;c=2\">more</a> &#37; &lt;3");
    EXPECT_EQ(text.string(), "from 90 euros\nfree more % <3");
    const auto at = [&](const QString &word) { return text.attributesAt(text.string().indexOf(word)); };
    EXPECT_EQ(at("from").font->fontDescriptor().symbolicTraits(), 0u);
    EXPECT_EQ(at("90").font->fontDescriptor().symbolicTraits(), unsigned(UIFontTraitBold));
    EXPECT_EQ(at("euros").font->fontDescriptor().symbolicTraits(), unsigned(UIFontTraitBold | UIFontTraitItalic));
    EXPECT_EQ(at("free").color, resvanaGreenColor());
    EXPECT_EQ(at("free").font->pointSize(), 20);
    EXPECT_EQ(at("more").link, "https://example.org/a?b=1&c=2");
    // Text after the closed elements has the base attributes again, so nothing leaks out of them.
    EXPECT_EQ(at("%"), at("from"));
}

TEST(MarkupTests, ParsesNamedAndHexColors)
{
    const struct
    {
        // Eight digits are red, green, blue and opacity, so 80 at the end is 128 of 255. Three
        // digits aren't doubled: "F00" is read as the number 0x000f00. Anything that isn't a known
        // colour sets none.
        QString value;
        std::optional<QColor> color;
    } cases[] = {
        {"#FF000080", colorWithHexColor(0xff0000, 128 / 255.f)},
        {"#F00", colorWithHexColor(0x000f00)},
        {"0896ff", colorWithHexColor(0x0896ff)},
        {"UIColor.whiteColor", QColor(Qt::white)},
        {"UIColor.setHidden", std::nullopt},
        {"green", std::nullopt},
    };
    for (const auto &[value, color] : cases)
        EXPECT_EQ(read("<font color=\"" + value + "\">x</font>").attributesAt(0).color, color) << value.toStdString();
}

TEST(MarkupTests, ParsesMalformedMarkupUpToError)
{
    // A bare ampersand is an error, so the text ends just before it. In the next line the escaped
    // "<" passes and the bare one ends the text.
    EXPECT_EQ(read("one <b>two & three</b>").string(), "one two ");
    EXPECT_EQ(read("one <b>two &lt; 3 < 4</b>").string(), "one two < 3 ");
    // A missing end tag loses nothing, since all text was read before the error.
    EXPECT_EQ(read("one <b>two").string(), "one two");
    EXPECT_EQ(read("").string(), "");
    const QString name = "Bed & \"Breakfast\" <100%> 'Inn'";
    // Escaping must cover quotes, brackets and ampersands for the name to come back unchanged.
    EXPECT_EQ(read("<b>" + RZAttributedStringProvider::escapeString(name) + "</b>").string(), name);
}

TEST(TagStylesTests, AppliesStylesToTaggedWords)
{
    const TextAttributes base{.color = QColor(Qt::gray)}, strong{.font = UIFont::boldSystemFont(12)},
        red{.color = QColor(Qt::red)};
    // The style under the empty name applies to all text. "u" has no style, so its tags just
    // disappear.
    const AttributedString text = attributedStringWithString("x <b>y <red>r</red></b> <u>z</u> <b>open",
                                                             {{"", base}, {"b", strong}, {"red", red}});
    EXPECT_EQ(text.string(), "x y r z <b>open");
    EXPECT_EQ(text.attributesAt(0), base);
    EXPECT_EQ(text.attributesAt(2).font, strong.font);
    // Nested tags add up: the font comes from "b", the colour from the inner "red", which replaces
    // the gray of the base.
    EXPECT_EQ(text.attributesAt(4), (TextAttributes{.font = strong.font, .color = red.color}));
    EXPECT_EQ(text.attributesAt(6), base);
}

// Searched to the end for each of them, this takes minutes.
TEST(TagStylesTests, KeepsThousandsOfTagsWithoutEndTags)
{
    // None of these has an end tag, yet the complete pair after them must still be recognised and
    // its tags removed.
    const QString tags = QString("<b>").repeated(300'000);
    EXPECT_EQ(attributedStringWithString(tags + "<i>x</i>", {}).string(), tags + "x");
}
