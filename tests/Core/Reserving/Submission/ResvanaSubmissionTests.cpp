#include "Core/Account/DemoSignIn.h"
#include "Core/Bonus/RZBonusManager.h"
#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Locations/Address.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Networking/ErrorOf.h"
#include "Core/Networking/HotelCalls/HotelPageRequests.h"
#include "Core/Networking/RZRequestCache.h"
#include "Core/Reserving/Form/FormOptions.h"
#include "Core/Reserving/Prices/PriceInformationLoader.h"
#include "Core/Reserving/ReservableStay.h"
#include "Core/Reserving/ResvanaRequests.h"
#include "Core/Reserving/Submission/ResvanaSubmission.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/Keychain.h"
#include "Platform/Storage/PropertyList.h"
#include "Support/FullDisk.h"
#include "Support/Printing.h"
#include "servers/Methods/CallObserver.h"
#include "servers/Methods/Messaging/Conversations.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/Rooms/RoomCombination.h"
#include "servers/Methods/ServerMethods.h"

#include <QDirIterator>
#include <QRandomGenerator>

using Kind = ResvanaFailure::Kind;

class SubmissionTests : public ReservableStay
{
protected:
    SubmissionTests()
    {
        Clock::hold();
        loadStay();
        fillInStay();
        ResvanaSubmission::instance().start(
            [this](const auto &resvana, const auto &) { found << resvana->resvana_id; });
    }

    ResvanaSubmission::Outcome submit(const std::function<void()> &meanwhile = [] {})
    {
        std::optional<ResvanaSubmission::Outcome> outcome;
        EXPECT_TRUE(ResvanaSubmission::instance().submit({.stay = stay, .selection = StaySelection(*stay)},
                                                         [&](const auto &result) {
                                                             EXPECT_FALSE(outcome) << "completed twice";
                                                             outcome = result;
                                                         }));
        meanwhile();
        EXPECT_TRUE(waitFor([&] {
            Clock::advance(0.01);
            return outcome.has_value();
        }));
        return outcome.value();
    }

    std::shared_ptr<RZCompletedResvana> reserve() { return std::get<ResvanaSubmission::Reservation>(submit()); }
    Kind refusal() { return std::get<ResvanaFailure>(submit()).kind(); }

    Error loadPrices()
    {
        PriceInformationLoader loader;
        return errorOf([&](auto loaded) { loader.load(stay, loaded); });
    }

    static void loseResponses(int times)
    {
        injectFault({{"fault", "truncate"}, {"calls", "resvanas.processResvana"}, {"times", times}});
    }
    // Also that of the question which follows at once.
    QString reserveWithoutResponse(const QString &email = {})
    {
        const QStringList before = reservationsOnServer(email).keys();
        loseResponses(4);
        EXPECT_EQ(refusal(), Kind::ConnectionLost);
        EXPECT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); }));
        processEventsFor(100); // until the application notices
        QStringList made = reservationsOnServer(email).keys();
        made.removeIf([&](const QString &number) { return before.contains(number); });
        EXPECT_EQ(made.size(), 1);
        return made.value(0);
    }
    bool findsAfter(double seconds, const QString &number)
    {
        Clock::advance(seconds);
        return waitFor([&] { return found.contains(number); }, 1000);
    }
    void chooseOnly(const RZRoomBlock &room)
    {
        fillInStay();
        stay->clearBookedCountForAllRooms();
        stay->setBookedCount(1, room);
    }

    static size_t countOnDevice() { return AggregateResvanaCloud::instance()->resvanas().size(); }

    // Empty if there is none.
    static QString unansweredID()
    {
        std::optional<QString> id;
        KeptIDs::instance().findOrders([&](const auto &orders) { id = orders.value(0).id; });
        EXPECT_TRUE(waitFor([&] { return id.has_value(); }));
        return *id;
    }

    QStringList found;
};

TEST_F(SubmissionTests, DropsCachedOffers)
{
    const auto offers = requestWithArrivalDate(stay->checkin(), stay->checkout(), *stay->hotel(), {});
    const auto cache = RZRequestCache::sharedCache();
    cache->setContent(QVariantList{"offer"}, offers);
    ASSERT_FALSE(cache->contentForRequest(offers).isNull());
    reserve();
    EXPECT_TRUE(cache->contentForRequest(offers).isNull());
}

