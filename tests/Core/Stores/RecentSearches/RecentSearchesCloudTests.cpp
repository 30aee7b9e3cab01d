/*
 * Checks the store of recent searches: what it lists and keeps, how it merges with an account's
 * searches, and which other stores it updates. search() moves the calendar on by a minute before
 * it stores, so later searches have later times and come first. names() reads the list by
 * destination, whereas recorded() counts the raw entries in storage, which can hold several
 * searches for one destination. Work on the servers is asynchronous, so the tests wait for
 * isLoading() to end or for the list to change.
 */
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"

#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/DataModel/Locations/Databases/RegionsDB.h"
#include "Core/DataModel/Locations/KnownPlaces.h"
#include "Core/DataModel/Locations/RZCitiesInLocation.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/ErrorOf.h"
#include "Core/Networking/Reporting/EventUpload.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Destinations/RZLocationHistory.h"
#include "Core/Stores/ViewingHistory/RZRecentCloudHotelHistory.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/SystemSearch/RZSpotlightSearchApi.h"
#include "Core/Tracking/RZSkrellManager.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"

namespace {

class RecentSearchesCloudTests : public ServersUnderTest
{
protected:
    // A fixed noon leaves room for the minutes that search() adds, without a change of day that
    // would shift the check-in dates.
    RecentSearchesCloudTests() { Calendar::setNow(QDateTime(QDate(2027, 3, 1), QTime(12, 0), QTimeZone::utc())); }

    static std::shared_ptr<const Location> place(const char *name)
    {
        // The name is matched in the servers' atlas and the id looked up in the app's own
        // database, so both sides mean the same city.
        return CitiesDB::instance().cityForID(servers().world().atlas().matching(name, 1).at(0)->id);
    }
    static std::shared_ptr<const Location> aroundHere(const QString &address = {})
    {
        // Id 0 marks the current position instead of a city. The coordinates are Lisbon's, so the
        // nearest city is known in advance.
        return std::make_shared<City>(0, "Around current location", address, CountryCode(),
                                      place("Lisbon")->coordinate());
    }

    // Stores a search, one minute after the previous one.
    void search(const std::shared_ptr<const Location> &destination, int daysAhead = 7, int adults = 2)
    {
        Calendar::setNow(Calendar::now().addSecs(60));
        RZSearchOptions options;
        options.setDestination(destination);
        options.setCheckin(Calendar::today().addDays(daysAhead));
        options.setGuestInfo(RZGuestInfo(adults));
        cloud_->storeSearch(options);
    }
    static QStringList names(const RecentSearchesCloud::Searches &searches)
    {
        QStringList names;
        for (const auto &search : searches)
            names << search->destination()->string();
        return names;
    }
    QStringList names() const { return names(cloud_->searches()); }
    static qsizetype recorded()
    {
        // Reads storage directly, since the list shown has one search for a destination and would
        // hide the others.
        return KeyValueStorage::defaultStorage()
            .objectForKey("stored_searches", "KeyValueStorageRecentsDomain")
            .toList()
            .size();
    }

