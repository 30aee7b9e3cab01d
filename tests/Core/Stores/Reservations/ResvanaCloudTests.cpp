/*
 * Runs AggregateResvanaCloud, the store of a user's reservations, through refreshes, imports,
 * removals, restarts and changes of account. reserve() makes a reservation on the test servers, an
 * add helper or a sign-in brings it into the store, and stored() looks it up. The helpers turn
 * callbacks into returned errors, so a true result means failure. reopen() plays a restart on the
 * same storage; reopenOffline() also lets the refresh fail, so whatever is listed then came from
 * the device. DeviceResvanaCloud::linkOf() tells how far linking a reservation to the account has
 * got.
 */
#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Transport/RZHotelTransportOptions.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Messaging/Feature/P2GExperiment.h"
#include "Core/Networking/ErrorOf.h"
#include "Core/Networking/Requests/MyReservations/RZKUnlinkResvanaRequestConfig.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/Reservations/ResvanaCloudError.h"
#include "Core/Stores/Reservations/ResvanaCloudQueryingHelper.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Storage/Keychain.h"
#include "Platform/Storage/PropertyList.h"
#include "servers/Methods/PropertyResponses.h"

// The compiler can't compare this with the definition, so a changed parameter shows up only when
// linking.
void installCoreResvanaCloud(Lifecycle &app);

namespace {

class ResvanaCloudTests : public ServersUnderTest
{
protected:
    struct Reservation
    {
        QString number, pin;
        int property = 0;
    };

    // Works on the servers alone; the store learns nothing of it. An "email" among the arguments
    // puts the reservation into that account, whereas an "email" inside "values" is the address of
    // the guest. With neither, it belongs to nobody.
    static Reservation reserve(const QVariantMap &arguments = {})
    {
        const QVariantMap made = control("addReservation", arguments);
        return {made["bn"].toString(), made["pincode"].toString(), made["hotel_id"].toInt()};
    }

    Error refresh()
    {
        const Error error = errorOf([&](auto done) { store->refreshResvanas(done); });
        // Further pages may still be loading when the callback comes, and counts taken before they
        // are in wouldn't be final.
        EXPECT_TRUE(waitFor([&] { return !store->isDownloadingMoreResvanas(); }));
        return error;
    }
    Error add(const Reservation &reservation)
    {
        return errorOf([&](auto done) { store->addResvana(reservation.number, reservation.pin, done); });
    }
    Error addToDevice(const Reservation &reservation)
    {
        return errorOf([&](auto done) { store->addDeviceResvana(reservation.number, reservation.pin, done); });
    }
    Error addNotified(const Reservation &reservation)
    {
        return errorOf([&](auto done) { store->addNotifiedResvana(reservation.number, reservation.pin, done); });
    }
    // As after a submission, whose download fails.
    void addNewWithoutDownload(const Reservation &reservation)
    {
        RZCompletedResvana made;
        made.resvana_id = reservation.number;
        made.resvana_pincode = reservation.pin;
        made.checkin = Calendar::today().addDays(14);
        made.checkout = made.checkin.addDays(1);
        made.storedTotalPrice = 120;
        // Serves as a marker: as long as this name is shown, the reservation is the local copy and
        // not a downloaded one.
        made.hotelName = "Old Mill";
        made.hotel = std::make_shared<Hotel>();
        made.hotel->hotel_id = reservation.property;
        // No "calls" are given, so the fault hits whatever the store requests. The reservation is
        // kept nevertheless, and the error is of no interest.
        injectFault({{"fault", "status"}, {"amount", 500}});
        std::ignore = errorOf([&](auto done) { store->addNewResvana(made, done); });
        // Removes all faults, so a test has to inject its own after this call.
        servers().faults().clear();
    }
    void signIn(qint64 account)
    {
        TestAccount::signIn(tokenFor(account), account);
        // The refresh must succeed. A test in which it should fail signs in through TestAccount
        // instead.
        EXPECT_FALSE(refresh());
    }
    void reopen()
    {
        // Saving runs in the background; without the wait, the new store could load an older
        // state.
        store->waitUntilSaved();
        // Released first, so that the two stores never exist side by side.
        store = nullptr;
        store = std::make_shared<AggregateResvanaCloud>(HotelCloud::instance());
    }
    // The refresh fails, so the store has only what it loaded.
    void reopenOffline()
    {
        injectFault({{"fault", "status"}, {"amount", 500}});
        reopen();
        std::ignore = refresh();
        servers().faults().clear();
    }
    static bool isLinkedTo(const char *email, const Reservation &reservation)
    {
        // Asks the servers, since the store also lists reservations that are only on the device.
        return control("listReservations", {{"email", email}}).contains(reservation.number);
    }
    std::shared_ptr<RZCompletedResvana> stored(const Reservation &reservation) const
    {
        // Null if the store doesn't have it.
        return store->storedResvanaWithIdentifier(reservation.number);
    }

    std::shared_ptr<AggregateResvanaCloud> store = std::make_shared<AggregateResvanaCloud>(HotelCloud::instance());
    // Counts from the start of the test, so a test resets it just before the step that it
    // measures.
    int updates = 0;
    const Subscription observer =
        NotificationCenter::observe(ResvanaCloudResvanasUpdatedNotification, [this](const auto &) { ++updates; });
};

} // namespace

TEST_F(ResvanaCloudTests, LoadsDemoStaysInEveryState)
{
    signIn(DemoAccount::Plain);
    const CompletedResvanas all = store->resvanas();
    using R = RZCompletedResvana;
    // The demo account has nine stays: 3 to come, 1 under way, 3 over and 2 cancelled.
    EXPECT_EQ(std::ranges::count_if(all, &R::isUpcoming), 3);
    EXPECT_EQ(std::ranges::count_if(all, &R::isCurrent), 1);
    EXPECT_EQ(std::ranges::count_if(all, &R::isPast), 3);
    EXPECT_EQ(std::ranges::count_if(all, &R::cancelled), 2);

    const ResvanaCloudQueryingHelper helper(store);
    const auto stay = helper.inStayResvana();
    ASSERT_TRUE(stay);
    EXPECT_EQ(stay->checkin, Calendar::today().addDays(-1));
    // Loading a reservation also saves its property among the booked ones.
    EXPECT_TRUE(HotelCloud::instance()->isInCollection(stay->hotel->hotel_id, HotelCollection::Booked));
    EXPECT_EQ(helper.lastCheckinDate(*stay->hotel), stay->checkin);
    ASSERT_EQ(helper.bookedHotelIDs().size(), 7u);
    EXPECT_EQ(helper.lastCheckinDates().at(helper.bookedHotelIDs().front()), Calendar::today().addDays(70));
}

