/*
 * Checks what happens to a reservation after it was made: requests to the property, changes of
 * rooms and nights, payments, perks, cards and invoices. Most tests store a reservation directly,
 * call a server method with its number and pincode, and then read the confirmation, the
 * conversation or the stored record to see the effect. Records are copies, so a change counts only
 * once it is saved, and later states must be read again. Answers of the property's staff come with
 * a delay, which tests either shorten and wait for, or bypass by writing a request's status
 * themselves.
 */
#include "Platform/Foundation/Calendar.h"
#include "Support/WaitFor.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Messaging/Conversations.h"
#include "servers/Methods/Messaging/PropertyStaff.h"
#include "servers/Methods/Messaging/ThreadResponse.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reservations/CollectedPayment.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/Reserving/RoomOrder.h"
#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/Methods/Rooms/RoomInventory.h"
#include "servers/World/WorldRoom.h"
#include "tools/servers/Servers/MethodsUnderTest.h"

namespace {

class ReservationMethodsTests : public MethodsUnderTest
{
protected:
    // Number and pincode identify the reservation without signing in, so the same arguments serve
    // stays with and without an account. The room is the one at index 0, which tests with two
    // rooms cancel or replace by the other's id.
    static QVariantMap argumentsForFirstRoom(const StoredRecord &reservation)
    {
        return {{"bn", reservation.key},
                {"pincode", reservation.values["pincode"]},
                {"rres_id", roomReservationID(reservation, 0)}};
    }
    // Relies on the first city having a property with a restaurant, since the result of the search
    // is dereferenced directly. The reference points into the shared world.
    static const WorldProperty &propertyWithRestaurant()
    {
        const auto &properties = world().city(world().atlas().cities().front()).properties();
        return *std::ranges::find_if(properties, [](const auto &each) { return each.has(WorldFacility::restaurant); });
    }
    // Sends the method for requests without a request_type and reads only the meal plan in its
    // answer. A price that is null or absent means that breakfast can't be asked for.
    static bool isBreakfastOffered(const StoredRecord &reservation)
    {
        const QVariantMap offer = call("mobile.specialChangeRequest2", argumentsForFirstRoom(reservation)).toMap();
        const QVariantMap meals = offer["data"].toMap()["mealplan_info"].toMap();
        return !meals["breakfast"].toMap()["price"].isNull();
    }
    // One room, with a new card unless the arguments name a stored one.
    static StoredRecord reserve(qint64 account, QVariantMap arguments)
    {
        // On some days, a stay of a demonstration account gets a prepared conversation.
        const WorldStay stay{.arrival = Calendar::today().addDays(40), .nights = 1, .adults = 1};
        std::vector<WorldOffer> offers;
        const auto &properties = world().city(world().atlas().cities().front()).properties();
        // The predicate fills offers as a side effect. The search stops at the first match, so
        // afterwards the vector holds the offers of the property found, and its first one can be
        // reserved.
        const auto property = std::ranges::find_if(properties, [&](const WorldProperty &each) {
            offers = RoomInventory(world()).offers(each, stay);
            return each.isClassified() && !offers.empty();
        });
        // These values replace those of the caller with the same key; what a test passes should
        // therefore be other keys, such as cc_id or travel_purpose.
        arguments.insert({{"auth_token", Accounts(world()).openSession(account)},
                          {"request_id", QUuid::createUuid().toString()},
                          {"hotel_id", property->id},
                          {"begin_date", stay.arrival.toString(Qt::ISODate)},
                          {"end_date", stay.departure().toString(Qt::ISODate)},
                          {"block_id", blockId(offers.front())},
                          {"block_qty", 1},
                          {"guest_qty", 1},
                          {"addon_prices", "NONE"},
                          {"booker_firstname", "Ada"},
                          {"booker_lastname", "Byron"},
                          {"guest_email", "ada@example.com"},
                          {"guest_telephone", "+44 113 496 0105"},
                          {"guest_country", "gb"}});
        if (!arguments.contains("cc_id"))
            arguments.insert({{"cc_type", 3},
                              {"cc_number", "2223000048400011"},
                              {"cc_cardholder", "Ada Byron"},
                              {"cc_expiration_date", stay.departure().addYears(1).toString(Qt::ISODate)}});
        arguments["cc_cvc"] = "123";
        // Computed last, because the order reads its price from the arguments gathered so far.
        // Using the server's own calculation spares the tests from knowing the world's prices.
        arguments["incremental_prices"] = RoomOrder(ServerCall({}, arguments, {}), world()).price();
        const QVariantMap response = call("resvanas.processResvana", arguments).toMap();
        EXPECT_TRUE(response.contains("id")) << qPrintable(response["message"].toString());
        // A refused order has already been reported above; the empty record lets the calling test
        // go on to its other cases.
        return Reservations(world()).find(response["id"].toString()).value_or(StoredRecord());
    }
};

} // namespace

