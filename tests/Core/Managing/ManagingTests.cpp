/*
 * Runs a reservation manager against test servers and checks what a change does to the manager's
 * own copy, the stored record and the server's data. A test usually reserves a stay, loads its
 * change info, makes a change through a completion callback and compares these views. Injected
 * faults either lose the response after the server has acted or make a call fail, which shows when
 * a change is repeated, looked up or reported. The stored record may follow later, so many checks
 * on it wait. The last tests need no reservation and cover the merging of change info, the hour
 * labels and the meal options.
 */
#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/Managing/Freebies/RZSpecialRequestAirportShuttle.h"
#include "Core/Managing/HourChoices.h"
#include "Core/Managing/RoomActions.h"
#include "Core/Managing/RoomRequests/RoomRequests.h"
#include "Core/Managing/StoredReservation.h"
#include "Core/Networking/ErrorOf.h"
#include "Core/Networking/RZRequestCache.h"
#include "Core/Networking/Requests/Property/RZKGetBlockAvailabilityRequestConfig.h"
#include "Core/Networking/ReservationCalls/ResvanaUpdates.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/Reservations/ResvanaCloudError.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Clock.h"
#include "servers/Methods/CallObserver.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

// Passed as the confirmed price where the price doesn't matter: no price is higher than infinity,
// so the check for a risen price can't stop the change.
constexpr double anyPrice = std::numeric_limits<double>::infinity();

class RemoteManagerTests : public StoredReservation
{
protected:
    Error loadChangeInfo()
    {
        return errorOf([&](auto done) { manager->getHotelReservationChangeInfo(done); });
    }
    // Only asks for the price and changes nothing. The result stays 0 if no price arrives, so
    // callers that compare prices should know that theirs isn't 0.
    double priceOfDates(QDate checkin, int nights) const
    {
        double offered = 0;
        EXPECT_FALSE(errorOf([&](auto done) {
            manager->checkIfHotelReservationModificationIsAllowed(checkin, checkin.addDays(nights),
                                                                  [&, done](double price, const Error &error) {
                                                                      offered = price;
                                                                      done(error);
                                                                  });
        }));
        return offered;
    }
    // From tomorrow on, because the rooms may be sold out.
    QDate firstFreeDay(int nights) const
    {
        QDate day = Calendar::today().addDays(1);
        const auto check = [&](auto done) {
            manager->checkIfHotelReservationModificationIsAllowed(day, day.addDays(nights),
                                                                  [done](double, const Error &error) { done(error); });
        };
        // Any error counts as "not free", so call this before injecting faults that hit the check.
        // The lambda holds the day by reference and therefore asks about the next day in each
        // round.
        while (errorOf(check))
            day = day.addDays(1);
        return day;
    }
    RZRoomReservation &room(size_t index) const { return *manager->resvana()->roomReservations.at(index); }

    using Change = std::function<void(RZRemoteResvanaManager::Completion)>;
    // Advances the clock, which the manager waits for before it sends a change again.
    static std::optional<Error> resultOf(const Change &change)
    {
        // With the clock held, the pauses between attempts pass only as the loop below advances
        // it, so a test doesn't sit through them.
        Clock::hold();
        // Shared with the callback, which may still be called after the wait below has run out.
        const auto result = std::make_shared<std::optional<Error>>();
        change([result](const Error &error) { *result = error; });
        EXPECT_TRUE(waitFor([&] {
            Clock::advance(0.1);
            return result->has_value();
        }));
        // Empty if the change never finished. Comparing that with Error() fails, so a change that
        // hangs doesn't pass as a success.
        return *result;
    }
};

// Wraps the rooms in the nesting in which applyChangeInfo() finds them.
QVariantMap changeInfoWithRooms(const QVariantList &rooms)
{
    return {{"reservations", QVariantMap{{"room_reservation", rooms}}}};
}

} // namespace

TEST_F(RemoteManagerTests, CallsWaitTheirTurnAndOutliveTheirOwner)
{
    reserve();
    QStringList finished;
    // None of the three calls waits for the one before. The last one gets "gone" only if the
    // cancellation was finished before it was sent.
    manager->getHotelReservationChangeInfo(
        [&](const auto &, const Error &error) { finished << (error ? "!" : "info"); });
    manager->cancelResvana("Ill", anyPrice, [&](const Error &error) { finished << (error ? "!" : "cancel"); });
    manager->getHotelReservationChangeInfo(
        [&](const auto &, const Error &error) { finished << (isAlreadyCancelledError(error) ? "gone" : "!"); });
    // Gives up the fixture's reference while calls are still pending. They have to keep the
    // manager alive until the last callback, and release it afterwards, or the weak pointer would
    // not expire.
    const std::weak_ptr weak = std::exchange(manager, nullptr);

    EXPECT_TRUE(waitFor([&] { return weak.expired() && stored()->cancelled; }));
    EXPECT_THAT(finished, ElementsAre("info", "cancel", "gone"));
}