    const std::shared_ptr<RecentSearchesCloud> cloud_ = std::make_shared<RecentSearchesCloud>();
};

TEST_F(RecentSearchesCloudTests, TheLatestSearchForEachDestinationIsShown)
{
    int changes = 0;
    const Subscription observed = cloud_->observe("searchesToShow", [&] { ++changes; });
    search(place("Lisbon"));
    search(place("Vienna"), 9);
    search(place("Lisbon"), 3);
    search(place("Lisbon"), 3);
    EXPECT_EQ(names(), (QStringList{"Lisbon", "Vienna"}));
    // Observers hear of each search, even of the repeated one.
    EXPECT_EQ(changes, 4);
    // Kept are Lisbon in 7 days, Vienna in 9 and Lisbon in 3. The fourth search equals the third
    // and only renews its time, as the search date below confirms.
    EXPECT_EQ(recorded(), 3) << "the same search is kept once";
    const auto latest = cloud_->searches().front();
    EXPECT_EQ(latest->checkin(), Calendar::today().addDays(3));
    EXPECT_EQ(latest->searchDate(), Calendar::now());
    // The copy is written in the background, so it may not be there yet.
    EXPECT_TRUE(waitFor([&] {
        const auto filed = RZRecentCloudHotelHistory::restoreSearchOptionForLocation(latest->destinationUfi());
        return filed && *filed == *latest;
    })) << "it is also in the viewing history";
    EXPECT_TRUE(cloud_->isPreviousSearchDatesEqualToResvanaDates(*latest));
    EXPECT_TRUE(cloud_->isPreviousSearchLocationEqualToResvanaLocation(*latest));
    EXPECT_TRUE(cloud_->isPreviousSearchLocationWithinTheSameTimeSession());

    // Lisbon was last searched for day 3 and Vienna for day 9, so on day 4 only Vienna is still
    // ahead. The older Lisbon search for day 7 doesn't step in for the newer one.
    Calendar::setNow(Calendar::now().addDays(4));
    EXPECT_EQ(names(cloud_->searchesToShow()), QStringList("Vienna")) << "the other one's dates have passed";
    EXPECT_FALSE(cloud_->isPreviousSearchLocationWithinTheSameTimeSession());
    // This has to delete both Lisbon searches, or the one for day 7 would take the place of the
    // other.
    cloud_->deleteSearchesFor(latest->destinationUfi());
    EXPECT_EQ(names(), QStringList("Vienna"));
    cloud_->clearSearchHistory();
    EXPECT_TRUE(cloud_->searches().empty());
}

TEST_F(RecentSearchesCloudTests, EvictsOldestSearch)
{
    // The check-in days differ, so these are 11 separate searches for one destination, of which 10
    // are kept.
    for (int day = 1; day <= 11; ++day)
        search(place("Lisbon"), day);
    EXPECT_EQ(recorded(), 10);
}

TEST_F(RecentSearchesCloudTests, StoresNearbySearchUnderNearestCity)
{
    const auto lisbon = place("Lisbon");
    search(aroundHere());
    // The nearest city has to be asked for first, so the search isn't listed at once.
    ASSERT_TRUE(waitFor([&] { return names() == QStringList("Lisbon"); }));
    search(aroundHere("Rua Augusta, Lisbon"));
    ASSERT_TRUE(waitFor([&] { return names() == QStringList("Rua Augusta, Lisbon"); }));
    // The address is just the name shown; the search itself is filed under Lisbon's id. The name
    // therefore has to go on a copy, not on the city that the database shares.
    EXPECT_EQ(cloud_->searches().front()->destinationUfi(), lisbon->ufiWithType());
    EXPECT_EQ(place("Lisbon")->string(), "Lisbon") << "the city keeps its name";

    // Without the nearest city there is no id to store the search under, so the list stays as it
    // is.
    injectFault({{"fault", "status"}, {"calls", "mobile.getNearbyCities"}});
    search(aroundHere("Rossio, Lisbon"));
    EXPECT_FALSE(waitFor([&] { return names() != QStringList("Rua Augusta, Lisbon"); }, 300));
}

TEST_F(RecentSearchesCloudTests, NamesDestinationsInCurrentLanguage)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    search(RegionsDB::instance().regionForID(scotland));
    EXPECT_EQ(names(), QStringList("Schottland"));
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
    EXPECT_EQ(names(), QStringList("Scotland"));
    // Deleting a destination from the history also deletes the searches for it.
    cloud_->destinationsHistory().front().deleter();
    EXPECT_EQ(names(), QStringList());
}

TEST_F(RecentSearchesCloudTests, DownloadedSearchesFollowLanguage)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    ASSERT_TRUE(waitFor([&] { return !cloud_->isLoading(); }));
    const RecentSearchesCloud::Searches german = cloud_->searches();

    ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
    QStringList english;
    // The ids of the downloaded searches give the English names from the local database.
    for (const auto &search : german)
        english << CitiesDB::instance().cityForID(search->destinationUfi().ufi)->string();
    // At least one name has to differ between the languages, or the next check would prove
    // nothing.
    EXPECT_NE(english, names(german));
    // Nothing is waited for here, so the names must follow the language without another download.
    EXPECT_EQ(names(), english);
}