TEST_F(ReservationMethodsTests, RequestsReachTheConversation)
{
    const StoredRecord reservation = Reservations(world()).add(DemoAccount::Plain, propertyWithRestaurant(), {});
    const auto request = [](const StoredRecord &stay, const QVariantMap &wish) {
        QVariantMap arguments = argumentsForFirstRoom(stay);
        arguments.insert(wish);
        return call("mobile.specialChangeRequest2", arguments).toMap();
    };
    // Tells whether the confirmation still asks the guest for the time of arrival. On the way it
    // checks that no check-in time is shown as agreed, since a mere request isn't a confirmation.
    const auto asksForArrival = [](const StoredRecord &stay) {
        QVariantMap arguments = argumentsForFirstRoom(stay);
        arguments.insert({{"show_hotel_important_info", 1}, {"confirmation_content_injection", 1}});
        const QVariantMap confirmation = call("resvanas.getMyResvana", arguments).toList().value(0).toMap();
        for (const QVariant &row : confirmation["confirmation_content_injection"].toList())
            EXPECT_NE(row.toMap()["title"], "Check-in time") << "not confirmed";
        const QString important = confirmation["hotel_important_information"].toList().value(0).toString();
        EXPECT_TRUE(important.contains("an identity document and a credit card")) << qPrintable(important);
        return important.contains("when you expect to arrive");
    };
    // Owner 0 stands for a stay without an account. The question must disappear for it too, though
    // the rest of the test follows only the stay with an account.
    const StoredRecord withoutAccount = Reservations(world()).add(0, propertyWithRestaurant(), {});
    for (const StoredRecord &stay : {reservation, withoutAccount}) {
        EXPECT_TRUE(asksForArrival(stay));
        request(stay, {{"request_type", "early_checkin_or_late_checkout"}, {"hour_in", 11}});
        EXPECT_FALSE(asksForArrival(stay)) << stay.owner;
    }
    // Arrival was two days ago and the stay has three nights, so the guest is already there and
    // needn't be asked.
    const QVariantMap begun{{"checkin", Calendar::today().addDays(-2)}, {"nights", 3}};
    EXPECT_FALSE(asksForArrival(Reservations(world()).add(DemoAccount::Plain, propertyWithRestaurant(), begun)));
    request(reservation, {{"request_type", "extra_meal"}, {"breakfast", 1}, {"lunch", 0}, {"dinner", 1}});

    // Read only after both requests, because the record is a copy and wouldn't show later ones.
    const StoredRecord conversation = Conversations(world()).of(reservation);
    const ServerCall reading("", {}, "https://web");
    const ThreadResponse response(reservation, conversation, reading, world());
    QStringList texts;
    for (const QVariant &message : conversation.values["messages"].toList().mid(1)) // after the welcome
        texts << response.textOf(message.toMap());
    // The hour 11 is shown as the hour that ends at 11:00. Lunch was sent as 0 and is left out of
    // the meals.
    EXPECT_EQ(texts, QStringList({"Check-in time: 10:00 – 11:00", "Meals: Breakfast, Dinner"}));
    EXPECT_FALSE(isBreakfastOffered(reservation));

    // The check-in request was made before the meals, so it is the first in the list. Cancelling
    // it makes the hour unknown again, and the question must return.
    const QVariant checkin = conversation.values["requests"].toList().value(0).toMap()["id"];
    call("mobile.cancelRequest",
         {{"auth_token", Accounts(world()).openSession(DemoAccount::Plain)}, {"request_id", checkin}});
    EXPECT_TRUE(asksForArrival(reservation));
}

TEST_F(ReservationMethodsTests, GuestsRequestsStayOpenAfterLinking)
{
    // The hour of arrival is given with the reservation itself, not by a later request.
    const StoredRecord reservation = Reservations(world()).add(0, propertyWithRestaurant(), {{"hour_of_arrival", 11}});
    QVariantMap arguments = argumentsForFirstRoom(reservation);
    arguments.insert({{"request_type", "extra_meal"}, {"breakfast", 1}});
    call("mobile.specialChangeRequest2", arguments);
    // The first round keeps the stay without an account, the second links it to one as if the
    // guest had signed in later. Breakfast requested before linking must remain on offer in both,
    // unlike in the test above, where the stay belonged to an account when the request was made.
    for (const int owner : {0, int(DemoAccount::Plain)}) {
        StoredRecord linked = Reservations(world()).find(reservation.key).value();
        linked.owner = owner;
        Reservations(world()).save(linked);
        EXPECT_TRUE(isBreakfastOffered(reservation)) << owner;
        arguments.insert("confirmation_content_injection", 1);
        const QVariantMap confirmation = call("resvanas.getMyResvana", arguments).toList().value(0).toMap();
        const QVariantList rows = confirmation["confirmation_content_injection"].toList();
        // The hour 11 from the reservation must appear as its range before and after linking.
        EXPECT_TRUE(std::ranges::any_of(rows, [](const QVariant &row) {
            return row.toMap()["content"] == "10:00 – 11:00";
        })) << owner;
    }
}

