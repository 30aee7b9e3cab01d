/*
 * Checks the short texts for distances and price ranges. Distances become walking minutes when
 * short and kilometres when long, with wording that depends on the style and on whether the text
 * is live. Prices become a repeated currency symbol.
 */
#include "Core/Guides/Places/GuideDistances.h"
#include "Core/Guides/Places/GuidePrices.h"

namespace {

// Each style sets a single flag, so a row shows the effect of that flag alone.
constexpr GuideDistanceStyle own{.toOwnPosition = true}, navigation{.forNavigation = true}, brief{.useShortText = true};

struct DistanceCase
{
    double metres;
    GuideDistanceStyle style;
    const char *text;
};

} // namespace

TEST(GuideDistancesTests, GivesWalkingTimeForShortDistances)
{
    // The minutes fit a pace of 84 m a minute, rounded up: 500 / 84 is 5.95 and gives 6.
    // Kilometres begin at exactly 2000 m, and arrival at the own position means less than 100 m.
    const DistanceCase cases[] = {
        {1, {}, "A minute's walk"},
        {84, {}, "A minute's walk"},
        {86, {}, "2 minutes' walk"},
        {1999, {}, "24 minutes' walk"},
        {2000, {}, "2.0 km away"},
        {99, own, "You have arrived"},
        {100, own, "2 minutes' walk from you"},
        {500, navigation, "6 minutes' walk, 0.5 km away"},
        {60, brief, "1 min"},
        {2500, brief, "2.5 km"},
    };
    for (const auto &[metres, style, text] : cases)
        EXPECT_EQ(textForDistance(metres, style), text) << metres;
}

TEST(GuideDistancesTests, LiveTextCountsEachMinuteThatHasBegun)
{
    // The limits differ from those above: 2000 m still counts as a walk, and 100 m is an arrival
    // when navigating, while 83 m from the own position is not.
    const DistanceCase cases[] = {
        {83, {}, "1 minute's walk"},
        {84.1, {}, "2 minutes' walk"},
        {83, own, "A minute's walk from you"},
        {2000, brief, "24 min"},
        {2001, {}, "2.0 km away"},
        {100, navigation, "You have arrived"},
        {500, navigation, "6 minutes' walk, 0.5 km away"},
    };
    for (const auto &[metres, style, text] : cases)
        EXPECT_EQ(textForLiveDistance(metres, style), text) << metres;
}

TEST(GuidePricesTests, RepeatsShortestKnownSymbol)
{
    const CurrencyCode euro("EUR"), franc("CHF");
    EXPECT_EQ(getCurrencyStringForType(GuidePriceRange::MidRange, euro, false), "€€");
    EXPECT_EQ(getCurrencyStringForType(GuidePriceRange::Pricey, euro, false), "€€€");
    // The last argument decides whether the highest range gets four symbols or shares three.
    EXPECT_EQ(getCurrencyStringForType(GuidePriceRange::Pricey, euro, true), "€€€€");
    EXPECT_EQ(getCurrencyStringForType(GuidePriceRange::Unknown, euro, true), "");
    // One character in all, so the three-letter code is not used as the symbol.
    EXPECT_EQ(getCurrencyStringForType(GuidePriceRange::CheapEat, franc, false).size(), 1);
}