TEST_F(RecentSearchesCloudTests, SystemSearchOffersOnlyDestinationsThatLinksCanOpen)
{
    search(place("Vienna"));
    // A search of a whole country is stored last and so leads the list, yet it isn't offered.
    search(std::make_shared<RZCitiesInLocation>(Country(CountryCode("mt"), "Malta")));
    QStringList titles;
    RZSpotlightSearchApi::find({}, [&](const auto &entries) {
        for (const auto &entry : entries)
            titles << entry.title;
    });
    EXPECT_TRUE(waitFor([&] { return !titles.isEmpty(); }));
    EXPECT_EQ(titles, QStringList("Vienna"));
}

TEST_F(RecentSearchesCloudTests, MergesAccountAndLocalSearches)
{
    search(place("Coimbra"));
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    // Signing in starts the download by itself.
    EXPECT_TRUE(cloud_->isLoading());
    ASSERT_TRUE(waitFor([&] { return !cloud_->isLoading(); }));
    const QStringList all = names();
    EXPECT_GT(all.size(), 2);
    // The guest's search was made just now, so it comes before those of the account.
    EXPECT_EQ(all.front(), "Coimbra");
    cloud_->updateSearches(false);
    EXPECT_FALSE(cloud_->isLoading()) << "updates are throttled";

    // A search stored during the request isn't lost.
    cloud_->updateSearches(true);
    search(place("Vienna"));
    ASSERT_TRUE(waitFor([&] { return !cloud_->isLoading(); }));
    EXPECT_EQ(names(), QStringList("Vienna") + all);

    const auto oldest = cloud_->searches().back();
    cloud_->updateSearches(true);
    cloud_->deleteSearchesFor(oldest->destinationUfi()); // still in the pending response
    const StoredTable known = servers().world().table("searches");
    const size_t count = known.all().size();
    ASSERT_TRUE(waitFor([&] { return known.all().size() == count - 1; })) << "it is also deleted from the account";
    // Vienna was added and the oldest search deleted, so the length is that of the first list
    // again. One more would mean that the pending response had restored the deleted search.
    EXPECT_TRUE(waitFor([&] { return !cloud_->isLoading() && names().size() == all.size(); }));

    TestAccount::signOut();
    EXPECT_TRUE(cloud_->searches().empty());
}

TEST_F(RecentSearchesCloudTests, DeletedSearchStaysDeletedWhenRequestFails)
{
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    ASSERT_TRUE(waitFor([&] { return !cloud_->isLoading(); }));
    const RecentSearchesCloud::Searches all = cloud_->searches();
    StoredTable known = servers().world().table("searches");
    // A copy of the newest search, dated 30 days back, gives its destination a second record in
    // the account, which the device doesn't know yet.
    StoredRecord earlier = known.ownedBy(DemoAccount::Plain).front(); // the newest one
    earlier.id = 0;
    earlier.values["created"] = Calendar::now().addDays(-30).toSecsSinceEpoch();
    known.save(earlier);

    // Two deletions follow and both are refused, so the account keeps the records.
    injectFault({{"fault", "fault"}, {"calls", "mobile.deleteUserSearch"}, {"times", 2}});
    cloud_->updateSearches(true);
    cloud_->deleteSearchesFor(all.front()->destinationUfi());
    cloud_->deleteSearchesFor(all.back()->destinationUfi());
    // The list of faults is empty once both have been used up, which shows that the two requests
    // have been made.
    ASSERT_TRUE(waitFor([&] { return !cloud_->isLoading() && servers().faults().list().isEmpty(); }));
    cloud_->updateSearches(true);
    ASSERT_TRUE(waitFor([&] { return !cloud_->isLoading(); }));
    // The two deleted searches stay hidden although the server still returns them. The first one's
    // destination is back, at the end, because of its older record, which wasn't known here when
    // the user deleted the newer one.
    EXPECT_EQ(names(), names({all.begin() + 1, all.end() - 1}) + names({all.front()}));
}