TEST_F(SubmissionTests, KeepsLastFreeCancellationDayOfOffer)
{
    const auto &offers = stay->hotel()->rooms();
    const auto flexible = std::ranges::find(offers, true, &RZRoomBlock::refundable);
    ASSERT_NE(flexible, offers.end());
    const auto offer = *flexible;
    stay->setBookedCount(0, *offers.front());
    stay->setBookedCount(1, *offer);
    const QString number = reserve()->resvana_id;
    const QVariantMap room = reservationsOnServer()[number].toMap()["rooms"].toList().at(0).toMap();
    const QTimeZone zone(property->city->place().timeZone.toLatin1());
    EXPECT_EQ(lastFreeCancellationDay(room, stay->checkin()), offer->refundableUntil.toTimeZone(zone).date());
}

TEST_F(SubmissionTests, ReservationHasPointsThatFormPromised)
{
    const ExperimentVariant program(QString::fromLatin1(bonusProgramExperiment), 2);
    RZBonusManager::sharedInstance().setup();
    ASSERT_TRUE(waitFor([] { return RZBonusManager::sharedInstance().program().has_value(); }));
    stay->setTravelPurpose(TravelPurpose::Business);
    setBonusNumber(*stay, "1234");
    const auto &offers = stay->hotel()->rooms();
    const auto room = *std::ranges::find_if(offers, [](const auto &each) { return !each->possibleAddons.empty(); });
    chooseOnly(*room);
    stay->setBookedCount(2, *room);
    stay->activateAddonWithId(room->possibleAddons.front().ID, *room, 0);
    ASSERT_FALSE(loadPrices());
    const qint64 promised = stay->bonusPoints();
    ASSERT_GT(promised, 0);
    const QString number = reserve()->resvana_id;
    AggregateResvanaCloud &reservations = *AggregateResvanaCloud::instance();
    EXPECT_EQ(reservations.storedResvanaWithIdentifier(number)->bonusPoints, promised);
    control("cancelReservation", {{"bn", number}});
    reservations.refreshResvanas();
    EXPECT_TRUE(waitFor([&] { return reservations.storedResvanaWithIdentifier(number)->cancelled; }));
    EXPECT_EQ(reservations.storedResvanaWithIdentifier(number)->bonusPoints, 0);
}

TEST_F(SubmissionTests, ReservationKnowsThatVeltranoSellsProperty)
{
    loadStay([](const WorldProperty &each) { return isSoldByVeltrano(each) && !takesDirectPayment(each); });
    fillInStay();
    EXPECT_TRUE(reserve()->isHotelVeltrano);
}

TEST_F(SubmissionTests, ServerRemembersSearchedAddress)
{
    const ExperimentVariant searchedAddress("bb_pb_confirmation_search_location_iphone", 2);
    const CLLocationCoordinate2D place{48.8601, 2.3412};
    stay->setSearchLocation(Address::withPlacemark({.name = "Rue Neuve 1", .location = place}));
    const auto resvana = reserve();
    resvana->searchedLocationName.clear();
    AggregateResvanaCloud &reservations = *AggregateResvanaCloud::instance();
    ASSERT_FALSE(errorOf([&](auto done) { reservations.refreshResvana(*resvana, done); }));
    const auto refreshed = reservations.storedResvanaWithIdentifier(resvana->resvana_id);
    EXPECT_EQ(refreshed->searchedLocationName, "Rue Neuve 1");
    EXPECT_EQ(refreshed->searchedLocation, place);
}

TEST_F(SubmissionTests, MembersSpecialRequestIsInTheConversation)
{
    signInToDemoAccount("plain@example.com");
    stay->guestDetails.comments = "A quiet room, please";
    World &world = servers().world();
    const StoredRecord reservation = Reservations(world).find(reserve()->resvana_id).value();
    const QVariantList messages = Conversations(world).of(reservation).values["messages"].toList();
    EXPECT_EQ(messages.value(1).toMap()["text"], "A quiet room, please") << "after the welcome";
}

TEST_F(SubmissionTests, ReservesLastNightUntilTwo)
{
    const ExperimentVariant variant("book_after_midnight_for_the_same_night_iphone", 1);
    Calendar::startAt(QDateTime(Calendar::today(), QTime(1, 0), Calendar::zone()));
    const QDate lastNight = Calendar::today().addDays(-1);
    loadStay([&](const WorldProperty &each) {
        const WorldStay days{.arrival = lastNight, .nights = 2, .adults = 2};
        const std::vector<WorldOffer> offers = RoomInventory(servers().world()).offers(each, days);
        return !takesDirectPayment(each) && RoomCombination::cheapest(offers, each, days);
    });
    stay->setCheckin(lastNight);
    stay->setHotel(loadHotel());
    ASSERT_FALSE(stay->hotel()->rooms().empty());
    fillInStay();
    EXPECT_EQ(reserve()->checkin, lastNight);
}