TEST_F(ResvanaCloudTests, UpdatesWhetherUserCanMessageProperties)
{
    const ExperimentVariant enabled("pb_enable_p2g_iphone", 1);
    const P2GExperiment &messaging = *P2GExperiment::sharedExperiment();
    EXPECT_FALSE(add(reserve()));
    EXPECT_FALSE(messaging.isInVariant()) << "while signed out";
    // Breaks the separate request for the status, so the answer has to come from elsewhere for the
    // sign-in to turn messaging on.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.getP2GFeatureStatus"}});
    signIn(DemoAccount::Plain);
    EXPECT_TRUE(messaging.isInVariant());
    const CompletedResvanas all = store->resvanas();
    // One of the demo stays is at a property that doesn't answer messages.
    EXPECT_EQ(std::ranges::count(all, false, &RZCompletedResvana::hotelResponsive), 1);
}

TEST_F(ResvanaCloudTests, DownloadsTwoPagesAndTheThirdOnRequest)
{
    signIn(DemoAccount::Frequent);
    // The account has 25 stays. A refresh loads 20 of them as two pages, and one more request
    // brings the last 5.
    EXPECT_EQ(store->resvanas().size(), 20u);
    EXPECT_FALSE(errorOf([&](auto done) { EXPECT_TRUE(store->downloadMoreResvanas(done)); }));
    EXPECT_EQ(store->resvanas().size(), 25u);
    // False means that no page is left, so nothing is started.
    EXPECT_FALSE(store->downloadMoreResvanas());
}

TEST_F(ResvanaCloudTests, RefreshKeepsLengthOfList)
{
    signIn(DemoAccount::Frequent);
    EXPECT_FALSE(errorOf([&](auto done) { EXPECT_TRUE(store->downloadMoreResvanas(done)); }));
    for (const int pages : {1, 2}) {
        // "after" lets that many calls through before the fault sets in, so the refresh gets one
        // or two of its three pages. What the missing pages held has to stay.
        injectFault({{"fault", "status"}, {"calls", "mobile.getMyResvanas"}, {"after", pages}});
        EXPECT_FALSE(refresh());
        EXPECT_EQ(store->resvanas().size(), 25u) << "after " << pages << " of 3 pages";
        servers().faults().clear();
    }

    const CompletedResvanas all = store->resvanas();
    const RZCompletedResvana &oldest = **std::ranges::min_element(all, {}, &RZCompletedResvana::checkin);
    send(RZKUnlinkResvanaRequestConfig({oldest.resvana_id}, {oldest.resvana_pincode})); // as another device does
    EXPECT_FALSE(refresh());
    // With all pages downloaded, a stay that is missing from them is really gone. Keeping old
    // entries is right only for pages that failed.
    EXPECT_EQ(store->resvanas().size(), 24u);

    // Gives up the third page, so the next refresh is content with the usual two.
    store->shortenList();
    EXPECT_FALSE(refresh());
    EXPECT_EQ(store->resvanas().size(), 20u);
}

TEST_F(ResvanaCloudTests, LoadsCurrentStayBehindLaterReservations)
{
    // Twenty cancelled stays, 50 days ahead, come before the current one and push it off the first
    // two pages. The account now has 45.
    const QVariantMap later{{"email", "frequent@example.com"},
                            {"values", QVariantMap{{"checkin", Calendar::today().addDays(50)}}}};
    for (int index = 0; index < 20; ++index)
        control("cancelReservation", {{"bn", reserve(later).number}});
    const auto expectCurrentStay = [this] {
        const CompletedResvanas all = store->resvanas();
        // The refresh goes on past its usual 20 until it has reached the current stay, and then
        // stops without the last 5.
        EXPECT_EQ(all.size(), 40u) << "of 45";
        // The current stay is the one that begins today.
        EXPECT_EQ(std::ranges::count(all, Calendar::today(), &RZCompletedResvana::checkin), 1);
    };
    signIn(DemoAccount::Frequent);
    expectCurrentStay();

    // The same has to work for a store that starts from saved reservations.
    reopen();
    int activityChanges = 0;
    const Subscription activity = NotificationCenter::observe(ResvanaCloudDownloadingMoreResvanasChangedNotification,
                                                              [&](const auto &) { ++activityChanges; });
    EXPECT_FALSE(refresh());
    expectCurrentStay();
    // One change for the beginning and one for the end, however many pages there are.
    EXPECT_EQ(activityChanges, 2) << "it doesn't end between two pages";
}

TEST_F(ResvanaCloudTests, LoadsLongCurrentStayBehindShorterOnesThatAreOver)
{
    const auto reserveStay = [](int daysFromToday, int nights) {
        const QVariantMap values{{"checkin", Calendar::today().addDays(daysFromToday)}, {"nights", nights}};
        return reserve({{"email", "plain@example.com"}, {"values", values}});
    };
    // Began 21 days ago and lasts 28 nights, so it has 7 more to go. The twenty stays below began
    // later but lasted one night, so by check-in they are listed first. A stay that is over
    // therefore doesn't mean that those after it are, too.
    const Reservation current = reserveStay(-21, 28);
    for (int index = 0; index < 20; ++index)
        reserveStay(-10, 1);
    signIn(DemoAccount::Plain);
    EXPECT_TRUE(stored(current));
}