TEST_F(RemoteManagerTests, ChangeSucceedsAlthoughEveryResponseIsLost)
{
    reserve({{"rooms", 3}, {"freebies", QVariantMap{{"bike", QVariantMap()}}}});
    ASSERT_FALSE(loadChangeInfo());
    const QDate day = Calendar::today().addDays(40);
    // The order matters: the whole stay is cancelled last, because the other changes need a stay
    // that still exists. Each lambda looks up its room or perk only when it runs.
    const Change changes[] = {
        [&](auto done) { manager->modifyHotelReservation(day, day.addDays(1), anyPrice, done); },
        [&](auto done) { manager->modifyRoomReservation(room(0), {"Ada", 1}, anyPrice, done); },
        [&](auto done) { manager->makeLumaroSpecialRequest(*manager->resvana()->lumaroSpecialRequests[0], done); },
        [&](auto done) { manager->cancelRoomReservation(room(1), {}, anyPrice, done); },
        [&](auto done) { manager->cancelResvana("Ill", anyPrice, done); },
    };
    // The server carries out these calls but their responses are cut off. The patterns don't match
    // mobile.getHotelReservationChangeInfo, so the manager can still read the state of the stay.
    for (const char *method : {"mobile.change*", "mobile.cancel*", "mobile.lumaro*"})
        injectFault({{"fault", "truncate"}, {"calls", method}});
    // Iterates by reference, since the failure message gets the index from the address of the
    // element.
    for (const Change &change : changes)
        EXPECT_EQ(resultOf(change), Error()) << &change - changes;
    EXPECT_EQ(onServer()["checkin"].toDate(), day);
    EXPECT_EQ(roomOnServer(0)["guest_name"], "Ada");
    EXPECT_TRUE(waitFor([&] { return stored()->cancelled; }));
}

TEST_F(RemoteManagerTests, MakesChangeAgainAfterItWasUndoneElsewhere)
{
    reserve();
    const QVariant before = onServer()["rooms"];
    injectFault({{"fault", "truncate"}, {"calls", "mobile.changeRoomReservation"}});
    for (int round = 0; round < 2; ++round) {
        // Loaded in each round, so that the manager sees the former guest again before it makes
        // the same change.
        ASSERT_FALSE(loadChangeInfo());
        EXPECT_FALSE(
            *resultOf([&](auto done) { manager->modifyRoomReservation(room(0), {"Ada", 1}, anyPrice, done); }));
        EXPECT_EQ(roomOnServer(0)["guest_name"], "Ada") << round;
        // Puts the former rooms back, as if undone on another device. The second round then fails
        // if the manager takes the identical change for one already made.
        changeOnServer({{"rooms", before}});
    }
}

TEST_F(RemoteManagerTests, RepeatedRequestReachesThePropertyOnce)
{
    reserve();
    const Change ask = [&](auto done) { manager->setSpecialRequestsText("A quiet room", done); };
    injectFault({{"fault", "truncate"}, {"calls", "mobile.specialChangeRequest"}});
    // The property has received the request, but the manager can't know it and reports it as
    // unanswered.
    EXPECT_TRUE(isUnanswered(*resultOf(ask)));
    servers().faults().clear();
    // The same text again after no answer counts as a repetition, so the property still has one
    // request. The third call follows an answer and adds a second.
    EXPECT_FALSE(*resultOf(ask));
    EXPECT_EQ(onServer()["requests"].toList().size(), 1);
    EXPECT_FALSE(*resultOf(ask));
    EXPECT_EQ(onServer()["requests"].toList().size(), 2) << "after an answer it is a new request";
}