struct FailureCase
{
    const char *name; // of the server's refusal, unless there is a fault
    Kind kind;
    QVariantMap fault = {};
    int reservedMeanwhile = 0;
    int times = 3; // the first attempt and two repeats
};

class SubmissionFailureTests : public SubmissionTests, public testing::WithParamInterface<FailureCase>
{
};

TEST_P(SubmissionFailureTests, ReportsFailureAndReservesOnce)
{
    const FailureCase &failure = GetParam();
    if (QVariantMap fault = failure.fault; fault.isEmpty()) {
        control("refuseReservation", {{"reason", failure.name}});
    } else {
        fault.insert({{"calls", "resvanas.processResvana"}, {"times", failure.times}});
        injectFault(fault);
    }
    EXPECT_EQ(refusal(), failure.kind);
    EXPECT_EQ(reservationsOnServer().size(), failure.reservedMeanwhile);
    const QString number = failure.reservedMeanwhile == 0 ? reserve()->resvana_id : reservationsOnServer().firstKey();
    EXPECT_TRUE(waitFor([&] { return found.size() == failure.reservedMeanwhile; }));
    EXPECT_EQ(reservationsOnServer().keys(), QStringList{number});
    EXPECT_EQ(countOnDevice(), 1u);
}

static QVariantMap responseOf(const QVariant &body)
{
    return {{"fault", "body"}, {"body", body}};
}

INSTANTIATE_TEST_SUITE_P(All, SubmissionFailureTests,
                         testing::ValuesIn(std::vector<FailureCase>{
                             {"cc_number", Kind::CardNumber},
                             {"cc_id", Kind::CardNumber},
                             {"cc_expiration_date", Kind::CardExpiry},
                             {"cc_cvc", Kind::CardCVC},
                             {"cc_type", Kind::CardType},
                             {"other_cc_type", Kind::CardType},
                             {"combination", Kind::Combination},
                             {"internal_error", Kind::ServerError},
                             {"room_full", Kind::RoomFull},
                             {"fraud", Kind::Fraud},
                             {"fraud_without_link", Kind::Fraud},
                             {"captcha", Kind::CaptchaRequired},
                             {"session_expired", Kind::SessionExpired},
                             {"price_changed", Kind::PriceChanged},
                             {"dropped_before_reserving", Kind::ConnectionLost, {{"fault", "drop"}}},
                             {"cut_off_after_reserving", Kind::ConnectionLost, {{"fault", "truncate"}}, 1},
                             {"gateway_timeout", Kind::BadResponse, {{"fault", "status"}, {"amount", 504}}, 1},
                             {"empty_response", Kind::ConnectionLost, responseOf({}), 1},
                             {"html_response", Kind::BadResponse, {{"fault", "html"}}, 1},
                             {"response_without_pin", Kind::BadResponse, responseOf(QVariantMap{{"id", "1"}}), 1},
                             {"still_processing", Kind::AlreadyProcessed,
                              responseOf(QVariantMap{{"code", 1109}, {"message", "already processed"}}), 1, 11},
                         }),
                         [](const auto &each) { return each.param.name; });

TEST_F(SubmissionTests, RetriesWhileServerIsProcessing)
{
    control("refuseReservation", {{"reason", "already_processed"}});
    const auto resvana = reserve();
    EXPECT_EQ(reservationsOnServer().keys(), QStringList{resvana->resvana_id});
}

TEST_F(SubmissionTests, IgnoresSecondOrderWhileSending)
{
    submit([this] {
        EXPECT_FALSE(ResvanaSubmission::instance().submit({.stay = stay, .selection = StaySelection(*stay)},
                                                          [](auto &) { FAIL(); }));
    });
    EXPECT_EQ(reservationsOnServer().size(), 1);
}

TEST_F(SubmissionTests, SendsNothingWhileOffline)
{
    application->isOnline = false;
    EXPECT_EQ(refusal(), Kind::Offline);
    EXPECT_TRUE(reservationsOnServer().isEmpty());
}

TEST_F(SubmissionTests, UsesNewRequestIDAfterSuccess)
{
    reserve();
    fillInStay();
    reserve();
    EXPECT_EQ(reservationsOnServer().size(), 2);
}

TEST_F(SubmissionTests, ReservesOnceWhenResponseIsLost)
{
    loseResponses(1);
    const auto resvana = reserve();
    EXPECT_EQ(reservationsOnServer().keys(), QStringList{resvana->resvana_id});
}