TEST_F(ResvanaCloudTests, RepeatsDownloadThatBeganBeforeARecordChanged)
{
    // Signed out, the store downloads the reservation by itself; signed in, it comes with the
    // account's list. The pattern for the faults matches both calls.
    for (const bool isSignedIn : {false, true}) {
        const Reservation reservation =
            reserve(isSignedIn ? QVariantMap{{"email", "plain@example.com"}} : QVariantMap());
        if (isSignedIn)
            signIn(DemoAccount::Plain);
        else
            EXPECT_FALSE(add(reservation));
        // The first download is slow, so that the record changes meanwhile. The second fault lets
        // this one call pass and refuses the repeated one.
        injectFault({{"fault", "delay"}, {"amount", 1000}, {"calls", "*getMyResvana*"}, {"times", 1}});
        injectFault({{"fault", "status"}, {"calls", "*getMyResvana*"}, {"after", 1}});
        EXPECT_TRUE(errorOf([&](auto done) {
            store->refreshResvanas([done](const auto &, const Error &error) { done(error); });
            // Without this pause, the record would change before the request was sent, and there
            // would be no reason to repeat it.
            processEventsFor(100); // until it is sent
            store->changeRecord(reservation.number, [](QVariantMap &record) { record["guestcomments"] = "A cot"; });
        })) << "the repeated download fails";
        // The slow response doesn't have the comment yet. Applying it would undo the change, so it
        // is dropped although the repetition failed.
        EXPECT_EQ(stored(reservation)->comments, "A cot") << isSignedIn;
        servers().faults().clear();
        EXPECT_FALSE(refresh());
        // The comment was made only here, so an undisturbed refresh replaces it with what the
        // server has.
        EXPECT_EQ(stored(reservation)->comments, "");
    }
}

TEST_F(ResvanaCloudTests, KeepsRecordThatChangedWhilePropertiesWereLoading)
{
    const QVariantMap own{{"email", "plain@example.com"}};
    const Reservation first = reserve(own);
    signIn(DemoAccount::Plain);
    World &world = servers().world();
    const WorldCity &vienna = world.city(*world.atlas().matching("vienna", 1).at(0));
    QVariantMap inVienna = own;
    // A property in another city than the demo stays', so that the refresh has to load its
    // details.
    inVienna.insert("hotel_id", vienna.properties().front().id);
    const Reservation second = reserve(inVienna);
    // Holds the refresh between its two steps: the reservations are there, but their properties
    // aren't.
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "resvanas.getHotels"}, {"times", 1}});
    store->refreshResvanas();
    ASSERT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); })); // the properties are on their way
    // From here on, no newer copy of the changed record can be downloaded.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "*getMyResvana*"}});
    store->changeRecord(first.number, [](QVariantMap &record) { record["guestcomments"] = "A cot"; });
    // The second reservation shows that the interrupted refresh was applied in the end. It has to
    // leave the changed record out.
    ASSERT_TRUE(waitFor([&] { return stored(second) != nullptr; }));
    EXPECT_EQ(stored(first)->comments, "A cot");
}

TEST_F(ResvanaCloudTests, RepeatsDownloadThatBeganInFormerLanguage)
{
    const Reservation reservation = reserve();
    EXPECT_FALSE(add(reservation));
    const auto roomName = [&] { return stored(reservation)->roomBlocks().front()->name; };
    const QString formerName = roomName();
    // With the clock stopped, the delayed response can't arrive before the test lets it, however
    // slow the machine is.
    Clock::hold();
    injectFault({{"fault", "delay"}, {"calls", "*getMyResvana*"}, {"times", 1}});
    store->refreshResvanas();
    ASSERT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); })); // the response is on its way
    RZSettings::shared()->setLanguageCode(LanguageCode("de"));
    bool hasTexts = false;
    const Subscription texts =
        NotificationCenter::observe(cloudSeenHotelsUpdated, [&](const auto &) { hasTexts = true; });
    store->updateTexts();
    // The new texts are in before the response in the former language, which is the order that
    // could bring the old ones back.
    ASSERT_TRUE(waitFor([&] { return hasTexts; }));
    // Confirms that the response is still being held.
    EXPECT_TRUE(store->isRefreshingResvanas());
    Clock::advance(1);
    EXPECT_TRUE(waitFor([&] { return !store->isRefreshingResvanas(); }));
    // The late response alone would have left the former name; only a repeated download gives the
    // new one.
    EXPECT_NE(roomName(), formerName);
}

TEST_F(ResvanaCloudTests, ImportSurvivesRestartAndIsEncrypted)
{
    // A distinctive PIN can be searched for in the stored bytes.
    const Reservation reservation = reserve({{"values", QVariantMap{{"pincode", "secret77"}}}});
    // A wrong PIN is refused, and the right one still works after it.
    EXPECT_TRUE(add({reservation.number, "0000"}));
    EXPECT_FALSE(add(reservation));
    reopenOffline();
    ASSERT_TRUE(stored(reservation));
    EXPECT_EQ(stored(reservation)->checkin, Calendar::today().addDays(14));
    const QByteArray onDisk =
        PropertyList::write(KeyValueStorage::defaultStorage().objectForKey("DeviceResvanas", ResvanaCloudsDomain));
    // Shows that something was really saved, as the search for the PIN would also find nothing in
    // empty data.
    EXPECT_GT(onDisk.size(), 500);
    EXPECT_FALSE(onDisk.contains("secret77"));
}

TEST_F(ResvanaCloudTests, EncryptsReservationsOfEarlierVersion)
{
    const QVariantMap stay{{"id", "1234567"}, {"pincode", "secret77"}, {"hotel_id", 1}};
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    // Plants the unencrypted form, a dictionary by number, which a store has to read at its next
    // start.
    storage.storeObject(QVariantMap{{"1234567", stay}}, "DeviceResvanas", ResvanaCloudsDomain);
    reopenOffline();
    EXPECT_TRUE(stored({"1234567", {}}));
    store->waitUntilSaved();
    const QVariant onDisk = storage.objectForKey("DeviceResvanas", ResvanaCloudsDomain);
    // The encrypted form is a list, and a dictionary would convert to an empty one, so this shows
    // that the data was rewritten.
    EXPECT_FALSE(onDisk.toList().isEmpty());
    EXPECT_FALSE(PropertyList::write(onDisk).contains("secret77"));
}

