/*
 * Checks city searches and downloads against the test servers. Searches run through a helper that
 * starts them and waits for their result; downloads are checked by deleting a city from the local
 * database and watching it come back. Faults injected into the servers show how a failed request
 * is reported and that a later one can still succeed.
 */
#include "Core/Networking/LocationCalls/CitySearch.h"

#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/DataModel/Locations/KnownPlaces.h"
#include "Core/Networking/LocationCalls/LocationPhotos.h"
#include "Core/Networking/LocationCalls/RZLocationInfoDownloader.h"
#include "Core/Networking/LocationCalls/RemoteLocationsSource.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Databases/RZDatabase.h"
#include "Platform/Foundation/PluggedIn.h"

namespace {

class CitySearchTests : public ServersUnderTest
{
protected:
    struct Found
    {
        std::vector<std::shared_ptr<const City>> cities;
        Error error;
    };
    // Runs a search that takes its completion handler as argument and waits for the result. It
    // returns nothing if none came in time, so callers have to check before they read it. The
    // handle stays alive until the wait is over.
    template <class Search>
    static std::optional<Found> finish(Search search)
    {
        std::optional<Found> found;
        const auto call = search([&](const auto &cities, const Error &error) { found = {cities, error}; });
        EXPECT_TRUE(call);
        waitFor([&] { return found.has_value(); });
        return found;
    }

    // Removes the city locally; the server still has it.
    static void forget(qint64 city)
    {
        // The call is synchronous, so the city is gone when this returns. run gives back an error,
        // which must be empty.
        RZDatabase::localCacheQueue().sync([city](SqliteDatabase &database) {
            EXPECT_FALSE(database.run("DELETE FROM cities WHERE city_id = ?", QVariantList{city}));
        });
    }
};

TEST_F(CitySearchTests, ReturnsNearestCityFirst)
{
    const auto found =
        finish([](auto done) { return nearestCitiesForCoordinate({48.2, 16.4}, 0, DispatchQueue::main(), done); });
    ASSERT_TRUE(found && !found->cities.empty());
    EXPECT_EQ(found->cities.front()->ID(), vienna);
    EXPECT_EQ(found->cities.front()->substring(), "City · Vienna, Austria");

    // The second argument leaves a city out: with Vienna's id, the same spot has to give another
    // city first.
    const auto others =
        finish([](auto done) { return nearestCitiesForCoordinate({48.2, 16.4}, vienna, DispatchQueue::main(), done); });
    ASSERT_TRUE(others && !others->cities.empty());
    EXPECT_NE(others->cities.front()->ID(), vienna);
}

TEST_F(CitySearchTests, ACancelledSearchNeverCompletes)
{
    bool isFinished = false;
    auto search =
        nearestCitiesForCoordinate({48.2, 16.4}, 0, DispatchQueue::main(), [&](auto, auto) { isFinished = true; });
    // Cancels before the main queue has had a chance to deliver anything, as the test has not yet
    // waited.
    search.cancel();
    EXPECT_FALSE(waitFor([&] { return isFinished; }, 300));
}

TEST_F(CitySearchTests, FindsBiggestCitiesInCountryOrRegion)
{
    const auto search = [](const CountryCode &country, const MKCoordinateRegion &region) {
        return finish(
            [&](auto done) { return biggestCitiesInCountry(country, 3, region, DispatchQueue::main(), done); });
    };
    const auto all = search(CountryCode("at"), {});
    ASSERT_TRUE(all);
    ASSERT_EQ(all->cities.size(), 3u);
    EXPECT_EQ(all->cities.front()->ID(), vienna);
    // The region is centred on 10.5 degrees east and is 3 degrees wide, so it ends at 12, which
    // the check below uses as its limit.
    const auto west = search(CountryCode("at"), {{47.2, 10.5}, {2, 3}});
    ASSERT_TRUE(west && !west->cities.empty());
    EXPECT_LT(west->cities.front()->longitude(), 12);

    // Makes only this method fail. The search must still complete, with an error and no cities.
    injectFault({{"fault", "status"}, {"calls", "mobile.getBiggestCities"}});
    const auto none = search(CountryCode("at"), {});
    ASSERT_TRUE(none);
    EXPECT_TRUE(none->error && none->cities.empty());
    // Without a country no search is started, and the returned handle is empty.
    EXPECT_FALSE(biggestCitiesInCountry({}, 3, {}, DispatchQueue::main(), {}));
}

TEST_F(CitySearchTests, DownloadsUnknownCity)
{
    // Must be in place before the lookups below, because it is what fetches cities that are not
    // stored locally.
    PluggedIn<MissingLocationsSource>::set(std::make_shared<RemoteLocationsSource>());
    forget(graz);
    // The first lookup tests false, but the next one already gives an incomplete city that can be
    // dereferenced. The wait then repeats the lookup until the download has replaced it.
    EXPECT_FALSE(CitiesDB::instance().cityForID(graz));
    EXPECT_TRUE(CitiesDB::instance().cityForID(graz)->isIncomplete());
    EXPECT_TRUE(waitFor([&] { return !CitiesDB::instance().cityForID(graz)->isIncomplete(); }));
    EXPECT_EQ(CitiesDB::instance().cityForID(graz)->string(), "Graz");
}

TEST_F(CitySearchTests, DeduplicatesConcurrentRequests)
{
    const std::vector<UfiWithType> places{{linz, LocationType::City}};
    std::atomic<int> finished = 0;
    // Starts several downloads of the same place at once and waits until each has reported back.
    // Failed downloads have to report back too, or the wait would run out.
    const auto download = [&](int times) {
        finished = 0;
        for (int i = 0; i < times; ++i)
            RZLocationInfoDownloader::instance().downloadLocations(places, true, [&] { ++finished; });
        EXPECT_TRUE(waitFor([&] { return finished == times; }));
    };
    forget(linz);
    // The fault hits one request only. Two callers that share a request both go without the city,
    // whereas a second request would have succeeded.
    injectFault({{"fault", "status"}, {"calls", "mobile.getDestinationInfo"}, {"times", 1}});
    download(2);
    EXPECT_FALSE(CitiesDB::instance().cityFromCache(linz)) << "a second request would have brought it";
    // Shows that the failure is not remembered: a new download sends a new request.
    download(1);
    EXPECT_TRUE(CitiesDB::instance().cityFromCache(linz));
}

TEST_F(CitySearchTests, FetchesPhotoURLs)
{
    std::optional<QStringList> photos;
    // The handle is not stored, so it is detached to let the request go on without it.
    requestURLImage({vienna, LocationType::City}, [&](const QStringList &addresses) { photos = addresses; }).detach();
    ASSERT_TRUE(waitFor([&] { return photos.has_value(); }));
    EXPECT_FALSE(photos->isEmpty());
}

} // namespace