TEST_F(SubmissionTests, FindsReservationWhenResponseIsLostAndRepeatIsRefused)
{
    loseResponses(1);
    injectFault({{"fault", "fault"},
                 {"amount", RPCErrorCodeTooManyRequests},
                 {"calls", "resvanas.processResvana"},
                 {"times", 1},
                 {"after", 1}});
    EXPECT_EQ(refusal(), Kind::Other);
    ASSERT_EQ(reservationsOnServer().size(), 1);
    EXPECT_TRUE(findsAfter(0, reservationsOnServer().firstKey()));
}

TEST_F(SubmissionTests, AsksEvery30SecondsWhatBecameOfOrder)
{
    const QString number = reserveWithoutResponse();
    injectFault({{"fault", "status"}, {"calls", "resvanas.getMyResvana"}, {"times", 1}});
    EXPECT_FALSE(findsAfter(30, number)) << "the download fails";
    EXPECT_TRUE(findsAfter(30, number));
    EXPECT_EQ(countOnDevice(), 1u);
    EXPECT_NE(reserve()->resvana_id, number) << "what was shown is a new order";
    EXPECT_EQ(found.size(), 1);
}

TEST_F(SubmissionTests, ReturnsEarlierReservationOfSameOrder)
{
    const QString number = reserveWithoutResponse();
    EXPECT_EQ(reserve()->resvana_id, number);
    EXPECT_EQ(reservationsOnServer().size(), 1);
    EXPECT_EQ(found, QStringList());
    EXPECT_FALSE(stay->creditCard);
}

TEST_F(SubmissionTests, ReturnsEarlierReservationWithoutDetailsThatChangedSince)
{
    const auto changeCard = [this] { stay->creditCard->number = "4012888888881881"; };
    const auto addWish = [this] { stay->guestDetails.comments = "I use a wheelchair"; };
    const auto correctAddress = [this] { stay->guestDetails.email = "ada.byron@example.com"; };
    const auto addChild = [this] {
        RZGuestInfo guests = stay->searchOptions()->guestInfo();
        guests.addChild();
        stay->setGuestInfo(guests);
        fillInStay(); // as the rooms are chosen again
    };
    for (const std::function<void()> &change :
         {std::function<void()>(changeCard), {addWish}, {correctAddress}, {addChild}}) {
        fillInStay();
        const QString number = reserveWithoutResponse();
        change();
        const auto outcome = submit();
        EXPECT_EQ(std::get<ResvanaSubmission::ReservedBefore>(outcome).resvana->resvana_id, number);
        control("cancelReservation", {{"bn", number}}); // few rooms are left
    }
    EXPECT_EQ(reservationsOnServer().size(), 4);
    EXPECT_EQ(found, QStringList());
}

TEST_F(SubmissionTests, ShowsEarlierReservationInPlaceOfOtherOrder)
{
    const auto chooseOtherRoom = [this] { chooseOnly(*stay->hotel()->rooms().back()); };
    const auto stayOneNightMore = [this] {
        stay->setNumberOfNights(stay->numberOfNights() + 1);
        stay->setHotel(loadHotel());
        fillInStay();
    };
    const auto nameFriend = [this] {
        stay->bookedRoomInstanceForRoom(*stay->roomBlocks().front(), 0)->guestName = "Grace Hopper";
    };
    for (const std::function<void()> &change :
         {std::function<void()>(chooseOtherRoom), {nameFriend}, {stayOneNightMore}}) {
        found.clear();
        const QString number = reserveWithoutResponse();
        change();
        EXPECT_EQ(refusal(), Kind::EarlierReserved);
        EXPECT_EQ(found, QStringList{number});
        const QString next = reserve()->resvana_id;
        EXPECT_NE(next, number);
        for (const QString &made : {number, next})
            control("cancelReservation", {{"bn", made}}); // few rooms are left
        fillInStay();
    }
    EXPECT_EQ(reservationsOnServer().size(), 6);
}

TEST_F(SubmissionTests, SendsNoOrderUntilServerSaysWhatBecameOfEarlierOne)
{
    const QString number = reserveWithoutResponse();
    stay->guestDetails.email = "grace@example.com";
    chooseOnly(*stay->hotel()->rooms().back());
    loseResponses(3);
    EXPECT_EQ(refusal(), Kind::EarlierUnanswered);
    EXPECT_EQ(reservationsOnServer().keys(), QStringList{number});
    loseResponses(2);
    EXPECT_EQ(refusal(), Kind::EarlierReserved) << "the question is repeated";
}