TEST_F(ResvanaCloudTests, KeepsAccountReservationsWhileSignInAwaitsRestore)
{
    signIn(DemoAccount::Plain);
    const QString token = RequestIdentity::current().authToken;
    // The token is gone while the session waits to be restored, which isn't the same as signing
    // out: the reservations are hidden but must not be deleted.
    RequestIdentity::change([](RequestIdentity &identity) { identity.authToken.clear(); });
    AccountSession::setAwaitingRestore(true);
    reopenOffline();
    EXPECT_TRUE(store->resvanas().empty());

    // reopenOffline() has cleared its fault, so the requests must be made to fail again. The nine
    // stays can then only come from storage.
    injectFault({{"fault", "status"}, {"amount", 500}});
    TestAccount::signIn(token);
    EXPECT_TRUE(refresh());
    EXPECT_EQ(store->resvanas().size(), 9u);
}

TEST_F(ResvanaCloudTests, KeepsSavedReservationsWhileKeyIsUnreadable)
{
    const Reservation first = reserve(), second = reserve();
    EXPECT_FALSE(add(first));
    store->waitUntilSaved();
    const auto setKey = [](const QByteArray &key) {
        EXPECT_FALSE(Keychain::shared()->set("EncryptedDictionary", "key", key));
    };
    // Kept so that the test can put the right key back after each damage.
    const QByteArray key = Keychain::shared()->value("EncryptedDictionary", "key").value();

    setKey("damaged");
    reopen();
    // Adding has to work even though the saved reservations can't be read.
    EXPECT_FALSE(add(second));
    EXPECT_FALSE(stored(first));
    store->waitUntilSaved();
    setKey(key);
    // Makes the store save once more, now with the right key. It never got to show the first
    // reservation and must not overwrite it.
    EXPECT_FALSE(add(reserve()));
    reopenOffline();
    EXPECT_TRUE(stored(first) && stored(second));

    // The same with a key of 64 equal bytes. What was saved with the right key has to be there
    // when that one returns.
    setKey(QByteArray(64, 'a'));
    reopen();
    EXPECT_FALSE(add(reserve()));
    store->waitUntilSaved();
    setKey(key);
    reopenOffline();
    EXPECT_TRUE(stored(first) && stored(second));
}

TEST_F(ResvanaCloudTests, ShowsNewReservationBeforeItsFirstDownload)
{
    const Reservation reservation = reserve();
    addNewWithoutDownload(reservation);
    // What is known from the booking itself has to survive a restart, as there has been no
    // download.
    reopenOffline();
    ASSERT_TRUE(stored(reservation));
    EXPECT_TRUE(stored(reservation)->isUpcoming());
    EXPECT_EQ(stored(reservation)->hotelName, "Old Mill");
    EXPECT_EQ(totalPrice(*stored(reservation)), 120);

    EXPECT_FALSE(refresh());
    EXPECT_NE(stored(reservation)->hotelName, "Old Mill");
    // The downloaded version must have replaced the local one in storage, too.
    reopenOffline();
    EXPECT_NE(stored(reservation)->hotelName, "Old Mill");
}

TEST_F(ResvanaCloudTests, RefreshOfOneFetchesNewReservation)
{
    const Reservation reservation = reserve();
    addNewWithoutDownload(reservation);
    // The store has only its local copy, so the number and PIN in it must be enough to fetch the
    // reservation.
    EXPECT_FALSE(errorOf([&](auto done) { store->refreshResvana(*stored(reservation), done); }));
    EXPECT_NE(stored(reservation)->hotelName, "Old Mill");
}

TEST_F(ResvanaCloudTests, ReplacesUnnumberedReservationWhenItsNumberIsKnown)
{
    signIn(DemoAccount::Plain);
    // One night, like the local copy below. Without a number, what the two have in common is the
    // property and the dates.
    const Reservation reservation = reserve({{"email", "plain@example.com"}, {"values", QVariantMap{{"nights", 1}}}});
    addNewWithoutDownload({"0", "0", reservation.property});
    // The nine demo stays and the one without a number. The real one was made after the sign-in,
    // so it isn't downloaded yet.
    EXPECT_EQ(store->resvanas().size(), 10u);
    reopenOffline();
    EXPECT_TRUE(stored({"0", "0"}));
    EXPECT_FALSE(refresh());
    EXPECT_TRUE(stored(reservation));
    EXPECT_FALSE(stored({"0", "0"}));
    // Still ten: the numbered reservation took the other's place. Eleven would show the user the
    // same stay twice.
    EXPECT_EQ(store->resvanas().size(), 10u);
}

TEST_F(ResvanaCloudTests, AccountRefreshDownloadsWhatOnlyTheDeviceHolds)
{
    // Neither is in the account that signs in below: the first belongs to nobody and the second to
    // another member. The account's list can't bring them, so they have to be downloaded one by
    // one.
    const Reservation made = reserve(), partners = reserve({{"email", "member@example.com"}});
    addNewWithoutDownload(made);
    EXPECT_FALSE(addToDevice(partners));
    // Cancelled after the import, so only a new download can know of it.
    control("cancelReservation", {{"bn", partners.number}});
    signIn(DemoAccount::Plain);
    EXPECT_TRUE(waitFor([&] { return !store->isRefreshingResvanas(); }));
    EXPECT_NE(stored(made)->hotelName, "Old Mill");
    EXPECT_TRUE(stored(partners)->cancelled);
}

TEST_F(ResvanaCloudTests, RefreshesWhenConnectionReturns)
{
    const Reservation reservation = reserve();
    // The installed handler refreshes the shared store, so the test has to look at that one.
    store = AggregateResvanaCloud::instance();
    EXPECT_FALSE(add(reservation));
    // A refresh has just ended, so the one for the returning connection can't depend on the age of
    // the list.
    EXPECT_FALSE(refresh());
    control("cancelReservation", {{"bn", reservation.number}});
    Lifecycle features;
    installCoreResvanaCloud(features);
    features.run(AppEvent::ConnectionChanged);
    EXPECT_TRUE(waitFor([&] { return stored(reservation)->cancelled; }));
}

