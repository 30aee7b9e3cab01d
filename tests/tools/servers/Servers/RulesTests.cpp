/*
 * Checks the booking rules of the simulated servers, partly by calling rule functions directly,
 * but mostly through the named calls that an application would send. The latter tests share a
 * fixture, aliased to give each group its own suite name, that provides world() with its cities
 * and properties, and call(). They typically store a reservation, set the clock with
 * Calendar::setNow, send a call and compare the reply. Property staff answer after a delay, so
 * tests that need an answer first shorten it and then poll with waitFor. Times are built in the
 * property's time zone and converted to UTC before they reach the clock.
 */
#include "Platform/Foundation/Calendar.h"
#include "Support/WaitFor.h"
#include "servers/Methods/Accounts/PreferenceMatch.h"
#include "servers/Methods/Messaging/Conversations.h"
#include "servers/Methods/Messaging/PropertyStaff.h"
#include "servers/Methods/Messaging/ThreadResponse.h"
#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/Rooms/RoomCombination.h"
#include "servers/World/Guides/WorldGuide.h"
#include "servers/World/WorldCity.h"
#include "tools/servers/Servers/MethodsUnderTest.h"

#include <gtest/gtest.h>

// Four adults and three children are 7 guests. With two rooms, two of the children count as
// babies, and the third has to count as a sleeper.
TEST(RulesTests, SecondBabyOfARoomNeedsABed)
{
    const std::vector<RoomGuests> rooms = RoomGuests::inRooms({2, 2}, {0, 1, 2});
    EXPECT_EQ(rooms[0].babies, 1);
    EXPECT_EQ(rooms[1].babies, 1);
    // Only the sum is checked, 7 guests less 2 babies, so the rule stays free to put the third
    // child in either room.
    EXPECT_EQ(rooms[0].sleepers() + rooms[1].sleepers(), 5);
}

using RoomCombinationTests = MethodsUnderTest;

// Two single beds at 13 cost 26 and would beat the twin at 32, so the first expectation shows that
// keeping the couple together outranks the price. Splitting them is the fallback when the offers
// hold no room for two.
TEST_F(RoomCombinationTests, CoupleIsSplitOnlyIfNoRoomHoldsBoth)
{
    const auto offer = [](qint64 id, int persons, double price) {
        WorldOffer offer;
        offer.room.id = id;
        offer.room.persons = persons;
        offer.price = price;
        // More than one has to be left, as the second expectation books the same bed twice.
        offer.left = 5;
        return offer;
    };
    WorldProperty hostel = world().city(*world().atlas().matching("lisbon", 1).at(0)).properties().front();
    // The property is a copy, so changing its kind doesn't affect the one in the world.
    hostel.kind = PropertyKind::Hostel;
    const WorldOffer bed = offer(1, 1, 13), twin = offer(2, 2, 32);
    const auto price = [&](const std::vector<WorldOffer> &offers) {
        return RoomCombination::cheapest(offers, hostel, 1, {{.adults = 2}})->price;
    };
    EXPECT_EQ(price({bed, twin}), 32);
    // Without the twin, two beds are taken: 2 × 13.
    EXPECT_EQ(price({bed}), 26);
}

using RoomRequestTests = MethodsUnderTest;

TEST_F(RoomRequestTests, OffersParkingOnlyWhereThereIsSome)
{
    const auto &properties = world().city(world().atlas().cities().front()).properties();
    for (const bool hasParking : {false, true}) {
        // Both kinds of property are looked up in the same city. The iterator is dereferenced
        // below, hence the assertion that something was found.
        const auto property = std::ranges::find_if(
            properties, [&](const auto &each) { return each.has(WorldFacility::parking) == hasParking; });
        ASSERT_NE(property, properties.end());
        const StoredRecord reservation = Reservations(world()).add(0, *property, {});
        // The guest is identified by booking number and PIN code here, not by a session token as
        // in the tests that follow.
        const QVariantMap response = call("mobile.specialChangeRequest2",
                                          {{"bn", reservation.key},
                                           {"pincode", reservation.values["pincode"]},
                                           {"rres_id", roomReservationID(reservation, 0)}})
                                         .toMap();
        EXPECT_EQ(response["data"].toMap()["parking_available"], int(hasParking));
    }
}

