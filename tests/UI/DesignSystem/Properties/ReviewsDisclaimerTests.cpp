/*
 * Checks how a list of disclaimer entries becomes one styled text.
 */
#include "UI/DesignSystem/Properties/ReviewsDisclaimer.h"

#include "UI/DesignSystem/ResvanaFonts.h"

#include <gtest/gtest.h>

TEST(ReviewsDisclaimerTests, PlaceholdersAreReplacedOrRemoved)
{
    const AttributedString text = reviewsFrom_ReviewsDisclaimer(
        {QVariantMap{{"title", 2}, {"value", "Reviews on {b_companyname}"}},
         QVariantMap{{"value", "{start_bold}Be fair{end_bold}{one}{another} and {kind"}}, "none"});
    // Unknown placeholders vanish, the unclosed "{kind" stays, and even the entry that isn't a map
    // adds its two line breaks.
    EXPECT_EQ(text.string(), "Reviews on Resvana\n\nBe fair and {kind\n\n\n\n");
    EXPECT_EQ(text.attributesAt(0).font, resvanaTitleLight());
    EXPECT_EQ(text.attributesAt(20).font, resvanaBodyMedium());
    EXPECT_EQ(text.attributesAt(30).font, resvanaBodyLight());
}