TEST_F(RemoteManagerTests, HasAcceptedValuesBeforeTheNextChangeInfo)
{
    reserve({{"rooms", 2}});
    ASSERT_FALSE(loadChangeInfo());
    // From here on the change info can't be read, so the new values must come from the accepted
    // change itself. It is injected after the first load, which has to succeed.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.getHotelReservationChangeInfo"}});
    const QDate day = Calendar::today().addDays(40);
    EXPECT_FALSE(errorOf([&](auto done) { manager->modifyHotelReservation(day, day.addDays(2), anyPrice, done); }));
    const double price = roomOnServer(0)["price"].toDouble() + roomOnServer(1)["price"].toDouble();
    // The total is compared with a tolerance because it is a sum of floating-point room prices.
    EXPECT_TRUE(waitFor([&] { return std::abs(totalPrice(*stored()) - price) < 0.01; })) << "in the stored record, too";
    EXPECT_FALSE(errorOf([&](auto done) { manager->modifyRoomReservation(room(0), {"Ada", 1}, anyPrice, done); }));
    EXPECT_TRUE(waitFor([&] { return stored()->roomReservations.at(0)->guestName == "Ada"; }));
    servers().faults().clear(); // the fee is read before a cancellation
    EXPECT_FALSE(errorOf([&](auto done) { manager->cancelRoomReservation(room(1), {}, anyPrice, done); }));
    EXPECT_EQ(manager->resvana()->checkin, day);
    EXPECT_EQ(manager->resvana()->numberOfNights(), 2);
    EXPECT_EQ(room(0).guestName, "Ada");
    EXPECT_TRUE(room(1).isCancelled);
    EXPECT_TRUE(waitFor([&] { return stored()->roomReservations.at(1)->isCancelled; }));
}

TEST_F(RemoteManagerTests, StoresAcceptedChangesWhileStayCannotBeRead)
{
    reserve({{"rooms", 2}});
    // The day and its price are found before any change, so that the price can be passed on as the
    // confirmed one and compared with the stored total.
    const QDate day = firstFreeDay(2);
    const double price = priceOfDates(day, 2), epoch = stored()->startEpoch;
    const QDate before = stored()->checkin;
    // The store can't download the stay again, so whatever it holds below was written from the
    // accepted changes.
    injectFault({{"fault", "status"}, {"calls", "resvanas.getMyResvana"}});
    const auto afterRestart = [&] {
        // A new store sees only what was saved, so wait for the saving to finish before opening
        // it. This shows that a change outlasts the app and isn't just in memory.
        AggregateResvanaCloud::instance()->waitUntilSaved();
        const auto store = std::make_shared<AggregateResvanaCloud>(HotelCloud::instance());
        EXPECT_TRUE(waitFor([&] { return store->storedResvanaWithIdentifier(number) != nullptr; }));
        return store->storedResvanaWithIdentifier(number);
    };

    EXPECT_FALSE(errorOf([&](auto done) { manager->modifyHotelReservation(day, day.addDays(2), price, done); }));
    const auto moved = afterRestart();
    EXPECT_EQ(moved->checkin, day);
    EXPECT_EQ(moved->checkout, day.addDays(2));
    // The start moves by whole days of 86400 seconds: three days later means 259200 more. The hour
    // of tolerance allows for a switch to or from daylight saving time between the two dates.
    EXPECT_NEAR(moved->startEpoch, epoch + 86400.0 * double(before.daysTo(day)), 3600);
    EXPECT_DOUBLE_EQ(totalPrice(*moved), price);
    // The new total has to be shared out among the rooms, not just stored for the stay.
    EXPECT_NEAR(moved->roomReservations[0]->price + moved->roomReservations[1]->price, price, 0.01);
    EXPECT_EQ(moved->roomReservations[0]->cancellationPolicy, "") << "it names a day before the former dates";

    Calendar::setNow(day.addDays(-1).startOfDay(Calendar::zone())); // a cancellation costs something
    ASSERT_FALSE(loadChangeInfo());
    // A new guest name must not raise the price, so the room's present price is enough as the
    // confirmed one.
    const double roomPrice = stored()->roomReservations[0]->price;
    EXPECT_FALSE(errorOf([&](auto done) { manager->modifyRoomReservation(room(0), {"Ada", 1}, roomPrice, done); }));
    EXPECT_FALSE(errorOf([&](auto done) { manager->cancelRoomReservation(room(1), {}, anyPrice, done); }));
    const auto reduced = afterRestart();
    EXPECT_EQ(reduced->roomReservations[0]->guestName, "Ada");
    EXPECT_TRUE(reduced->roomReservations[1]->isCancelled);
    EXPECT_FALSE(reduced->cancelled);

    EXPECT_FALSE(errorOf([&](auto done) { manager->cancelResvana("Ill", anyPrice, done); }));
    const auto cancelled = afterRestart();
    EXPECT_TRUE(cancelled->cancelled);
    // One room was cancelled alone and the other with the stay. With nothing left to stay in, the
    // total price and the cancellation fees are both the sum of what was charged.
    const double charged = roomOnServer(0)["charged"].toDouble() + roomOnServer(1)["charged"].toDouble();
    EXPECT_GT(charged, 0);
    EXPECT_NEAR(totalPrice(*cancelled), charged, 0.01);
    EXPECT_NEAR(chargedCancellationFees(*cancelled), charged, 0.01);
}