// One stay of three nights goes through all requests while the clock moves forward, so the price
// has to follow the nights that are left and not the length of the booking. Parking must exist and
// not be free, or there would be no price to check.
TEST_F(RoomRequestTests, CostWhatHouseRulesAndFormSay)
{
    const auto &properties = world().city(*world().atlas().matching("vienna", 1).at(0)).properties();
    const auto property = std::ranges::find_if(properties, [](const WorldProperty &each) {
        return each.has(WorldFacility::parking) && !each.has(WorldFacility::freeParking);
    });
    ASSERT_NE(property, properties.end());
    const StoredRecord stay = Reservations(world()).add(DemoAccount::Plain, *property, {{"nights", 3}});
    const QString token = Accounts(world()).openSession(DemoAccount::Plain);
    PropertyStaff::setReplyDelay(0.001, world());
    // Counts back from checkout, at 8:00 in Vienna: 3 is the morning of the check-in day of this
    // stay, 0 the morning of checkout.
    const auto setNightsLeft = [&](int nights) {
        Calendar::setNow(QDateTime(checkoutOf(stay).addDays(-nights), {8, 0}, QTimeZone("Europe/Vienna")).toUTC());
    };
    const auto options = [&] {
        const QVariantMap response =
            call("mobile.getRequestOptions", {{"auth_token", token}, {"bn", stay.key}}).toMap();
        return response["data"].toMap();
    };
    // Parking is charged per place and night. Two places at 22 cost 132 with three nights left,
    // but 44 with one left. The cot is free, and a late checkout has a single price that doesn't
    // depend on nights.
    const struct
    {
        int nights;
        const char *data;
        double price;
    } requests[] = {
        {3, R"({"uuid": "1", "type": "parking_place", "parameters": {"quantity": 2}})", 2 * 3 * 22},
        {3, R"({"uuid": "2", "type": "extra_bed", "parameters": {"option_id": "cot"}})", 0},
        {1, R"({"uuid": "3", "type": "parking_place", "parameters": {"quantity": 2}})", 2 * 22},
        {0, R"({"uuid": "4", "type": "checkout_time", "parameters": {"checkout": "14"}})", 25},
    };
    for (const auto &[nights, data, price] : requests) {
        SCOPED_TRACE(data);
        setNightsLeft(nights);
        call("mobile.sendRequest", {{"auth_token", token}, {"bn", stay.key}, {"request_data", data}});
        QVariantMap request;
        // The lambda stores what it fetched in the outer variable, so the checks after the wait
        // see the final state. Requests pile up on the same stay, which makes the last in the list
        // the one just sent.
        EXPECT_TRUE(waitFor([&] {
            request = options()["submitted_requests"].toList().last().toMap();
            return request["status"] != "in_progress";
        }));
        EXPECT_EQ(request["price"].toDouble(), price);
        // A price needs the guest's consent, so such a request becomes an offer, while a free one
        // is approved without asking.
        EXPECT_EQ(request["status"], price > 0 ? "waiting_for_guest_response" : "approved_free");
    }
    // The clock still stands at the last case, with no nights left. Just the checkout time can be
    // asked for then, and sending a cot request regardless has to end in an error.
    EXPECT_EQ(options()["available_options"].toMap().keys(), QStringList("checkout_time")) << "on the last morning";
    EXPECT_EQ(options()["room_reservations"].toList(), QVariantList());
    const char *const cot = R"({"uuid": "5", "type": "extra_bed", "parameters": {"option_id": "cot"}})";
    const QVariantMap late{{"auth_token", token}, {"bn", stay.key}, {"request_data", cot}};
    EXPECT_EQ(call("mobile.sendRequest", late).toMap()["status"], "error");
}

