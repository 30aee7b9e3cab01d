/*
 * Builds one string step by step and checks its text and its runs after each edit. looks() turns
 * the runs into a short picture such as "--|s|bb|rrr" and on the way checks that they cover the
 * text without gaps. A copy takes the later edits, so the original can show that it stayed as it
 * was.
 */
#include "Platform/Text/AttributedString.h"

#include <gtest/gtest.h>

namespace {

const TextAttributes red{.color = QColor(Qt::red)};
const TextAttributes struck{.strikethrough = true};
const TextAttributes redAndStruck{.color = QColor(Qt::red), .strikethrough = true};

// One letter per character: r, s, b for both, - for none; a bar where a new run starts.
std::string looks(const AttributedString &text)
{
    std::string looks;
    qsizetype at = 0;
    for (const auto &[start, length, attributes] : text.runs()) {
        EXPECT_EQ(start, at);
        at += length;
        looks += looks.empty() ? "" : "|";
        looks += std::string(length,
                             attributes == red                    ? 'r'
                                 : attributes == struck           ? 's'
                                 : attributes == redAndStruck     ? 'b'
                                 : attributes == TextAttributes() ? '-'
                                                                  : '?');
    }
    EXPECT_EQ(at, text.length());
    return looks;
}

} // namespace

TEST(AttributedStringTests, MergesEqualRunsAndKeepsDifferentOnes)
{
    AttributedString text("abc");
    EXPECT_FALSE(text.hasAttributes());
    text.append({"def", red});
    text.append({"gh", red});
    EXPECT_EQ(looks(text), "---|rrrrr");

    // The range covers c, d and e: the plain c becomes struck, while the red d and e keep their
    // colour and become both.
    text.addAttributes(2, 3, struck);
    EXPECT_EQ(looks(text), "--|s|bb|rrr");
    EXPECT_EQ(text.attributesAt(3), redAndStruck);
    // Position 8 is the end of the text, one past the last character, and has default attributes.
    EXPECT_EQ(text.attributesAt(8), TextAttributes());

    EXPECT_EQ(looks(text.mid(1, 3)), "-|s|b");
    EXPECT_EQ(text.mid(1, 3).string(), "bcd");
    EXPECT_EQ(text.mid(0, 2), AttributedString("ab"));

    AttributedString other = text;
    // Red XY takes the place of bcde and joins the red fgh behind it, which makes one run of five.
    other.replace(1, 4, {"XY", red});
    EXPECT_EQ(looks(other), "-|rrrrr");
    EXPECT_EQ(other.string(), "aXYfgh");
    EXPECT_EQ(text.string(), "abcdefgh");

    other.changeAttributes(0, 100, [](TextAttributes &attributes) { attributes.color.reset(); });
    EXPECT_EQ(other, AttributedString("aXYfgh"));
    // Ranges that reach past either end are cut to the text, so this empties it.
    other.replace(-3, 100, {});
    EXPECT_EQ(other, AttributedString());
    other.append({"z", struck});
    EXPECT_EQ(looks(other), "s");
}
