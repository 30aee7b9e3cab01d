/*
 * Sorts short lists of properties with the hotel comparison functions and checks the outcome as a
 * string of letters. A test gives listed() one function per property; listed() names the
 * properties a, b, c and so on in the order given, sorts them and joins their names. Popularity
 * rises along the arguments, so a tie that popularity breaks reverses the given order. Some orders
 * also depend on exchange rates, the reservation or the user's identity, which a test has to set
 * before it sorts.
 */
#include "Core/DataModel/Hotel/HotelOrder.h"

#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Rooms/ReservationDouble.h"
#include "Core/Localization/CurrencyServerDouble.h"
#include "Core/Support/Identity/RequestIdentity.h"

namespace {

class HotelOrderTests : public ReservationTests
{
protected:
    // The names of the properties in this order; each is more popular than those before it.
    template <class... Describe>
    static QString listed(const HotelOrder &order, Describe... describe)
    {
        std::vector<std::shared_ptr<Hotel>> hotels;
        int ranking = 100;
        // Runs once per argument from left to right, so the first property gets the letter a and
        // ranking 99, the second b and 98; a lower ranking is more popular. The description runs
        // last and can therefore override these values.
        const auto add = [&](const auto &describe) {
            const auto hotel = std::make_shared<Hotel>();
            hotel->ranking = --ranking;
            hotel->name = QChar(u'a' + int(hotels.size()));
            describe(*hotel);
            hotels.push_back(hotel);
        };
        (add(describe), ...);
        sortHotels(hotels, order);
        QString names;
        for (const auto &hotel : hotels)
            names += hotel->name;
        return names;
    }
};

auto priced(double amount, const char *currency)
{
    return [=](Hotel &hotel) { hotel.searchedMinPrice = Price{amount, CurrencyCode(currency)}; };
}

void leaveUnchanged(Hotel &) {}

} // namespace

TEST_F(HotelOrderTests, PricesAreComparedInOneCurrency)
{
    // At 160 yen to the euro, 8000 yen are 50 euros, so b is the cheapest despite its larger
    // number. Of a and d, both at 100, the more popular d goes first.
    readPricesIn(CurrencyCode("EUR"), {{CurrencyCode("JPY"), 160}});
    EXPECT_EQ(listed(compareByPrice, priced(100, "EUR"), priced(8000, "JPY"), leaveUnchanged, priced(100, "EUR")),
              "bdac");
    // Only the prices are reversed; c has none and stays last in both directions.
    EXPECT_EQ(listed(compareByPriceInvert, priced(100, "EUR"), priced(8000, "JPY"), leaveUnchanged), "abc");
}

TEST_F(HotelOrderTests, BreaksStarTiesByPopularity)
{
    const auto stars = [](float value) { return [=](Hotel &hotel) { hotel.hotel_class = HotelClass(value); }; };
    // 3 and 3.0005 count as equal, otherwise a would come before b here.
    EXPECT_EQ(listed(compareByStars, stars(3), stars(3.0005f), stars(2)), "cba");
    EXPECT_EQ(listed(compareByStarsInvert, stars(3), stars(3.0005f), stars(3.5f)), "cba");
}

TEST_F(HotelOrderTests, SortsBestDealFirst)
{
    // The order is the Lumaro deal, then flash and smart together, then flash alone, then no deal.
    // b precedes the more popular c, so the kind of deal outweighs popularity.
    EXPECT_EQ(listed(
                  compareByDeal, leaveUnchanged, [](Hotel &hotel) { hotel.isFlashDeal = hotel.isSmartDeal = true; },
                  [](Hotel &hotel) { hotel.isFlashDeal = true; }, [](Hotel &hotel) { hotel.isLumaroDeal = true; }),
              "dbca");
}

TEST_F(HotelOrderTests, RanksPerksForMembers)
{
    const auto withBikes = [](Hotel &hotel) { hotel.lumaroFreebies = {{"b_lumaro_perks_widget_bike"}}; };
    const auto withSecrets = [](Hotel &hotel) { hotel.lumaroFreebies = {{"unknown"}}; };
    EXPECT_EQ(listed(compareByLumaro, withBikes, withSecrets), "ba");
    // Until this change the more popular b led; for a signed-in member the bike perk lifts a above
    // it.
    RequestIdentity::change([](RequestIdentity &user) { user.isLumaro = true, user.authToken = "token"; });
    EXPECT_EQ(listed(compareByLumaro, withBikes, withSecrets), "ab");
}

TEST_F(HotelOrderTests, SortsRecentlyViewedFirst)
{
    const auto viewed = [](int day) {
        return [=](Hotel &hotel) { hotel.lastViewed = QDateTime(QDate(2027, 3, day), QTime(8, 0), Qt::UTC); };
    };
    // a and d were never viewed: this order leaves them as they were given, the next one puts the
    // more popular d first.
    EXPECT_EQ(listed(compareByViewed, leaveUnchanged, viewed(1), viewed(9), leaveUnchanged), "cbad");
    EXPECT_EQ(listed(compareByRecentlyViewedAndThenRanking, leaveUnchanged, viewed(1), viewed(9), leaveUnchanged),
              "cbda");
}

TEST_F(HotelOrderTests, SortsDestinationBeforeNearby)
{
    // The city and the properties share the id -1, so the name has to tell Delft from Rijswijk.
    reservation_->place = reservation_->searched =
        std::make_shared<City>(-1, "Delft", CountryCode("nl"), CLLocationCoordinate2D{52, 4});
    const auto at = [](const char *city, double latitude) {
        return [=](Hotel &hotel) {
            hotel.city_id = -1;
            hotel.cityName = city;
            hotel.location = {latitude, 4};
        };
    };
    const auto far = at("Rijswijk", 52.2), near = at("Rijswijk", 52.1), farInDelft = at("Delft", 52.3);
    // Properties in Delft come first, even b at 52.3, which is farther from the centre than c and
    // a in Rijswijk. Within each city the nearer one leads.
    EXPECT_EQ(listed(compareByDistanceAndRank, far, farInDelft, near, at("Delft", 52)), "dbca");
    EXPECT_EQ(listed(compareByDistanceFromCityCenter, far, farInDelft, near), "cab");
    // The destination is still a city at latitude 52, and the distance counts from there: b is 0.1
    // degrees away, a a whole degree.
    EXPECT_EQ(listed(compareByDistanceFromCurrentLocation, at("Delft", 51), near), "ba");
    reservation_->place = std::make_shared<Location>(); // the current location
    RequestIdentity::change([](RequestIdentity &user) { user.latitude = 52.2, user.longitude = 4; });
    EXPECT_EQ(listed(compareByDistanceFromCurrentLocation, near, far), "ba");

    // With equal distance and ranking neither may come before the other, as sorting needs a
    // consistent order.
    Hotel hotel, neighbour;
    hotel.location = neighbour.location = {52.2, 4};
    EXPECT_TRUE(std::is_eq(compareByDistanceAndRank(hotel, neighbour)));
}

TEST_F(HotelOrderTests, SortsByDisplayedName)
{
    const auto named = [](const char *name) { return [=](Hotel &hotel) { hotel.translatedName = name; }; };
    // c has no translated name and is sorted by its plain name. É sorts like E, before F, and the
    // lower-case z goes last, unlike in an order by character codes.
    EXPECT_EQ(listed(compareByName, named("zum Adler"), named("Élysée"), leaveUnchanged, named("Fortuna")), "cbda");
}