// An offer is made first and the clock or the booking changes afterwards. Three places then have
// to agree on whether it can still be accepted: the message in the thread, the list of submitted
// requests and the call that accepts it.
TEST_F(RoomRequestTests, OfferCanBeAcceptedWhileAllThatItIsForLiesAhead)
{
    const WorldProperty &property = world().city(*world().atlas().matching("vienna", 1).at(0)).properties().front();
    const QString token = Accounts(world()).openSession(DemoAccount::Plain);
    PropertyStaff::setReplyDelay(0.001, world());
    const char *const bed = R"({"type": "extra_bed", "parameters": {"option_id": "extra_bed_adult"}})";
    const char *const checkin = R"({"type": "checkin_time", "parameters": {"checkin": "10"}})";
    const char *const checkout = R"({"type": "checkout_time", "parameters": {"checkout": "14"}})";
    // The cases stand in pairs around a limit. An extra bed can be accepted at 5:30 on the morning
    // after the first night but not at 6:30. A time can be accepted until its hour is over:
    // check-in at 10 still at 10:30, no longer at 11:00. The cancelled room is tried the day
    // before check-in, when no time has passed that could be the reason for the refusal.
    const struct
    {
        const char *data;
        int day; // of the stay, from 0
        QTime time;
        bool canBeAccepted, isRoomCancelled = false;
    } cases[] = {
        {bed, 1, {5, 30}, true},       {bed, 1, {6, 30}, false},     {bed, -1, {12, 0}, false, true},
        {checkin, 0, {10, 30}, true},  {checkin, 0, {11, 0}, false}, {checkout, 2, {14, 30}, true},
        {checkout, 2, {15, 0}, false},
    };
    for (const auto &[data, day, time, canBeAccepted, isRoomCancelled] : cases) {
        SCOPED_TRACE(testing::Message() << data << " on day " << day << " at " << qPrintable(time.toString()));
        // A new stay for each case keeps offers of former cases out of the count of submitted
        // requests below, which must be 0 or 1.
        StoredRecord stay = Reservations(world()).add(DemoAccount::Plain, property, {{"nights", 2}, {"rooms", 2}});
        call("mobile.sendRequest",
             {{"auth_token", token},
              {"bn", stay.key},
              {"request_data", data},
              {"room_reservations", roomReservationID(stay, 0)}});
        StoredRecord conversation;
        QVariantMap offer;
        // Everything below works on this offer, so the case can't go on without it. The
        // conversation is read again on each try because the staff's reply is added to the stored
        // one.
        ASSERT_TRUE(waitFor([&] {
            conversation = Conversations(world()).of(stay);
            offer = conversation.values["messages"].toList().last().toMap();
            return offer["status"] == "waiting_for_guest_response";
        }));

        // The cancellation has to come after the offer, since a request for a cancelled room is a
        // different matter. Saving makes the change visible to the calls below, which get the
        // booking number and not this record.
        cancelRooms(stay, isRoomCancelled ? 1 : 0);
        Reservations(world()).save(stay);
        // Days are counted from the check-in in the record, as the clock has been moved by the
        // case before.
        const QDate date = stay.values["checkin"].toDate().addDays(day);
        Calendar::setNow(QDateTime(date, time, QTimeZone("Europe/Vienna")).toUTC());
        const ServerCall request("mobile.getMessages", {}, "https://web");
        // The message is rendered from the changed stay. Without a request_id the application has
        // nothing to send an answer for.
        const QVariantMap shown = ThreadResponse(stay, conversation, request, world()).message(offer);
        EXPECT_EQ(shown["message"].toMap().contains("request_id"), canBeAccepted);
        const QVariantMap options =
            call("mobile.getRequestOptions", {{"auth_token", token}, {"bn", stay.key}}).toMap()["data"].toMap();
        EXPECT_EQ(options["submitted_requests"].toList().size(), int(canBeAccepted));
        const QVariantMap answer{{"auth_token", token}, {"request_id", offer["request_id"]}, {"response", 1}};
        EXPECT_EQ(call("mobile.approveRequestCharge", answer).toMap()["status"] == "success", canBeAccepted);
    }
}

