/*
 * Checks a generated world through its public calls: a test looks up a place by typed words, gets
 * its city and walks through the properties, their rooms and their offers. The world of the
 * fixture has seed 1, and the tests pass a fixed date as today instead of reading the clock.
 * Several tests check a rule for each property and also count the cases they met, so a rule that
 * applied nowhere can't pass unnoticed. The atlas tests need no world and look mainly at which
 * place comes first.
 */
#include "servers/World/World.h"
#include "servers/World/WorldOffer.h"

#include <gtest/gtest.h>

#include <QSet>

#include <set>

namespace {

// Passed to the pricing calls as the current date; arrivals are counted from here, so addDays(30)
// is 14 February 2027.
const QDate today(2027, 1, 15);

// GoogleTest creates the fixture anew for each test, so a city that one test looked up hasn't been
// looked up in the world_ of the next. FindsPropertyByNameInCityThatWasNotSearched depends on
// this.
class WorldTests : public testing::Test
{
protected:
    // Asks for a single match, so the name must be one that the atlas ranks first.
    const WorldCity &city(const char *name) { return world_.city(*world_.atlas().matching(name, 1).at(0)); }

    // What a night costs on average in the hotels that have a room.
    double nightly(const WorldCity &city, QDate arrival, int nights = 1)
    {
        double sum = 0;
        int priced = 0;
        for (const WorldProperty &property : city.properties()) {
            const std::vector<WorldOffer> offers = WorldOffer::of(property, {arrival, nights}, today);
            const auto isDouble = [](const WorldOffer &offer) { return offer.room.persons >= 2; };
            // The first offer for two or more persons stands for the hotel. A hotel that has only
            // single rooms left, or none, is left out of the average instead of counting as 0.
            if (const auto offer = std::ranges::find_if(offers, isDouble); offer != offers.end()) {
                // The price covers the whole stay: 1400 for 14 nights adds 100.
                sum += offer->price / nights;
                ++priced;
            }
        }
        // If no hotel was priced, this is 0.0 / 0, which is not a number. It fails each
        // comparison, so the test fails too.
        return sum / priced;
    }

    World world_{1};
};

} // namespace

TEST_F(WorldTests, IsTheSameForTheSameSeed)
{
    World same(1);
    World other(2);
    const AtlasPlace &lisbon = *world_.atlas().matching("lisbon", 1).at(0);
    const WorldStay stay{today.addDays(40), 3};
    int differing = 0;
    for (const WorldProperty &property : world_.city(lisbon).properties()) {
        // This world was never asked for Lisbon, so the id alone must lead to the property.
        const WorldProperty *twin = same.property(property.id);
        ASSERT_EQ(twin->name(), property.name());
        ASSERT_EQ(twin->facilities(), property.facilities());
        const auto offers = WorldOffer::of(property, stay, today);
        const auto twinOffers = WorldOffer::of(*twin, stay, today);
        // Offers must agree in number and order as well as in price, because ranges of different
        // length are not equal.
        ASSERT_EQ(std::ranges::equal(offers, twinOffers, {}, &WorldOffer::price, &WorldOffer::price), true);
        // The other seed must know the same ids, usually with other names. Some names may agree by
        // chance, so the test only asks for more than 100 differences.
        differing += other.property(property.id)->name() != property.name();
    }
    EXPECT_GT(differing, 100);
}

TEST_F(WorldTests, PromisesOnlySecretDealsThatSigningInBrings)
{
    int promised = 0;
    for (const WorldProperty &property : city("london").properties()) {
        WorldStay stay{today.addDays(20), 1};
        const std::vector<WorldOffer> offers = WorldOffer::of(property, stay, today);
        stay.isSignedIn = true;
        for (const WorldOffer &secret : WorldOffer::of(property, stay, today)) {
            // Signing in may change the price, so the offers of the two lists are paired by room
            // and terms.
            const auto offer = std::ranges::find_if(offers, [&](const WorldOffer &each) {
                return each.room.id == secret.room.id && each.terms == secret.terms;
            });
            ASSERT_NE(offer, offers.end());
            // Checks both directions: a promise without a lower price fails, and so does a lower
            // price that wasn't promised.
            EXPECT_EQ(offer->secretPercent > 0, secret.price < offer->price) << property.id;
            promised += offer->secretPercent > 0;
        }
    }
    EXPECT_GT(promised, 10);
}