TEST_F(ReservationMethodsTests, OnlyLatestArrivalTimeCanBeAccepted)
{
    const WorldProperty &property = world().city(world().atlas().cities().front()).properties().front();
    const StoredRecord reservation = Reservations(world()).add(DemoAccount::Plain, property, {});
    // Shortens the wait for the staff's answers, which the expected waiting_for_guest_response
    // depends on.
    PropertyStaff::setReplyDelay(0.001, world());
    const auto request = [&](int hour) {
        QVariantMap arguments = argumentsForFirstRoom(reservation);
        arguments.insert({{"request_type", "early_checkin_or_late_checkout"}, {"hour_in", hour}});
        call("mobile.specialChangeRequest2", arguments);
    };
    // Waits until the statuses of all requests, oldest first, equal the expected ones. The
    // conversation is read again on each try because the staff's answers arrive later.
    const auto haveStatuses = [&](const QStringList &expected) {
        return waitFor([&] {
            QStringList statuses;
            for (const QVariant &each : Conversations(world()).of(reservation).values["requests"].toList())
                statuses << each.toMap()["status"].toString();
            return statuses == expected;
        });
    };
    request(9);
    // Withdraws the request for 9 while its answer is still pending. That answer must not reopen
    // it, so only the second request may end up waiting for the guest.
    request(10); // before the first answer
    EXPECT_TRUE(haveStatuses({"stopped_by_guest", "waiting_for_guest_response"}));
    // This time the former request has already been answered, and it must be withdrawn all the
    // same.
    request(11);
    EXPECT_TRUE(haveStatuses({"stopped_by_guest", "stopped_by_guest", "waiting_for_guest_response"}));
}

TEST_F(ReservationMethodsTests, ConfirmedHoursMakeStayLonger)
{
    const StoredRecord reservation = Reservations(world()).add(DemoAccount::Plain, propertyWithRestaurant(), {});
    QVariantMap arguments = argumentsForFirstRoom(reservation);
    arguments.insert({{"current_resvana_times", 1}, {"confirmation_content_injection", 1}});
    // Calls the server anew each time, so that it shows requests saved in the meantime.
    const auto confirmation = [&] { return call("resvanas.getMyResvana", arguments).toList().value(0).toMap(); };
    const auto duration = [](const QVariantMap &stay) {
        return stay["end_epoch"].toLongLong() - stay["start_epoch"].toLongLong();
    };
    qint64 longest = duration(confirmation());
    ASSERT_GT(longest, 0);
    // The rows build on each other, as their requests gather in one conversation. An hour that
    // awaits the guest's consent is neither shown nor counted. An approved hour is shown, but
    // lengthens the stay only if it lies outside the usual hours: leaving at 8 or arriving at 18
    // doesn't shorten it, while leaving at 14 or arriving at 10 makes it longer.
    const struct
    {
        QString event;
        int hour;
        const char *status, *shown;
        bool isLonger;
    } requests[] = {
        {"checkout", 14, "waiting_for_guest_response", nullptr, false},
        {"checkout", 8, "approved_free", "08:00 – 09:00", false},
        {"checkout", 14, "approved_charge", "14:00 – 15:00", true},
        {"checkin", 10, "waiting_for_guest_response", nullptr, false},
        {"checkin", 18, "approved_free", "18:00 – 19:00", false},
        {"checkin", 10, "approved_charge", "10:00 – 11:00", true},
    };
    for (const auto &[event, hour, status, shown, isLonger] : requests) {
        SCOPED_TRACE(testing::Message() << qPrintable(event) << hour << status);
        Conversations conversations(world());
        StoredRecord conversation = conversations.of(reservation);
        const QVariantMap parameters{{event, hour}};
        // Writes the request with its final status, so the test needs neither the staff's answer
        // nor the guest's consent.
        Conversations::addRequest(conversation, "Guest",
                                  {{"type", event + "_time"}, {"parameters", parameters}, {"status", status}}, {});
        conversations.save(conversation);
        const QVariantMap stay = confirmation();
        // The first check tells whether the stay grew, the second that it never shrinks. The new
        // duration then becomes the measure for the next row.
        EXPECT_EQ(duration(stay) > longest, isLonger);
        EXPECT_GE(duration(stay), longest);
        longest = duration(stay);
        QString hours;
        for (const QVariant &row : stay["confirmation_content_injection"].toList()) {
            if (row.toMap()["title"] == (event == "checkin" ? "Check-in time" : "Check-out time"))
                hours = row.toMap()["content"].toString();
        }
        // Without a matching row hours stays empty, which equals the null pointer of the rows that
        // expect nothing.
        EXPECT_EQ(hours, shown);
    }
}