// Hours of arrival run on past midnight, so 24 and 25 are 0:00 and 1:00 of the day after check-in
// and must not vanish when the date changes.
TEST_F(RoomRequestTests, ArrivalAfterMidnightIsOfferedUntilItHasPassed)
{
    const WorldProperty &property = world().city(*world().atlas().matching("vienna", 1).at(0)).properties().front();
    const QDate checkin = Calendar::today();
    const QString number = Reservations(world()).add(DemoAccount::Plain, property, {{"checkin", checkin}}).key;
    const QString token = Accounts(world()).openSession(DemoAccount::Plain);
    const QDateTime midnight = checkin.addDays(1).startOfDay(QTimeZone("Europe/Vienna"));
    // Minutes are relative to the midnight that ends the check-in day. At 23:30 both hours lie
    // ahead, at 0:30 hour 24 has begun and 25 remains, and at 1:30 none is left. A new choice thus
    // ends when its hour begins, unlike an offer already made, which lasts until its hour is over.
    const std::pair<int, QStringList> cases[] = {{-30, {"24", "25"}}, {30, {"25"}}, {90, {}}};
    for (const auto &[minutes, expected] : cases) {
        Calendar::setNow(midnight.addSecs(60 * minutes).toUTC());
        const QVariantMap response = call("mobile.getRequestOptions", {{"auth_token", token}, {"bn", number}}).toMap();
        const QVariantMap available = response["data"].toMap()["available_options"].toMap();
        EXPECT_TRUE(available.contains("checkout_time"));
        QStringList hours;
        for (const QVariant &hour : available["checkin_time"].toMap()["options"].toList())
            hours << hour.toMap()["id"].toString();
        EXPECT_EQ(hours, expected) << minutes;
    }
}

TEST_F(RoomRequestTests, PropertyAnswersWhatIsAsked)
{
    const WorldProperty &property = world().city(*world().atlas().matching("vienna", 1).at(0)).properties().front();
    const StoredRecord stay = Reservations(world()).add(DemoAccount::Plain, property, {});
    PropertyStaff::setReplyDelay(0.001, world());
    // Compares the key of the phrase and not its text, so the same check works for questions in
    // all languages. The wait ends once the latest message is from the property. It therefore
    // relies on the question being in the thread when takeMessage returns, or the answer before it
    // would be taken for the new one.
    const auto expectAnswer = [&](const QString &question, const QString &answer) {
        SCOPED_TRACE(qPrintable(question));
        PropertyStaff(stay, ServerCall("mobile.concierge", {}, "https://web"), world()).takeMessage(question);
        QVariantMap latest;
        EXPECT_TRUE(waitFor([&] {
            latest = Conversations(world()).of(stay).values["messages"].toList().last().toMap();
            return latest["sender"] == "Hotel";
        }));
        EXPECT_EQ(latest["phrase"], answer);
    };
    for (const char *topic : {"breakfast", "wifi", "airport", "luggage", "early", "late", "quiet", "restaurant"}) {
        for (const QString &language : phraseLanguages())
            expectAnswer(phrase(QStringLiteral("ask_") + topic, language), QStringLiteral("answer_") + topic);
    }
    // Free text in which one word points to the wrong topic. Arriving is mentioned along with
    // towels or a quiet room, which then win, and dinner along with an arrival, which wins there.
    // German "laut" means loud in one question and "according to" in another. The greeting at the
    // end contains the Spanish word for late and asks nothing.
    const std::pair<const char *, const char *> questions[] = {
        {"Could we have extra towels when we arrive?", "answer_towels"},
        {"We can't sleep on these pillows. Could we have others?", "answer_towels"},
        {"Quiet room please, we arrive around 9 pm", "answer_quiet"},
        {"We can't sleep, the neighbours are so loud", "answer_quiet"},
        {"Das Zimmer ist sehr laut.", "answer_quiet"},
        {"Ich komme geschäftlich und brauche eine Rechnung.", "answer_invoice"},
        {"¿Hay restaurantes cerca?", "answer_restaurant"},
        {"We arrive after dinner", "answer_arrival"},
        {"Great, we arrive at 9 pm", "answer_arrival"},
        {"Laut Plan ist unsere Ankunft um 20 Uhr.", "answer_arrival"},
        {"מתי הקבלה פתוחה? נגיע בלילה.", "answer_arrival"},
        {"Buenas tardes", "reply_other"},
    };
    for (const auto &[question, answer] : questions)
        expectAnswer(question, answer);
    // From the start of the stay, thanks get another reply than before it, but concrete questions
    // are still answered, including one about a delayed arrival.
    Calendar::setNow(startOfStay(stay, world()).toUTC());
    expectAnswer("Thank you for everything!", "reply_after_stay");
    expectAnswer("Could we have more towels?", "answer_towels");
    expectAnswer("Our train is late, we arrive at 9 pm", "answer_arrival");
    // Sixteen hours on, a sentence about having arrived late tells of the past and must not be
    // taken for an announcement.
    Calendar::setNow(Calendar::now().addSecs(16 * 3600));
    expectAnswer("We arrived late last night, all is well", "reply_after_stay");
    Calendar::setNow(endOfStay(stay, world()).toUTC());
    expectAnswer("We forgot our suitcase. Can you send it to us?", "reply_after_stay");
}

