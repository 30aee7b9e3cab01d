/*
 * Runs one test in both variants of an experiment: variant 1 also recognises the wifi name, so
 * four benefits are listed instead of three.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebieTypes.h"
#include "Core/Tracking/AnalyticsSink.h"
#include "Core/Tracking/ExperimentVariant.h"

#include <gtest/gtest.h>

using FreebiesTests = testing::TestWithParam<int>;

TEST_P(FreebiesTests, ListsSupportedBenefitsInOrderAndReportsOthers)
{
    using enum LumaroBenefit;
    // The variant must be in place before the names are converted and listed.
    const ExperimentVariant variant("lumaro_freebies_normalization", GetParam());
    Hotel hotel;
    hotel.isLumaroDeal = true;
    hotel.lumaroFreebies = lumaroFreebiesFromArray(
        {"b_lumaro_perks_widget_drink", "b_lumaro_perks_widget_wifi", "sauna", "b_ext_deals_lumaro_freebie_cta"});
    const auto expected = GetParam() ? std::vector{Discount, WelcomeDrink, WiFi, LateCheckout}
                                     : std::vector{Discount, WelcomeDrink, LateCheckout};
    EXPECT_EQ(benefitTypes(hotel), expected);
    // Names that are not recognised are reported: wifi and sauna in variant 0, only sauna in
    // variant 1.
    EXPECT_EQ(AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Event).size(), GetParam() ? 1u : 2u);
}

INSTANTIATE_TEST_SUITE_P(EachVariant, FreebiesTests, testing::Values(0, 1));