TEST_F(SubmissionTests, AsksAgainWhenServerIsTooBusyToTell)
{
    const QVariantMap isOverloaded{{"code", 1007}, {"message", "too many requests"}};
    const QVariantMap isFailing{{"code", 1000}, {"message", "internal error"}};
    for (const QVariant &response : {QVariant(isOverloaded), QVariant(isFailing), QVariant(QVariantList())}) {
        for (const char *call : {"resvanas.processResvana", "resvanas.getMyResvana"}) {
            SCOPED_TRACE(response.toMap()["message"].toString().toStdString() + " in " + call);
            const QString number = reserveWithoutResponse();
            injectFault({{"fault", "body"}, {"body", response}, {"calls", call}});
            EXPECT_EQ(refusal(), Kind::EarlierUnanswered);
            servers().faults().clear();
            EXPECT_TRUE(findsAfter(30, number));
            control("cancelReservation", {{"bn", number}}); // few rooms are left
        }
    }
    EXPECT_EQ(reservationsOnServer().size(), 6);
}

TEST_F(SubmissionTests, RefusesEarlierOrderThatArrivesAfterQuestion)
{
    QVariantMap earlier = processResvanaRequestConfigWithID(*stay, {}).requisites();
    injectFault({{"fault", "drop"}, {"calls", "resvanas.processResvana"}, {"times", 4}});
    EXPECT_EQ(refusal(), Kind::ConnectionLost);
    EXPECT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); }));
    earlier["request_id"] = unansweredID();

    const auto resvana = reserve();
    callServerMethod(ServerCall("resvanas.processResvana", earlier, {}), servers().world());
    EXPECT_EQ(reservationsOnServer().keys(), QStringList{resvana->resvana_id});
    EXPECT_TRUE(waitFor([] { return unansweredID().isEmpty(); }));
}

TEST_F(SubmissionTests, ReservesAgainWhenEarlierReservationWasCancelled)
{
    const QString number = reserveWithoutResponse();
    control("cancelReservation", {{"bn", number}});
    const auto resvana = reserve();
    EXPECT_NE(resvana->resvana_id, number);
    EXPECT_FALSE(resvana->cancelled);
}

TEST_F(SubmissionTests, ReservesAgainWhenOrderIsStuckForTenMinutes)
{
    const QVariantMap isProcessing{{"code", 1109}, {"message", "already processed"}};
    injectFault({{"fault", "body"}, {"body", isProcessing}, {"calls", "resvanas.processResvana"}, {"times", 25}});
    EXPECT_EQ(refusal(), Kind::AlreadyProcessed);
    Calendar::startAt(Calendar::now().addSecs(300));
    EXPECT_EQ(refusal(), Kind::EarlierUnanswered);
    EXPECT_EQ(reservationsOnServer().size(), 1);
    Calendar::startAt(Calendar::now().addSecs(301));
    injectFault({{"fault", "body"}, {"body", isProcessing}, {"calls", "resvanas.processResvana"}, {"times", 1}});
    reserve();
    EXPECT_EQ(reservationsOnServer().size(), 2);
    EXPECT_NE(unansweredID(), "");
}

TEST_F(SubmissionTests, FailsWhenNetworkHangsDuringQuestionsAboutTwoOrders)
{
    const auto orderOtherRoom = [this](size_t index) { chooseOnly(*stay->hotel()->rooms()[index]); };
    injectFault({{"fault", "truncate"}, {"calls", "resvanas.processResvana"}});
    EXPECT_EQ(refusal(), Kind::ConnectionLost);
    Calendar::startAt(Calendar::now().addDays(1).addSecs(1)); // it no longer holds up others
    orderOtherRoom(1);
    EXPECT_EQ(refusal(), Kind::ConnectionLost);
    orderOtherRoom(2);
    injectFault({{"fault", "delay"}, {"amount", 40000}, {"calls", "resvanas.processResvana"}});
    const auto waitLong = [] {
        EXPECT_TRUE(waitFor([] {
            Clock::advance(0.1);
            return !ResvanaSubmission::instance().isSubmitting();
        }));
    };
    EXPECT_EQ(std::get<ResvanaFailure>(submit(waitLong)).kind(), Kind::EarlierUnanswered);
}

TEST_F(SubmissionTests, KeepsRequestIDOfGuestUntilReservationIsOnDisk)
{
    const auto setKey = [](const QByteArray &key) {
        EXPECT_FALSE(Keychain::shared()->set("EncryptedDictionary", "key", key));
    };
    const QString lost = reserveWithoutResponse();
    const QByteArray key = Keychain::shared()->value("EncryptedDictionary", "key").value();
    setKey("damaged");
    EXPECT_TRUE(findsAfter(30, lost));
    chooseOnly(*stay->hotel()->rooms().back());
    const QString next = reserve()->resvana_id;
    EXPECT_FALSE(waitFor([] { return unansweredID().isEmpty(); }, 300));
    Clock::advance(30);
    processEventsFor(300);
    EXPECT_EQ(found, QStringList{lost}) << "asks again only after a restart";
    for (int restart = 0; restart < 2; ++restart) {
        ResvanaSubmission restarted;
        restarted.start([this](const auto &resvana, const auto &) { found << resvana->resvana_id; });
        EXPECT_TRUE(waitFor([this] { return found.size() == 2; }));
        processEventsFor(300);
        EXPECT_EQ(found, (QStringList{lost, next})) << "each is shown once";
    }

    setKey(key);
    AggregateResvanaCloud::instance()->refreshResvanas();
    EXPECT_TRUE(waitFor([] { return unansweredID().isEmpty(); }));
}