TEST_F(ResvanaCloudTests, RefreshOfOneKeepsWhatOnlyTheListHas)
{
    const ExperimentVariant rides("destos_uber_ride_everyone_iphone", 1),
        ratings("revc_send_checkin_rating_to_hotel_iphone", 1);
    signIn(DemoAccount::Frequent);
    // Counts the reservations for which the given flag is set.
    const auto has = [&](bool RZCompletedResvana::*value) {
        return std::ranges::count_if(store->resvanas(), [&](const auto &each) { return (*each).*value; });
    };
    const auto rideCount = has(&RZCompletedResvana::canRideWithUber),
               vantroCount = has(&RZCompletedResvana::hotelHasVantro);
    // With zero to begin with, the comparison at the end would hold even if the flags were lost.
    EXPECT_GT(rideCount, 0);
    EXPECT_GT(vantroCount, 0);
    for (const auto &resvana : store->resvanas())
        EXPECT_FALSE(errorOf([&](auto done) { store->refreshResvana(*resvana, done); }));
    // The response for one reservation doesn't carry these flags, so they have to be taken over
    // from the earlier copy.
    EXPECT_EQ(has(&RZCompletedResvana::canRideWithUber), rideCount);
    EXPECT_EQ(has(&RZCompletedResvana::hotelHasVantro), vantroCount);
}

TEST_F(ResvanaCloudTests, PostsUpdateOnlyWhenContentChanges)
{
    const Reservation reservation = reserve();
    EXPECT_FALSE(add(reservation));
    reopenOffline();
    updates = 0;
    // The store was just restored from storage, so an unchanged download must compare equal to the
    // saved copy. A field lost in saving would show up here as an update.
    EXPECT_FALSE(refresh());
    EXPECT_EQ(updates, 0);
    control("cancelReservation", {{"bn", reservation.number}});
    EXPECT_FALSE(refresh());
    EXPECT_EQ(updates, 1);
    EXPECT_TRUE(stored(reservation)->cancelled);
}

TEST_F(ResvanaCloudTests, ShowsReservationOfUnknownProperty)
{
    const Reservation reservation = reserve({{"values", QVariantMap{{"delisted", true}}}});
    ASSERT_FALSE(add(reservation));
    // The property itself can't be loaded, so its name has to come with the reservation. There is
    // no location, and callers must be ready for that.
    EXPECT_FALSE(stored(reservation)->hotel->name.isEmpty());
    EXPECT_FALSE(hasLocation(*stored(reservation)->hotel));
}

TEST_F(ResvanaCloudTests, LoadsPhotoOfEntrance)
{
    const Reservation reservation = reserve();
    ASSERT_FALSE(add(reservation));
    EXPECT_FALSE(stored(reservation)->hotel->entrancePicture60URL.URL.isEmpty());
}

TEST_F(ResvanaCloudTests, KeepsPerksOfStaysAtOnePropertyApart)
{
    World &world = servers().world();
    const auto properties = world.city(world.atlas().cities().front()).byPopularity();
    const auto hasPerks = [](const WorldProperty *each) { return !memberPerks(*each).isEmpty(); };
    // Picks a property that gives perks to members, or none of the stays could have any.
    const qint64 property = (*std::ranges::find_if(properties, hasPerks))->id;
    std::vector<Reservation> reservations;
    // Only the middle stay has the member rate. If the stays shared one property object, its perks
    // would show on a neighbour, or a neighbour would erase them.
    for (const bool hasMemberRate : {false, true, false}) {
        reservations.push_back(reserve({{"email", "member@example.com"},
                                        {"hotel_id", property},
                                        {"values", QVariantMap{{"member_rate", hasMemberRate}}}}));
    }
    // Set before the sign-in, so that the download is already made with it.
    RequestIdentity::change([](RequestIdentity &identity) { identity.isLumaro = true; });
    signIn(DemoAccount::Member);
    const auto hasPerksAt = [&](size_t index) {
        return !stored(reservations[index])->hotel->lumaroFreebies.freebies().isEmpty();
    };
    EXPECT_FALSE(hasPerksAt(0));
    EXPECT_TRUE(hasPerksAt(1));
    EXPECT_FALSE(hasPerksAt(2));
}

TEST_F(ResvanaCloudTests, PostsUpdateWhenPropertyArrivesLater)
{
    const Reservation reservation = reserve();
    // The reservation arrives but its property doesn't, which isn't an error for the caller.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getHotels"}});
    ASSERT_FALSE(add(reservation));
    EXPECT_FALSE(hasLocation(*stored(reservation)->hotel));
    // The incomplete property is now in a collection. The refresh must not take that for a reason
    // to skip its download.
    HotelCloud::instance()->saveHotel(*stored(reservation)->hotel, HotelCollection::Viewed); // as its page does
    EXPECT_TRUE(HotelCloud::instance()->isInCollection(reservation.property, HotelCollection::Viewed));
    servers().faults().clear();
    updates = 0;
    EXPECT_FALSE(refresh());
    EXPECT_TRUE(hasLocation(*stored(reservation)->hotel));
    // The reservation is the same as before; the arrival of its property alone is worth a
    // notification.
    EXPECT_EQ(updates, 1);
}

TEST_F(ResvanaCloudTests, GuestsReservationStaysOnDeviceAndIsLinkedOnlyOnce)
{
    const Reservation reservation = reserve();
    EXPECT_FALSE(addToDevice(reservation));
    signIn(DemoAccount::Plain);
    // Signing in offers the guest's reservation to the account without being asked.
    EXPECT_TRUE(waitFor([&] { return isLinkedTo("plain@example.com", reservation); }));
    EXPECT_FALSE(addToDevice(reservation)) << "again, as from a confirmation email";
    reopen();
    EXPECT_FALSE(refresh());
    TestAccount::signOut();
    EXPECT_TRUE(stored(reservation));
    // Another person signs in on the same device. The reservation has been linked once and must
    // not go to a second account, even after a restart has read its state back.
    signIn(DemoAccount::Member);
    EXPECT_FALSE(refresh());
    reopenOffline();
    TestAccount::signOut();
    EXPECT_TRUE(stored(reservation));
    EXPECT_FALSE(isLinkedTo("member@example.com", reservation));
}