TEST_F(ReservationMethodsTests, SmokingCanBeChangedWhereFormOffersTheChoice)
{
    const QDate arrival = Calendar::today().addDays(40);
    const auto &properties = world().city(world().atlas().cities().front()).properties();
    // Gathers which of the two outcomes occurred; the check of its size at the end fails if the
    // sampled properties are all of one kind.
    QSet<bool> cases;
    for (const WorldProperty &property : properties | std::views::take(30)) {
        const QVariantMap availability = call("resvanas.getBlockAvailability",
                                              {{"hotel_ids", property.id},
                                               {"arrival_date", arrival.toString(Qt::ISODate)},
                                               {"departure_date", arrival.addDays(1).toString(Qt::ISODate)}})
                                             .toList()
                                             .value(0)
                                             .toMap();
        const QVariantList rooms = availability["block"].toList();
        if (rooms.isEmpty())
            continue; // sold out
        // Gathers the values of the whole property, since the form depends on them together: only
        // 2 means that guests may choose, only 0 that they may not. A mixture or another value
        // fails.
        QSet<int> choices;
        for (const QVariant &room : rooms)
            choices << room.toMap()["smoking"].toInt();
        const bool isOffered = choices == QSet{2};
        EXPECT_TRUE(isOffered || choices == QSet{0}) << "a room for smokers only";
        // Uses the arrival of the search above, so that both answers concern the same time.
        const StoredRecord stay = Reservations(world()).add(0, property, {{"checkin", arrival}});
        const QVariantMap info = call("mobile.getHotelReservationChangeInfo", argumentsForFirstRoom(stay)).toMap();
        const QVariantMap room = info["reservations"].toMap()["room_reservation"].toList().value(0).toMap();
        EXPECT_EQ(room["can_change_smoking"].toInt(), int(isOffered)) << property.id;
        cases << isOffered;
    }
    EXPECT_EQ(cases.size(), 2);
}

TEST_F(ReservationMethodsTests, RequestLeavesPaymentsAsTheyWere)
{
    const WorldProperty &property = propertyWithRestaurant();
    const QVariantMap room{{"room_id", WorldRoom::of(property).front().id},
                           {"price", 200},
                           {"guests", 1},
                           {"refundable", true},
                           {"payment", int(PaymentTime::InParts)}};
    const StoredRecord reservation = Reservations(world()).add(
        0, property,
        {{"checkin", Calendar::today().addDays(1)}, {"price_of_guest", 20}, {"rooms", QVariantList{room}}});
    // Finds the stored reservation again on each call, because the methods below change the record
    // and the copy from above stays as it was.
    const auto payments = [&] {
        QList<double> amounts;
        for (const PaymentPlan::Part &part : CollectedPayment(*Reservations(world()).find(reservation.key)).parts)
            amounts << part.amount;
        return amounts;
    };
    // The price of 200 is due as 60 at first, 40 more to reach half, and 100 for the rest.
    EXPECT_EQ(payments(), QList<double>({60, 40, 100}));
    QVariantMap arguments = argumentsForFirstRoom(reservation);
    arguments.insert({{"request_type", "early_checkin_or_late_checkout"}, {"hour_out", 13}});
    EXPECT_EQ(call("mobile.specialChangeRequest2", arguments).toMap()["status"], "success");
    EXPECT_EQ(payments(), QList<double>({60, 40, 100}));

    arguments.insert({{"change", "nr_guests"}, {"nr_guests", 2}});
    EXPECT_EQ(call("mobile.changeRoomReservation", arguments).toMap()["status"], "success");
    // A second guest adds 20, which makes 220. The 60 and 40 count as paid together, 10 more reach
    // the new half of 110, and 110 remain. Had the request for an hour changed the plan before,
    // these numbers would differ.
    EXPECT_EQ(payments(), QList<double>({100, 10, 110}));
}

