/*
 * Checks how amounts are written in each language and how they are converted into the currency the
 * user reads prices in. The fixture plugs a new application double into the services; speak() then
 * picks the language, and readPricesIn() the display currency with its rates. Both settings reach
 * the formatting functions through shared state rather than arguments, so the order of statements
 * in a test matters.
 */
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/CurrencyServerDouble.h"
#include "Core/Localization/PlainText.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/ApplicationDouble.h"

#include <gtest/gtest.h>

class PriceTests : public testing::Test
{
protected:
    // Members are initialised before this body runs, so the double declared further down already
    // exists.
    PriceTests() { ApplicationServices::plugIn(application); }

    static void speak(const char *language) { ResvanaI18N::setCurrentLanguageCode(LanguageCode(language)); }

    const CurrencyCode eur{"EUR"}, usd{"USD"}, gbp{"GBP"}, cny{"CNY"}, jpy{"JPY"}, none;
    const std::shared_ptr<ApplicationDouble> application = std::make_shared<ApplicationDouble>();
};

TEST_F(PriceTests, FormatsPricesByLanguage)
{
    // The euro column asks for no decimals, and 1234.5 goes to the even 1,234. The yen column asks
    // for two but expects none. Spanish leaves numbers of four digits ungrouped.
    const struct
    {
        const char *language, *euros, *dollars, *yen;
    } cases[] = {
        {"en", "€1,234", "US$1,234.50", "JP¥1,234"}, {"en-us", "€1,234", "$1,234.50", "¥1,234"},
        {"de", "1.234 €", "1.234,50 $", "1.234 ¥"},  {"fr", "1 234 €", "1 234,50 $US", "1 234 JPY"},
        {"es", "1234 €", "1234,50 US$", "1234 JPY"}, {"ja", "€1,234", "$1,234.50", "￥1,234"},
        {"zh", "€1,234", "US$1,234.50", "JP¥1,234"}, {"zh-tw", "€1,234", "US$1,234.50", "¥1,234"},
        {"he", "1,234 €", "1,234.50 $", "1,234 ¥"},  {"ar", "€1,234", "US$1,234.50", "JP¥1,234"},
    };
    for (const auto &expected : cases) {
        speak(expected.language);
        EXPECT_EQ(plain(formatPriceWithDigits(eur, 0, 1234.5)), expected.euros) << expected.language;
        EXPECT_EQ(plain(formatPriceWithDigits(usd, 2, 1234.5)), expected.dollars) << expected.language;
        EXPECT_EQ(plain(formatPriceWithDigits(jpy, 2, 1234.4)), expected.yen) << expected.language;
    }
}

TEST_F(PriceTests, ShowsOnlyNeededDecimals)
{
    // Halves go to the even neighbour: 12.5 gives 12, 13.5 gives 14 and 0.125 gives 0.12. A whole
    // amount loses its decimals, while 12.5 is filled up to 12.50. CZK and KRW are written in
    // whole units even when two digits are asked for. -0.3 becomes 0 without a minus sign, and an
    // empty code leaves the bare number.
    const struct
    {
        const char *currency;
        int digits;
        double amount;
        const char *price;
    } cases[] = {
        {"EUR", 2, 12, "€12"},         {"EUR", 2, 12.5, "€12.50"},  {"EUR", 2, 0.125, "€0.12"},
        {"EUR", 0, 12.5, "€12"},       {"EUR", 0, 13.5, "€14"},     {"EUR", 0, -0.3, "€0"},
        {"EUR", 0, -20, "-€20"},       {"CZK", 2, 99.9, "CZK 100"}, {"KRW", 2, 1500.5, "₩1,500"},
        {"KWD", 3, 1.25, "KWD 1.250"}, {"", 0, 80, "80"},
    };
    for (const auto &expected : cases)
        EXPECT_EQ(plain(formatPriceWithDigits(CurrencyCode(expected.currency), expected.digits, expected.amount)),
                  expected.price);
}

