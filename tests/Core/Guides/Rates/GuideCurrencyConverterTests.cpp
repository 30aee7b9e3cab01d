/*
 * Checks the two-sided currency converter of a guide, where typing an amount on one side updates
 * the other. The fixture sets the user's currency to the euro and stores made-up rates, and each
 * guide supplies its local currency for the other side. Amounts are read and written by the rules
 * of the current language, kept exactly behind the shown text, and currency choices are remembered
 * for each city.
 */
#include "Core/Guides/Rates/GuideCurrencyConverter.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/PlainText.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/Storage/KeyValueStorage.h"

#include <gtest/gtest.h>

class GuideCurrencyConverterTests : public testing::Test
{
protected:
    GuideCurrencyConverterTests()
    {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
        CurrencyManager::instance()->setCurrency(CurrencyCode("EUR"));
        CurrencyManager::instance()->setUseHotelCurrency(false);
        // A rate is the worth of one unit in a common measure, so an amount is multiplied by its
        // own rate and divided by the other: €10 × 1 / 4 = US$2.5.
        storeRates({{"EUR", 1.0}, {"USD", 4.0}, {"GBP", 3.0}, {"XXX", 0.0}});
    }

    static void storeRates(const std::map<QString, double> &rates)
    {
        QVariantList records;
        for (const auto &[currency, rate] : rates)
            records += QVariantMap{{"currency", currency}, {"rate", rate}};
        // Replaces the whole list of rates, so an empty map leaves none.
        KeyValueStorage::defaultStorage().storeObject(records, "kKeyRateInfoList", KeyValueStorageCityGuideDomain);
    }
    static CityGuide guideWithCurrency(const char *currency, qint64 city = 7)
    {
        const QVariantMap record{{"b_city_overview", QVariantMap{{"b_co_local_currency", currency}}}};
        return {{.cityUFI = city}, std::make_shared<GuideContent>(city, record), std::nullopt, nullptr};
    }

    static constexpr auto From = GuideCurrencyConverter::From, To = GuideCurrencyConverter::To;
};

TEST_F(GuideCurrencyConverterTests, ReadsAndWritesAmountsOfEachLanguage)
{
    const struct
    {
        const char *language, *typed, *source, *target;
    } cases[] = {
        {"en", "10", "€10", "US$2.5"},
        {"en", "1,000", "€1,000", "US$250"},
        {"en", "€1,234.56", "€1,234.56", "US$308.64"},
        {"en", "12,50", "€12.5", "US$3.12"},
        {"en", "no number", "€0", "US$0"},
        {"de", "12,50", "12,5 €", "3,12 $"},
        {"de", "12.50", "12,5 €", "3,12 $"},
        {"de", "1.234,56 €", "1.234,56 €", "308,64 $"},
        {"fr", "1 234,56", "1 234,56 €", "308,64 $US"},
        {"es", "1.234,56", "1234,56 €", "308,64 US$"},
        {"ar", "١٢٫٥", "€12.5", "US$3.12"},
        {"he", "12.5", "12.5 €", "3.12 $"},
    };
    for (const auto &[language, typed, source, target] : cases) {
        // The language is set before the converter is made, so that each row starts afresh under
        // its own rules.
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(language));
        GuideCurrencyConverter converter(guideWithCurrency("USD"));
        converter.setText(From, typed);
        EXPECT_EQ(plain(converter.text(From)), source) << language << ' ' << typed;
        EXPECT_EQ(plain(converter.text(To)), target) << language << ' ' << typed;
        // Ending the editing again changes nothing.
        converter.setText(From, converter.text(From));
        EXPECT_EQ(plain(converter.text(To)), target) << language << ' ' << typed;
    }
}

TEST_F(GuideCurrencyConverterTests, KeepsExactAmounts)
{
    GuideCurrencyConverter converter(guideWithCurrency("GBP"));
    // Typing on the second side works backwards: 100 × 3 = 300.
    converter.setText(To, "100");
    EXPECT_EQ(converter.text(From), "€300");
    converter.setText(From, "1000");
    EXPECT_EQ(converter.text(To), "£333.33");
    // The shown £333.33 is rounded. Reading it back as a new amount would give €999.99, so
    // entering the unchanged text must keep the exact value.
    converter.setText(To, converter.text(To));
    EXPECT_EQ(converter.text(From), "€1,000");
    // The first side stays fixed when the second currency changes, and 1000 / 4 = 250.
    converter.setCurrency(To, CurrencyCode("USD"));
    EXPECT_EQ(converter.text(From), "€1,000");
    EXPECT_EQ(converter.text(To), "US$250");
}

TEST_F(GuideCurrencyConverterTests, ConvertsTypedAmountOnceCurrenciesAreChosen)
{
    // The guide's currency equals the user's, so neither side gets a preset.
    GuideCurrencyConverter converter(guideWithCurrency("EUR"));
    EXPECT_FALSE(converter.currency(From));
    EXPECT_FALSE(converter.currency(To));
    converter.setText(To, "20");
    converter.setCurrency(From, CurrencyCode("USD"));
    // One currency is still missing, so the typed text stays as it is and the other side is empty.
    EXPECT_EQ(converter.text(From), "");
    EXPECT_EQ(converter.text(To), "20");
    // Now 20 / 4 = 5 can be worked out from the side that was typed on, and both texts get their
    // symbols.
    converter.setCurrency(To, CurrencyCode("EUR"));
    EXPECT_EQ(converter.text(From), "US$5");
    EXPECT_EQ(converter.text(To), "€20");
}

TEST_F(GuideCurrencyConverterTests, RemembersCurrenciesOfEachCity)
{
    const CityGuide here = guideWithCurrency("USD", 7), there = guideWithCurrency("GBP", 8);
    // The converter is a temporary, so the choice has to outlive it, filed under the city.
    GuideCurrencyConverter(here).setCurrency(From, CurrencyCode("GBP"));
    storeRates({});
    // Typing while there are no rates must not wipe the remembered currencies.
    GuideCurrencyConverter(here).setText(From, "1");
    EXPECT_EQ(GuideCurrencyConverter(here).currency(From).code(), "GBP");
    EXPECT_EQ(GuideCurrencyConverter(here).currency(To).code(), "USD");
    EXPECT_EQ(GuideCurrencyConverter(there).currency(From).code(), "EUR");
}

TEST_F(GuideCurrencyConverterTests, KeepsTextWithoutRate)
{
    // A stored rate of zero counts as no rate: nothing is divided by it, the typed text stays
    // unformatted and the other side is empty.
    GuideCurrencyConverter converter(guideWithCurrency("XXX"));
    EXPECT_EQ(converter.currency(To).code(), "XXX");
    converter.setText(From, "12.34");
    EXPECT_EQ(converter.text(From), "12.34");
    EXPECT_EQ(converter.text(To), "");
}
