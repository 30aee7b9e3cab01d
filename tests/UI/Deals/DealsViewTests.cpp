/*
 * Covers the choice of one deal from a set of flags and the view that shows deals as tags. The
 * height is computed by a static function without a view, while the other view tests configure one
 * view twice and read the visible names through the driver.
 */
#include "UI/Deals/DealsView.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

TEST(DealTests, PicksOneDealWithItsOwnDiscount)
{
    // Flash wins over last-minute, and last-minute over smart. The discount must belong to the
    // chosen deal: a smart deal gets 0 although a flash percentage is set. The Lumaro flag alone
    // gives an empty deal.
    const std::pair<DealsProtocol, Deal> cases[] = {
        {{.isFlashDeal = true, .isLastMinuteDeal = true, .flashDealPercentage = 10, .lastMinuteDealPercentage = 40},
         {DealType::Flash, 10}},
        {{.isSmartDeal = true, .isLastMinuteDeal = true, .lastMinuteDealPercentage = 40}, {DealType::LastMinute, 40}},
        {{.isSmartDeal = true, .flashDealPercentage = 10}, {DealType::Smart, 0}},
        {{.isLumaroDeal = true, .flashDealPercentage = 10}, {}},
    };
    for (const auto &[source, deal] : cases)
        EXPECT_EQ(Deal::of(source), deal);
}

TEST(DealsViewTests, WrapsTagsIntoRows)
{
    const std::vector deals{DealType::Lumaro, DealType::Flash, DealType::Flash};
    EXPECT_EQ(DealsView::heightWithDeals(deals, 30, 400), 20);
    // At width 10 the tags stand one per row, with rows of 20 and gaps of 4. The repeated Flash
    // counts once, and a discount of 30 adds its own tag: 3 * 20 + 2 * 4 = 68. Just below 30 that
    // tag is missing, which leaves 2 * 20 + 4 = 44.
    EXPECT_EQ(DealsView::heightWithDeals(deals, 30, 10), 68);
    EXPECT_EQ(DealsView::heightWithDeals(deals, 29.99, 10), 44);
    // No rows gives 0 * 24 - 4, so callers get a negative height for an empty list.
    EXPECT_EQ(DealsView::heightWithDeals({}, 0, 400), -4);
}

TEST(DealsViewTests, ReusedViewShowsNewLanguage)
{
    Driver driver;
    const auto view = std::make_shared<DealsView>();
    driver.open(view);
    const auto namesIn = [&](const char *language) {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(language));
        // The arguments are the same both times, so the view must not skip the update merely
        // because its deals are unchanged.
        view->configure({DealType::Flash}, 0, TextAlignment::Left, 320);
        driver.settle();
        return driver.names();
    };
    EXPECT_NE(namesIn("en"), namesIn("de"));
}

TEST(DealsViewTests, ReusedViewShowsNewDiscount)
{
    Driver driver;
    const auto view = std::make_shared<DealsView>();
    driver.open(view);
    view->configure({DealType::Lumaro, DealType::Flash}, 35, TextAlignment::Left, 320);
    view->configure({DealType::Lumaro, DealType::Flash}, 50, TextAlignment::Left, 320);
    driver.settle();
    // No tag with 35 may remain from the first call. The discount comes first and Lumaro last,
    // although Lumaro was passed first.
    EXPECT_EQ(driver.names(), QStringList({"50% off", "Secret deal", "Lumaro deal"}));
}