TEST_F(ReservationMethodsTests, EarlierChangeIsNoNewsOfACancelledStay)
{
    const WorldProperty &property = world().city(world().atlas().cities().front()).properties().front();
    // Two rooms are needed: cancelling one leaves a changed stay, which is announced, and only
    // then is the whole stay cancelled.
    const StoredRecord reservation = Reservations(world()).add(0, property, {{"rooms", 2}});
    QVariantMap arguments = argumentsForFirstRoom(reservation);
    arguments.insert("modification_content_injection", 1);
    const auto announcesChange = [&] {
        const QVariantMap response = call("resvanas.getMyResvana", arguments).toList().value(0).toMap();
        return response.contains("modification_content_injection");
    };
    call("mobile.cancelRoom", arguments);
    EXPECT_TRUE(announcesChange());
    call("mobile.cancelResvana", arguments);
    EXPECT_FALSE(announcesChange());
}

TEST_F(ReservationMethodsTests, BedOfCancelledRoomIsWithdrawn)
{
    const StoredRecord reservation =
        Reservations(world()).add(DemoAccount::Plain, propertyWithRestaurant(), {{"rooms", 2}});
    Conversations conversations(world());
    StoredRecord conversation = conversations.of(reservation);
    // The first element names the pair's type, which the braced ones after it take on. The order
    // matters, as the statuses below are compared in it.
    for (const auto &[type, room] : {std::pair("extra_bed", 0), {"checkin_time", 0}, {"extra_bed", 1}}) {
        const QStringList rooms{roomReservationID(reservation, room)};
        Conversations::addRequest(conversation, "Guest",
                                  {{"type", type}, {"status", "approved_charge"}, {"rres_ids", rooms}}, {});
    }
    conversations.save(conversation);
    EXPECT_EQ(call("mobile.cancelRoom", argumentsForFirstRoom(reservation)).toMap()["status"], "success");
    QStringList statuses;
    for (const QVariant &each : conversations.of(reservation).values["requests"].toList())
        statuses << each.toMap()["status"].toString();
    // Only the bed of the cancelled room is withdrawn. The check-in time came from the same room's
    // form but concerns the whole stay, and the other bed belongs to the room that remains.
    EXPECT_EQ(statuses, QStringList({"stopped_by_guest", "approved_charge", "approved_charge"}));
}

TEST_F(ReservationMethodsTests, ChargeForHourCanBeAcceptedAfterCancellingRoomOfItsForm)
{
    const StoredRecord reservation =
        Reservations(world()).add(DemoAccount::Plain, propertyWithRestaurant(), {{"rooms", 2}});
    QVariantMap arguments = argumentsForFirstRoom(reservation);
    arguments.insert({{"request_type", "early_checkin_or_late_checkout"}, {"hour_in", 11}});
    call("mobile.specialChangeRequest2", arguments);
    Conversations conversations(world());
    // Reads the conversation again each time; the test makes a single request, so the first is the
    // one in question.
    const auto request = [&] { return conversations.of(reservation).values["requests"].toList().value(0).toMap(); };
    const qint64 id = request()["id"].toLongLong();
    StoredRecord conversation = conversations.of(reservation);
    // Answers in the hotel's name right away, so that the request awaits the guest's consent
    // before its room is cancelled.
    Conversations::changeRequest(conversation, id, "Hotel", "waiting_for_guest_response", 20);
    conversations.save(conversation);

    EXPECT_EQ(call("mobile.cancelRoom", arguments).toMap()["status"], "success");
    // Approving needs a signed-in account and the request's id, not the reservation's number and
    // room, so the cancelled room must not stand in the way.
    call("mobile.approveRequestCharge",
         {{"auth_token", Accounts(world()).openSession(DemoAccount::Plain)}, {"request_id", id}, {"response", 1}});
    EXPECT_EQ(request()["status"], "approved_charge");
}

TEST_F(ReservationMethodsTests, AnotherHourReplacesTheFormerOneOfAnotherRoomsForm)
{
    const StoredRecord reservation =
        Reservations(world()).add(DemoAccount::Plain, propertyWithRestaurant(), {{"rooms", 2}});
    Conversations conversations(world());
    StoredRecord conversation = conversations.of(reservation);
    // The former hour carries the id of the first room, which is cancelled next, while the new one
    // is asked for in the second room's form. A stay has one time of arrival, so the server must
    // match them by type and not by room.
    Conversations::addRequest(conversation, "Guest",
                              {{"type", "checkin_time"},
                               {"status", "waiting_for_guest_response"},
                               {"rres_ids", QStringList(roomReservationID(reservation, 0))}},
                              {});
    conversations.save(conversation);

    QVariantMap arguments = argumentsForFirstRoom(reservation);
    call("mobile.cancelRoom", arguments);
    arguments.insert({{"rres_id", roomReservationID(reservation, 1)},
                      {"request_type", "early_checkin_or_late_checkout"},
                      {"hour_in", 12}});
    call("mobile.specialChangeRequest2", arguments);
    const QVariantList requests = conversations.of(reservation).values["requests"].toList();
    // Stops here if the number is wrong, because the next line accesses the list by index.
    ASSERT_EQ(requests.size(), 2);
    EXPECT_EQ(requests[0].toMap()["status"], "stopped_by_guest");
}

