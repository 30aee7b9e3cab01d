/*
 * Checks the country, currency and language codes: how they are normalized, what they know about a
 * language, where their names come from, and how they pass through dictionaries and field tables.
 * An invalid code is an empty object that tests as false. Names are looked up through the
 * LetterCodeNames object plugged in for the process.
 */
#include "Core/Support/CountryCode.h"
#include "Core/Support/CurrencyCode.h"
#include "Core/Support/LanguageCode.h"
#include "Core/Support/LetterCodeNames.h"

#include <gtest/gtest.h>

TEST(LetterCodeTests, RejectsInvalidCodes)
{
    EXPECT_EQ(CountryCode("DE").code(), "de");
    EXPECT_EQ(CurrencyCode("eur").code(), "EUR");
    // XT is a special code that stands for zh-tw, whatever its case here.
    EXPECT_EQ(LanguageCode("XT").code(), "zh-tw");
    EXPECT_FALSE(CountryCode("deu"));
    EXPECT_FALSE(CountryCode(""));
    EXPECT_FALSE(CurrencyCode("EURO"));
    // Codes of different types compare equal if their letters are the same.
    EXPECT_EQ(CountryCode("de"), LanguageCode("de"));

    CountryCode saved;
    // Decoding keeps the stored letters, so DE stays in upper case although the constructor would
    // make it de.
    saved.decodeFromDictionary({{"code_", "DE"}});
    EXPECT_EQ(saved.code(), "DE");
    EXPECT_EQ(saved.encodeToDictionary(), (QVariantMap{{"code_", "DE"}}));
}

TEST(LetterCodeTests, ReportsLanguageTraits)
{
    struct Case
    {
        const char *code;
        bool isCJK, isFamilyNameFirst, isNonLatin, isAlphabetic, isRTL;
    };
    // The traits are independent of each other: Korean is CJK and alphabetic, Hungarian puts the
    // family name first without being CJK, and Hebrew is neither Latin nor alphabetic here.
    const Case cases[] = {
        {"zh-tw", true, true, true, false, false}, {"ko-kr", true, false, false, true, false},
        {"th", false, false, true, true, false},   {"he", false, false, true, false, true},
        {"hu", false, true, false, true, false},   {"en-us", false, false, false, true, false},
    };
    for (const Case &one : cases) {
        const LanguageCode language(one.code);
        EXPECT_EQ(language.isCJK(), one.isCJK) << one.code;
        EXPECT_EQ(language.isFamilyNameFirst(), one.isFamilyNameFirst) << one.code;
        EXPECT_EQ(language.isNonLatin(), one.isNonLatin) << one.code;
        EXPECT_EQ(language.isAlphabetic(), one.isAlphabetic) << one.code;
        EXPECT_EQ(language.isRTLLanguage(), one.isRTL) << one.code;
    }
    EXPECT_TRUE(LanguageCode("pt-br").isEqualIgnoringDialects(LanguageCode("pt")));
    EXPECT_NE(LanguageCode("pt-br"), LanguageCode("pt"));
    EXPECT_EQ(LanguageCode::languageNames().size(), 42u);
}

TEST(LetterCodeTests, NamesComeFromTheServerOrTheTranslations)
{
    // Knows a single country and a single currency. An unknown country gives an empty string and
    // an unknown tag comes back unchanged.
    struct Names : LetterCodeNames
    {
        QString countryName(const QString &code) const override { return code == "de" ? "Allemagne" : ""; }
        QString countryCode(const QString &name) const override { return name == "Allemagne" ? "de" : ""; }
        QString translation(const QString &tag) const override { return tag == "eur" ? "euro" : tag; }
    };
    LetterCodeNames::plugIn(std::make_shared<Names>());
    EXPECT_EQ(CountryCode::withName("Allemagne"), CountryCode("de"));
    EXPECT_FALSE(CountryCode::withName("Atlantis"));
    EXPECT_EQ(CountryCode("de").name(), "Allemagne");
    CurrencyCode euro("EUR");
    // The translation is found under the lower-case tag eur, while the name shows the code in
    // upper case.
    EXPECT_EQ(euro.name(), "euro (EUR)");
    // A name from the server takes precedence over the translation.
    euro.setRemoteName("Euro");
    EXPECT_EQ(euro.name(), "Euro (EUR)");
}

TEST(LetterCodeTests, SerializesAsStringInFieldTable)
{
    struct Stay : Object
    {
        const Fields &fields() const override
        {
            // Extends the fields of the base class; the table is static, so it is built once for
            // all objects.
            static const Fields table = Object::fields().with({field("currency", &Stay::currency)});
            return table;
        }
        CurrencyCode currency{"USD"};
    };
    Stay stay;
    EXPECT_EQ(stay.value("currency"), QVariant("USD"));
    // The string goes through the normalization of the code, so chf is stored as CHF.
    EXPECT_TRUE(stay.setValue("currency", "chf"));
    EXPECT_EQ(stay.currency, CurrencyCode("CHF"));
    // An empty value is accepted and clears the code, rather than being refused as invalid.
    EXPECT_TRUE(stay.setValue("currency", QVariant()));
    EXPECT_FALSE(stay.currency);
}