TEST_F(WorldTests, FindsPropertyByNameInCityThatWasNotSearched)
{
    World searched(1);
    // The name comes from a second world with the same seed, so that world_ has not been asked for
    // Salzburg when it searches by name.
    const WorldProperty &wanted = *searched.city(*searched.atlas().matching("salzburg", 1).at(0)).byPopularity().back();
    constexpr int most = 1000; // many have this name elsewhere
    const auto found = world_.named(wanted.name(), most);
    EXPECT_NE(std::ranges::find(found, wanted.id, &WorldProperty::id), found.end()) << qPrintable(wanted.name());
    EXPECT_EQ(world_.named("hotel beausejour", 1).size(), 1u);
}

TEST_F(WorldTests, ParkingIncludesFreeParking)
{
    int free = 0;
    // Takes the first city with exactly 100 properties. The atlas must have one, as the result is
    // dereferenced below.
    const auto town = std::ranges::find(world_.atlas().cities(), 100, &AtlasPlace::properties);
    for (const WorldProperty &property : world_.city(*town).properties()) {
        free += property.has(WorldFacility::freeParking);
        // Fails only for free parking without parking; a property with neither, or with paid
        // parking alone, passes.
        EXPECT_TRUE(property.has(WorldFacility::parking) || !property.has(WorldFacility::freeParking));
    }
    EXPECT_GT(free, 0);
}

TEST_F(WorldTests, PropertiesWithFamilyRoomsHaveRoomForFour)
{
    int welcoming = 0;
    for (const WorldProperty &property : city("vienna").properties()) {
        if (!property.has(WorldFacility::familyRooms))
            continue;
        ++welcoming;
        // One room for four is enough, so only the largest counts. The maximum of an empty list is
        // undefined, so a property with family rooms must have at least one room.
        EXPECT_GE(std::ranges::max(WorldRoom::of(property), {}, &WorldRoom::persons).persons, 4)
            << qPrintable(property.name());
    }
    EXPECT_GT(welcoming, 0);
}

TEST_F(WorldTests, GivesPropertiesUniqueNames)
{
    for (const char *name : {"london", "innsbruck"}) {
        QSet<QString> names;
        for (const WorldProperty &property : city(name).properties()) {
            EXPECT_FALSE(names.contains(property.name())) << qPrintable(property.name());
            names += property.name();
            // Compares addresses: the lookup must return the very object that the city holds, not
            // an equal copy.
            EXPECT_EQ(world_.property(property.id), &property);
        }
    }
    EXPECT_EQ(world_.property(-1), nullptr);
    // 2 to the power of 40 doesn't fit into 32 bits, where it would be cut to 0, so this also
    // notices an id that is narrowed on the way.
    EXPECT_EQ(world_.property(1LL << 40), nullptr);
}

TEST_F(WorldTests, PropertiesOnTheOtherShoreStandInTheirDistrict)
{
    for (const WorldProperty &property : city("istanbul").properties()) {
        // Properties without a district are skipped. The others must be within two kilometres of
        // the point that the atlas gives for the district.
        if (const AtlasPlace *district = property.district) {
            EXPECT_LT(kilometresBetween(property.latitude, property.longitude, district->latitude, district->longitude),
                      2)
                << qPrintable(property.name());
        }
    }
}

