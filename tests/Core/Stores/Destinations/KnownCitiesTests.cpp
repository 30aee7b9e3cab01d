/*
 * Checks the city search by typed prefix and the cache of popular destinations. Both get their
 * data asynchronously from shared instances, so the tests wait for it before they look at results.
 */
#include "Core/Stores/Destinations/KnownCities.h"

#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Destinations/PopularDestinationsService.h"
#include "Platform/Foundation/Calendar.h"

TEST(KnownCitiesTests, FindsCitiesByPrefix)
{
    KnownCities &cities = KnownCities::instance();
    cities.load();
    ASSERT_TRUE(waitFor([&] { return cities.isLoaded(); }));
    // Case and accents don't matter, and names in other languages are found too. "york" must put
    // York before New York, and "aquila" matches behind the article.
    const std::pair<const char *, const char *> cases[] = {
        {"par", "Paris"},     {"PARIS", "Paris"}, {"sao pau", "São Paulo"}, {"york", "York"},   {"new y", "New York"},
        {"lissab", "Lisbon"}, {"باري", "Paris"},  {"tromso", "Tromsø"},     {"xi'an", "Xi’an"}, {"aquila", "L'Aquila"},
    };
    for (const auto &[text, name] : cases) {
        const auto found = cities.beginningWith(text, 3);
        ASSERT_FALSE(found.empty()) << text;
        EXPECT_EQ(found.front()->string(), name) << text;
    }
    EXPECT_TRUE(cities.beginningWith("xqzvw", 3).empty());
    EXPECT_EQ(cities.beginningWith("s", 10).size(), 10);
}

namespace {

class PopularDestinationsTests : public ServersUnderTest
{
protected:
    qsizetype fetch()
    {
        std::optional<qsizetype> count;
        PopularDestinationsService::instance().fetchPopularDestinations(
            [&](const QVariantList &destinations) { count = destinations.size(); });
        EXPECT_TRUE(waitFor([&] { return count.has_value(); }));
        // -1 tells a missing callback from an empty list.
        return count.value_or(-1);
    }
};

} // namespace

TEST_F(PopularDestinationsTests, CachesForTwoDaysAndKeepsCacheOnFailure)
{
    const QVariantMap down{{"fault", "drop"}, {"calls", "mobile.getPopularDestinations"}};
    injectFault(down);
    // Nothing is cached yet, so the failure gives an empty list. That must not be cached, or the
    // next fetch would find no destinations.
    EXPECT_EQ(fetch(), 0);
    servers().faults().clear();
    const qsizetype count = fetch();
    EXPECT_GT(count, 10);
    injectFault(down);
    EXPECT_EQ(fetch(), count);
    // The cache is now out of date, but the server is still down, so the old list is kept.
    Calendar::setNow(Calendar::now().addDays(3));
    EXPECT_EQ(fetch(), count);
}
