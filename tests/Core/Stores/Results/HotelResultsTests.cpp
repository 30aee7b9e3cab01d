/*
 * Runs whole searches of HotelResults against the test servers and checks the list, its state and
 * what the delegate hears. The fixture keeps the search options; searchIn() sets a city from the
 * servers' world as destination, and search() starts a call that reports to one shared listener.
 * Tests then wait for a condition, since batches arrive later, and what they check directly after
 * starting a search is the state before any answer. Failures and delays are injected on the
 * servers and cleared before a later search is meant to succeed.
 */
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Hotel/UserData/ViewedHotels.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Results/Filters/FilterChoices.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Tracking/AnalyticsSink.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "servers/World/WorldOffer.h"

namespace {

// Adds up what the delegate hears. A completed search and a failed one both count as an end, an
// interrupted one doesn't. The fixture resets only ends, so received and interruptions keep
// growing over all searches of a test.
struct Listener : Object, HotelSearchCallDelegate
{
    void hotelSearchCallReceivedResults(HotelSearchCall &, const HotelsByID &hotels, bool completed,
                                        const RZHotelDownloadUserData &userData) override
    {
        received += int(hotels.size());
        ends += completed;
        reason = userData.reason;
    }
    void hotelSearchCallFailed(HotelSearchCall &, const Error &failure, const RZHotelDownloadUserData &) override
    {
        error = failure;
        ++ends;
    }
    void hotelSearchCallInterrupted(HotelSearchCall &) override { ++interruptions; }

    int received = 0, ends = 0, interruptions = 0, reason = 0;
    Error error;
};

class HotelResultsTests : public ServersUnderTest
{
protected:
    // Counts from today, so that the stay lies in the future whenever the tests run.
    HotelResultsTests() { options.setCheckin(Calendar::today().addDays(20)); }

    // The name must match a place in the servers' atlas. Its ID and position are taken from there,
    // so the servers recognise the destination.
    void searchIn(const char *city, HotelResults::Earlier earlier = HotelResults::Earlier::Complete)
    {
        const AtlasPlace &place = *servers().world().atlas().matching(city, 1).at(0);
        options.setDestination(std::make_shared<City>(place.id, place.name, CountryCode(place.countryCode),
                                                      CLLocationCoordinate2D{place.latitude, place.longitude}));
        search(earlier);
    }
    // Hands over a copy of the options, so a test may change its own while the search runs.
    // Clearing ends first makes waitForEnd() wait for this search and not return on an earlier
    // one.
    void search(HotelResults::Earlier earlier = HotelResults::Earlier::Complete)
    {
        listener->ends = 0;
        Resvana::currentResvana()->setSearchOptions(options); // prices are shown for the current stay only
        call = results->search(std::make_shared<RZSearchOptions>(options), "test", {.reason = 4}, listener, earlier);
    }
    // Returns on success and on failure alike, so check the error where it matters. An
    // interruption is no end, so don't wait here for a cancelled search.
    void waitForEnd()
    {
        EXPECT_TRUE(waitFor([&] { return listener->ends > 0; }));
    }

    const std::shared_ptr<HotelResults> results = std::make_shared<HotelResults>();
    RZSearchOptions options;
    const std::shared_ptr<Listener> listener = std::make_shared<Listener>();
    // The latest search only; copy it before starting another if the earlier one is still needed.
    std::shared_ptr<HotelSearchCall> call;
};

} // namespace

TEST_F(HotelResultsTests, DownloadsAllBatches)
{
    int started = 0, finished = 0;
    const Subscription starts = NotificationCenter::observe(RZHotelResultsDidStartLoadingNotification, results.get(),
                                                            [&](const Notification &) { ++started; });
    const Subscription ends = NotificationCenter::observe(HotelResultsDidFinishParsingNotification, results.get(),
                                                          [&](const Notification &) { ++finished; });
    searchIn("vienna");
    EXPECT_TRUE(results->isLoading());
    // Nothing has arrived when search() returns, and -1 says that the total isn't known yet.
    EXPECT_EQ(results->totalHotelsCount(), -1);
    waitForEnd();

    EXPECT_GT(call->batchesDownloaded(), 1);
    // The listener adds up the sizes of the batches it is given, so this fails if a batch is
    // skipped or reported twice.
    EXPECT_EQ(listener->received, results->totalHotelsCount());
    EXPECT_EQ(results->allRelevant().size(), size_t(listener->received));
    EXPECT_EQ(listener->reason, 4);
    EXPECT_EQ(listener->ends, 1);
    EXPECT_FALSE(results->isLoading());
    EXPECT_EQ(started, 1);
    EXPECT_EQ(finished, 1);
    // The nearest place may become known after the hotels are complete, so it gets a wait of its
    // own.
    EXPECT_TRUE(waitFor([&] { return results->nearestLocation() != nullptr; }));
    EXPECT_NE(results->nearestLocation()->ID(), options.destination()->ID());
    EXPECT_EQ(results->nearestLocation()->locationType(), LocationType::City) << "Vienna has a negative ID";
}