// Such as one made before the account was created.
TEST_F(ResvanaCloudTests, GuestsReservationLeavesTheDeviceWithTheAccountOfItsEmailAddress)
{
    // The capital letter shows that the case of an address doesn't matter. The other reservation
    // has no address of the account.
    const Reservation own = reserve({{"values", QVariantMap{{"email", "Plain@example.com"}}}}), friends = reserve();
    EXPECT_FALSE(addToDevice(own));
    EXPECT_FALSE(addToDevice(friends));
    RZUserProfileService &account = RZUserProfileService::instance();
    // On the second visit the reservation is no longer on the device, so it has to come from the
    // account and leave with it again.
    for (int visit = 0; visit < 2; ++visit) {
        EXPECT_FALSE(errorOf([&](auto done) { account.loginWithEmail("plain@example.com", demoPassword(), done); }));
        EXPECT_TRUE(waitFor([&] {
            // Signing out too early would find the links undecided, and the outcome would depend
            // on timing.
            return stored(own) && DeviceResvanaCloud::linkOf(friends.number) == DeviceResvanaCloud::Link::InAccount;
        }));
        account.logout();
        // Both are in the account by now, so the address decides: the user's own goes, and a
        // friend's stays with the device it was added on.
        EXPECT_FALSE(stored(own));
        EXPECT_TRUE(stored(friends));
    }
}

TEST_F(ResvanaCloudTests, LinksOwnReservationBesideOneOfAnotherAccount)
{
    const ExperimentVariant messaging("pb_enable_p2g_iphone", 1);
    // The second is already in another account, so the attempt to link it can't succeed. That must
    // not stop the first from being linked.
    const Reservation own = reserve(), partners = reserve({{"email", "member@example.com"}}), friends = reserve();
    EXPECT_FALSE(addToDevice(own));
    EXPECT_FALSE(addToDevice(partners));
    EXPECT_FALSE(addNotified(friends));
    signIn(DemoAccount::Plain);
    EXPECT_TRUE(waitFor([&] { return isLinkedTo("plain@example.com", own); }));
    EXPECT_FALSE(refresh());
    EXPECT_FALSE(isLinkedTo("plain@example.com", partners));
    EXPECT_TRUE(stored(own)->hotelResponsive);
    EXPECT_TRUE(waitFor([&] { return !stored(partners)->hotelResponsive && !stored(friends)->hotelResponsive; }))
        << "only the account that has the stay can read its messages";

    // The servers were asked but the account didn't get it, which is why it stays on the device at
    // sign-out.
    EXPECT_EQ(DeviceResvanaCloud::linkOf(partners.number), DeviceResvanaCloud::Link::Asked);
    TestAccount::signOut();
    EXPECT_TRUE(stored(partners)) << "it isn't in this account";
}

// The account has them on pages that aren't loaded, where a link or a notification found them.
TEST_F(ResvanaCloudTests, ImportedReservationsOfAccountLeaveTheDeviceAtSignOut)
{
    // Nine years back puts them behind everything that a sign-in loads.
    const QVariantMap past{{"email", "frequent@example.com"},
                           {"values", QVariantMap{{"checkin", Calendar::today().addYears(-9)}}}};
    const Reservation first = reserve(past), second = reserve(past);
    signIn(DemoAccount::Frequent);
    // Would fail if the sign-in had loaded it, and then the test would cover another case.
    ASSERT_FALSE(stored(first));
    EXPECT_FALSE(addToDevice(first));
    EXPECT_FALSE(addToDevice(second));
    // The store can't see from its list that the account has them and learns it from linking.
    // Signing out before that would leave them behind.
    for (const Reservation &reservation : {first, second}) {
        EXPECT_TRUE(waitFor(
            [&] { return DeviceResvanaCloud::linkOf(reservation.number) == DeviceResvanaCloud::Link::InAccount; }));
    }
    TestAccount::signOut();
    EXPECT_TRUE(waitFor([&] { return !stored(first) && !stored(second); }));
}

// Before the account's list has it, and even while it is being downloaded.
TEST_F(ResvanaCloudTests, ReservationOfNotificationLeavesTheDeviceAtSignOut)
{
    const QVariantMap own{{"email", "plain@example.com"}};
    // The first is in another account and is added before the sign-in, so it is the one that has
    // to stay to the end.
    const Reservation partners = reserve({{"email", "member@example.com"}}), first = reserve(own),
                      second = reserve(own);
    EXPECT_FALSE(addToDevice(partners));
    signIn(DemoAccount::Plain);
    EXPECT_FALSE(addNotified(first));
    ASSERT_TRUE(stored(first));
    bool hasArrived = false;
    // Not waited for, so that the sign-out falls into the download.
    store->addNotifiedResvana(second.number, second.pin, [&](const auto &, const Error &) { hasArrived = true; });
    TestAccount::signOut();
    EXPECT_FALSE(stored(first));
    // Both conditions are needed: before the response, the reservation is missing anyway. A late
    // one must not be kept for the next user.
    EXPECT_TRUE(waitFor([&] { return hasArrived && !stored(second); }));
    EXPECT_TRUE(stored(partners));

    // Nobody is signed in now, so the same reservation is kept like any guest's.
    EXPECT_FALSE(addNotified(first)) << "a guest's device receives pushes, too";
    EXPECT_TRUE(stored(first));
}

