/*
 * Checks the builder that assembles styled text piece by piece, and the measuring of such text.
 * Paragraph settings act on the paragraph being written, so the order of setters, texts and
 * separators decides what they reach.
 */
#include "UI/DesignSystem/Text/RZAttributedStringBuilder.h"
#include "UI/DesignSystem/Text/TextMeasurement.h"

#include <gtest/gtest.h>

static TextAlignment alignmentAt(const RZAttributedStringBuilder &builder, const QString &word)
{
    // Finds the first occurrence, so "one" means the first line and not "still one". The word must
    // occur and have a paragraph style.
    const AttributedString &text = builder.attributedString();
    return text.attributesAt(text.string().indexOf(word)).paragraphStyle->alignment;
}

TEST(AttributedStringBuilderTests, ParagraphsKeepTheirOwnAttributes)
{
    RZAttributedStringBuilder builder;
    builder.appendString("one");
    // Set after "one" but still applies to it, and also to the text after the line separator,
    // which doesn't end the paragraph.
    builder.setTextAlignment(TextAlignment::Center);
    builder.appendLineSeparator();
    builder.appendString("still one");
    builder.appendParagraphSeparator();
    builder.setTextAlignment(TextAlignment::Right);
    builder.appendString("two\nthree");
    // The line break inside "two\nthree" does start a new paragraph, so only "three" is justified.
    builder.setTextAlignment(TextAlignment::Justified);
    EXPECT_EQ(alignmentAt(builder, "one"), TextAlignment::Center);
    EXPECT_EQ(alignmentAt(builder, "still"), TextAlignment::Center);
    EXPECT_EQ(alignmentAt(builder, "two"), TextAlignment::Right);
    EXPECT_EQ(alignmentAt(builder, "three"), TextAlignment::Justified);

    builder.clearText();
    builder.appendString("new");
    builder.setTextAlignment(TextAlignment::Left);
    EXPECT_EQ(alignmentAt(builder, "new"), TextAlignment::Left);
}

TEST(AttributedStringBuilderTests, RelativeLineHeightFollowsTheFont)
{
    RZAttributedStringBuilder builder;
    builder.setFont(UIFont::systemFont(10));
    builder.setRelativeLineHeight(1.5);
    // The part of the line height above 1 becomes spacing: 10 * 0.5 = 5, and 20 * 0.5 = 10 once
    // the font has changed.
    EXPECT_EQ(builder.absoluteLineSpacing(), 5);
    AttributedString bold("bold", {.font = UIFont::boldSystemFont(12)});
    builder.setTextColor(Qt::red);
    // Attributes of the appended text win. The builder adds only what is missing, here the colour,
    // and keeps its own font.
    builder.appendAttributedString(bold);
    EXPECT_EQ(builder.attributedString().attributesAt(0).color, QColor(Qt::red));
    EXPECT_EQ(builder.attributedString().attributesAt(0).font, UIFont::boldSystemFont(12));
    EXPECT_EQ(builder.font(), UIFont::systemFont(10));
    builder.setFont(UIFont::systemFont(20));
    EXPECT_EQ(builder.absoluteLineSpacing(), 10);
    EXPECT_EQ(builder.relativeLineHeight(), 1.5);
}

TEST(TextMeasurementTests, CountsTheLinesThatFit)
{
    const AttributedString text("one\ntwo\nthree", {.font = UIFont::systemFont(20)});
    const QSizeF whole = sizeConstrainedToSize(text, {300, 300});
    EXPECT_EQ(whole.width(), std::ceil(whole.width()));
    // 0.7 of three lines is room for 2.1, so two whole lines are counted.
    EXPECT_EQ(sizeConstrainedToSize(text, {300, whole.height() * 0.7}).height(), whole.height() / 3 * 2);
    EXPECT_EQ(sizeConstrainedToSize({}, {300, 300}), QSizeF(0, 0));
}