TEST_F(HotelResultsTests, KeepsWhatArrivedWhenALaterBatchFails)
{
    // The delay leaves time to switch the fault once the first batch is in, so that a later batch
    // is the one to fail.
    injectFault({{"fault", "delay"}, {"amount", 300}});
    searchIn("vienna");
    ASSERT_TRUE(waitFor([&] { return call->batchesDownloaded() == 1 && listener->received > 0; }));
    injectFault({{"fault", "status"}, {"amount", 500}});
    waitForEnd();
    EXPECT_TRUE(listener->error);
    EXPECT_EQ(results->error(), listener->error);
    EXPECT_EQ(results->primaryRelevant().size(), size_t(listener->received));
    // The total shrinks to what has arrived, since the rest won't come.
    EXPECT_EQ(results->totalHotelsCount(), listener->received);
}

TEST_F(HotelResultsTests, ClearingInterruptsTheRunningSearch)
{
    searchIn("vienna");
    ASSERT_TRUE(waitFor([&] { return results->hasAnyResults(); }));
    ASSERT_TRUE(results->isLoading());
    results->clear();
    EXPECT_EQ(listener->interruptions, 1);
    EXPECT_FALSE(results->isLoading());
    // Waits out the time limit to see that no late batch fills the cleared list again.
    EXPECT_FALSE(waitFor([&] { return results->hasAnyResults(); }, 300));
    EXPECT_FALSE(results->areCompleteFor(options));
}

TEST_F(HotelResultsTests, FailsOnInvalidResponse)
{
    injectFault({{"fault", "wrongTypes"}});
    searchIn("vienna");
    waitForEnd();
    // An answer that can't be read is reported as no hotels found.
    EXPECT_TRUE(listener->error.is(ResvanaErrorDomain, kURLErrorNoHotelsFound));
    EXPECT_FALSE(results->hasAnyResults());
    servers().faults().clear();
    searchIn("salzburg");
    // Checked without waiting: starting a search already removes the error of the one before.
    EXPECT_FALSE(results->error());
}

TEST_F(HotelResultsTests, NotifiesOnlyForLatestSearch)
{
    searchIn("vienna");
    const auto first = call;
    searchIn("salzburg");
    waitForEnd();
    // The second search starts before the first has received anything, and the first is reported
    // as interrupted, not ended. One tag on each hotel shows that only a single search has brought
    // it in.
    EXPECT_EQ(first->batchesDownloaded(), 0);
    EXPECT_EQ(listener->ends, 1);
    EXPECT_EQ(listener->interruptions, 1);
    for (const auto &hotel : results->primaryRelevant())
        EXPECT_EQ(hotel->searchTags.size(), 1);

    searchIn("vienna");
    call->cancel();
    EXPECT_FALSE(results->isLoading());
    // search() has set ends back to 0 and interruptions stand at 1, so cancelling may add one
    // more. A sum above 2 would mean that the cancelled search was reported twice or went on to
    // its end.
    EXPECT_FALSE(waitFor([&] { return listener->ends + listener->interruptions > 2; }, 300));
}

TEST_F(HotelResultsTests, ObserverMayCancelSearch)
{
    // Cancels from inside the notification that the first hotels cause. The listener must then not
    // receive that batch any more, and no second one may be downloaded.
    const Subscription changes = NotificationCenter::observe(HotelResultsDidChangeRelevantNotification, results.get(),
                                                             [&](const Notification &) { call->cancel(); });
    searchIn("vienna");
    ASSERT_TRUE(waitFor([&] { return results->hasAnyResults(); }));
    EXPECT_FALSE(waitFor([&] { return listener->received > 0 || call->batchesDownloaded() > 1; }, 300));
}