TEST_F(ReservationMethodsTests, StayGetsAnotherNightIfItsRoomIsFree)
{
    // Stores a stay of one night with the given number of equal rooms and asks what it would cost
    // with a second night. The result is 0 if the answer holds no cost, which is how a refusal
    // shows.
    const auto costOfTwoNights = [](const WorldProperty &property, const QVariantMap &room, int rooms, QDate checkin) {
        const StoredRecord reservation = Reservations(world()).add(
            0, property, {{"checkin", checkin}, {"nights", 1}, {"rooms", QVariantList(rooms, room)}});
        QVariantMap arguments = argumentsForFirstRoom(reservation);
        arguments.insert({{"new_checkin", checkin}, {"new_checkout", checkin.addDays(2)}});
        return call("mobile.canModifyHotelReservation", arguments).toMap()["new_reservation_cost"].toDouble();
    };
    const auto &properties = world().city(world().atlas().cities().front()).properties();
    const QDate today = Calendar::today();
    int extended = 0;
    for (const WorldProperty &property : properties | std::views::take(50)) {
        // Tries a stay that is about to begin and one a month ahead.
        for (const QDate checkin : {today.addDays(1), today.addDays(30)}) {
            const WorldStay oneNight{.arrival = checkin, .adults = 1}, twoNights{checkin, 2, 1};
            // What can be had now for both nights; this decides whether the stay may be extended
            // and at what price.
            const std::vector<WorldOffer> sold = RoomInventory(world()).offers(property, twoNights);
            // The reserved offers are computed for a day thirty days ago, as if the guest had
            // booked then.
            for (const WorldOffer &reserved : WorldOffer::of(property, oneNight, today.addDays(-30))) {
                // Days between the end of free cancellation and the arrival. An offer that can't
                // be refunded counts as 0 and is skipped like one with a single day.
                const qint64 notice = reserved.refundableUntil.value_or(checkin).daysTo(checkin);
                if (notice < 2)
                    continue;
                const QVariantMap room{{"room_id", reserved.room.id}, {"block_id", blockId(reserved)},
                                       {"price", reserved.price},     {"meals", int(reserved.meals)},
                                       {"refundable", true},          {"notice_days", notice}};
                // Keeps the last match, so the order of the offers decides which one counts. If
                // the room isn't sold with the same meals for two nights, it remains as
                // constructed and no price is compared.
                WorldOffer dearest;
                for (const WorldOffer &each : sold) {
                    if (each.room.id == reserved.room.id && each.meals == reserved.meals)
                        dearest = each;
                }
                SCOPED_TRACE(blockId(reserved).toStdString());
                // With 3 rooms left, a stay of 3 rooms is extended at the price for 3, while one
                // of 4 is refused. With none left, a single room is already too many.
                if (dearest.left > 0)
                    EXPECT_EQ(costOfTwoNights(property, room, dearest.left, checkin),
                              dearest.priceOfRooms(dearest.left));
                EXPECT_EQ(costOfTwoNights(property, room, dearest.left + 1, checkin), 0);
                extended += dearest.left > 0;
            }
        }
    }
    // Makes sure that the loops didn't skip or refuse nearly everything, which would leave the
    // price hardly tested.
    EXPECT_GT(extended, 100);
}

TEST_F(ReservationMethodsTests, StayCanBecomeLongerThanThoseOfASearch)
{
    const WorldStay wanted{Calendar::today().addDays(40), 33, 1};
    std::vector<WorldOffer> offers;
    const auto &properties = world().city(world().atlas().cities().front()).properties();
    // The predicate leaves in offers what the found property sells, without the offers that can't
    // be refunded, so the first one fits the stay stored below.
    const auto property = std::ranges::find_if(properties, [&](const WorldProperty &each) {
        offers = RoomInventory(world()).offers(each, wanted);
        std::erase_if(offers, [](const WorldOffer &offer) { return !offer.refundableUntil; }); // as the stay below
        return !offers.empty();
    });
    ASSERT_NE(property, properties.end());
    const WorldOffer &offer = offers.front();
    // The agreed price of 100 for two nights differs from the offer on purpose: the longer stay
    // must cost what the offer says for 33 nights.
    const QVariantMap room{
        {"room_id", offer.room.id}, {"price", 100}, {"meals", int(offer.meals)}, {"refundable", true}};
    QVariantMap arguments = argumentsForFirstRoom(Reservations(world()).add(
        0, *property, {{"checkin", wanted.arrival}, {"nights", 2}, {"rooms", QVariantList{room}}}));
    const auto costUntil = [&](QDate checkout) {
        arguments.insert({{"new_checkin", wanted.arrival}, {"new_checkout", checkout}});
        return call("mobile.canModifyHotelReservation", arguments).toMap()["new_reservation_cost"].toDouble();
    };
    EXPECT_EQ(costUntil(wanted.departure()), offer.price);
    // No nights, a departure before the arrival and a date thousands of years away must each be
    // refused, not priced.
    for (const QDate checkout : {wanted.arrival, wanted.arrival.addDays(-1), QDate(9999, 1, 1)})
        EXPECT_EQ(costUntil(checkout), 0) << qPrintable(checkout.toString(Qt::ISODate));
}

