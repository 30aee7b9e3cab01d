#include "Core/DataModel/Transport/RZHotelTransportOptions.h"
#include "Core/Messaging/Feature/P2GExperiment.h"
#include "Core/Networking/ErrorOf.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/Reservations/ResvanaCloudError.h"
#include "Core/Stores/Reservations/ResvanaCloudQueryingHelper.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Storage/Keychain.h"
#include "Platform/Storage/PropertyList.h"

namespace {

class ResvanaCloudTests : public ServersUnderTest
{
protected:
    struct Booking
    {
        QString number, pin;
    };

    static Booking book(const QVariantMap &arguments = {})
    {
        const QVariantMap made = control("addReservation", arguments);
        return {made["bn"].toString(), made["pincode"].toString()};
    }

    Error refresh()
    {
        const Error error = errorOf([&](auto done) { store->refreshResvanas(done); });
        EXPECT_TRUE(waitFor([&] { return !store->isDownloadingMoreResvanas(); }));
        return error;
    }
    Error add(const Booking &booking, const std::optional<RZGuestDetails> &guest = {})
    {
        return errorOf([&](auto done) { store->addResvana(booking.number, booking.pin, guest, done); });
    }
    void signIn(qint64 account)
    {
        TestAccount::signIn(tokenFor(account));
        EXPECT_FALSE(refresh());
    }
    void reopen()
    {
        store->waitUntilSaved();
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
    std::shared_ptr<RZCompletedResvana> stored(const Booking &booking) const
    {
        return store->storedResvanaWithIdentifier(booking.number);
    }

    std::shared_ptr<AggregateResvanaCloud> store = std::make_shared<AggregateResvanaCloud>(HotelCloud::instance());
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
    EXPECT_EQ(std::ranges::count_if(all, &R::isUpcoming), 3);
    EXPECT_EQ(std::ranges::count_if(all, &R::isCurrent), 1);
    EXPECT_EQ(std::ranges::count_if(all, &R::isPast), 3);
    EXPECT_EQ(std::ranges::count_if(all, &R::cancelled), 2);

    const ResvanaCloudQueryingHelper helper(store);
    const auto stay = helper.inStayResvana();
    ASSERT_TRUE(stay);
    EXPECT_EQ(stay->checkin, Calendar::today().addDays(-1));
    EXPECT_TRUE(HotelCloud::instance()->isInCollection(stay->hotel->hotel_id, HotelCollection::Booked));
    EXPECT_EQ(helper.lastCheckinDate(*stay->hotel), stay->checkin);
    ASSERT_EQ(helper.bookedHotelIDs().size(), 7u);
    EXPECT_EQ(helper.lastCheckinDates().at(helper.bookedHotelIDs().front()), Calendar::today().addDays(70));
}

TEST_F(ResvanaCloudTests, UpdatesWhetherUserCanMessageProperties)
{
    const ExperimentVariant enabled("pb_enable_p2g_iphone", 1);
    const P2GExperiment &messaging = *P2GExperiment::sharedExperiment();
    EXPECT_FALSE(add(book()));
    EXPECT_FALSE(messaging.isInVariant()) << "while signed out";
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.getP2GFeatureStatus"}});
    signIn(DemoAccount::Plain);
    EXPECT_TRUE(messaging.isInVariant());
    const CompletedResvanas all = store->resvanas();
    EXPECT_EQ(std::ranges::count(all, false, &RZCompletedResvana::hotelResponsive), 1);
}

TEST_F(ResvanaCloudTests, DownloadsTwoPagesAndTheThirdOnRequest)
{
    signIn(DemoAccount::Frequent);
    EXPECT_EQ(store->resvanas().size(), 20u);
    EXPECT_FALSE(errorOf([&](auto done) { EXPECT_TRUE(store->downloadMoreResvanas(done)); }));
    EXPECT_EQ(store->resvanas().size(), 25u);
    EXPECT_FALSE(store->downloadMoreResvanas());
}

TEST_F(ResvanaCloudTests, ImportSurvivesRestartAndIsEncrypted)
{
    const Booking booking = book({{"values", QVariantMap{{"pincode", "secret77"}}}});
    EXPECT_TRUE(add({booking.number, "0000"}));
    EXPECT_FALSE(add(booking));
    reopenOffline();
    ASSERT_TRUE(stored(booking));
    EXPECT_EQ(stored(booking)->checkin, Calendar::today().addDays(14));
    const QByteArray onDisk =
        PropertyList::write(KeyValueStorage::defaultStorage().objectForKey("DeviceResvanas", ResvanaCloudsDomain));
    EXPECT_GT(onDisk.size(), 500);
    EXPECT_FALSE(onDisk.contains("secret77"));
}

TEST_F(ResvanaCloudTests, KeepsAccountReservationsWhileSignInAwaitsRestore)
{
    signIn(DemoAccount::Plain);
    const QString token = RequestIdentity::current().authToken;
    RequestIdentity::change([](RequestIdentity &identity) { identity.authToken.clear(); });
    AccountSession::setAwaitingRestore(true);
    reopenOffline();
    EXPECT_TRUE(store->resvanas().empty());

    injectFault({{"fault", "status"}, {"amount", 500}});
    TestAccount::signIn(token);
    EXPECT_TRUE(refresh());
    EXPECT_EQ(store->resvanas().size(), 9u);
}

TEST_F(ResvanaCloudTests, KeepsSavedReservationsWhileKeyIsUnreadable)
{
    const Booking first = book(), second = book();
    EXPECT_FALSE(add(first));
    store->waitUntilSaved();
    const auto setKey = [](const QByteArray &key) {
        EXPECT_FALSE(Keychain::shared()->set("EncryptedDictionary", "key", key));
    };
    const QByteArray key = Keychain::shared()->value("EncryptedDictionary", "key").value();

    setKey("damaged");
    reopen();
    EXPECT_FALSE(add(second));
    EXPECT_FALSE(stored(first));
    store->waitUntilSaved();
    setKey(key);
    EXPECT_FALSE(refresh());
    reopenOffline();
    EXPECT_TRUE(stored(first) && stored(second));

    setKey(QByteArray(64, 'a'));
    reopen();
    EXPECT_FALSE(add(book()));
    store->waitUntilSaved();
    setKey(key);
    reopenOffline();
    EXPECT_TRUE(stored(first) && stored(second));
}

TEST_F(ResvanaCloudTests, FetchesNewReservationAfterFailedDownload)
{
    const Booking booking = book();
    injectFault({{"fault", "status"}, {"amount", 500}});
    EXPECT_TRUE(add(booking, RZGuestDetails()));
    servers().faults().clear();
    reopen();
    EXPECT_FALSE(refresh());
    EXPECT_TRUE(stored(booking));
}

TEST_F(ResvanaCloudTests, PostsUpdateOnlyWhenContentChanges)
{
    const Booking booking = book();
    EXPECT_FALSE(add(booking));
    reopenOffline();
    updates = 0;
    EXPECT_FALSE(refresh());
    EXPECT_EQ(updates, 0);
    control("cancelReservation", {{"bn", booking.number}});
    EXPECT_FALSE(refresh());
    EXPECT_EQ(updates, 1);
    EXPECT_TRUE(stored(booking)->cancelled);
}

TEST_F(ResvanaCloudTests, ShowsReservationOfUnknownProperty)
{
    const Booking booking = book({{"values", QVariantMap{{"delisted", true}}}});
    ASSERT_FALSE(add(booking));
    EXPECT_FALSE(stored(booking)->hotel->name.isEmpty());
}

TEST_F(ResvanaCloudTests, LinksDeviceReservationToFirstAccountOnly)
{
    const Booking booking = book();
    const auto isLinkedTo = [&](const char *email) {
        return control("listReservations", {{"email", email}}).contains(booking.number);
    };
    EXPECT_FALSE(add(booking));
    signIn(DemoAccount::Plain);
    EXPECT_FALSE(refresh());
    EXPECT_TRUE(isLinkedTo("plain@example.com"));

    const RZKRequisition unlink(
        "mobile.unlinkResvana",
        {{"bn", booking.number}, {"pincode", booking.pin}, {"auth_token", tokenFor(DemoAccount::Plain)}});
    EXPECT_EQ(send(unlink).content.toMap()["ok"], 1);
    signIn(DemoAccount::Member);
    EXPECT_FALSE(refresh());
    EXPECT_FALSE(isLinkedTo("member@example.com"));
    EXPECT_FALSE(errorOf([&](auto done) { store->refreshResvana(*stored(booking), done); })) << "uses the device store";
}

TEST_F(ResvanaCloudTests, RemovesOnlyAfterServerAccepts)
{
    const Booking booking = book({{"email", "plain@example.com"}});
    signIn(DemoAccount::Plain);
    const auto remove = [&](auto done) { store->removeResvana(*stored(booking), done); };
    injectFault({{"fault", "body"}, {"body", QVariantMap{{"ok", 0}}}, {"calls", "mobile.unlinkResvana"}, {"times", 1}});
    EXPECT_EQ(errorOf(remove), resvanaCloudError(ResvanaChangeRefused));
    ASSERT_TRUE(stored(booking));
    EXPECT_FALSE(errorOf(remove));
    reopenOffline();
    EXPECT_FALSE(stored(booking));
    EXPECT_EQ(store->resvanas().size(), 9u);
}

TEST_F(ResvanaCloudTests, KeepsListWhenResponseHasNoResult)
{
    signIn(DemoAccount::Plain);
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
        TestAccount::signOut();
    });
    EXPECT_EQ(error, resvanaCloudError(ResvanaCloudSignedOut));
    EXPECT_FALSE(store->isRefreshingResvanas());
    EXPECT_TRUE(store->resvanas().empty());
    store->waitUntilSaved();
    EXPECT_FALSE(KeyValueStorage::defaultStorage().objectForKey("AccountResvanas", ResvanaCloudsDomain).isValid());
}