TEST_F(HotelResultsTests, KeepsEarlierResultsUntilReplaced)
{
    searchIn("salzburg");
    waitForEnd();
    const Hotels before = results->primaryRelevant();
    const RZSearchOptions salzburg = options;

    injectFault({{"fault", "status"}, {"amount", 500}});
    // With Replace the old list stays until hotels of the new search arrive. As this search fails,
    // Salzburg remains listed, still counts as complete and shows no error.
    searchIn("vienna", HotelResults::Earlier::Replace);
    waitForEnd();
    EXPECT_EQ(results->primaryRelevant(), before);
    EXPECT_TRUE(results->areCompleteFor(salzburg));
    EXPECT_FALSE(results->error());

    servers().faults().clear();
    searchIn("vienna", HotelResults::Earlier::Replace);
    EXPECT_EQ(results->primaryRelevant(), before);
    waitForEnd();
    EXPECT_EQ(results->allRelevant().size(), size_t(results->totalHotelsCount()));
    // The new hotels take the place of the old ones and are not merged with them.
    EXPECT_EQ(results->hotelForID(before.front()->hotel_id), nullptr);
    EXPECT_TRUE(results->areCompleteFor(options));

    searchIn("valletta", HotelResults::Earlier::Replace); // fits in one batch
    waitForEnd();
    EXPECT_EQ(call->batchesDownloaded(), 1);
    // When the first batch is also the last, the centre must still move to the new place.
    const CLLocationCoordinate2D center = Resvana::currentResvana()->resultsCenter;
    EXPECT_LT(metersBetween(center, options.destination()->coordinate()), 20000);
}

TEST_F(HotelResultsTests, CompletesEarlierResultsWhenReplacementEndsUnanswered)
{
    // Leaves Vienna half loaded: the first request is answered at once and only the next one is
    // held up. A failed ASSERT leaves just this lambda, not the test.
    const auto replaceWhileLoading = [this] {
        results->clear();
        injectFault({{"fault", "delay"},
                     {"amount", 300},
                     {"calls", "resvanas.getHotelAvailabilityMobile"},
                     {"after", 1},
                     {"times", 1}});
        searchIn("vienna");
        ASSERT_TRUE(waitFor([&] { return results->hasAnyResults(); }));
        ASSERT_TRUE(results->isLoading());
    };
    const auto expectVienna = [this](const RZSearchOptions &vienna, const char *end) {
        EXPECT_TRUE(waitFor([&] { return !results->isLoading(); })) << end;
        EXPECT_TRUE(results->areCompleteFor(vienna)) << end;
        // Compares with the total because areCompleteFor() alone is also true while the rest is
        // still arriving.
        EXPECT_EQ(results->allRelevant().size(), size_t(results->totalHotelsCount())) << end;
    };
    replaceWhileLoading();
    const RZSearchOptions vienna = options;
    // Salzburg is cancelled before it has answered, so Vienna is still the list on show. Its
    // remaining hotels have to load without another call to search().
    searchIn("salzburg", HotelResults::Earlier::Replace);
    call->cancel();
    expectVienna(vienna, "cancelled");

    replaceWhileLoading();
    // Now the requests for Salzburg fail and so do those for the rest of Vienna. The list stays
    // incomplete with an error until an ordinary search, after the fault is cleared, finishes it.
    injectFault({{"fault", "status"}, {"amount", 500}});
    searchIn("salzburg", HotelResults::Earlier::Replace);
    waitForEnd();
    EXPECT_TRUE(waitFor([&] { return !results->isLoading(); }));
    EXPECT_TRUE(results->error()) << "the list says that it isn't complete";
    servers().faults().clear();
    // The options still name Salzburg from the failed replacement.
    options = vienna;
    search();
    expectVienna(vienna, "failed");
}