// What counts is the state of the stay when the property replies, not when the guest asked. The
// category of the push message tells the two outcomes apart: a question to be answered, or a plain
// message.
TEST_F(RoomRequestTests, OfferTakesNoAnswerIfStayWasCancelledMeanwhile)
{
    const WorldProperty &property = world().city(*world().atlas().matching("vienna", 1).at(0)).properties().front();
    const QString token = Accounts(world()).openSession(DemoAccount::Plain);
    call("mobile.updateDeviceInfo", {{"auth_token", token}, {"device_token", "ota1"}});
    QVariantMap push;
    world().deliverPush = [&](auto &, const QVariantMap &payload) { push = payload; };
    PropertyStaff::setReplyDelay(0.001, world());
    for (const bool isCancelled : {false, true}) {
        StoredRecord stay = Reservations(world()).add(DemoAccount::Plain, property, {});
        PropertyStaff(stay, ServerCall("mobile.sendRequest", {}, "https://web"), world())
            .takeRequest({{"type", "extra_bed"}, {"parameters", QVariantMap{{"option_id", "extra_bed_adult"}}}});
        // Cancelling happens between the request and the reply, so the order of these steps is
        // what the test is about.
        cancelRooms(stay, isCancelled ? -1 : 0);
        Reservations(world()).save(stay);
        // Drops what an earlier round delivered, so that the wait below ends with the reply to
        // this request.
        push.clear();
        EXPECT_TRUE(waitFor([&] { return !push.isEmpty(); }));
        EXPECT_EQ(push["aps"].toMap()["category"], isCancelled ? "p2gmsg" : "p2gquestion");
    }
    // The callback refers to a local variable, so it is replaced before that goes out of scope.
    world().deliverPush = [](auto &, auto &) {};
}

using ReviewRuleTests = MethodsUnderTest;

