/*
 * Checks the search a user makes: its defaults, dates, equality, saved form, URLs and texts. The
 * fixture fixes the time zone and the current time first, because default dates, the booking
 * window and the after-midnight rule all depend on them. Check-out isn't independent: it follows
 * from check-in and the number of nights, and setting it changes the nights. Most tests start from
 * one sample search and vary it, either as plain options or as a recent search that also carries a
 * source and a date.
 */
#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Locations/RZCitiesInLocation.h"
#include "Core/DataModel/Locations/Region.h"
#include "Core/DataModel/Search/RZRecentSearch.h"
#include "Core/DataModel/Search/RZResvanaSearchSettings.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Storage/PropertyList.h"
#include "Support/Printing.h"

#include <gtest/gtest.h>

namespace {

class SearchOptionsTests : public testing::Test
{
protected:
    // At 22:00 on 1 March in Honolulu it is already 2 March in UTC, so code that takes today's
    // date from UTC fails here. The zone has to be set first because setTime() reads it.
    SearchOptionsTests()
    {
        Calendar::setZone(QTimeZone("Pacific/Honolulu"));
        setTime({22, 0});
    }

    static void setTime(QTime time) { Calendar::setNow(QDateTime({2026, 3, 1}, time, Calendar::zone())); }

    // The type is a parameter so that plain options and recent searches can be filled with the
    // same values.
    template <class Search = RZSearchOptions>
    static Search familyInBrightwater()
    {
        Search search;
        search.setDestination(
            std::make_shared<City>(1234, "Brightwater", CountryCode("gb"), CLLocationCoordinate2D{50.5, -3.5}));
        search.setCheckin({2026, 3, 5});
        search.setNumberOfNights(2);
        search.setGuestInfo(RZGuestInfo(2, 1, {5}));
        return search;
    }
};

TEST_F(SearchOptionsTests, DefaultsToOneNightForTwoFromToday)
{
    // Without a destination, the search is for places around the user.
    const RZSearchOptions search;
    EXPECT_EQ(search.checkin(), QDate(2026, 3, 1));
    EXPECT_EQ(search.checkout(), QDate(2026, 3, 2));
    EXPECT_EQ(search.guestInfo(), RZGuestInfo(2, 1));
    EXPECT_TRUE(search.isLastMinuteSearch());
    EXPECT_TRUE(search.isAroundCurrentLocationSearch());
    EXPECT_TRUE(search.shouldShowDistanceFromCurrentLocation());
    EXPECT_FALSE(search.isHotelSearch());
}

TEST_F(SearchOptionsTests, DerivesCheckoutFromCheckinAndNights)
{
    RZSearchOptions search;
    int changes = 0;
    const Subscription changed = search.observe("checkout", [&] { ++changes; });
    // The clocks change within these nights in most zones.
    search.setCheckin({2026, 3, 27});
    // Setting check-out to the 30th changes the nights to 3, counted from the 27th. Both setters
    // move check-out, so the observer runs twice. The booking window is the 26 days from 1 to 27
    // March.
    search.setCheckout({2026, 3, 30});
    EXPECT_EQ(search.numberOfNights(), 3);
    EXPECT_EQ(search.bookWindow(), 26);
    EXPECT_EQ(changes, 2);

    // Without a valid check-in there is no check-out to derive, and the booking window falls back
    // to 0.
    search.setCheckin({});
    EXPECT_FALSE(search.checkout().isValid());
    EXPECT_EQ(search.bookWindow(), 0);
}

TEST_F(SearchOptionsTests, ComparesOnlyWhatIsSearchedFor)
{
    const RZSearchOptions search = familyInBrightwater();
    RZSearchOptions other = search;
    // Sort order and an inferred purpose don't make it another search, whereas a purpose that was
    // set explicitly does, as the list below shows.
    other.setOrderBy("distance");
    other.setInferredTravelPurpose(TravelPurpose::Business);
    EXPECT_EQ(search, other);
    EXPECT_EQ(qHash(search), qHash(other));

    // Each entry changes one thing that must make searches unequal. The region has the city's ID,
    // 1234, so the ID alone can't identify a destination.
    const std::function<void(RZSearchOptions &)> differences[] = {
        [](auto &search) { search.setCheckin({2027, 3, 5}); },
        [](auto &search) { search.setNumberOfNights(3); },
        [](auto &search) { search.setDestination(nullptr); },
        [](auto &search) { search.setDestination(std::make_shared<Region>(1234, "Devon", "", CountryCode("gb"))); },
        [](auto &search) { search.setGuestInfo(RZGuestInfo(2, 1, {6})); },
        [](auto &search) { search.setRadius(0.5); },
        [](auto &search) { search.setTravelPurpose(TravelPurpose::Leisure); },
    };
    for (const auto &differ : differences) {
        RZSearchOptions different = search;
        differ(different);
        // The pointer difference prints the index of the failing entry.
        EXPECT_NE(search, different) << &differ - differences;
    }

    RZCitiesInLocation cities(Country(CountryCode("mt"), "Malta"));
    // The destination gets its own copy of the cities, so adding city 8 afterwards doesn't reach
    // the search in other. The two then differ only in their lists of cities.
    other.setDestination(std::make_shared<RZCitiesInLocation>(cities));
    cities.addCityId(8);
    RZSearchOptions withMoreCities = other;
    withMoreCities.setDestination(std::make_shared<RZCitiesInLocation>(cities));
    EXPECT_NE(withMoreCities, other);

    // A search without a valid check-in equals itself but not its own copy, so such searches can't
    // be matched by value.
    other.setCheckin({});
    EXPECT_EQ(other, other);
    EXPECT_NE(other, RZSearchOptions(other));
}

TEST_F(SearchOptionsTests, RoundTripsThroughRecord)
{
    RZRecentSearch search = familyInBrightwater<RZRecentSearch>();
    search.setRadius(12.5);
    search.setTravelPurpose(TravelPurpose::Business);
    // Source and date are left out of the record until they are set.
    EXPECT_FALSE(search.toDictionary().contains("source"));
    EXPECT_FALSE(search.toDictionary().contains("created"));
    search.setSource("web");
    search.setSearchDate(Calendar::now());

    // Goes through the written property list, not just the dictionary, so each value must survive
    // the storage format too.
    const RZRecentSearch again(PropertyList::read(PropertyList::write(search.toDictionary())).toMap());
    EXPECT_EQ(again, search);
    EXPECT_EQ(again.destination()->string(), "Brightwater");
    EXPECT_EQ(again.source(), "web");
    EXPECT_EQ(again.searchDate(), search.searchDate());
}

TEST_F(SearchOptionsTests, ToleratesOldAndMalformedRecords)
{
    // An empty record doesn't give the defaults of a new search: check-in is invalid, and there
    // are 0 nights and one adult instead of one night and two.
    const RZSearchOptions empty{QVariantMap()};
    EXPECT_FALSE(empty.checkin().isValid());
    EXPECT_FALSE(empty.toDictionary().contains("checkout"));
    EXPECT_EQ(empty.numberOfNights(), 0);
    EXPECT_EQ(empty.guestInfo(), RZGuestInfo(1, 1));

    // Of the two numbers in "2;3" the first is not the one used. Zero, negative, empty and
    // non-numeric values all end up as one adult.
    const std::pair<QVariant, int> adults[] = {{"2;3", 3}, {0, 1}, {-4, 1}, {"", 1}, {4, 4}, {QVariantList{7}, 1}};
    for (const auto &[saved, count] : adults)
        EXPECT_EQ(RZSearchOptions({{"guests_per_room", saved}}).guestInfo().adultsCount(), count);

    // Late on 4 March in Honolulu.
    const QDateTime moment({2026, 3, 5}, {8, 30}, QTimeZone::utc());
    // The saved moment is turned into a day in the calendar's zone: 08:30 UTC is 22:30 on the
    // previous day there, ten hours behind.
    EXPECT_EQ(RZSearchOptions({{"checkin", moment}}).checkin(), QDate(2026, 3, 4));
}

TEST_F(SearchOptionsTests, EncodesSearchInURLs)
{
    // The months have no leading zero here. In room1 each adult is an A and each child an age, so
    // two adults and a child of 5 give "A,A,5,".
    EXPECT_EQ(familyInBrightwater().webParametersRepresentation(),
              "&city=1234&checkin_monthday=5&checkin_year_month=2026-3&checkout_monthday=7&checkout_year_month=2026-3"
              "&room1=A,A,5,&no_rooms=1&group_adults=2&group_children=1&age=5");
    // This form uses full ISO dates, and its number of guests leaves out the child.
    EXPECT_EQ(familyInBrightwater<RZRecentSearch>().URLRepresentation().toString(),
              "resvana://searchresults?dest_id=1234&dest_type=city&numberOfGuests=2&checkin=2026-03-05"
              "&checkout=2026-03-07");
}

TEST_F(SearchOptionsTests, ExposesTextsToServerDefinedViews)
{
    // Values are looked up by name, and a dotted name reaches into the guests. The night count
    // picks singular or plural.
    RZSearchOptions search = familyInBrightwater();
    EXPECT_EQ(search.value("checkinStringLong"), "Thu 05 Mar 2026");
    EXPECT_EQ(search.value("checkoutStringLong"), "Sat 07 Mar 2026");
    EXPECT_EQ(search.value("checkoutAndNightsString"), "2 nights");
    search.setNumberOfNights(1);
    EXPECT_EQ(search.value("checkoutAndNightsString"), "1 night");
    EXPECT_EQ(search.value("guestInfo.childrenCount"), 1);
}

TEST_F(SearchOptionsTests, LastNightCanBeSearchedUntilTwo)
{
    const ExperimentVariant variant("book_after_midnight_for_the_same_night_iphone", 1);
    // Midnight itself counts and 2:00 no longer does, so 1:59 is the last minute that allows it.
    const std::pair<QTime, bool> times[] = {{{23, 59}, false}, {{0, 0}, true}, {{1, 59}, true}, {{2, 0}, false}};
    for (const auto &[time, isAvailable] : times) {
        setTime(time);
        EXPECT_EQ(isResvanaAfterMidnightAvailable(), isAvailable) << time.hour();
    }
    // The loop ended at 2:00 with false; moving the clock back shows that the answer follows the
    // current time and isn't kept.
    setTime({0, 30});
    EXPECT_TRUE(isResvanaAfterMidnightAvailable());
}

}