TEST_F(ResvanaCloudTests, ReservationOfGuestsLinkJoinsOnlyTheAccountOfItsEmailAddress)
{
    const char *email = "plain@example.com";
    // One carries the account's address, two will be typed in by the user, and one is known only
    // from a link.
    const Reservation own = reserve({{"values", QVariantMap{{"email", email}}}}), typed = reserve(),
                      typedLater = reserve(), friends = reserve();
    // The reverse case: it is in the account but carries somebody else's address.
    const Reservation partners = reserve({{"email", email}, {"values", QVariantMap{{"email", "partner@example.com"}}}});
    // At first all of them come from links, which says nothing about whose they are.
    for (const Reservation &reservation : {own, typed, typedLater, friends, partners})
        EXPECT_FALSE(addNotified(reservation));
    injectFault({{"fault", "status"}, {"amount", 500}});
    EXPECT_TRUE(addNotified(friends)) << "as if the link was opened twice";
    servers().faults().clear();
    // An account with another address comes and goes and must take none of them along.
    signIn(DemoAccount::Member);
    TestAccount::signOut();
    // Typing in number and PIN shows that the user wants it, so it may be linked from now on. The
    // attempt with a wrong PIN in the next line must not count as that.
    EXPECT_FALSE(addToDevice(typed));
    EXPECT_TRUE(addToDevice({friends.number, "0000"}));

    RZUserProfileService &account = RZUserProfileService::instance();
    EXPECT_FALSE(errorOf([&](auto done) { account.loginWithEmail(email, demoPassword(), done); }));
    EXPECT_FALSE(refresh());
    EXPECT_TRUE(waitFor([&] { return isLinkedTo(email, own) && isLinkedTo(email, typed); }));
    // Typed while signed in, so it is linked right away and not at the next sign-in.
    EXPECT_FALSE(addToDevice(typedLater));
    EXPECT_TRUE(waitFor([&] { return isLinkedTo(email, typedLater); }));
    EXPECT_FALSE(isLinkedTo(email, friends));
    account.logout();
    EXPECT_TRUE(stored(friends));
    EXPECT_TRUE(stored(partners)) << "it was here before the user";
}

TEST_F(ResvanaCloudTests, RemovesReservationOnUnloadedPageFromAccount)
{
    signIn(DemoAccount::Frequent);
    // The servers' list is complete, so a number that the store doesn't know is on a page that
    // wasn't loaded.
    const QVariantMap all = control("listReservations", {{"email", "frequent@example.com"}});
    const QStringList numbers = all.keys();
    const auto unloaded = std::ranges::find_if(numbers, [&](const QString &number) { return !stored({number, {}}); });
    ASSERT_NE(unloaded, numbers.end());
    const QString number = *unloaded;
    const Reservation reservation{number, all[number].toMap()["pincode"].toString()};
    EXPECT_FALSE(addToDevice(reservation));
    EXPECT_FALSE(refresh());
    // The removal has to know that the account holds the reservation, or it would delete just the
    // copy on the device.
    EXPECT_TRUE(waitFor([&] { return DeviceResvanaCloud::linkOf(number) == DeviceResvanaCloud::Link::InAccount; }));
    EXPECT_FALSE(refresh());
    EXPECT_FALSE(errorOf([&](auto done) { store->removeResvana(*stored(reservation), done); }));
    // Both ends are checked, since a reservation left in the account would return with a later
    // download.
    EXPECT_FALSE(isLinkedTo("frequent@example.com", reservation));
    EXPECT_FALSE(stored(reservation));
}

TEST_F(ResvanaCloudTests, RemovesOnlyAfterServerAccepts)
{
    const Reservation reservation = reserve({{"email", "plain@example.com"}});
    signIn(DemoAccount::Plain);
    const auto remove = [&](auto done) { store->removeResvana(*stored(reservation), done); };
    // The response arrives in good order but says that nothing was done, which has to count as a
    // failure. It applies once, so the second attempt goes through.
    injectFault({{"fault", "body"}, {"body", QVariantMap{{"ok", 0}}}, {"calls", "mobile.unlinkResvana"}, {"times", 1}});
    EXPECT_EQ(errorOf(remove), resvanaCloudError(ResvanaChangeRefused));
    ASSERT_TRUE(stored(reservation));
    EXPECT_FALSE(errorOf(remove));
    reopenOffline();
    EXPECT_FALSE(stored(reservation));
    // The nine demo stays are untouched.
    EXPECT_EQ(store->resvanas().size(), 9u);
}

TEST_F(ResvanaCloudTests, KeepsListWhenResponseHasNoResult)
{
    signIn(DemoAccount::Plain);
    // A response without a list isn't the same as an empty list. Taking it for one would delete
    // what the user has.
    injectFault(
        {{"fault", "body"}, {"body", QVariantMap{{"pagination_token", ""}}}, {"calls", "mobile.getMyResvanas"}});
    EXPECT_TRUE(refresh());
    EXPECT_EQ(store->resvanas().size(), 9u);
}

TEST_F(ResvanaCloudTests, SignOutFailsWaitingCallsAndEmptiesStore)
{
    signIn(DemoAccount::Plain);
    const Error error = errorOf([&](auto done) {
        store->refreshResvanas(done);
        // Signs out before the response can come. The waiting callback is called with an error of
        // its own and isn't left hanging.
        TestAccount::signOut();
    });
    EXPECT_EQ(error, resvanaCloudError(ResvanaCloudSignedOut));
    EXPECT_FALSE(store->isRefreshingResvanas());
    EXPECT_TRUE(store->resvanas().empty());
    // The saved list is deleted in the background, so storage is looked at only after that.
    store->waitUntilSaved();
    EXPECT_FALSE(KeyValueStorage::defaultStorage().objectForKey("AccountResvanas", ResvanaCloudsDomain).isValid());
}

