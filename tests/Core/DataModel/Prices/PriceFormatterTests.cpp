/*
 * Checks how the formatter chooses between the text sent by the server and its own formatting of
 * the number. The currency codes and flags set on the formatter decide this, and breakdown lines
 * follow the same choice.
 */
#include "Core/DataModel/Prices/RZPriceFormatter.h"
#include "Core/Localization/Currencies/CurrencyManager.h"

#include <gtest/gtest.h>

TEST(PriceFormatterTests, UsesServerTextWithoutCurrency)
{
    RZPriceFormatter formatter;
    EXPECT_EQ(formatter.stringForPrice(12.5), "12.5");
    EXPECT_EQ(formatter.stringForPriceValue({"€ 12.50", 12.5}), "€ 12.50");
    formatter.hotelCurrencyCode = CurrencyCode("EUR");
    EXPECT_EQ(formatter.stringForPriceValue({"€ 13.00", 13}), "€13");
    // There is no number to format here, so the server text is used even though a currency is set.
    EXPECT_EQ(formatter.stringForPriceValue({"€ 13.00", {}}), "€ 13.00");
    // With the hotel currency switched off and no user currency, nothing is left to format in, and
    // the server text returns.
    formatter.includeHotelCurrency = false;
    EXPECT_EQ(formatter.stringForPriceValue({"€ 13.00", 13}), "€ 13.00");
}

TEST(PriceFormatterTests, ShowsOneAmountWhenCurrenciesMatch)
{
    RZPriceFormatter formatter{.userCurrencyCode = CurrencyCode("EUR"), .hotelCurrencyCode = CurrencyCode("EUR")};
    EXPECT_EQ(formatter.stringForPrice(13), "€13");
    EXPECT_FALSE(formatter.shouldDisplayPriceInUserCurrency());
}

TEST(PriceFormatterTests, FormatsOneBreakdownLinePerCharge)
{
    RZPriceBreakdown breakdown;
    // The nonmandatory charge yields no line. The incalculable one keeps its name but loses its
    // amount, although a value of 3 was sent.
    breakdown.charges = {
        {.value = RZPriceValue{"€12", 12}, .name = "VAT", .inclusionType = "included", .valueDescription = "10%"},
        {.name = "Service", .inclusionType = "nonmandatory"},
        {.value = RZPriceValue{"€3", 3}, .name = "City tax", .inclusionType = "excluded", .isIncalculable = true},
    };
    const RZPriceFormatter formatter{.hotelCurrencyCode = CurrencyCode("EUR")};
    EXPECT_EQ(formatter.stringForPriceBreakdown(breakdown), "including €12 (10%) VAT\nexcluding City tax");
    const RZPriceFormatter swiss{.hotelCurrencyCode = CurrencyCode("CHF")};
    // The number 12 is formatted afresh in the hotel currency, without conversion, and the
    // server's euro text is ignored. A no-break space separates code and amount.
    EXPECT_EQ(swiss.stringForCharge(breakdown.charges[0]), "including CHF\u00a012 (10%) VAT");
}