// The stay began yesterday and has two nights, so it ends tomorrow. One minute before the end of
// the checkout window in Tokyo the review is refused, one minute after it the same review is
// accepted.
TEST_F(ReviewRuleTests, AcceptsReviewOnceCheckoutIsOverAtTheProperty)
{
    const WorldProperty &property = world().city(*world().atlas().matching("tokyo", 1).at(0)).properties().front();
    const StoredRecord stay =
        Reservations(world()).add(0, property, {{"checkin", Calendar::today().addDays(-1)}, {"nights", 2}});
    const QTime end = QTime::fromString(checkoutWindow(property)["until"].toString(), "HH:mm");
    const QDateTime checkout(checkoutOf(stay), end, QTimeZone("Asia/Tokyo"));
    const QVariantMap review{{"review_invitation_id", reviewInvitationOf(stay)}, {"hotel_clean", 4}};
    for (const int minutes : {-1, 1}) {
        Calendar::setNow(checkout.addSecs(60 * minutes).toUTC());
        EXPECT_EQ(call("mobile.submitReview", review).toMap()["message"] == "ok", minutes > 0);
    }
}

// The reservation is made out to another first name, which must not appear with what the account
// publishes.
TEST_F(ReviewRuleTests, ReviewsAndTipsHaveNameOfProfileAndNotOfReservation)
{
    const WorldProperty &property = world().city(*world().atlas().matching("paris", 1).at(0)).properties().front();
    const qint64 place = world().guide(property.city->place().id)->places(GuidePlace::Landmark).front()->id;
    for (const auto &[account, name] : {std::pair(DemoAccount::Plain, "Paula"), {DemoAccount::Member, "Mateo F."}}) {
        const StoredRecord stay = Reservations(world()).add(
            account, property, {{"checkin", Calendar::today().addDays(-10)}, {"first_name", "Jonas"}});
        // One map serves both calls below, the one that submits the review and the one that reads
        // it back.
        const QVariantMap invitation{
            {"hotelreservation_id", stay.key}, {"review_invitation_id", reviewInvitationOf(stay)}, {"hotel_clean", 4}};
        call("mobile.submitReview", invitation);
        const QVariantMap review = call("mobile.getHotelReservationReview", invitation).toMap()["review"].toMap();
        EXPECT_EQ(review["guest_name"], name);

        call("mobile.submitDestinationReview",
             {{"poi_id", place},
              {"rating", 5},
              {"tip", "Bring a hat"},
              {"review_invitation_access_code", "review-" + stay.key}});
        const QVariantList tips = call("mobile.getDestinationReviews", {{"attraction_id", place}}).toList();
        // Both accounts write about the same place, so in the second round the newer tip has to
        // come first. With an empty list, value(0) gives an invalid value and the check fails
        // instead of crashing.
        EXPECT_EQ(tips.value(0).toMap()["b_guest_name"], name);
    }
}

using CancellationRuleTests = MethodsUnderTest;

// The cities lie on both sides of UTC: midnight in Tokyo is 15:00 UTC of the day before, in New
// York it is some hours after midnight UTC. A rule that used UTC days would fail in both.
TEST_F(CancellationRuleTests, DaysEndAtMidnightAtTheProperty)
{
    // Computed once before the loop, because today() follows the clock that the checks move.
    const QDate checkin = Calendar::today().addDays(10);
    for (const char *city : {"new york", "tokyo"}) {
        SCOPED_TRACE(city);
        const WorldProperty &property = world().city(*world().atlas().matching(city, 1).at(0)).properties().front();
        const StoredRecord stay = Reservations(world()).add(0, property, {{"checkin", checkin}});
        const QTimeZone zone(property.city->place().timeZone.toLatin1());
        // Minutes may be negative: -1 with the day after the last free one is 23:59 on the last
        // free day.
        const auto infoAfterMidnight = [&](QDate day, int minutes) {
            Calendar::setNow(day.startOfDay(zone).addSecs(60 * minutes).toUTC());
            const QVariantMap arguments{{"bn", stay.key}, {"pincode", stay.values["pincode"]}};
            return call("mobile.getHotelReservationChangeInfo", arguments).toMap();
        };
        const QDate lastFreeDay = lastFreeCancellationDay({}, checkin);
        EXPECT_EQ(infoAfterMidnight(lastFreeDay.addDays(1), -1)["cancellation_fee"], 0);
        EXPECT_GT(infoAfterMidnight(lastFreeDay.addDays(1), 1)["cancellation_fee"].toDouble(), 0);
        // Cancelling stays possible, for a fee, through the whole check-in day and ends with it.
        EXPECT_EQ(infoAfterMidnight(checkin.addDays(1), -1)["can_cancel"], 1);
        EXPECT_EQ(infoAfterMidnight(checkin.addDays(1), 1)["can_cancel"], 0);
    }
}