TEST_F(ResvanaCloudTests, LinksReservationAtNextRefreshAfterLinkFailed)
{
    // Two broken connections and a refusal for too many requests. None of them says that the
    // reservation can't be linked, so it has to be tried again.
    for (const auto &[fault, code] : {std::pair("drop", 0), {"truncate", 0}, {"fault", RPCErrorCodeTooManyRequests}}) {
        SCOPED_TRACE(fault);
        const Reservation made = reserve();
        EXPECT_FALSE(addToDevice(made));
        injectFault({{"fault", fault}, {"amount", code}, {"calls", "mobile.linkResvana"}});
        signIn(DemoAccount::Plain);
        // The state goes back to where it was before the attempt, and that is what lets the next
        // refresh try again.
        EXPECT_TRUE(
            waitFor([&] { return DeviceResvanaCloud::linkOf(made.number) == DeviceResvanaCloud::Link::NotAsked; }));
        servers().faults().clear();
        EXPECT_FALSE(refresh());
        EXPECT_TRUE(waitFor([&] { return isLinkedTo("plain@example.com", made); }));
        // The next pass has to start as a guest.
        TestAccount::signOut();
    }
}

TEST_F(ResvanaCloudTests, ReservationThatUserAddedJoinsNoOtherAccount)
{
    // Leaves a reservation that the user added while signed in but that never reached the account.
    const auto addWithoutLink = [this](const Reservation &reservation) {
        signIn(DemoAccount::Plain);
        injectFault({{"fault", "drop"}, {"calls", "mobile.linkResvana"}});
        EXPECT_FALSE(addToDevice(reservation));
        EXPECT_TRUE(waitFor(
            [&] { return DeviceResvanaCloud::linkOf(reservation.number) == DeviceResvanaCloud::Link::NotAsked; }));
        servers().faults().clear();
    };
    const Reservation first = reserve(), second = reserve();
    // Whether the user signed out or the token expired, the next account is somebody else's.
    for (const auto &[reservation, reason] :
         {std::pair(first, AccountSession::End::SignedOut), {second, AccountSession::End::TokenExpired}}) {
        addWithoutLink(reservation);
        TestAccount::signOut(reason);
        signIn(DemoAccount::Member);
        EXPECT_FALSE(refresh());
        EXPECT_FALSE(isLinkedTo("member@example.com", reservation)) << int(reason);
        EXPECT_TRUE(stored(reservation));
        TestAccount::signOut();
    }

    const Reservation third = reserve();
    addWithoutLink(third);
    // An expired token isn't the user's decision. When the same account returns, the link that
    // failed is made up for.
    TestAccount::signOut(AccountSession::End::TokenExpired);
    signIn(DemoAccount::Plain);
    EXPECT_TRUE(waitFor([&] { return isLinkedTo("plain@example.com", third); }));

    // After a deliberate sign-out, the reservation isn't linked by itself, not even for the same
    // account. Adding it again is what links it.
    EXPECT_FALSE(isLinkedTo("plain@example.com", first));
    EXPECT_FALSE(addToDevice(first));
    EXPECT_TRUE(waitFor([&] { return isLinkedTo("plain@example.com", first); }));
}

TEST_F(ResvanaCloudTests, RefreshInsideCompletionStartsNewRun)
{
    signIn(DemoAccount::Plain);
    // The first run has to be over when its callbacks are called. A refresh that joined it at that
    // point would never be told of an end.
    EXPECT_FALSE(errorOf(
        [&](auto done) { store->refreshResvanas([&, done](const auto &...) { store->refreshResvanas(done); }); }));
    EXPECT_FALSE(store->isRefreshingResvanas());
}

TEST_F(ResvanaCloudTests, RefreshesAtMostEveryFiveMinutes)
{
    const QDateTime start = Calendar::now();
    // Holds the calendar still, so that the seconds below are exact.
    Calendar::setNow(start);
    EXPECT_FALSE(refresh());
    // The limit is 300 seconds, so 299 are too few and 301 are enough.
    Calendar::setNow(start.addSecs(299));
    EXPECT_FALSE(store->refreshResvanasIfNeeded());
    Calendar::setNow(start.addSecs(301));
    EXPECT_TRUE(store->refreshResvanasIfNeeded());
    Calendar::setNow(start.addDays(-4)); // the clock was ahead
    // The last refresh now lies in the future. Going by its age alone would stop refreshing for
    // four days.
    EXPECT_TRUE(store->refreshResvanasIfNeeded());
}

TEST_F(ResvanaCloudTests, MigratesLegacyReservationsOnce)
{
    // Number and PIN are integers in this form, while the store looks reservations up by text.
    const QVariantMap legacy{{"id", 12345}, {"pincode", 1111}, {"hotel_id", 7}, {"hotel_name", "Old Mill"}};
    store->waitUntilSaved();
    KeyValueStorage::defaultStorage().storeObject(QVariantMap{{"a", legacy}}, "resvanas", KeyValueStorageRecentsDomain);
    reopenOffline();
    ASSERT_TRUE(stored({"12345", {}}));
    EXPECT_FALSE(errorOf([&](auto done) { store->removeResvana(*stored({"12345", {}}), done); }));
    // If the old list were read again, the removed reservation would be back.
    reopenOffline();
    EXPECT_TRUE(store->resvanas().empty());
}

TEST_F(ResvanaCloudTests, KeepsTransportOptionsOffline)
{
    World &world = servers().world();
    // The test needs a property with an airport, a station and taxis around it.
    const WorldCity &paris = world.city(*world.atlas().matching("paris", 1).at(0));
    const Reservation reservation = reserve({{"hotel_id", paris.properties().front().id}});
    ASSERT_FALSE(add(reservation));
    reopenOffline();

    // The device is all there is after this restart, so the options must have been saved with
    // their property.
    const auto options = stored(reservation)->hotel->transportOptions;
    ASSERT_TRUE(options);
    // at() makes a missing option end the test instead of reading past the end.
    const RZHotelTransportOption &airport = options->optionsFromAirport.at(0);
    EXPECT_TRUE(airport.locationOfDeparturePoint);
    // Both prices have to survive with their amounts; the first route from the airport costs less
    // than the taxi.
    EXPECT_LT(airport.transportRoutes.at(0).price->amount,
              options->optionsByTaxi.at(0).transportRoutes.at(0).price->amount);
    EXPECT_TRUE(options->optionsFromTrainStation.at(0).locationOfDeparturePoint);
}