TEST_F(RecentSearchesCloudTests, KeepsSearchesWhenRequestFails)
{
    search(place("Lisbon"));
    std::vector<Error> errors;
    const Subscription notices = NotificationCenter::observe(cloudSearchesUpdated, [&](const Notification &notice) {
        errors.push_back(notice.info["error"].value<Error>());
    });
    // The pattern covers downloading as well as deleting, so the refusal of the clearing below
    // comes from the same fault.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.*UserSearch*"}});
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    ASSERT_TRUE(waitFor([&] { return !cloud_->isLoading(); }));
    ASSERT_EQ(errors.size(), 1u);
    EXPECT_TRUE(errors[0]);
    // A failed download leaves no time of update.
    EXPECT_FALSE(cloud_->lastUpdate().isValid());

    Error refused;
    // With an account, the history is cleared here only after the server agrees; a refusal leaves
    // the list alone.
    cloud_->clearSearchHistory([&](const Error &error) { refused = error; });
    ASSERT_TRUE(waitFor([&] { return bool(refused); }));
    EXPECT_EQ(names(), QStringList("Lisbon"));
}

TEST_F(RecentSearchesCloudTests, ForgetsChosenDestinationsWithSearches)
{
    // Clearing the history and ending the session must both empty three places: the searches, the
    // chosen destinations and the copies in the viewing history. The destinations go at once, the
    // copies in the background.
    const std::function<void()> ends[] = {[this] { cloud_->clearSearchHistory(); },
                                          [] { AccountSession::end(AccountSession::End::SignedOut); }};
    for (const auto &end : ends) {
        RZLocationHistory::instance()->saveLocation(*place("Lisbon"));
        search(place("Lisbon"));
        const auto hasCopy = [] {
            return RZRecentCloudHotelHistory::restoreSearchOptionForLocation(place("Lisbon")->ufiWithType()) != nullptr;
        };
        EXPECT_TRUE(waitFor(hasCopy));
        end();
        EXPECT_TRUE(RZLocationHistory::instance()->recents().empty());
        EXPECT_TRUE(waitFor([&] { return !hasCopy(); }));
    }
}

TEST_F(RecentSearchesCloudTests, ClearedSearchesStayClearedAfterEventsAreUploaded)
{
    auto &events = RZSkrellManager::sharedSkrellManager();
    // Events go to the test servers, which can make searches out of them.
    events.setUpload(uploadEvents);
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    ASSERT_TRUE(waitFor([&] { return !cloud_->isLoading(); }));
    search(place("Lisbon"));
    EXPECT_FALSE(errorOf([&](auto done) { cloud_->clearSearchHistory(done); }));
    // Gives the upload something that has to survive, so that an empty list can't pass for
    // success.
    search(place("Vienna"));
    events.uploadNow();
    // The count falls to zero when the waiting events have been taken.
    ASSERT_TRUE(waitFor([&] { return events.numberOfSkrells("user_searched") == 0; }));
    // A forced download shows what the account now holds. Had the upload brought Lisbon back, it
    // would be listed beside Vienna.
    cloud_->updateSearches(true);
    ASSERT_TRUE(waitFor([&] { return !cloud_->isLoading(); }));
    EXPECT_EQ(names(), QStringList("Vienna"));
}

TEST_F(RecentSearchesCloudTests, DropsResponsesAfterSignOut)
{
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    // A nearby search waits for the name of its city, and the sign-out comes before the answer. If
    // the answer were still used, the former user's search would be stored for the next one.
    search(aroundHere());
    TestAccount::signOut();
    EXPECT_FALSE(waitFor([&] { return recorded() > 0; }, 300));
}

TEST_F(RecentSearchesCloudTests, ReportsSearchesOnlyWhenSignedIn)
{
    auto &events = RZSkrellManager::sharedSkrellManager();
    // The manager is shared, so only the difference from this count says something.
    const int before = events.numberOfSkrells("user_searched");
    search(place("Lisbon"));
    EXPECT_EQ(events.numberOfSkrells("user_searched"), before);
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    search(place("Lisbon"));
    EXPECT_EQ(events.numberOfSkrells("user_searched"), before + 1);
}

} // namespace
