/*
 * Checks when the prices of recent hotels are loaded again: not for an unchanged search, but at
 * once for other guests.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Recents/RecentHotelPrices.h"
#include "Platform/Foundation/Calendar.h"

using RecentHotelPricesTests = ServersUnderTest;

TEST_F(RecentHotelPricesTests, KeepsPricesUntilGuestsChange)
{
    World &world = servers().world();
    RecentHotels hotels;
    for (const WorldProperty *property : world.city(world.atlas().cities().front()).byPopularity()) {
        hotels.push_back(std::make_shared<Hotel>());
        hotels.back()->hotel_id = property->id;
        if (hotels.size() == 10)
            break;
    }
    RecentHotelPrices prices([] {});
    RZSearchOptions search;
    // A check-in that has passed must still lead to prices, as the assertion below needs at least
    // one.
    search.setCheckin(Calendar::today().addDays(-1));
    prices.reloadPrices(hotels, search);
    ASSERT_TRUE(waitFor([&] { return !prices.isUpdatingAvailability(); }));
    // A hotel without a price could still give the second reload something to fetch, so only those
    // with a price stay.
    std::erase_if(hotels, [&](const auto &hotel) { return prices.amountForHotel(*hotel).value_or(0) <= 0; });
    ASSERT_FALSE(hotels.empty());

    prices.reloadPrices(hotels, search);
    EXPECT_FALSE(prices.isUpdatingAvailability());

    search.setGuestInfo(RZGuestInfo(3));
    prices.reloadPrices(hotels, search);
    EXPECT_TRUE(prices.isUpdatingAvailability());
    // Nothing has waited since the reload, so the old price is gone before the new one arrives.
    EXPECT_FALSE(prices.amountForHotel(*hotels.front()));
}