TEST_F(WorldTests, NamesPropertiesInTheLanguageOfTheRegion)
{
    // Lausanne, Lugano and Zermatt are all in Switzerland but need three different styles, so the
    // country alone can't decide.
    for (const auto &[name, style] : {std::pair("lausanne", "fr"),
                                      {"brussels", "fr"},
                                      {"montréal", "fr"},
                                      {"lugano", "it"},
                                      {"zermatt", "de"},
                                      {"antwerp", "nl"},
                                      {"toronto", "us"}})
        EXPECT_EQ(city(name).style().key(), style) << name;
}

TEST_F(WorldTests, CountsSpecialFacilitiesAsGeneralOnes)
{
    for (const auto &[special, general] : {std::pair(WorldFacility::outdoorPool, WorldFacility::pool),
                                           {WorldFacility::freeShuttle, WorldFacility::shuttle},
                                           {WorldFacility::noSmokingAnywhere, WorldFacility::nonSmokingRooms}}) {
        int withSpecial = 0;
        for (const WorldProperty &property : city("lisbon").properties()) {
            const QList<int> facilities = property.facilities();
            if (!facilities.contains(special))
                continue;
            ++withSpecial;
            // Exactly one: 0 means that the special facility didn't bring the general one, and 2
            // that it was added to a list that already had it.
            EXPECT_EQ(facilities.count(general), 1) << property.id << ": " << special;
        }
        EXPECT_GT(withSpecial, 10) << special;
    }
}

TEST_F(WorldTests, RaisesPricesWithDemand)
{
    const WorldCity &city = this->city("barcelona");
    // The dates keep other effects out. Three days later is a Saturday, and the days compared for
    // the season, 14 July and 10 February 2027, are Wednesdays too.
    const QDate wednesday(2027, 3, 10);
    EXPECT_GT(nightly(city, wednesday.addDays(3)), 1.03 * nightly(city, wednesday)) << "weekend";
    EXPECT_GT(nightly(city, QDate(2027, 7, 14)), 1.2 * nightly(city, QDate(2027, 2, 10))) << "season";
    // Cape Town is in the southern hemisphere, so July must be cheaper there than February, the
    // reverse of Barcelona.
    EXPECT_LT(nightly(this->city("cape town"), QDate(2027, 7, 14)),
              nightly(this->city("cape town"), QDate(2027, 2, 10)));
    // Stays of 7 and 14 nights contain each weekday equally often, so weekends don't distort the
    // average per night.
    EXPECT_LT(nightly(city, wednesday, 14), nightly(city, wednesday, 7)) << "a long stay";
}

TEST_F(WorldTests, OffersAvailableRoomsOnSoundTerms)
{
    const WorldStay later{today.addDays(30), 2};
    const WorldStay tomorrow{today.addDays(1), 1};
    int offered = 0;
    for (const WorldProperty &property : city("london").properties()) {
        for (const WorldOffer &offer : WorldOffer::of(property, later, today)) {
            ++offered;
            EXPECT_GT(offer.left, 0);
            EXPECT_GE(offer.usualPrice, offer.price);
            // An offer without a refund date passes, because today is before the arrival. A refund
            // date must be earlier than the arrival day.
            EXPECT_LT(offer.refundableUntil.value_or(today), later.arrival);
        }
        for (const WorldOffer &offer : WorldOffer::of(property, tomorrow, today)) {
            EXPECT_FALSE(offer.refundableUntil) << "not refundable the day before arrival";
            EXPECT_TRUE(offer.deal == WorldDeal::None || offer.price < offer.usualPrice) << property.id;
        }
    }
    EXPECT_GT(offered, 50);
}

TEST_F(WorldTests, GivesMembersExactlyThePromisedDiscount)
{
    int compared = 0;
    for (const WorldProperty &property : city("vienna").properties()) {
        WorldStay stay{today.addDays(30), 3};
        stay.isForMember = true;
        for (const WorldOffer &offer : WorldOffer::of(property, stay, today)) {
            // Holds both ways: a property with the discount gives it on each offer, and the others
            // on none.
            EXPECT_EQ(offer.isMemberDeal(), property.hasMemberDiscount());
            if (!offer.isMemberDeal())
                continue;
            ++compared;
            // At a discount of 10 percent, for example, 90 / 100 must be 0.9. The tolerance only
            // absorbs floating-point rounding.
            EXPECT_NEAR(offer.price / offer.nonMemberPrice, 1 - WorldOffer::memberDiscountPercent / 100.0, 1e-6);
        }
    }
    EXPECT_GT(compared, 10);
}