TEST_F(RemoteManagerTests, StoresAcceptedChangesBeforeTheFirstDownload)
{
    reserve({{"rooms", 2}});
    // As the device makes the record of a new reservation, but with a payment.
    AggregateResvanaCloud::instance()->changeRecord(number, [](QVariantMap &record) {
        QVariantList rooms;
        for (QVariantMap room : arrayOfDictsForKey(record, "rooms")) {
            // Without IDs in the stored rooms, an accepted change has to find its room in another
            // way.
            room.remove("room_reservation_id");
            rooms << room;
        }
        // Inserting a map replaces the rooms, adds the payment and keeps the other keys of the
        // record.
        record.insert({{"rooms", rooms}, {"direct_payment_info", QVariantMap{{"is_fully_paid", 1}}}});
    });
    // The fixture's manager was made from the former record, so a new one is needed.
    manager = std::make_shared<RZRemoteResvanaManager>(stored());
    injectFault({{"fault", "status"}, {"calls", "resvanas.getMyResvana"}});
    ASSERT_FALSE(loadChangeInfo());

    const double price = room(1).price;
    // Changes the second room on purpose: a change that fell back to the first room would be
    // noticed.
    EXPECT_FALSE(errorOf([&](auto done) { manager->modifyRoomReservation(room(1), {"Ada", 1}, price, done); }));
    EXPECT_NE(stored()->roomReservations[0]->guestName, "Ada");
    EXPECT_EQ(stored()->roomReservations[1]->guestName, "Ada");
    EXPECT_TRUE(stored()->resvanaManagedPayment);

    EXPECT_FALSE(errorOf([&](auto done) { manager->cancelRoomReservation(room(0), {}, anyPrice, done); }));
    EXPECT_TRUE(stored()->roomReservations[0]->isCancelled);
    EXPECT_FALSE(stored()->roomReservations[1]->isCancelled);
    // Only the price of the remaining room is left, so cancelling the other one cost nothing.
    EXPECT_DOUBLE_EQ(totalPrice(*stored()), price);
    EXPECT_FALSE(stored()->resvanaManagedPayment) << "it has the parts of the former price";
}

TEST_F(RemoteManagerTests, StayCostsTheSameAfterMovingAwayAndBack)
{
    const QDate day = Calendar::today().addDays(40);
    reserve({{"checkin", day}, {"nights", 2}});
    const double price = roomOnServer(0)["price"].toDouble();
    ASSERT_FALSE(loadChangeInfo());
    // Four nights must cost more than the two reserved, and going back to two must not. The
    // expected value is therefore true in the first round and false in the second.
    for (const int nights : {4, 2}) {
        EXPECT_FALSE(
            errorOf([&](auto done) { manager->modifyHotelReservation(day, day.addDays(nights), anyPrice, done); }));
        EXPECT_EQ(roomOnServer(0)["price"].toDouble() > price, nights > 2);
    }
    EXPECT_EQ(roomOnServer(0)["price"].toDouble(), price);

    // So steep a rise that one night at the new prices would cost more than the two reserved
    // nights. An unchanged price shows that the former one is the limit.
    control("raisePrices", {{"hotel_id", onServer()["hotel_id"]}, {"percent", 900}});
    EXPECT_FALSE(errorOf([&](auto done) { manager->modifyHotelReservation(day, day.addDays(1), anyPrice, done); }));
    EXPECT_EQ(roomOnServer(0)["price"].toDouble(), price) << "a shorter stay never costs more";
}

