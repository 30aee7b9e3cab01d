/*
 * Checks the texts that the servers write in a guest's language: the choice of a translation, the
 * joining of sentences, and the form of days, times and prices. Most expectations are literal
 * texts, so invisible marks and no-break spaces count as well.
 */
#include "servers/Methods/Phrases.h"

#include <gtest/gtest.h>

TEST(PhrasesTests, FallsBackFromVariantToLanguageToEnglish)
{
    const QString tag = "notification_type_guides";
    EXPECT_EQ(phrase(tag, "zh"), "旅行指南");
    EXPECT_EQ(phrase(tag, "zh-tw"), "旅遊指南");
    EXPECT_EQ(phrase(tag, "es-mx"), "Guías de viaje");
    // Neither pt-br nor pt has this phrase, which leaves English as the last resort.
    EXPECT_EQ(phrase(tag, "pt-br"), "Travel guides");
    // Here the German text takes the place of the tag, and the capitals of the variant don't
    // matter.
    EXPECT_EQ(translatedPhrase("Reiseführer", "zh-TW"), "旅遊指南");
}

TEST(PhrasesTests, SeparatesSentencesOnlyInLanguagesWithSpaces)
{
    EXPECT_EQ(joinedSentences({"Quiet.", "Cool."}, "en"), "Quiet. Cool.");
    EXPECT_EQ(joinedSentences({"安靜。", "涼爽。"}, "zh-tw"), "安靜。涼爽。");
}

TEST(PhrasesTests, KeepsLatinNamesApartInHebrew)
{
    // The mark U+200F after the Latin name keeps the colon in the right-to-left flow.
    EXPECT_EQ(phrase("guide_minutes_away", "he", {{"place", "Porta del Lago"}, {"minutes", "5"}}),
              "Porta del Lago\u200F: 5 דק׳ הליכה");
    EXPECT_EQ(phrase("link_city_title", "he", {{"city", "חיפה"}}), "מקומות לינה בחיפה");
}

TEST(PhrasesTests, WritesDaysAsInTheApplicationsLanguages)
{
    const QDate day(2027, 1, 6);
    EXPECT_TRUE(phraseForDay(day, "en").endsWith("6 January 2027"));
    EXPECT_TRUE(phraseForDay(day, "en-us").endsWith("January 6, 2027"));
    EXPECT_TRUE(phraseForDay(day, "ar").endsWith("2027"));
}

TEST(PhrasesTests, WritesTimesWithTheLanguagesClock)
{
    const QTime time(14, 0);
    EXPECT_EQ(phraseForTime(time, "de"), "14:00");
    EXPECT_EQ(phraseForTime(time, "ar"), "2:00 م");
    EXPECT_EQ(phraseForTime(time, "zh-tw"), "下午2:00");
}

TEST(PhrasesTests, WritesPricesLikeTheApplication)
{
    EXPECT_EQ(phraseForPercent(10, "en"), "10%");
    EXPECT_EQ(phraseForPercent(10, "de"), "10\u00A0%");
    EXPECT_EQ(phraseForPrice(3, "EUR", "en"), "€3");
    EXPECT_EQ(phraseForPrice(1234.5, "USD", "en"), "US$1,234.50");
    EXPECT_EQ(phraseForPrice(3, "EUR", "ar"), "\u200F€3");
    EXPECT_TRUE(phraseForPrice(3, "EUR", "de").endsWith("€"));
}