TEST_F(SubmissionTests, SendsNothingWhenRequestIDCannotBeWritten)
{
    const FullDisk full;
    EXPECT_EQ(refusal(), Kind::DeviceFull);
    EXPECT_TRUE(reservationsOnServer().isEmpty());
}

TEST_F(SubmissionTests, ShowsAccountsReservationToItsUserOnly)
{
    const QString email = "plain@example.com";
    signInToDemoAccount(email);
    const QString number = reserveWithoutResponse(email);
    int downloads = 0;
    servers().world().state<CallObserver>().receive = [&](const ServerCall &call) {
        downloads += call.method() == "resvanas.getMyResvana" && call.list("bn").contains(number);
    };
    RZUserProfileService::instance().logout();
    EXPECT_FALSE(findsAfter(30, number));
    EXPECT_EQ(countOnDevice(), 0u);
    signInToDemoAccount("member@example.com");
    EXPECT_FALSE(findsAfter(30, number));
    EXPECT_EQ(downloads, 0);
    signInToDemoAccount(email);
    EXPECT_TRUE(findsAfter(0, number));
}

TEST_F(SubmissionTests, ReservesOnceWhenUserSignsOutAfterLostResponse)
{
    signInToDemoAccount("plain@example.com");
    reserveWithoutResponse("plain@example.com");
    RZUserProfileService::instance().invalidateAuthToken();
    fillInStay();
    EXPECT_TRUE(std::holds_alternative<ResvanaSubmission::ReservedForFormerUser>(submit()));
    EXPECT_TRUE(reservationsOnServer().isEmpty());
    EXPECT_EQ(countOnDevice(), 0u);

    chooseOnly(*stay->hotel()->rooms().back());
    EXPECT_EQ(refusal(), Kind::EarlierReserved);
    EXPECT_EQ(found, QStringList());
    EXPECT_NE(unansweredID(), ""); // waits until the file is written
    const QVariantMap kept = PropertyList::readFile(AppFolders::applicationSupport() + "/Changes.plist").toMap();
    EXPECT_TRUE(kept["changes"].toList().value(0).toMap()["mentioned"].toBool()) << "isn't told again after a restart";
    reserve();
    EXPECT_EQ(reservationsOnServer().size(), 1);
}

TEST_F(SubmissionTests, SendsNothingWhenUserSignsOutBefore)
{
    signInToDemoAccount("plain@example.com");
    const auto outcome = submit([] { RZUserProfileService::instance().logout(); });
    EXPECT_EQ(std::get<ResvanaFailure>(outcome).kind(), Kind::SessionExpired);
    EXPECT_TRUE(reservationsOnServer().isEmpty());
    EXPECT_TRUE(reservationsOnServer("plain@example.com").isEmpty());
}

TEST_F(SubmissionTests, KeepsGuestsReservationForAccountThatSignsInLater)
{
    const QString number = reserveWithoutResponse();
    signInToDemoAccount("plain@example.com");
    EXPECT_TRUE(findsAfter(0, number));
    const auto isLinked = [&] { return DeviceResvanaCloud::linkOf(number) == DeviceResvanaCloud::Link::InAccount; };
    EXPECT_TRUE(waitFor(isLinked));
    RZUserProfileService::instance().logout();
    EXPECT_EQ(countOnDevice(), 0u);
    ResvanaSubmission::instance().start([&](const auto &...) { ADD_FAILURE() << "found again"; });
    EXPECT_FALSE(waitFor([] { return countOnDevice() > 0; }, 500));
}

TEST_F(SubmissionTests, ConfirmsLocallyAndImportsLaterWhenDownloadFails)
{
    injectFault({{"fault", "status"}, {"calls", "resvanas.getMyResvana"}});
    const double shown = totalPriceValue(*stay);
    const auto outcome = submit([this] { stay->clearBookedCountForAllRooms(); });
    const auto &resvana = *std::get<ResvanaSubmission::Reservation>(outcome);
    EXPECT_EQ(reservationsOnServer()[resvana.resvana_id].toMap()["pincode"], resvana.resvana_pincode);
    EXPECT_EQ(totalPrice(resvana), shown);

    servers().faults().clear();
    AggregateResvanaCloud::instance()->refreshResvanas();
    EXPECT_TRUE(waitFor([] { return countOnDevice() == 1; }));
}