TEST_F(PriceTests, ConvertsWhenRateIsAvailable)
{
    // A rate is the amount of that currency per dollar, so 90 euros make 90 / 0.9 = 100 dollars.
    readPricesIn(usd, {{eur, 0.9}, {gbp, 0}, {jpy, -3}});
    EXPECT_EQ(formatPriceConverted(eur, 90), "US$100");
    EXPECT_EQ(formatPriceWithConversion(eur, 90), "€90 (US$100)");
    EXPECT_EQ(formatPriceWithConversionReversed(eur, 90), "US$100 (€90)");
    EXPECT_EQ(formatPriceConverted(usd, 90), "US$90");
    EXPECT_EQ(formatPriceWithConversion(usd, 90), "US$90");
    // The amount passed in is already converted: 2 * 100 is shown as dollars and not divided by
    // the rate again.
    EXPECT_EQ(formatPriceInDisplayCurrency(eur, 2 * convertToUserCurrency(eur, 90)), "US$200");
    // A rate of 0, a negative rate and a missing rate are treated alike: the amount stays in its
    // own currency, with no second price in brackets.
    for (const CurrencyCode &withoutRate : {gbp, jpy, CurrencyCode("THB")}) {
        const QString price = formatPriceWithDigits(withoutRate, 0, 90);
        EXPECT_EQ(formatPriceConverted(withoutRate, 90), price);
        EXPECT_EQ(formatPriceWithConversion(withoutRate, 90), price);
        EXPECT_EQ(formatPriceInDisplayCurrency(withoutRate, convertToUserCurrency(withoutRate, 90)), price);
    }

    // The euro rate is still loaded, but this setting turns conversion off, so the amount comes
    // back unchanged.
    CurrencyManager::instance()->setUseHotelCurrency(true);
    EXPECT_EQ(formatPriceConverted(eur, 90), "€90");
    EXPECT_EQ(formatPriceWithConversion(eur, 90), "€90");
    EXPECT_EQ(convertToUserCurrency(eur, 90), 90);

    // The rates are still relative to the dollar.
    CurrencyManager::instance()->setUseHotelCurrency(false);
    CurrencyManager::instance()->setCurrency(eur);
    EXPECT_EQ(formatPriceConverted(usd, 100), "€90");
}

TEST_F(PriceTests, ShowsYuanByNameInChinese)
{
    // 100 euros make 100 / 0.125 = 800 yuan. Outside Chinese the price says CN¥, although the
    // symbol asked for alone is ¥.
    readPricesIn(cny, {{eur, 0.125}});
    EXPECT_EQ(formatPriceConverted(eur, 100), "CN¥800");
    EXPECT_EQ(currencySymbolForCode(cny), "¥");
    speak("zh");
    EXPECT_EQ(formatPriceConverted(eur, 1000), "8,000元");
    EXPECT_EQ(formatPriceWithDigits(eur, 0, 100), "€100");
    EXPECT_EQ(currencySymbolForCode(cny), "元");
}

TEST_F(PriceTests, DisambiguatesDollarSymbols)
{
    // The bare dollar sign for USD needs the US as network country too: the same language from
    // Germany gives US$. CHF and TWD come back as their codes.
    const struct
    {
        const char *language, *country, *currency, *symbol;
    } cases[] = {
        {"en-us", "us", "USD", "$"},   {"en-us", "de", "USD", "US$"}, {"en-us", "us", "EUR", "€"},
        {"en-us", "us", "CHF", "CHF"}, {"zh-tw", "tw", "TWD", "TWD"}, {"ar", "eg", "GBP", "£"},
        {"en", "de", "", "$"},
    };
    for (const auto &expected : cases) {
        speak(expected.language);
        application->ipCountry = CountryCode(expected.country);
        EXPECT_EQ(currencySymbolForCode(CurrencyCode(expected.currency)), expected.symbol);
    }
}