TEST_F(HotelResultsTests, ShowsNoPricesOfAnotherSearch)
{
    searchIn("salzburg");
    waitForEnd();
    injectFault({{"fault", "status"}, {"amount", 500}});
    // Only the length of the stay differs, yet the listed prices no longer apply. The hotels must
    // go as soon as the search starts and not come back when it fails.
    options.setNumberOfNights(7);
    EXPECT_FALSE(results->areFor(options));
    search();
    EXPECT_TRUE(results->allRelevant().empty());
    waitForEnd();
    EXPECT_TRUE(results->allRelevant().empty());
    EXPECT_TRUE(results->error());
    // The results belong to a search as soon as it has been made, even if it brought nothing;
    // being complete is a separate question.
    EXPECT_TRUE(results->areFor(options));
    EXPECT_FALSE(results->areCompleteFor(options));

    servers().faults().clear();
    search();
    waitForEnd();
    EXPECT_TRUE(results->areCompleteFor(options));
    EXPECT_FALSE(results->error());
}

TEST_F(HotelResultsTests, DistinguishesPositionsOfSearchesAroundUser)
{
    // Such places all have the ID 0, so only the position can tell two of them apart.
    const auto standAt = [this](const CLLocationCoordinate2D &position) {
        options.setDestination(std::make_shared<City>(0, "Around you", CountryCode(), position));
    };
    standAt({48.21, 16.37});
    search();
    waitForEnd();
    EXPECT_TRUE(results->areFor(options));
    standAt({48.22, 16.37});
    EXPECT_FALSE(results->areFor(options));
}

TEST_F(HotelResultsTests, NamesPlaceInLanguageOfLatestSearch)
{
    searchIn("vienna");
    waitForEnd();
    const Location &place = *options.destination();
    // The same ID under another name is still the same place. The hotels stay listed, and the new
    // name shows at once, before any answer.
    options.setDestination(std::make_shared<City>(place.ID(), "Wien", place.countryCode(), place.coordinate()));
    search();
    EXPECT_TRUE(results->hasAnyResults());
    EXPECT_EQ(results->place()->string(), "Wien");
}

TEST_F(HotelResultsTests, DropsPricesOfAnotherAccount)
{
    AccountSession::begin("token");
    searchIn("salzburg");
    waitForEnd();
    AccountSession::end(AccountSession::End::SignedOut);
    // The options haven't changed, but the prices were those of a signed-in member. Replace would
    // normally keep the old list after a failure; here it must be emptied all the same.
    EXPECT_FALSE(results->areFor(options));
    injectFault({{"fault", "status"}, {"amount", 500}});
    search(HotelResults::Earlier::Replace);
    waitForEnd();
    EXPECT_TRUE(results->allRelevant().empty());
}

TEST_F(HotelResultsTests, CancelledSearchIsIncomplete)
{
    searchIn("vienna");
    ASSERT_TRUE(waitFor([&] { return results->hasAnyResults(); }));
    EXPECT_TRUE(results->areCompleteFor(options)); // the rest is arriving
    // After this no more hotels will come, so the same list stops counting as complete until a new
    // search finishes it.
    call->cancel();
    EXPECT_FALSE(results->areCompleteFor(options));
    search();
    waitForEnd();
    EXPECT_TRUE(results->areCompleteFor(options));
}

TEST_F(HotelResultsTests, NewSearchAdaptsOrderAndPriceLimit)
{
    searchIn("salzburg");
    waitForEnd();
    results->setSortType(HotelSortType::PriceLowToHigh);
    results->filters().price.setRange({.maximum = 350}, CurrencyCode("EUR"));
    // The limit is for one night, so a longer stay must not change it. If it were compared with
    // the price of all seven nights, far fewer than half of the hotels could be expected to pass.
    options.setNumberOfNights(7);
    search();
    EXPECT_EQ(results->sortType(), HotelSortType::PriceLowToHigh);
    EXPECT_EQ(results->filters().price.range().maximum, 350); // of a night
    waitForEnd();
    EXPECT_GT(results->allRelevant().size(), results->unfiltered().size() / 2);
    searchIn("vienna");
    EXPECT_EQ(results->sortType(), HotelSortType::Popularity);
    // The order is noted for Vienna, so the search in Salzburg ignores it. Noted again for
    // Salzburg, it takes effect with the next search there.
    results->setSortTypeOfNextSearch(HotelSortType::Deals, *options.destination());
    searchIn("salzburg");
    EXPECT_EQ(results->sortType(), HotelSortType::Popularity);
    results->setSortTypeOfNextSearch(HotelSortType::Deals, *options.destination());
    search();
    EXPECT_EQ(results->sortType(), HotelSortType::Deals);
}