TEST_F(SubmissionTests, LeavesNoReservationForNextUserWhenSessionEndsMeanwhile)
{
    signInToDemoAccount("plain@example.com");
    injectFault({{"fault", "delay"}, {"amount", 1000}, {"calls", "resvanas.processResvana"}});
    const auto signOutOnceReserved = [] {
        EXPECT_TRUE(waitFor([] { return !reservationsOnServer("plain@example.com").isEmpty(); }));
        RZUserProfileService::instance().logout();
    };
    EXPECT_TRUE(std::holds_alternative<ResvanaSubmission::ReservedForFormerUser>(submit(signOutOnceReserved)));
    EXPECT_EQ(countOnDevice(), 0U);
}

TEST_F(SubmissionTests, StoresGuestsAlthoughFormCloses)
{
    injectFault({{"fault", "status"}, {"calls", "resvanas.getMyResvana"}});
    stay->bookedRoomInstanceForRoom(*stay->roomBlocks().front(), 0)->guestName = "Ada Byron";
    const auto resvana =
        std::get<ResvanaSubmission::Reservation>(submit([this] { stay->resetDataAddedAtResvanaProcess(); }));
    EXPECT_TRUE(resvana->guestNamesForRoom(*resvana->roomBlocks().front()).contains("Ada Byron"));
}

TEST_F(SubmissionTests, StoresUnnumberedReservation)
{
    control("refuseReservation", {{"reason", "unnumbered"}});
    EXPECT_EQ(reserve()->resvana_id, "0");
    EXPECT_EQ(countOnDevice(), 1u);
}

TEST_F(SubmissionTests, RefusesChangedPriceAndSoldOutRooms)
{
    control("raisePrices", {{"hotel_id", property->id}});
    EXPECT_TRUE(std::get<ResvanaFailure>(submit()).message().startsWith("The price has changed"));
    control("sellOut", {{"hotel_id", property->id}});
    EXPECT_EQ(refusal(), Kind::RoomFull);
    EXPECT_TRUE(loadPrices());
}

TEST_F(SubmissionTests, ReducesRoomsLeft)
{
    const auto left = [this] { return RoomInventory(servers().world()).offers(*property, {stay->checkin(), 1, 1, 1}); };
    const auto total = [](const std::vector<WorldOffer> &offers) {
        return std::transform_reduce(offers.begin(), offers.end(), 0, std::plus(), std::mem_fn(&WorldOffer::left));
    };
    const int before = total(left());
    const QString number = reserve()->resvana_id;
    EXPECT_LT(total(left()), before);
    control("cancelReservation", {{"bn", number}});
    EXPECT_EQ(total(left()), before);
}

TEST_F(SubmissionTests, ReservesShownTotalForRandomSelections)
{
    QRandomGenerator random(2027);
    for (int round = 0; round < 12; ++round) {
        const ExperimentVariant typedRequest("use_request_config_for_bookprocessinfo", round % 2);
        servers().world().resetState();
        stay->clearBookedCountForAllRooms();
        fillInStay();
        for (int more = random.bounded(3); more > 0; --more) {
            const RZRoomBlock &room = *stay->hotel()->rooms()[random.bounded(int(stay->hotel()->rooms().size()))];
            stay->incrementBookedCountForRoom(room);
            for (const RoomAddon &addon : room.possibleAddons) {
                if (random.bounded(2))
                    stay->activateAddonWithId(addon.ID, room, 0);
            }
        }
        const double inRoomList = totalPrice(*stay);
        ASSERT_FALSE(loadPrices());
        EXPECT_NEAR(totalPriceValue(*stay), inRoomList, 0.005);

        reserve();
        const QVariantList reserved = reservationsOnServer().first().toMap()["rooms"].toList();
        double onServer = 0;
        for (const QVariant &room : reserved)
            onServer += room.toMap()["price"].toDouble() + extrasPrice(room.toMap());
        EXPECT_EQ(reserved.size(), totalNumberOfRooms(*stay));
        EXPECT_NEAR(onServer, inRoomList, 0.005) << "round " << round;
    }
}

