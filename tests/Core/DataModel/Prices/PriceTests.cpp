/*
 * Checks price totals, saving and restoring of extra charges, and the sentences that describe a
 * charge. Charges come from response maps through the helper, so the server's numeric price modes
 * and inclusion words are translated on the way. The sentences also depend on the current
 * language, which is shared state: the last test switches it, while the others expect English.
 */
#include "Core/DataModel/Prices/Price.h"
#include "Core/DataModel/Responses/Rooms/RZJSONRoomBlockIncrementalPrice.h"
#include "Core/Localization/ResvanaI18N.h"

#include <gtest/gtest.h>

static PriceExtraCharge chargeIn(const QVariantMap &response)
{
    return PriceExtraCharge(*RZJSONWrapper::fromJSON<RZJSONRoomBlockExtraCharge>(response));
}

TEST(PriceTests, AddsExcludedChargesToFullPrice)
{
    Price price{100, CurrencyCode("EUR")};
    EXPECT_TRUE(price.isAllIncluded());
    price.addExtraCharge(chargeIn({{"name", "VAT"}, {"amount", 10}, {"inclusion", "included"}}));
    price.addExtraCharge(chargeIn({{"name", "City tax"}, {"amount", 5}, {"inclusion", "excluded"}}));
    // The repeated charge is dropped, so the city tax is counted once and the total is 100 + 5 =
    // 105. VAT is left out of the sum because it is included in the base price.
    price.addExtraCharge(price.extraCharges[1]);
    EXPECT_EQ(price.extraCharges.size(), 2);
    EXPECT_EQ(price.fullPrice(), 105);
    EXPECT_FALSE(price.isAllIncluded());
}

TEST(PriceTests, ChargesAreSavedAndRestored)
{
    // Both amounts are kept: charge_amount is the rate of 2.5 per person and night, amount is the
    // resulting 15. Mode 4 has to survive as the same number, since saved maps use the server's
    // numbering.
    const PriceExtraCharge tax = chargeIn({{"name", "City tax"},
                                           {"type", "CITY_TAX"},
                                           {"charge_price_mode", 4},
                                           {"charge_amount", 2.5},
                                           {"amount", 15},
                                           {"currency", "eur"},
                                           {"inclusion", "nonmandatory"}});
    EXPECT_EQ(tax.priceMode, PriceExtraCharge::PriceMode::PerPersonPerNight);
    const QVariantMap saved = tax.encodeToDictionary();
    EXPECT_EQ(saved,
              (QVariantMap{{"name", "City tax"},
                           {"type", "CITY_TAX"},
                           {"charge_price_mode", 4},
                           {"charge_amount", 2.5},
                           {"amount", 15.0},
                           {"currency", "EUR"},
                           {"excluded", false},
                           {"inclusion", "nonmandatory"}}));
    EXPECT_EQ(PriceExtraCharge::priceExtraChargeFromDictionary(saved), tax);
    // Nothing in the map is required; missing keys leave the default values.
    EXPECT_EQ(PriceExtraCharge::priceExtraChargeFromDictionary({}), PriceExtraCharge());
    // An unfamiliar inclusion word maps to Unknown instead of being taken for included or
    // excluded.
    EXPECT_EQ(PriceExtraCharge::inclusionFromString("sometimes"), PriceExtraCharge::Inclusion::Unknown);
    // Saved values are restored unchanged.
    EXPECT_FALSE(PriceExtraCharge::priceExtraChargeFromDictionary({{"inclusion", "excluded"}}).isExcluded);
}

TEST(PriceTests, DescribesChargesByPriceMode)
{
    // Mode 1 is per stay, 4 per person per night and 5 a percentage. A percentage stands in
    // brackets before the name, and those inner brackets go when the whole sentence is bracketed:
    // (12.5%) Tax becomes (including 12.5% Tax). Mode 9 is not known, so the amount is left out
    // because its unit cannot be stated. A zero amount gives an empty text in both forms, without
    // stray brackets.
    const struct
    {
        int mode;
        double amount;
        const char *inclusion, *text, *inBrackets;
    } cases[] = {
        {1, 20, "excluded", "excluding Tax €20 per stay", "(excluding Tax €20 per stay)"},
        {4, 3, "included", "including Tax €3 per person per night", "(including Tax €3 per person per night)"},
        {5, 12.5, "included", "including (12.5%) Tax", "(including 12.5% Tax)"},
        {5, 10, "excluded", "excluding (10%) Tax", "(excluding 10% Tax)"},
        {9, 10, "included", "including Tax", "(including Tax)"},
        {1, 0, "included", "", ""},
    };
    for (const auto &expected : cases) {
        // No total amount is given, which shows that the sentence is built from charge_amount.
        const PriceExtraCharge tax = chargeIn({{"name", "Tax"},
                                               {"charge_price_mode", expected.mode},
                                               {"charge_amount", expected.amount},
                                               {"currency", "EUR"},
                                               {"inclusion", expected.inclusion}});
        EXPECT_EQ(tax.localizedDescription(), expected.text);
        EXPECT_EQ(tax.localizedDescriptionInBrackets(), expected.inBrackets);
    }
}

TEST(PriceTests, NamesUnitOfChargeBesideItsAmount)
{
    // One charge is made before the loop and described in three languages, so its text has to be
    // composed at the time of the call and must not be stored at construction. The amount follows
    // the language too: 3, a no-break space, then the euro sign.
    const PriceExtraCharge tax = chargeIn({{"name", "Tax"},
                                           {"charge_price_mode", 3},
                                           {"charge_amount", 3},
                                           {"currency", "EUR"},
                                           {"inclusion", "excluded"}});
    const struct
    {
        const char *language, *text;
    } cases[] = {
        {"de", "zuzüglich Tax 3\u00a0€ pro Nacht"},
        {"es", "no incluye Tax 3\u00a0€ por noche"},
        {"fr", "hors Tax 3\u00a0€ par nuit"},
    };
    for (const auto &[language, text] : cases) {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(language));
        EXPECT_EQ(tax.localizedDescription(), text);
    }
}
