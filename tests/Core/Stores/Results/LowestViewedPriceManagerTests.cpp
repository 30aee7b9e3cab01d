/*
 * Views hotels one after another through the shared price manager and checks which of them it
 * would mark as the cheapest so far. The helper builds a hotel and asks about it, and by asking it
 * also records the visit, so the order of the calls decides their results. What was recorded
 * counts for one search and one user.
 */
#include "Core/Stores/Results/LowestViewedPriceManager.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/CurrencyServerDouble.h"
#include "Core/Support/Identity/AccountSession.h"

#include <gtest/gtest.h>

static bool showsBadgeOnViewing(int id, double price, const RZRoomBlocks &rooms = {})
{
    Hotel hotel;
    hotel.hotel_id = id;
    hotel.cityName = "Lisbon";
    hotel.currencyCode = CurrencyCode("EUR");
    hotel.searchedMinPrice = Price{price, hotel.currencyCode};
    hotel.setRooms(rooms);
    return LowestViewedPriceManager::sharedInstance().shouldPresentLowestPricedViewForHotel(hotel);
}

TEST(LowestViewedPriceManagerTests, MarksCheapestPropertyOnceAnotherWasViewedInSameSearch)
{
    EXPECT_FALSE(showsBadgeOnViewing(1, 100));
    EXPECT_FALSE(showsBadgeOnViewing(9, 0)) << "has no price, so it isn't recorded";
    const auto single = std::make_shared<RZRoomBlock>();
    single->maxPersons = 1;
    EXPECT_FALSE(showsBadgeOnViewing(8, 50, {single})) << "has no room for both adults";
    EXPECT_FALSE(showsBadgeOnViewing(1, 100));
    EXPECT_FALSE(showsBadgeOnViewing(2, 120));
    // Hotel 2 at 120 is now there to compare with, so 100 is the lowest. Had hotel 8 been recorded
    // at 50, this would fail.
    EXPECT_TRUE(showsBadgeOnViewing(1, 100));
    EXPECT_TRUE(showsBadgeOnViewing(3, 90));
    EXPECT_FALSE(showsBadgeOnViewing(1, 100));

    Resvana &stay = *Resvana::currentResvana();
    stay.setCheckin(stay.checkin().addDays(3));
    EXPECT_FALSE(showsBadgeOnViewing(3, 90));
}

TEST(LowestViewedPriceManagerTests, ComparesPricesAfterChangeOfCurrency)
{
    EXPECT_FALSE(showsBadgeOnViewing(1, 100));
    // At 0.006 EUR to the yen, 90 EUR are 15,000 JPY, which looks dearer than a bare 100 unless
    // both prices are in one currency.
    readPricesIn(CurrencyCode("JPY"), {{CurrencyCode("JPY"), 1}, {CurrencyCode("EUR"), 0.006}});
    EXPECT_TRUE(showsBadgeOnViewing(2, 90));
}

TEST(LowestViewedPriceManagerTests, ForgetsWhatFormerUserHasViewed)
{
    AccountSession::begin("token");
    EXPECT_FALSE(showsBadgeOnViewing(1, 100));
    AccountSession::end(AccountSession::End::SignedOut);
    EXPECT_FALSE(showsBadgeOnViewing(2, 90));
}