TEST_F(ReservationMethodsTests, StayIsShortenedAtAgreedPriceWithoutFreeRooms)
{
    const QDate checkin = Calendar::today().addDays(2);
    const auto &properties = world().city(world().atlas().cities().front()).properties();
    const auto property = std::ranges::find_if(properties, [&](const WorldProperty &each) {
        // Finds a property that sells nothing for the first two nights, so a shorter stay can't be
        // priced with a new offer.
        return RoomInventory(world()).offers(each, {checkin, 2, 1}).empty();
    });
    ASSERT_NE(property, properties.end());

    // The prices are for three nights. The second room also has a bed for 30, and the third was
    // cancelled at a charge of 40.
    const QVariantMap room{{"room_id", WorldRoom::of(*property).front().id}, {"price", 100}, {"refundable", true}};
    QVariantMap withBed = room, cancelled = room;
    withBed["addons"] = "10233:30";
    cancelled.insert({{"cancelled", 1}, {"charged", 40}});
    QVariantMap arguments = argumentsForFirstRoom(Reservations(world()).add(
        0, *property, {{"checkin", checkin}, {"nights", 3}, {"rooms", QVariantList{room, withBed, cancelled}}}));
    const auto costOf = [&](int nights) {
        arguments.insert({{"new_checkin", checkin}, {"new_checkout", checkin.addDays(nights)}});
        return call("mobile.canModifyHotelReservation", arguments).toMap()["new_reservation_cost"].toDouble();
    };
    // Two of three nights cost 67 of the 100 for each remaining room and 20 of the 30 for the bed.
    // The charge for the cancelled room stays at 40, so the sum is 194.
    EXPECT_EQ(costOf(2), 67 + 67 + 20 + 40);
    // Relies on the call just before, which left the dates for two nights in the arguments.
    EXPECT_EQ(call("mobile.changeHotelReservation", arguments).toMap()["change_success"], 1);
    // Asking again for the same two nights must not shorten the price a second time.
    EXPECT_EQ(costOf(2), 67 + 67 + 20 + 40);
    EXPECT_EQ(costOf(3), 0) << "the third night isn't held any more";
}

TEST_F(ReservationMethodsTests, ExtraBedIsForOneMoreGuest)
{
    const WorldProperty &property = propertyWithRestaurant();
    const WorldRoom type = WorldRoom::of(property).front();
    // The room starts with as many guests as it is made for and an extra bed already booked.
    const QVariantMap room{{"room_id", type.id}, {"price", 200}, {"guests", type.persons}, {"addons", "10233:80"}};
    QVariantMap arguments =
        argumentsForFirstRoom(Reservations(world()).add(0, property, {{"rooms", QVariantList{room}}}));
    arguments.insert("change", "nr_guests");
    const auto accepts = [&](int guests) {
        arguments["nr_guests"] = guests;
        return call("mobile.changeRoomReservation", arguments).toMap()["status"] == "success";
    };
    // Goes up, down and up again: the bed must still count after a guest was taken off. Two guests
    // more than the room holds are too many for one bed.
    EXPECT_TRUE(accepts(type.persons + 1));
    EXPECT_TRUE(accepts(type.persons));
    EXPECT_TRUE(accepts(type.persons + 1));
    EXPECT_FALSE(accepts(type.persons + 2));
}

