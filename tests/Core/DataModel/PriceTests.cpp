/*
 * Checks how a price sums its extra charges and how a charge survives being saved to a map and
 * read back. Charges are parsed from answer maps by the helper, so the tests cover key names and
 * conversions as well as arithmetic.
 */
#include "Core/DataModel/Answers/RZJSONRoomBlockIncrementalPrice.h"
#include "Core/DataModel/Price.h"

#include <gtest/gtest.h>

static PriceExtraCharge charge(const QVariantMap &answer)
{
    return PriceExtraCharge(*RZJSONWrapper::fromJSON<RZJSONRoomBlockExtraCharge>(answer));
}

TEST(PriceTests, ExcludedChargesComeOnTop)
{
    Price price{100, CurrencyCode("EUR")};
    EXPECT_TRUE(price.isAllIncluded());
    price.addExtraCharge(charge({{"name", "VAT"}, {"amount", 10}, {"inclusion", "included"}}));
    price.addExtraCharge(charge({{"name", "City tax"}, {"amount", 5}, {"inclusion", "excluded"}}));
    // Adding an equal charge again has no effect: the list stays at two, and the full price is 100
    // + 5 = 105 rather than 110. The included VAT of 10 is already part of the 100.
    price.addExtraCharge(price.extraCharges[1]);
    EXPECT_EQ(price.extraCharges.size(), 2);
    EXPECT_EQ(price.fullPrice(), 105);
    EXPECT_FALSE(price.isAllIncluded());
}

TEST(PriceTests, ChargesAreSavedAndRestored)
{
    // The lower-case currency code comes back as EUR when saved. A nonmandatory charge is saved
    // with excluded set to false, since that flag is true for excluded charges alone.
    const PriceExtraCharge tax = charge({{"name", "City tax"}, {"type", "CITY_TAX"}, {"charge_price_mode", 4},
                                         {"charge_amount", 2.5}, {"amount", 15}, {"currency", "eur"},
                                         {"inclusion", "nonmandatory"}});
    EXPECT_EQ(tax.priceMode, PriceExtraCharge::PriceMode::PerPersonPerNight);
    const QVariantMap saved = tax.encodeToDictionary();
    EXPECT_EQ(saved, (QVariantMap{{"name", "City tax"}, {"type", "CITY_TAX"}, {"charge_price_mode", 4},
                                  {"charge_amount", 2.5}, {"amount", 15.0}, {"currency", "EUR"}, {"excluded", false},
                                  {"inclusion", "nonmandatory"}}));
    EXPECT_EQ(PriceExtraCharge::priceExtraChargeFromDictionary(saved), tax);
    // An empty map is accepted and gives a default charge, so callers need no check beforehand.
    EXPECT_EQ(PriceExtraCharge::priceExtraChargeFromDictionary({}), PriceExtraCharge());
    EXPECT_EQ(PriceExtraCharge::inclusionFromString("sometimes"), PriceExtraCharge::Inclusion::Unknown);
    // What was saved counts as it was.
    EXPECT_FALSE(PriceExtraCharge::priceExtraChargeFromDictionary({{"inclusion", "excluded"}}).isExcluded);
}