TEST_F(ResvanaCloudTests, RefreshInsideCompletionStartsNewRun)
{
    signIn(DemoAccount::Plain);
    EXPECT_FALSE(errorOf(
        [&](auto done) { store->refreshResvanas([&, done](const auto &...) { store->refreshResvanas(done); }); }));
    EXPECT_FALSE(store->isRefreshingResvanas());
}

TEST_F(ResvanaCloudTests, RefreshesAtMostEveryFiveMinutes)
{
    const QDateTime start = Calendar::now();
    Calendar::setNow(start);
    EXPECT_FALSE(refresh());
    Calendar::setNow(start.addSecs(299));
    EXPECT_FALSE(store->refreshResvanasIfNeeded());
    Calendar::setNow(start.addSecs(301));
    EXPECT_TRUE(store->refreshResvanasIfNeeded());
}

TEST_F(ResvanaCloudTests, MigratesLegacyReservationsOnce)
{
    const QVariantMap legacy{{"id", 12345}, {"pincode", 1111}, {"hotel_id", 7}, {"hotel_name", "Old Mill"}};
    store->waitUntilSaved();
    KeyValueStorage::defaultStorage().storeObject(QVariantMap{{"a", legacy}}, "resvanas", KeyValueStorageRecentsDomain);
    reopenOffline();
    ASSERT_TRUE(stored({"12345", {}}));
    EXPECT_FALSE(errorOf([&](auto done) { store->removeResvana(*stored({"12345", {}}), done); }));
    reopenOffline();
    EXPECT_TRUE(store->resvanas().empty());
}

TEST_F(ResvanaCloudTests, KeepsTransportOptionsOffline)
{
    World &world = servers().world();
    const WorldCity &paris = world.city(*world.atlas().matching("paris", 1).at(0));
    const Booking booking = book({{"hotel_id", paris.properties().front().id}});
    ASSERT_FALSE(add(booking));
    reopenOffline();

    const auto options = stored(booking)->hotel->transportOptions;
    ASSERT_TRUE(options);
    const RZHotelTransportOption &airport = options->optionsFromAirport.at(0);
    EXPECT_TRUE(airport.locationOfDeparturePoint);
    EXPECT_LT(airport.transportRoutes.at(0).price->amount,
              options->optionsByTaxi.at(0).transportRoutes.at(0).price->amount);
    EXPECT_FALSE(options->optionsFromTrainStation.at(0).locationOfDeparturePoint);
}