TEST_F(SubmissionTests, ChildrenGoWhereBedsAreFree)
{
    loadStay([](const WorldProperty &each) {
        const std::vector<WorldRoom> types = WorldRoom::of(each);
        return each.has(WorldFacility::familyRooms) && !takesDirectPayment(each)
            && std::ranges::find(types, 3, &WorldRoom::persons) != types.end();
    });
    fillInStay();
    stay->clearBookedCountForAllRooms();
    stay->setGuestInfo(RZGuestInfo(5, 3, {9, 7, 4}));
    const auto &offers = stay->hotel()->rooms();
    const RZRoomBlock &forTwo = **std::ranges::find(offers, 2, &RZRoomBlock::maxPersons),
                      &forThree = **std::ranges::find(offers, 3, &RZRoomBlock::maxPersons);
    stay->setBookedCount(2, forTwo);
    stay->setBookedCount(1, forThree);
    stay->activateAddonWithId(forTwo.possibleAddons.front().ID, forTwo, 1);
    const QString number = reserve()->resvana_id;

    QHash<QString, QList<int>> guests; // by the type of room
    for (const QVariant &each : reservationsOnServer()[number].toMap()["rooms"].toList())
        guests[each.toMap()["room_id"].toString()] += each.toMap()["guests"].toInt();
    EXPECT_EQ(guests[forTwo.roomId], (QList<int>{2, 3}));
    EXPECT_EQ(guests[forThree.roomId], QList<int>{3});
}

TEST_F(SubmissionTests, EachOfThreeRoomsHasAWholePrice)
{
    const auto isIndivisible = [](double price) { return std::fmod(price, 3) != 0; };
    const WorldStay days{.arrival = stay->checkin(), .nights = stay->numberOfNights(), .adults = 1};
    loadStay([&](const WorldProperty &each) {
        return !takesDirectPayment(each)
            && std::ranges::any_of(RoomInventory(servers().world()).offers(each, days), isIndivisible,
                                   [](const WorldOffer &offer) { return offer.priceOfRooms(3); });
    });
    const RZRoomBlock &offer = **std::ranges::find_if(
        stay->hotel()->rooms(), isIndivisible, [](const auto &each) { return each->totalPriceForNumberOfRooms(3); });
    chooseOnly(offer);
    stay->setBookedCount(3, offer);
    const QString number = reserve()->resvana_id;
    for (const QVariant &room : reservationsOnServer()[number].toMap()["rooms"].toList())
        EXPECT_EQ(std::fmod(room.toMap()["price"].toDouble(), 1), 0);
}

TEST_F(SubmissionTests, LoadsPaymentScheduleThatAddsUpToTotal)
{
    loadStay(takesDirectPayment);
    stay->setBookedCount(2, **std::ranges::find_if(stay->hotel()->rooms(), &RZRoomBlock::refundable));
    ASSERT_FALSE(loadPrices());
    const auto &schedule = stay->directPaymentDetails()->paymentSchedules;
    ASSERT_EQ(schedule.size(), 3u);
    double percentage = 0;
    for (const auto &payment : schedule)
        percentage += payment.percentageDue().value_or(0);
    EXPECT_DOUBLE_EQ(percentage, 100);
    EXPECT_EQ(schedule[2].dueDate.date(), stay->checkin());
    EXPECT_NEAR(*schedule[0].priceValue.rawValue + *schedule[1].priceValue.rawValue + *schedule[2].priceValue.rawValue,
                totalPriceValue(*stay), 0.005);
}

TEST_F(SubmissionTests, LeavesNoCardNumberOrPinInDataFolder)
{
    const QByteArray number = stay->creditCard->number.toLatin1();
    const QString pin = reserve()->resvana_pincode;
    EXPECT_FALSE(stay->creditCard);
    AggregateResvanaCloud::instance()->waitUntilSaved();
    int files = 0;
    for (QDirIterator file(AppFolders::root(), QDir::Files | QDir::Hidden, QDirIterator::Subdirectories);
         file.hasNext(); ++files) {
        const QByteArray content = readFile(file.next());
        EXPECT_FALSE(content.contains(number)) << qPrintable(file.filePath());
        EXPECT_FALSE(content.contains("pincode") && content.contains(pin.toLatin1())) << qPrintable(file.filePath());
    }
    EXPECT_GT(files, 0);
}

TEST(ResvanaFailureTests, TakesOnlyHTTPSAddressFromFraudMessage)
{
    const std::pair<const char *, const char *> cases[] = {
        {"see https://example.com/check?id=1 today", "https://example.com/check?id=1"},
        {"see http://example.com/check", ""},
        {"see httpx:run", ""},
        {"no link", ""},
    };
    for (const auto &[message, address] : cases)
        EXPECT_EQ(ResvanaFailure({"RPCError", 2006, {{"message", message}}}, nullptr).fraudCheckURL(), QUrl(address));
}