TEST_F(ReservationMethodsTests, ConfirmationLeavesOutRefusedPerks)
{
    const auto hasPerks = [](const WorldProperty &each) { return !memberPerks(each).isEmpty(); };
    const auto &properties = world().city(world().atlas().cities().front()).properties();
    QSet<bool> cases;
    // The view is lazy, so perks are worked out only until five properties that have some are
    // found.
    for (const WorldProperty &property : properties | std::views::filter(hasPerks) | std::views::take(5)) {
        QVariantMap arguments =
            argumentsForFirstRoom(Reservations(world()).add(DemoAccount::Member, property, {{"member_rate", true}}));
        arguments.insert("lumaro_freebies", 1);
        const auto confirmedPerks = [&] {
            const QVariantMap confirmation = call("resvanas.getMyResvana", arguments).toList().value(0).toMap();
            return confirmation["hotel_lumaro_freebies"].toList();
        };
        QVariantList perks = memberPerks(property);
        for (const QVariant &perk : perks) {
            arguments["lumaro_freebie_type"] = perk;
            EXPECT_EQ(call("mobile.lumaroFreebieRequest", arguments).toMap()["status"], "success");
        }
        // Until the property has answered, requested perks are listed in full and in the same
        // order.
        EXPECT_EQ(confirmedPerks(), perks);

        // Moves the clock on by a minute, so that the property's answers are in when the requests
        // are read next.
        Calendar::setNow(Calendar::now().addSecs(60));
        const QVariantMap info = call("mobile.getHotelReservationChangeInfo", arguments).toMap();
        const QVariantMap requests = info["lumaro_reservation_freebies"].toMap();
        // A hotel_response of 2 is a refusal. The predicate drops refused perks from the expected
        // list and notes which answers occurred, as the last check needs both a refused and a
        // remaining perk.
        perks.removeIf([&](const QVariant &perk) {
            const bool isRefused = requests[perk.toString()].toMap()["hotel_response"] == 2;
            cases << isRefused;
            return isRefused;
        });
        EXPECT_EQ(confirmedPerks(), perks);
    }
    EXPECT_EQ(cases.size(), 2);
}

TEST_F(ReservationMethodsTests, InstantReservationGetsCardOfLastPrivateTrip)
{
    // The cases depend on their order, since they reserve one after another with the same account.
    // The new card is saved and marked first; a business trip and the company's card leave the
    // mark there. The private trip moves it to the stored card, and a new card that isn't saved
    // can't take it away.
    const struct
    {
        const char *order;
        QVariantMap arguments;
        const char *markedCard;
    } cases[] = {
        {"new card that is saved", {{"save_my_card", 1}}, "0011"},
        {"business trip", {{"cc_id", 1}, {"travel_purpose", "business"}}, "0011"},
        {"company's card", {{"cc_id", 2}}, "0011"},
        {"private trip", {{"cc_id", 1}, {"travel_purpose", "leisure"}}, "1111"},
        {"card that isn't saved", {}, "1111"},
    };
    for (const auto &[order, arguments, markedCard] : cases) {
        reserve(DemoAccount::Member, arguments);
        QStringList marked;
        for (const QVariant &card : Accounts(world()).find(DemoAccount::Member)->profile["cc_details"].toList()) {
            if (card.toMap()["last_used_credit_card"].toBool())
                marked << card.toMap()["last_digits"].toString();
        }
        // Compares the whole list, so a second marked card fails as well as none.
        EXPECT_EQ(marked, QStringList{markedCard}) << order;
    }
}

TEST_F(ReservationMethodsTests, PropertyLearnsWhomTheInvoiceIsFor)
{
    PropertyStaff::setReplyDelay(0.001, world());
    // Gives a private profile a company name but nothing else. The last case expects that this
    // alone doesn't make it a company's invoice address.
    Account withPrivateAddress = Accounts(world()).find(DemoAccount::Member).value();
    withPrivateAddress.profile["company_name"] = "Ferrer";
    Accounts(world()).save(withPrivateAddress);
    const struct
    {
        qint64 account;
        const char *company;
        const char *answer;
    } cases[] = {
        {DemoAccount::Business, "Hallam Surveying, 4 Foundry Lane, LS1 4AP Leeds, GB, GB999999973",
         "answer_invoice_ready"},
        {DemoAccount::ToolUser, "Northlight Instruments, Havenkade 12, 3011 AA Rotterdam, NL, NL000099998B57",
         "answer_invoice_ready"},
        {DemoAccount::Plain, "", "answer_invoice"},
        {withPrivateAddress.id, "", "answer_invoice"},
    };
    for (const auto &[account, company, answer] : cases) {
        SCOPED_TRACE(account);
        const StoredRecord reservation = reserve(account, {{"bb_want_invoice", 1}});
        QVariantList messages;
        // Waits for the welcome, the guest's request and the staff's answer. The lambda stores the
        // messages it read last, which the checks below then use.
        EXPECT_TRUE(waitFor([&] {
            messages = Conversations(world()).of(reservation).values["messages"].toList();
            return messages.size() == 3; // after the welcome
        }));
        // Drops the first line of the request and compares the rest, which is empty if the guest
        // has no company address to give.
        EXPECT_EQ(messages.value(1).toMap()["text"].toString().section(u'\n', 1), company);
        // The answer depends on that address: with one the invoice can be ready, otherwise the
        // staff replies with the other phrase.
        EXPECT_EQ(messages.value(2).toMap()["phrase"], answer);
    }
}