TEST_F(RemoteManagerTests, PerksMustBeRequestedAgainForAnotherDay)
{
    const QDate day = Calendar::today().addDays(40);
    const QVariantMap confirmed{{"requested", 1}, {"status_code", 3}, {"hotel_response", 1}};
    const QString lateCheckout = "b_ext_deals_lumaro_freebie_cta", shuttle = "b_lumaro_perks_widget_shuttle";
    reserve(
        {{"checkin", day}, {"nights", 2}, {"freebies", QVariantMap{{lateCheckout, confirmed}, {shuttle, confirmed}}}});
    // Each row starts from the stay the row before left behind. The same dates keep both perks; a
    // third night moves only the departure, so late checkout is lost; a later arrival loses the
    // shuttle as well.
    const struct
    {
        QDate checkin;
        int nights;
        QStringList requested;
    } changes[] = {{day, 2, {lateCheckout, shuttle}}, {day, 3, {shuttle}}, {day.addDays(1), 3, {}}};
    for (const auto &[checkin, nights, requested] : changes) {
        SCOPED_TRACE(testing::Message() << qPrintable(checkin.toString()) << " " << nights);
        EXPECT_FALSE(errorOf(
            [&](auto done) { manager->modifyHotelReservation(checkin, checkin.addDays(nights), anyPrice, done); }));
        ASSERT_FALSE(loadChangeInfo());
        const SpecialRequests &perks = manager->resvana()->lumaroSpecialRequests;
        // A perk that is no longer requested stays in the list, so that it can be requested again.
        EXPECT_EQ(perks.size(), 2);
        QStringList stillRequested;
        for (const auto &perk : perks) {
            if (perk->requested)
                stillRequested << perk->requestType;
        }
        EXPECT_EQ(stillRequested, requested);
    }
}

TEST_F(RemoteManagerTests, RefusedChangesFail)
{
    reserve({{"rooms", 2}, {"refuses_changes", true}, {"freebies", QVariantMap{{"bike", QVariantMap()}}}});
    ASSERT_FALSE(loadChangeInfo());
    const QVariantMap before = onServer();
    const QDate day = Calendar::today().addDays(40);
    // Cancelling the stay can come before other changes here, because the server refuses every one
    // of them.
    const Change changes[] = {
        [&](auto done) { manager->modifyHotelReservation(day, day.addDays(1), anyPrice, done); },
        [&](auto done) { manager->modifyRoomReservation(room(0), {"Ada", 1}, anyPrice, done); },
        [&](auto done) { manager->cancelResvana("Ill", anyPrice, done); },
        [&](auto done) { manager->cancelRoomReservation(room(1), {}, anyPrice, done); },
        [&](auto done) { manager->requestNewCheckInTime(11, 0, room(0).remoteId, {}, done); },
        [&](auto done) { manager->setSpecialRequestsText("A quiet room", done); },
        [&](auto done) { manager->makeLumaroSpecialRequest(*manager->resvana()->lumaroSpecialRequests[0], done); }};
    for (const auto &change : changes)
        EXPECT_TRUE(isRefusal(errorOf(change))) << &change - changes;
    // Compares the whole record, so that a change refused but partly made would show.
    EXPECT_EQ(onServer(), before);
    EXPECT_EQ(manager->resvana()->lumaroSpecialRequests.size(), 1);
}

TEST_F(RemoteManagerTests, ChangesNothingAtAHigherPriceThanTheConfirmedOne)
{
    reserve({{"rooms", 2}, {"price_of_guest", 12}});
    setGuestsOnServer(3);
    ASSERT_FALSE(loadChangeInfo());
    const QDate day = Calendar::today().addDays(40);
    // Both prices are asked for before the prices rise below, and are then used as the outdated
    // prices the user has confirmed.
    const double datesPrice = priceOfDates(day, 2);
    double guestsPrice = 0;
    const RoomGuestDetails fewer{{}, 2};
    ASSERT_FALSE(errorOf([&](auto done) {
        manager->checkIfHotelReservationModificationIsAllowed(room(0), fewer, [&, done](const auto &price, auto error) {
            guestsPrice = price.newPrice;
            done(error);
        });
    }));

    control("raisePrices", {{"hotel_id", onServer()["hotel_id"]}});
    // Fewer guests now save less, and free cancellation has ended.
    changeOnServer({{"price_of_guest", 5}, {"checkin", Calendar::today().addDays(1)}});
    // Taken after the test's own edits, so that any difference later comes from the manager.
    const QVariantMap before = onServer();
    // Dates use the price from before the rise. The guest change was priced when a guest cost 12
    // and is sent when one costs 5, so it saves less than confirmed. The cancellations were
    // confirmed at 0 but now have a fee.
    const Change changes[] = {
        [&](auto done) { manager->modifyHotelReservation(day, day.addDays(2), datesPrice, done); },
        [&](auto done) { manager->modifyRoomReservation(room(0), fewer, guestsPrice, done); },
        [&](auto done) { manager->cancelRoomReservation(room(1), {}, 0, done); },
        [&](auto done) { manager->cancelResvana("Ill", 0, done); }};
    for (const Change &change : changes)
        EXPECT_TRUE(hasPriceRisen(errorOf(change))) << &change - changes;
    EXPECT_EQ(onServer(), before);
    // The refused cancellation leaves the current fee in the room, so the user can be asked again
    // with the right amount.
    EXPECT_GT(room(1).cancellationFee, 0) << "the fee to confirm next";
    changeRoomOnServer(0, {{"price", 9999}}); // has a higher fee, but stays
    // Only the fee of the cancelled room counts. If the fee of the other room, now priced at 9999,
    // were included, the confirmed amount would be too low and the call would fail.
    EXPECT_FALSE(
        errorOf([&](auto done) { manager->cancelRoomReservation(room(1), {}, room(1).cancellationFee, done); }));
}