TEST_F(WorldTests, OffersRoomOnceForEachSetOfTermsCloseToArrival)
{
    for (const WorldProperty &property : city("vienna").properties()) {
        std::set<std::pair<qint64, WorldMeals>> listed;
        // emplace() reports false for a pair that is already in the set. With arrival tomorrow,
        // offers can't be refunded, so only the meals may tell two offers of a room apart.
        for (const WorldOffer &offer : WorldOffer::of(property, {today.addDays(1), 1}, today))
            ASSERT_TRUE(listed.emplace(offer.room.id, offer.meals).second);
    }
}

TEST(WorldAtlasTests, MatchesPlacesByTypedWords)
{
    const WorldAtlas atlas;
    struct Case
    {
        const char *typed;
        const char *name;
        PlaceKind kind;
    };
    // Only the first of up to five matches is checked. "port" begins both Portugal and Porto and
    // must give the country, while "porto" no longer fits Portugal. Other cases leave out accents
    // or punctuation, use another language, or add the country or the word airport.
    for (const Case &each :
         {Case{"pari", "Paris", PlaceKind::City}, Case{"koln", "Cologne", PlaceKind::City},
          Case{"lisboa", "Lisbon", PlaceKind::City}, Case{"東京", "Tokyo", PlaceKind::City},
          Case{"NEW YORK", "New York", PlaceKind::City}, Case{"österreich", "Austria", PlaceKind::Country},
          Case{"port", "Portugal", PlaceKind::Country}, Case{"porto", "Porto", PlaceKind::City},
          Case{"tromso", "Tromsø", PlaceKind::City}, Case{"xian", "Xi’an", PlaceKind::City},
          Case{"aquila", "L'Aquila", PlaceKind::City}, Case{"st louis", "St. Louis", PlaceKind::City},
          Case{"san s", "San Sebastián", PlaceKind::City}, Case{"Rome, Italy", "Rome", PlaceKind::City},
          Case{"rom italien", "Rome", PlaceKind::City},
          Case{"lisbon airport", "Lisbon Portela Airport", PlaceKind::Airport},
          Case{"airport lissabon", "Lisbon Portela Airport", PlaceKind::Airport},
          Case{"florence airport", "Peretola Airport", PlaceKind::Airport},
          Case{"istanbul airport", "Sabiha Gökçen International Airport", PlaceKind::Airport}}) {
        const auto found = atlas.matching(QString::fromUtf8(each.typed), 5);
        ASSERT_FALSE(found.empty()) << each.typed;
        EXPECT_EQ(found[0]->name, each.name) << each.typed;
        EXPECT_EQ(found[0]->kind, each.kind) << each.typed;
    }
    EXPECT_TRUE(atlas.matching("", 5).empty());
    EXPECT_EQ(atlas.matching("巴黎, 法国", 1).at(0)->name, "Paris");
    // These names belong to a place that can be seen as a city or as a country or region; the city
    // must come first.
    for (const char *country : {"香港", "singapore", "luxem"})
        EXPECT_EQ(atlas.matching(QString::fromUtf8(country), 1).at(0)->kind, PlaceKind::City) << country;
    // The typed letters begin the only word of one name and the second word of the other.
    EXPECT_EQ(atlas.matching("bahr", 1).at(0)->name, "Bahrain") << "before Johor Bahru";
    EXPECT_TRUE(atlas.matching("qqqqzz", 5).empty());
    EXPECT_LT(atlas.matching("casa m", 10).size(), 10u) << "leaves room for properties";
    EXPECT_EQ(atlas.name(*atlas.matching("vienna", 1).at(0), "de"), "Wien");
}