TEST_F(HotelResultsTests, DropsOrderThatNewPlaceDoesNotOffer)
{
    searchIn("salzburg");
    waitForEnd();
    const auto salzburg = options.destination();
    // Sorting by distance from the user is on offer around the user but not in a city. The order
    // has to fall back to popularity both when the list is emptied first and when it is replaced
    // later.
    for (const auto earlier : {HotelResults::Earlier::Complete, HotelResults::Earlier::Replace}) {
        options.setDestination(std::make_shared<City>(0, "Around you", CountryCode(), salzburg->coordinate()));
        search();
        waitForEnd();
        results->setSortType(HotelSortType::DistanceFromCurrentLocation);
        searchIn("salzburg", earlier);
        waitForEnd();
        EXPECT_EQ(results->sortType(), HotelSortType::Popularity);
    }
}

TEST_F(HotelResultsTests, SortsAndFilters)
{
    searchIn("salzburg");
    waitForEnd();
    results->setSortType(HotelSortType::PriceLowToHigh);
    const Hotels byPrice = results->primaryRelevant();
    EXPECT_TRUE(std::ranges::is_sorted(byPrice, {}, [](const auto &hotel) {
        const double price = minPriceAmount(*hotel);
        // False sorts before true, so a price of 90 gives (false, 90) and comes before a missing
        // one at (true, 0).
        return std::pair(price <= 0, price); // properties without a price come last
    }));

    const auto hidden = byPrice.front();
    results->filters().hotelID.filterHotel(*hidden);
    EXPECT_EQ(results->primaryRelevant().size(), byPrice.size() - 1);
    EXPECT_TRUE(results->isFiltered());

    // In capitals, to show that case doesn't matter to the name filter.
    const QString part = byPrice.back()->name.left(4).toUpper();
    results->filters().name.setNamePattern(part);
    for (const auto &hotel : results->primaryRelevant())
        EXPECT_TRUE(hotel->name.contains(part, Qt::CaseInsensitive));
    EXPECT_EQ(results->relevantHotelsCount(), int(results->allRelevant().size()));

    // A general reset spares the name and the hidden property; these two go only by their own
    // reset, after which the earlier list returns in the same order.
    results->resetFilters();
    EXPECT_EQ(results->filters().active().size(), 2u); // the name and the hidden property
    results->filters().name.reset();
    results->filters().hotelID.reset();
    EXPECT_EQ(results->primaryRelevant(), byPrice);

    results->clear();
    EXPECT_TRUE(results->allRelevant().empty());
    EXPECT_FALSE(results->hasAnyResults());
}

TEST_F(HotelResultsTests, SortsByPagesOpenedInAnEarlierRun)
{
    // Stands in for the stored history: one hotel was viewed nine days ago, and the others get a
    // null date, which means never.
    struct History : ViewedHotels
    {
        QDateTime lastViewed(const Hotel &hotel) const override
        {
            return hotel.hotel_id == viewedID ? Calendar::now().addDays(-9) : QDateTime();
        }
        qint64 viewedID = 0;
    };
    const auto history = std::make_shared<History>();
    ViewedHotels::plugIn(history);
    searchIn("salzburg");
    waitForEnd();
    // Takes the last hotel of the default order, so that finding it first after sorting can't be
    // chance. The hotels are then loaded anew, now that the history knows one of them.
    history->viewedID = results->primaryRelevant().back()->hotel_id;

    results->clear();
    search();
    waitForEnd();
    results->setSortType(HotelSortType::RecentlyViewed);
    EXPECT_EQ(results->primaryRelevant().front()->hotel_id, history->viewedID);
}