TEST_F(RemoteManagerTests, SendsNoChangeWhenSessionEndsDuringPriceCheck)
{
    reserve();
    const QVariant before = onServer()["rooms"];
    int questions = 0;
    // Counts on the server how often the change info is asked for, whoever is signed in.
    servers().world().state<CallObserver>().receive = [&](const ServerCall &call) {
        questions += call.method() == "mobile.getHotelReservationChangeInfo";
    };
    const Error error = errorOf([&](auto done) {
        // The cancellation asks for the current fee first. Another user signs in before that
        // answer is handled, so the cancellation itself must not be sent in the new session.
        manager->cancelResvana("Ill", anyPrice, done);
        TestAccount::signIn(tokenFor(DemoAccount::Plain), DemoAccount::Plain);
    });
    EXPECT_EQ(error, resvanaCloudError(ResvanaCloudSignedOut));
    EXPECT_EQ(onServer()["rooms"], before);
    EXPECT_EQ(questions, 1) << "the next user doesn't ask about the stay";
}

TEST_F(RemoteManagerTests, ChecksUnansweredCancellationAfterSessionExpired)
{
    TestAccount::signIn(tokenFor(DemoAccount::Plain), DemoAccount::Plain);
    reserve();
    injectFault({{"fault", "truncate"}, {"calls", "mobile.cancel*"}});
    const auto cancel = [&](auto done) {
        manager->cancelResvana("Ill", anyPrice, done);
        // The session may end only after the server has cancelled the room, so that what remains
        // for the manager is to find out the outcome. It has to manage that while signed out.
        EXPECT_TRUE(waitFor([&] { return roomOnServer(0).contains("cancelled"); }));
        TestAccount::signOut(AccountSession::End::TokenExpired);
    };
    EXPECT_EQ(resultOf(cancel), Error());
}

TEST_F(RemoteManagerTests, CancellationRemovesCachedOffers)
{
    reserve();
    const auto cache = RZRequestCache::sharedCache();
    const RZKGetBlockAvailabilityRequestConfig offers(Calendar::today(), Calendar::today().addDays(1), {1});
    cache->setContent(QVariantList{"a room"}, offers);
    // Proves that the cache returns the offers at all; otherwise the check after the cancellation
    // would pass for the wrong reason.
    ASSERT_TRUE(cache->contentForRequest(offers).isValid());
    EXPECT_FALSE(errorOf([&](auto done) { manager->cancelResvana("Ill", anyPrice, done); }));
    EXPECT_FALSE(cache->contentForRequest(offers).isValid());
}

TEST_F(RemoteManagerTests, SameDatesKeepTheReservedPrice)
{
    reserve({{"rooms", 2}});
    ASSERT_FALSE(loadChangeInfo());
    double reserved = 0;
    for (const QVariant &each : onServer()["rooms"].toList())
        reserved += each.toMap()["price"].toDouble();
    control("raisePrices", {{"hotel_id", onServer()["hotel_id"]}});
    // Rules out comparing 0 with 0, as priceOfDates() returns 0 when it gets no price.
    EXPECT_GT(reserved, 0);
    EXPECT_EQ(priceOfDates(onServer()["checkin"].toDate(), onServer()["nights"].toInt()), reserved);
}