// The same number is tried with two types to show that the type matters. The Mastercard number
// begins with 2, a range that a check for a leading 5 would miss.
TEST(RulesTests, CardNumberBelongsToItsType)
{
    constexpr int americanExpress = 1, mastercard = 3, jcb = 7;
    EXPECT_TRUE(isNumberOfCardType("4111111111111111", visaCard));
    EXPECT_FALSE(isNumberOfCardType("4111111111111111", americanExpress));
    EXPECT_TRUE(isNumberOfCardType("2223000048400011", mastercard));
    EXPECT_TRUE(isNumberOfCardType("3530111333300000", jcb));
}

// The hostel has a value of 2 for stars and still fails a minimum of 2, so the kind of property
// decides and not the number. A minimum of 1 counts as having no preference. Missing the stars
// halves the score.
TEST(RulesTests, PropertyWithoutStarsMatchesOnlyWithoutPreferenceForStars)
{
    const WorldProperty hostel{.kind = PropertyKind::Hostel, .stars = 2};
    for (const auto &[fewestStars, score] : {std::pair(1, 100), std::pair(2, 50)}) {
        const Account account{.profile = {{"star_rating_min", fewestStars}, {"higher_price_bucket", 5}}};
        const QVariantMap match = preferenceMatch(hostel, account);
        EXPECT_EQ(match["pref_match_score"], score);
        EXPECT_EQ(match["pref_match_details"].toMap()["star"].toBool(), score == 100);
    }
}

// The end of a window is exclusive, so 11 is outside a window until 11:00. An end of 00:00 means
// the end of the day, which keeps 23 inside although 0 is the smaller number.
TEST(RulesTests, UsualHoursEndWhenTheWindowDoes)
{
    const QVariantMap arrival{{"from", "14:00"}, {"until", "00:00"}}, departure{{"from", "07:00"}, {"until", "11:00"}};
    EXPECT_FALSE(isWithinWindow(13, arrival));
    EXPECT_TRUE(isWithinWindow(14, arrival) && isWithinWindow(23, arrival));
    EXPECT_TRUE(isWithinWindow(10, departure));
    EXPECT_FALSE(isWithinWindow(11, departure));
}

using PropertyRulesTests = MethodsUnderTest;

TEST_F(PropertyRulesTests, OwnHeadingIsOnlyForApplicationsThatShowIt)
{
    const auto properties = world().city(*world().atlas().matching("vienna", 1).at(0)).byPopularity();
    // The list holds pointers. The projection works on them as well, but reading the id takes a
    // second dereference.
    const auto home = std::ranges::find_if(properties, &WorldProperty::isHome);
    ASSERT_NE(home, properties.end());
    // Collects the title of the first content entry of each policy. Entries without one yield
    // empty strings, which are removed, so that just policies with their own heading count.
    const auto headings = [&](bool isShown) {
        const QVariantMap arguments{{"hotel_ids", (*home)->id}, {"app_supports_custom_policies", int(isShown)}};
        QStringList titles;
        for (const QVariant &group : call("resvanas.getPolicies", arguments).toList()) {
            for (const QVariant &policy : group.toMap()["policy"].toList())
                titles += policy.toMap()["content"].toList().value(0).toMap()["title"].toString();
        }
        titles.removeAll(QString());
        return titles;
    };
    EXPECT_EQ(headings(true), QStringList{"Quiet hours"});
    // The home is the same, so the missing heading is due to the flag sent by the application.
    EXPECT_EQ(headings(false), QStringList());
}