TEST_F(HotelResultsTests, OffersLastFiltersForOtherDestination)
{
    searchIn("salzburg");
    waitForEnd();
    HotelFilters &filters = results->filters();
    const auto select = [&](HotelFilterType type, qint64 choice) {
        static_cast<HotelGroupFilter &>(filters.filterForType(type)).toggleObject(choice);
    };
    select(HotelFilterType::Stars, 4);
    select(HotelFilterType::District, 7);
    filters.price.setRange({.maximum = 100}, CurrencyCode("GBP"));
    results->saveFilters();
    results->resetFilters();
    EXPECT_FALSE(results->isFiltered());

    // Hidden after the filters were saved and reset, so loading the saved ones must add to this
    // and not undo it.
    results->hideHotel(*results->primaryRelevant().front());
    results->loadFilters();
    EXPECT_TRUE(filters.hotelID.isFiltering());
    // The district was saved together with the stars but belongs to one place, so loading leaves
    // it out.
    EXPECT_FALSE(filters.district.isFiltering());
    EXPECT_FALSE(filters.price.isFiltering()) << "there are no exchange rates";
    for (const auto &hotel : results->allRelevant())
        EXPECT_EQ(hotel->hotel_class.valueAsInteger(), 4);
}

TEST_F(HotelResultsTests, HiddenPropertyIsNoFilterAtAnotherDestination)
{
    searchIn("salzburg");
    waitForEnd();
    results->hideHotel(*results->primaryRelevant().front());
    // The property stays hidden in Salzburg, but that must not make the list of another city look
    // filtered. Coming back shows that the choice was remembered.
    searchIn("vienna");
    waitForEnd();
    EXPECT_FALSE(results->isFiltered());
    searchIn("salzburg");
    waitForEnd();
    EXPECT_TRUE(results->isFiltered());
    EXPECT_TRUE(results->hasHiddenHotels());
}

TEST_F(HotelResultsTests, ChoicesOfMemberEndWithSession)
{
    AccountSession::begin("token");
    searchIn("salzburg");
    waitForEnd();
    auto &deals = static_cast<HotelGroupFilter &>(results->filterForType(HotelFilterType::Deals));
    auto &budget = static_cast<HotelGroupFilter &>(results->filterForType(HotelFilterType::Budget));
    // One deal that ends with the session and one that doesn't. Both are saved while signed in, so
    // after signing out the member's choices must be missing from the current filters and also
    // from those loaded again.
    deals.toggleObject(int(DealType::Lumaro));
    deals.toggleObject(int(DealType::Smart));
    budget.toggleObject(1);
    results->saveFilters();

    AccountSession::end(AccountSession::End::SignedOut);
    search();
    waitForEnd();
    EXPECT_EQ(deals.selection(), std::set<qint64>{int(DealType::Smart)});
    EXPECT_FALSE(budget.isFiltering());
    results->loadFilters();
    EXPECT_EQ(deals.selection(), std::set<qint64>{int(DealType::Smart)});
    EXPECT_FALSE(budget.isFiltering());
}

TEST_F(HotelResultsTests, ReportsEachFilterOnceWhenAppliedAndRemoved)
{
    searchIn("salzburg");
    waitForEnd();
    // Each call returns only the events recorded since the one before, as category/action/label.
    // The count starts at the events that the search itself has caused.
    auto events = [known = AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Event).size()]() mutable {
        const auto all = AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Event);
        QStringList texts;
        for (; known < all.size(); ++known) {
            texts << QStringList{all[known]["category"].toString(), all[known]["action"].toString(),
                                 all[known]["label"].toString()}
                         .join('/');
        }
        return texts;
    };
    HotelFilters &filters = results->filters();
    auto &stars = static_cast<HotelGroupFilter &>(filters.filterForType(HotelFilterType::Stars));
    stars.toggleObject(4);
    stars.toggleObject(5);
    filters.price.setRange({.maximum = 200}, CurrencyCode("EUR"));
    // Narrowing a limit that is already set is no new filter, so the price is reported once.
    filters.price.setRange({.maximum = 190}, CurrencyCode("EUR"));
    results->saveFilters();
    EXPECT_EQ(events(),
              QStringList({"Filter Applied/Filter by Stars/4", "Filter Applied/Filter by Stars/5",
                           "Filter Applied/Filter by Price/"}));
    stars.toggleObject(5);
    EXPECT_EQ(events(), QStringList("Filter Removed/Filter by Stars/5"));
    results->resetFilters();
    EXPECT_EQ(events(), QStringList({"Filter Removed/Filter by Price/", "Filter Removed/Filter by Stars/4"}));
    // The saved filters still include the five stars removed since, so three are applied again:
    // two for stars and one for the price.
    results->loadFilters();
    EXPECT_EQ(events().size(), 3);
}

