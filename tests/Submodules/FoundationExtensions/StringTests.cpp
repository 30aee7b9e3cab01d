/*
 * Tests text helpers for filling placeholders, decoding query strings, cleaning up white space and
 * folding names into a form for searching. Most tests are tables of input and expected output,
 * where a row stands for one rule or edge case.
 */
#include "FoundationExtensions/SSFormat.h"
#include "FoundationExtensions/StringUtilities.h"

#include <gtest/gtest.h>

TEST(StringTests, SubstitutesNumberedPlaceholders)
{
    struct Case
    {
        const char *format;
        QVariantList arguments;
        const char *filled;
    };
    // Arguments go to the distinct placeholder numbers in ascending order, so gaps close up: with
    // $1 and $3, "c" fills both uses of $3. The unknown conversion in $1x prints null and takes no
    // argument, which leaves "a" for $2@. A dollar amount such as "$5 off" has no conversion
    // letter and stays as it is.
    const Case cases[] = {
        {"$2@ loves $1@", {"A", "B"}, "B loves A"},
        {"$1d nights from $2f, $1d!", {3, 120.5}, "3 nights from 120.50, 3!"},
        {"$1x $2@", {"a"}, "null a"},
        {"$1@ $3@ $3@", {"a", "c"}, "a c c"},
        {"$1@ and $2@", {"$2@ %s", "b$1@"}, "$2@ %s and b$1@"}, // substituted values aren't scanned again
        {"$5 off, $1@ pays $100", {"Ada"}, "$5 off, Ada pays $100"},
        {"$1@", {}, ""},
        {"$1@ km", {2.5}, "2.5 km"},
        {"100 %", {}, "100 %"},
        {"%@ km, %.1f, %d", {"A %@", 8.24, 3}, "A %@ km, 8.2, 3"},
        {"%.1f km", {"1,25"}, "1,25 km"},
        {"%2$@ %1$ld%%", {7, "b"}, "b 7%"},
        {"%s %n %*d %99$@ 50% de %", {1, 2}, "%s %n %*d %99$@ 50% de %"}, // printf conversions are unsupported
        {"", {"a"}, ""},
    };
    for (const Case &one : cases)
        EXPECT_EQ(stringWithSSFormat(one.format, one.arguments).toStdString(), one.filled) << one.format;
}

TEST(StringTests, JoinsHebrewPrefixesWithHebrewNames)
{
    // The hyphen after a Hebrew prefix disappears before a Hebrew name but stays before Latin
    // letters and digits.
    EXPECT_EQ(stringWithSSFormat("$2d לילות ב-$1@", {"חיפה", 3}), "3 לילות בחיפה");
    EXPECT_EQ(stringWithSSFormat("$2d לילות ב-$1@", {"Delft", 3}), "3 לילות ב-Delft");
    EXPECT_EQ(stringWithSSFormat("מ-$1@ עד $2@", {"14:00", "18:00"}), "מ-14:00 עד 18:00");
    // A Latin prefix keeps its hyphen even when the name is Hebrew.
    EXPECT_EQ(stringWithSSFormat("Tel-$1@", {"חיפה"}), "Tel-חיפה");
}

TEST(StringTests, SplitsQueryParametersAtFirstEqualsSign)
{
    // "b" has no equals sign and is left out, and the later "a" wins. "d" is missing altogether
    // because its last value, %FF, isn't valid UTF-8. Decoding comes after splitting, so the %26
    // in "next" doesn't start another parameter, and a plus sign stays a plus.
    const QMap<QString, QString> expected{{"a", "2"}, {"c", "x y+z"}, {"next", "/list?id=7&m"}, {"empty", ""}};
    EXPECT_EQ(parsedURLParams("a=1&b&c=x%20y+z&a=2&next=/list?id=7%26m&d=1&d=%FF&empty="), expected);
    EXPECT_EQ(stringURLDecode("caf%C3%A9"), "café");
    // A cut-off escape, like the lone UTF-8 lead byte below, makes the whole result nullopt
    // instead of partly decoded text.
    EXPECT_EQ(stringURLDecode("100%"), std::nullopt);
    EXPECT_EQ(stringURLDecode("%C3"), std::nullopt);
}

TEST(StringTests, NormalizesWhiteSpaceAndRecognizesDigits)
{
    // Tabs, no-break spaces and wide spaces are trimmed, but a line break isn't, and it protects
    // the space behind it.
    EXPECT_EQ(trim(" \t\u00A0\n a b \u2003"), "\n a b");
    EXPECT_EQ(trim("  "), "");
    // A run of white space, line breaks included, shrinks to one space; the one at the end is
    // kept.
    EXPECT_EQ(stringByRemovingDoubleSpaces("a\tb \n  c "), "a b c ");
    EXPECT_EQ(stringByRemovingNonDigits("+44 (0)20"), "44020");
    // The empty string passes, so a caller that needs a digit has to check for emptiness itself.
    // Digits of other scripts count as well.
    EXPECT_TRUE(isInteger(""));
    EXPECT_TRUE(isInteger("٤٢"));
    EXPECT_FALSE(isInteger("12a"));
}

TEST(StringTests, FoldsNamesToWhatIsTypedForThem)
{
    // Accents go and ligatures spread to two letters. Apostrophes, full stops and invisible
    // characters vanish without a gap, whereas hyphens and dashes separate words with a single
    // space.
    const std::pair<const char *, const char *> cases[] = {
        {"Crème", "creme"},
        {"WEISSES Rössl", "weisses rossl"},
        {"Weißes RÖSSL", "weisses rossl"},
        {"Tromsø", "tromso"},
        {"ŁÓDŹ", "lodz"},
        {"İstanbul Kadıköy", "istanbul kadikoy"},
        {"Đà Nẵng", "da nang"},
        {"Skælskør", "skaelskor"},
        {"Barœul", "baroeul"},
        {"Þórshöfn", "thorshofn"},
        {"Garðabær", "gardabaer"},
        {"Ħamrun", "hamrun"},
        {"Xi’an", "xian"},
        {"Xi'an", "xian"},
        {"St. Louis", "st louis"},
        {"Beau-Séjour", "beau sejour"},
        {" Zenata – Messali ", "zenata messali"},
        {"ז׳ניירו", "זניירו"},
        {"\u2068Frank\u00ADfurt\u2069", "frankfurt"},
        {"東京", "東京"},
        {"", ""},
    };
    for (const auto &[name, typed] : cases)
        EXPECT_EQ(folded(name).toStdString(), typed) << name;
    EXPECT_NE(folded("Rose"), folded("Rossl"));
    // One entry per word start, each running to the end of the name. The apostrophe also starts a
    // word, so "isle" can be found although the full form joins it to the "l".
    EXPECT_EQ(foldedFromEachWord("L'Isle-sur-Tarn"),
              QStringList({"lisle sur tarn", "isle sur tarn", "sur tarn", "tarn"}));
    // An empty name still gives one entry, not an empty list.
    EXPECT_EQ(foldedFromEachWord(""), QStringList({""}));
}