TEST_F(RemoteManagerTests, RoomsThatDifferOnlyInPriceShowIt)
{
    reserve({{"rooms", 3}});
    const RZCompletedResvana &resvana = *manager->resvana();
    const QString guest = guestNameForRoomReservation(room(0), resvana);
    // The rooms have the same guest, so with equal prices nothing tells them apart and the price
    // isn't shown.
    for (size_t index : {0, 1, 2})
        room(index).price = 100;
    EXPECT_EQ(roomSubtitle(room(0), resvana), guest);

    room(1).price = 150;
    EXPECT_EQ(roomSubtitle(room(0), resvana), guest + " · €100");
    EXPECT_EQ(roomSubtitle(room(1), resvana), guest + " · €150");
    // A cancelled room no longer counts in the comparison. The two others both cost 100, so the
    // price disappears again.
    room(1).isCancelled = true;
    EXPECT_EQ(roomSubtitle(room(0), resvana), guest);
}

TEST_F(RemoteManagerTests, ChangeInfoHasTheFeesOfEachRoom)
{
    reserve({{"rooms", 2}, {"nights", 4}, {"checkin", Calendar::today().addDays(1)}});
    for (const int index : {0, 1})
        changeRoomOnServer(index, {{"price", 399}});
    ASSERT_FALSE(loadChangeInfo());
    // The fee is the first of four nights: 399 / 4 = 99.75, which becomes 100. The stay adds up
    // both rooms to 200.
    EXPECT_EQ(room(0).cancellationFee, 100);
    EXPECT_EQ(manager->resvana()->cancellationFee, 200);
    EXPECT_THAT(actionsForRoom(room(0), *manager->resvana(), nullptr),
                ElementsAre(RoomAction::ChangeGuestDetails, RoomAction::Cancel));

    ASSERT_FALSE(errorOf([&](auto done) { manager->cancelRoomReservation(room(1), {}, anyPrice, done); }));
    ASSERT_FALSE(loadChangeInfo());
    // The last room left can't be cancelled on its own any more, and a cancelled room offers no
    // action at all.
    EXPECT_THAT(actionsForRoom(room(0), *manager->resvana(), nullptr), ElementsAre(RoomAction::ChangeGuestDetails));
    EXPECT_THAT(actionsForRoom(room(1), *manager->resvana(), nullptr), ElementsAre());
    // One room, and the first night of the other.
    EXPECT_TRUE(waitFor([&] { return totalPrice(*stored()) == 499; }));
    EXPECT_EQ(chargedCancellationFees(*stored()), 100);
    // The price for the dates is 399 for the remaining room plus the 100 already charged.
    EXPECT_EQ(priceOfDates(Calendar::today().addDays(1), 4), 499) << "new dates keep the charged fee";
}

TEST_F(RemoteManagerTests, FeeOfNonRefundableRoomIncludesItsExtras)
{
    reserve();
    changeRoomOnServer(0, {{"refundable", false}, {"price", 788}, {"addons", "10233:236"}});
    ASSERT_FALSE(loadChangeInfo());
    // The whole price of the room and its extra: 788 + 236 = 1024. Confirming exactly this amount
    // is enough, since an equal price hasn't risen.
    EXPECT_EQ(room(0).cancellationFee, 1024);
    EXPECT_FALSE(errorOf([&](auto done) { manager->cancelResvana("Ill", 1024, done); }));
    EXPECT_EQ(roomOnServer(0)["charged"], 1024);
}

TEST_F(RemoteManagerTests, BothClientsSendOnlyKnownMeals)
{
    reserve();
    const RoomRequest request{RoomRequestType::MealPlan, {{"dinner"}, {"bn"}}};
    // The variant chooses which of the two clients sends the request. Both must send the same
    // fields: "dinner" becomes 1, the other meals 0, and the unknown "bn" is left out.
    for (const int client : {0, 1}) {
        const ExperimentVariant variant("modern_src_special_change_request_2", client);
        // Declared outside the lambda so that the handle lives until the answer has arrived.
        RequestHandle sent;
        EXPECT_FALSE(errorOf([&](auto done) {
            sent = sendRoomRequest(request, room(0), *stored(), "modern_src_special_change_request_2", done);
        }));
        EXPECT_EQ(lastRequestOnServer(),
                  (QVariantMap{{"rres_id", room(0).remoteId},
                               {"request_type", "extra_meal"},
                               {"breakfast", "0"},
                               {"lunch", "0"},
                               {"dinner", "1"}}));
        // Empties the list, so that the second round can't pass with the request of the first
        // client.
        changeOnServer({{"requests", QVariantList()}});
    }
}