TEST_F(HotelResultsTests, SignInPromptCountsDealsOfListedProperties)
{
    searchIn("vienna");
    waitForEnd();
    const auto promised = [&] {
        const auto banners = results->primaryBanners();
        return banners.empty() ? 0 : banners.front().dealsCount;
    };
    // Works out the expected number from the servers' own data: listed hotels that aren't sold out
    // and whose first offer for one night has a secret discount. The night must match the stay in
    // the options.
    const auto listed = [&] {
        return int(std::ranges::count_if(results->allRelevant(), [&](const auto &hotel) {
            const WorldProperty &property = *servers().world().property(hotel->hotel_id);
            return !hotel->soldout
                && WorldOffer::of(property, {options.checkin(), 1}, Calendar::today()).front().secretPercent > 0;
        }));
    };
    const int all = promised();
    EXPECT_EQ(all, listed());
    auto &stars = static_cast<HotelGroupFilter &>(results->filterForType(HotelFilterType::Stars));
    stars.toggleObject(4);
    EXPECT_EQ(promised(), listed());
    // Without this, two counts of 0 would agree and prove nothing.
    EXPECT_GT(promised(), 0);
    EXPECT_LT(promised(), all);
    results->filters().name.setNamePattern("no such name");
    EXPECT_TRUE(results->primaryBanners().empty());
}

TEST_F(HotelResultsTests, CountsWhatEachChoiceWouldLeave)
{
    searchIn("vienna");
    waitForEnd();
    HotelFilters &filters = results->filters();
    filters.distance.setRange({.maximum = 3});
    // Returns -1 for a choice that isn't offered, so that it can't be mistaken for one that would
    // leave no hotels. The counts take the other active filters into account, here the distance.
    const auto countOf = [&](HotelFilterType type, qint64 id) {
        for (const GroupChoices &group : groupChoices(filters, results->unfiltered())) {
            for (const CountedChoice &choice : group.choices) {
                if (group.filter->filterType() == type && choice.id == id)
                    return choice.count;
            }
        }
        return -1;
    };
    const int fourStars = countOf(HotelFilterType::Stars, 4), threeStars = countOf(HotelFilterType::Stars, 3);
    auto &stars = static_cast<HotelGroupFilter &>(filters.filterForType(HotelFilterType::Stars));
    ASSERT_GT(std::min(fourStars, threeStars), 0);
    stars.toggleObject(4);
    EXPECT_EQ(results->relevantHotelsCount(), fourStars);
    // Choosing four stars doesn't lower the count of three stars, because choices of this group
    // widen the result and a group's own selection is left out of its counts.
    EXPECT_EQ(countOf(HotelFilterType::Stars, 3), threeStars);

    // The scale is taken before a limit is set and used for both histograms; otherwise their bars
    // couldn't be compared.
    const FilterScale scale = priceScale(*results).value();
    const std::vector<int> bars = priceHistogram(*results, scale);
    filters.price.setRange({.maximum = 150}, CurrencyCode("EUR"));
    EXPECT_EQ(priceHistogram(*results, scale), bars) << "also shows the prices outside the chosen range";
    filters.price.reset();

    // Needs the price limit gone, but four stars and the distance still apply. The count is
    // therefore below that of four stars alone, and choosing the score must leave exactly that
    // many.
    const int wellRated = countOf(HotelFilterType::ReviewScore, 8);
    EXPECT_LT(wellRated, fourStars);
    static_cast<HotelGroupFilter &>(filters.filterForType(HotelFilterType::ReviewScore)).toggleObject(8);
    EXPECT_EQ(results->relevantHotelsCount(), wellRated);
}

TEST(HotelFilterNameTests, IgnoresAccents)
{
    Hotel hotel;
    hotel.name = "Hôtel Élysée";
    HotelFilterName filter;
    // The pattern has no accents and ends in a space that the name doesn't have; neither may
    // prevent a match. The second pattern shares only its beginning with the name, which isn't
    // enough.
    filter.setNamePattern("elysee ");
    EXPECT_TRUE(filter.hotelIsRelevant(hotel));
    filter.setNamePattern("lyseum");
    EXPECT_FALSE(filter.hotelIsRelevant(hotel));
}
