/*
 * Saves hotels and searches to the viewing history and reads them back by hotel and by city.
 * Saving gives no answer, so the tests fetch the city's list, which comes through the main queue,
 * before they look at single entries. The fixture supplies one search that tests alter between
 * calls, which shows whether an entry kept the values of its own moment.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/Stores/ViewingHistory/RZRecentCloudHotelHistory.h"
#include "Platform/Foundation/Calendar.h"

#include <gtest/gtest.h>

#include <QCoreApplication>

namespace {

using History = RZRecentCloudHotelHistory;

class ViewingHistoryTests : public testing::Test
{
protected:
    ViewingHistoryTests()
    {
        // The search goes to 77 while the hotels lie in city 9001, so a test can tell which of the
        // two an entry is filed under.
        search_.setDestination(
            std::make_shared<City>(77, "Elsewhere", CountryCode("pt"), CLLocationCoordinate2D{1, 1}));
        search_.setNumberOfNights(3);
    }

    static Hotel hotel(int id)
    {
        Hotel hotel;
        hotel.hotel_id = id;
        hotel.city_id = city.ufi;
        hotel.cityName = "Lisbon";
        return hotel;
    }
    // Includes previously saved entries.
    static std::vector<RZRecentHotelHistory> seen()
    {
        // Has no value until the callback has run, which tells a pending answer from an empty
        // history.
        std::optional<std::vector<RZRecentHotelHistory>> seen;
        History::hotelsHistoryInLocation(city, DispatchQueue::main(), [&](const auto &histories) { seen = histories; });
        while (!seen)
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents, 10);
        return *seen;
    }

    static constexpr UfiWithType city{9001, LocationType::City};
    RZSearchOptions search_;
};

TEST_F(ViewingHistoryTests, StoresPropertyByCityWithItsSearch)
{
    EXPECT_TRUE(seen().empty());
    History::saveHistoryForHotel(hotel(55), nullptr);
    History::saveHistoryForHotel(hotel(55), &search_);
    search_.setNumberOfNights(5);
    History::saveHistoryForHotel(hotel(56), &search_);
    // An ID of 0 isn't stored, hence two entries below and not three.
    History::saveHistoryForHotel(hotel(0), &search_);
    EXPECT_EQ(seen().size(), 2u);
    const auto known = History::hotelHistoryForHotel(hotel(55));
    ASSERT_TRUE(known && known->searchOptions);
    EXPECT_EQ(known->hotelID, 55);
    EXPECT_EQ(known->searchOptions->numberOfNights(), 3);
    EXPECT_LT(known->lastSeenDate.secsTo(Calendar::now()), 60);
    EXPECT_FALSE(History::hotelHistoryForHotel(hotel(57)));

    const auto filed = History::restoreSearchOptionForLocation(city);
    ASSERT_TRUE(filed);
    EXPECT_EQ(filed->numberOfNights(), 3) << "the first one stays";
    EXPECT_EQ(filed->destinationUfi(), city);
    EXPECT_EQ(search_.destinationUfi().ufi, 77);
}

TEST_F(ViewingHistoryTests, KeepsLatestSearchPerDestination)
{
    History::saveSearchOption(search_);
    search_.setNumberOfNights(4);
    History::saveSearchOption(search_);
    // Called just to let the pending saves finish; the result isn't needed.
    seen();
    const auto filed = History::restoreSearchOptionForLocation(search_.destinationUfi());
    ASSERT_TRUE(filed);
    EXPECT_EQ(*filed, search_);
    History::removeAllCaches();
    seen();
    EXPECT_FALSE(History::restoreSearchOptionForLocation(search_.destinationUfi()));
}

TEST_F(ViewingHistoryTests, OnlyPricesForTheSameNightsAndGuestsAreComparable)
{
    const RZRecentHotelHistory history{55, Calendar::now(), 120, std::make_shared<RZSearchOptions>(search_)};
    // The destination plays no part in the comparison, but a change of guests makes the price
    // count as 0, meaning none to compare.
    search_.setDestination(nullptr);
    EXPECT_EQ(history.lastSeenPriceWithSearchOption(search_), 120);
    search_.setGuestInfo(RZGuestInfo(1));
    EXPECT_EQ(history.lastSeenPriceWithSearchOption(search_), 0);
    EXPECT_EQ((RZRecentHotelHistory{55, Calendar::now(), 120}.lastSeenPriceWithSearchOption(search_)), 0);
}

} // namespace