TEST_F(RemoteManagerTests, ChoosesBedSizeAgainAfterAnother)
{
    reserve();
    injectFault({{"fault", "truncate"}, {"calls", "mobile.specialChangeRequest2"}, {"times", 3}});
    // The third choice equals the first, but the property was asked for "twin" in between. Taking
    // it for a repetition of the unanswered first request would leave the wrong bed.
    for (const char *bed : {"double", "twin", "double"}) {
        const RoomRequest request{RoomRequestType::BedSize, {{bed}}};
        (void)resultOf([&](auto done) { sendRoomRequest(request, room(0), *stored(), {}, done).detach(); });
        // The result of the call is ignored, because its response may be lost; what counts is the
        // last request the server has.
        EXPECT_EQ(lastRequestOnServer()["bed"], bed);
    }
}

TEST(ChangeInfoTests, KeepsDatesAndMatchesRoomsByID)
{
    RZCompletedResvana resvana;
    resvana.checkin = {2027, 3, 1};
    // One room has an ID and the other doesn't yet, like a room reserved on the device.
    for (const char *id : {"7", ""})
        resvana.addRoomReservation(std::make_shared<RZRoomReservation>(QVariantMap{{"room_reservation_id", id}}));

    // The rooms come in the opposite order. ID 7 goes to the room that has it, and 8 to the one
    // without an ID. The date of zeros means no date and is stored as empty, and the check-in
    // isn't mentioned, so it stays.
    applyChangeInfo(resvana,
                    changeInfoWithRooms(
                        {QVariantMap{{"id", 8}, {"cancellation_date", "2027-01-02 10:00:00"}},
                         QVariantMap{{"id", 7}, {"guest_name", "Ada"}, {"cancellation_date", "0000-00-00 00:00:00"}}}));
    EXPECT_EQ(resvana.checkin, QDate(2027, 3, 1));
    ASSERT_EQ(resvana.roomReservations.size(), 2);
    EXPECT_EQ(resvana.roomReservations[0]->guestName, "Ada");
    EXPECT_EQ(resvana.roomReservations[0]->cancelDate, "");
    EXPECT_EQ(resvana.roomReservations[1]->remoteId, "8");
    EXPECT_EQ(resvana.roomReservations[1]->cancelDate, "2027-01-02 10:00:00");
}

TEST(HourChoicesTests, LabelsMatchTheHoursSent)
{
    const HourChoices base({"14:00", "23:00"}, false), hourly({"14:00", "23:00"}, true);
    EXPECT_EQ(base.labels().size(), 20);
    EXPECT_EQ(base.labels()[base.standardIndex()], "14:00 - 23:00");
    // The standard hours are sent as 0, which means that no particular hour was chosen.
    EXPECT_EQ(base.hourAt(base.standardIndex()), 0);
    EXPECT_EQ(hourly.labels().size(), 28);
    for (const HourChoices &choices : {base, hourly}) {
        // The hour sent is the end of the range: 11 for "10:00 - 11:00". Hours of the next day go
        // on counting after 24, so one o'clock is 25.
        EXPECT_EQ(choices.hourAt(int(choices.labels().indexOf("10:00 - 11:00"))), 11);
        EXPECT_EQ(choices.hourAt(int(choices.labels().indexOf("00:00 - 01:00 (next day)"))), 25);
    }
    // Until midnight: the hours of the day aren't listed a second time.
    EXPECT_EQ(HourChoices({"15:00", "00:00"}, false).labels().count("10:00 - 11:00"), 1);
}

TEST(SpecialRequestsInfoTests, ListsMealsInTheOrderOfTheDay)
{
    // A map sorts its keys, which would give breakfast, dinner, lunch, so the order of the day has
    // to be made by the code under test.
    const QVariantMap priced{{"price", 9}, {"amount", 9}, {"currency", "EUR"}};
    const RZSpecialRequestsInfo info(
        {{"mealplan_info", QVariantMap{{"dinner", priced}, {"lunch", QVariantMap()}, {"breakfast", priced}}}});
    const RequestOptions options = info.mealplanOptions();
    EXPECT_TRUE(info.hasMealplanOption);
    ASSERT_EQ(options.size(), 3);
    // Lunch has no price and is therefore unavailable, but it keeps its place in the list.
    EXPECT_EQ(options[1].name, "lunch");
    EXPECT_FALSE(options[1].isAvailable);
    EXPECT_EQ(options[2].additionalInfo, "€9");
}
