/*
 * Checks the small pieces of punctuation that join texts: colons, spaces, brackets, quotation
 * marks and commas. Most follow the current language of the application, which each round sets
 * before it builds a text. The space between sentences and the direction of quotes depend on the
 * texts themselves.
 */
#include "Core/Localization/EnumeratedText.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/ResvanaI18N.h"

#include <gtest/gtest.h>

TEST(LabelTextTests, WritesTheColonOfTheLanguage)
{
    // French puts a no-break space before the colon, so that a line can't start with it. The
    // full-width Chinese colon needs no space after it.
    for (const auto &[language, text] :
         {std::pair("en", "Room 1: Suite"), std::pair("fr", "Room 1\u00a0: Suite"), std::pair("zh", "Room 1：Suite")}) {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(language));
        EXPECT_EQ(labelled("Room 1", "Suite"), text) << language;
    }
}

TEST(LabelTextTests, OmitsTheSpaceBesideFullWidthPunctuation)
{
    EXPECT_EQ(joinedTexts("First.", "Second."), "First. Second.");
    EXPECT_EQ(joinedTexts("第一。", "第二。"), "第一。第二。");
    // One full-width character beside the gap is enough, here the opening bracket of the second
    // text.
    EXPECT_EQ(joinedTexts("1名まで", "（5歳まで）"), "1名まで（5歳まで）");
    EXPECT_EQ(joinedTexts("Only.", {}), "Only.");
}

TEST(LabelTextTests, UsesTheBracketsOfTheLanguage)
{
    for (const auto &[language, text] : {std::pair("en", "Nord (Metro)"), std::pair("ja", "Nord（Metro）")}) {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(language));
        EXPECT_EQ(joinedTexts("Nord", inBrackets("Metro")), text) << language;
    }
}

TEST(LabelTextTests, QuotesInTheStyleOfTheLanguage)
{
    // The no-break spaces belong to the French marks and keep them on the line of the quoted text.
    for (const auto &[language, text] : {std::pair("en", "“a”"), std::pair("de", "„a“"), std::pair("ja", "「a」"),
                                         std::pair("fr", "«\u00a0a\u00a0»")}) {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(language));
        EXPECT_EQ(quotationMarks().join("a"), text) << language;
    }
}

TEST(LabelTextTests, QuotesForeignTextsInTheirOwnDirection)
{
    // Curly quotes aren't mirrored in text that runs from right to left, so they are swapped
    // around an Arabic word in an English application. Guillemets are mirrored when displayed and
    // keep their order.
    for (const auto &[language, text, expected] :
         {std::tuple("en", "Quiet", "“Quiet”"), std::tuple("en", "هادئ", "”هادئ“"),
          std::tuple("ar", "Quiet", "“Quiet”"), std::tuple("ar", "هادئ", "«هادئ»"),
          std::tuple("de", "Ruhig", "„Ruhig“")}) {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(language));
        EXPECT_EQ(quoted(text), expected) << language;
    }
}

TEST(LabelTextTests, SeparatesItemsWithTheCommaOfTheLanguage)
{
    for (const auto &[language, text] : {std::pair("en", "a, b"), std::pair("ar", "a، b"), std::pair("zh", "a、b")}) {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(language));
        EXPECT_EQ(enumeratedText({"a", "b"}), text) << language;
    }
}
