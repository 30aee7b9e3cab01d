/*
 * Loses the answers to an order that the server has carried out, and checks that the app finds the
 * reservation later instead of making it twice. Most journeys fill in the form, lose the order
 * with loseOrder() and change something in the app, the account or the reservation. After
 * reconnect() they either wait for the app to ask by itself or confirm again. The server's
 * reservations show what was really made, the app's list what the traveller gets to see.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Journeys/Reserving/ReservingJourney.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Views/URLOpener.h"

#include "servers/Methods/CallObserver.h"
#include "servers/Methods/ServerMethods.h"

// The order arrives, but its responses don't.
class LostResponsesTests : public ReservingJourney
{
protected:
    LostResponsesTests() { launch(); }

    // Expects that no other fault is set, because it waits until a single one is left. That one
    // keeps losing answers until reconnect() is called.
    void loseOrder(const QString &fault = "truncate",
                   const char *message = "We don't know whether your reservation arrived")
    {
        const QString method = "resvanas.processResvana";
        injectFault({{"fault", fault}, {"amount", 500}, {"calls", method}});
        // Ends with the question that follows the order and its two repeats.
        injectFault({{"fault", "delay"}, {"amount", 0}, {"calls", method}, {"times", 4}});
        confirm();
        dismissAlert(message);
        // The first fault has no `times` and stays. The second delays by 0 and serves as a
        // counter: after four calls, the order, two repeats and one question, it is used up and
        // the list shrinks from two to one.
        driver.waitUntil([] { return servers().faults().list().size() == 1; });
        processEventsFor(100); // until the application notices
    }
    // Clears all faults, so a test that needs a further one has to inject it after this call.
    static void reconnect() { servers().faults().clear(); }
    // The application asks every 30 seconds what became of the order.
    void reconnectAndWaitForReservation(const QString &email = {})
    {
        reconnect();
        driver.wait(30);
        waitForOnlyReservation(email);
    }

    void fillInGuestsForm(const QString &email = "ada@example.com")
    {
        openRoomList();
        openFormWithOneRoom();
        typeContactDetails(email);
        goToStepTwo();
        // A guest has no stored card, so the whole card is typed, where a member types only the
        // security code.
        typeVisaCard();
    }
    void loseGuestsOrder(const QString &email = "ada@example.com")
    {
        fillInGuestsForm(email);
        loseOrder();
    }
    void loseMembersOrder()
    {
        signIn(member);
        openRoomList();
        openFormWithOneRoom();
        goToStepTwo();
        typeMissingSecurityCode();
        loseOrder();
    }
    // On the first step.
    void retype(const char *name, const QString &text)
    {
        scrollTo(field(name)).tap();
        // Selects the old text, so that typing replaces it.
        driver.press(Qt::Key_A, Qt::ControlModifier);
        typeAndReturn(text);
        // Leaves the form on step two, where callers go on with the card.
        goToStepTwo();
    }
    void nameFriendAsGuest() { retype("Guest's full name", "Grace Hopper"); }

    static QString numberOnServer()
    {
        const QVariantMap reservations = control("listReservations");
        // Takes the first reservation that has the last digits of a card, and gives an empty
        // string if there is none. With several, the order of the keys would decide, so it suits
        // tests with a single order.
        for (const auto &[number, values] : reservations.asKeyValueRange()) {
            if (values.toMap().contains("card_last_digits"))
                return number;
        }
        return {};
    }
    static size_t countInList() { return AggregateResvanaCloud::instance()->resvanas().size(); }

    const QString member = "member@example.com";
};

TEST_F(LostResponsesTests, StayAppearsByItselfOnceServerAnswers)
{
    loseGuestsOrder();
    reconnectAndWaitForReservation();
    EXPECT_TRUE(driver.sees("Find a place to stay")) << "the form has closed";
    EXPECT_EQ(countInList(), 1u);
    restart();
    // Once the stay has been found the order is settled, and the next run must not announce it
    // again.
    EXPECT_FALSE(driver.sees(heading("Reservation confirmation")));
}

TEST_F(LostResponsesTests, StayAppearsAfterRestart)
{
    loseGuestsOrder();
    // Reconnects before the restart, so that the new run can get an answer about the order it
    // finds pending.
    reconnect();
    restart();
    waitForOnlyReservation();
    EXPECT_TRUE(driver.sees("Find a place to stay"));
}

TEST_F(LostResponsesTests, StayAppearsAsItWasMovedOnWebSite)
{
    loseGuestsOrder();
    // The date on the server then differs from the one ordered, say 13 May instead of 10 May, and
    // the stay must still be recognized.
    const QDate moved = stay().checkin().addDays(3);
    control("changeReservation", {{"bn", numberOnServer()}, {"values", QVariantMap{{"checkin", moved}}}});
    reconnectAndWaitForReservation();
    EXPECT_TRUE(driver.sees("Find a place to stay")) << "the form has closed";
    ASSERT_EQ(countInList(), 1u);
    EXPECT_EQ(AggregateResvanaCloud::instance()->resvanas().front()->checkin, moved);
}

TEST_F(LostResponsesTests, StayAppearsWithRoomThatIsLeftAfterOtherWasCancelledOnWebSite)
{
    openRoomList();
    driver.tap(button("Add a room"));
    openFormWithOneRoom();
    typeContactDetails();
    goToStepTwo();
    typeVisaCard();
    loseOrder();
    // Cancels one room and leaves the other, so the reservation no longer has all that was ordered
    // but is not cancelled as a whole.
    control("cancelReservation", {{"bn", numberOnServer()}, {"rooms", 1}});
    reconnectAndWaitForReservation();
    EXPECT_TRUE(driver.sees("Find a place to stay")) << "the form has closed";
    ASSERT_EQ(countInList(), 1u);
    const auto stored = AggregateResvanaCloud::instance()->resvanas().front();
    EXPECT_FALSE(stored->cancelled);
    EXPECT_EQ(std::ranges::count(stored->roomReservations, true, &RZRoomReservation::isCancelled), 1);
}

TEST_F(LostResponsesTests, ServerErrorAfterReservingIsNotCalledFailure)
{
    fillInGuestsForm();
    // Here the answers carry the status 500 although the reservation was made. The app must speak
    // of a lost connection, and confirming again must not make a second reservation.
    loseOrder("status", "Connection lost");
    reconnect();
    confirm();
    waitForOnlyReservation();
}

TEST_F(LostResponsesTests, FormForFriendStaysOpenWhenOwnStayAppears)
{
    loseGuestsOrder();
    driver.swipeBack();
    scrollTo(field("Guest's full name")).tap();
    driver.press(Qt::Key_A, Qt::ControlModifier);
    // Typed without retype(), which would go on to step two; the form has to be on its first step,
    // with the friend's name, when the stay appears.
    driver.type("Grace Hopper");
    reconnectAndWaitForReservation();
    EXPECT_EQ(driver.find(field("Guest's full name")).value(), "Grace Hopper");
}

// Otherwise a few taps would reserve the same room again.
TEST_F(LostResponsesTests, FirstStepClosesWhenStayAppears)
{
    loseGuestsOrder();
    driver.swipeBack();
    reconnectAndWaitForReservation();
    EXPECT_TRUE(driver.sees("Find a place to stay")) << "the form has closed";
}

TEST_F(LostResponsesTests, ChooserOfCardsClosesWhenStayAppears)
{
    loseMembersOrder();
    // Puts the list of cards above the form, so that two screens have to close when the stay
    // appears.
    driver.tap(stay().creditCard->maskedNumberLastDigits());
    driver.waitFor(heading("My cards"));
    reconnectAndWaitForReservation(member);
    driver.settle();
    EXPECT_FALSE(driver.sees(heading("My cards")));
    EXPECT_TRUE(driver.sees("Find a place to stay")) << "the form has closed";
}

TEST_F(LostResponsesTests, FormOfNextRunClosesWhenStayAppears)
{
    loseGuestsOrder();
    restart();
    openRoomList();
    openFormWithOneRoom();
    goToStepTwo();
    typeVisaCard();
    // The new form has been filled in but not sent, so the reservation that is found can only come
    // from the former run.
    reconnect();
    driver.wait(30);
    dismissAlert("It had been made before");
    waitForOnlyReservation();
    EXPECT_TRUE(driver.sees("Find a place to stay")) << "the form has closed";
}

TEST_F(LostResponsesTests, RoomIsNoLongerChosenInListWhenStayAppears)
{
    loseGuestsOrder();
    driver.swipeBack();
    driver.swipeBack();
    // Until the app knows of the reservation, the room stays chosen; afterwards it must not be
    // ready to be reserved again.
    EXPECT_EQ(totalNumberOfRooms(stay()), 1);
    reconnectAndWaitForReservation();
    EXPECT_EQ(totalNumberOfRooms(stay()), 0);
}

TEST_F(LostResponsesTests, GuestWhoSignsInAndTriesAgainReservesOnce)
{
    // The account gets a name, and the guest's order below uses its email address, so that the
    // traveller is the same person before and after signing in.
    control("changeAccount",
            {{"email", member}, {"profile", QVariantMap{{"first_name", "Ada"}, {"last_name", "Byron"}}}});
    loseGuestsOrder(member);
    signIn(member);
    driver.waitFor("Step 1 of 3");
    driver.settle();
    goToStepTwo();
    typeMissingSecurityCode();
    reconnect();
    confirm();
    driver.waitFor(heading("Reservation confirmation"));
    driver.settle();
    driver.tap(button("Done"));
    // The reservation may be found without an account or under the member, so both lists are added
    // up and must give one.
    const QVariantList made = reservationsOnServer() + reservationsOnServer(member);
    ASSERT_EQ(made.size(), 1);
    // The PIN is copied into the lambda, so the check still works after the restart. It wants
    // exactly one match: 0 means the stay is missing, 2 that it is listed twice.
    const auto isInList = [pin = made.first().toMap()["pincode"].toString()] {
        return std::ranges::count(AggregateResvanaCloud::instance()->resvanas(), pin,
                                  [](const auto &each) { return each->resvana_pincode; })
            == 1;
    };
    bool isRefreshed = false;
    AggregateResvanaCloud::instance()->refreshResvanas([&](const auto &, const Error &) { isRefreshed = true; });
    // Besides waiting for the list, this keeps `isRefreshed` alive until the callback has set it.
    driver.waitUntil([&] { return isRefreshed; });
    EXPECT_TRUE(isInList());
    restart();
    driver.waitUntil(isInList);
}

TEST_F(LostResponsesTests, OtherRoomIsNotReservedBesides)
{
    loseGuestsOrder();
    driver.swipeBack();
    driver.swipeBack();
    stay().clearBookedCountForAllRooms();
    // Chooses another room than the one in the lost order, so that confirming is a new wish and
    // not a repeat.
    stay().setBookedCount(1, *stay().hotel()->rooms().back());
    driver.settle();
    openForm();
    goToStepTwo();
    typeVisaCard();
    reconnect();
    confirm();
    // The first tap only settles the lost order: the app reports it and reserves nothing more. The
    // form stays on step two, and the second tap makes the second reservation.
    dismissAlert("Nothing else has been reserved");
    waitForOnlyReservation();
    EXPECT_TRUE(driver.sees("Step 2 of 3"));
    confirm();
    driver.waitFor(heading("Reservation confirmation"));
    EXPECT_EQ(reservationsOnServer().size(), 2);
}

TEST_F(LostResponsesTests, GuestWhoSignsInElsewhereOrOutReservesOnce)
{
    loseGuestsOrder();
    signIn(member);
    account().logout();
    driver.settle();
    scrollTo(field("First name"), -160);
    // Signing in and out has emptied the contact details, so they are typed again; the order must
    // still be recognized as the guest's own.
    typeContactDetails();
    goToStepTwo();
    typeVisaCard();
    reconnect();
    confirm();
    waitForOnlyReservation();
}

TEST_F(LostResponsesTests, SameRoomForFriendIsReservedBesides)
{
    const auto fillInForm = [this] {
        openRoomList();
        openFormWithOneRoom();
    };
    signIn(member);
    fillInForm();
    goToStepTwo();
    typeMissingSecurityCode();
    loseOrder();
    // Settles the member's own order first, so that the next one differs from it only in the name
    // of the guest.
    reconnectAndWaitForReservation(member);

    fillInForm();
    nameFriendAsGuest();
    typeMissingSecurityCode();
    confirm();
    driver.waitFor(heading("Reservation confirmation"));
    QStringList guests;
    for (const QVariant &reservation : reservationsOnServer(member))
        guests << reservation.toMap()["rooms"].toList().value(0).toMap()["guest_name"].toString();
    // Two reservations of the same room are right here, because they are for different people.
    EXPECT_EQ(guests.size(), 2);
    EXPECT_EQ(guests.count("Grace Hopper"), 1) << qPrintable(guests.join(u','));
}

TEST_F(LostResponsesTests, OtherRoomIsReservedAtOnceForGuestWithCommaAfterRefusal)
{
    openRoomList();
    openFormWithOneRoom();
    typeContactDetails();
    retype("Guest's full name", "Ada Byron, Jr.");
    typeVisaCard();
    // A refusal is an answer, unlike a lost response, so no order is left pending. The other room
    // can be reserved with one tap, without the notice that nothing else was reserved.
    control("refuseReservation", {{"reason", "room_full"}});
    confirm();
    dismissAlert("has just been taken");
    driver.waitFor(button("Add a room"));
    driver.settle();

    stay().setBookedCount(1, *stay().hotel()->rooms().back());
    driver.settle();
    openForm();
    retype("Guest's full name", "Ada Byron, Jr.");
    typeVisaCard();
    confirm();
    waitForOnlyReservation();
    EXPECT_TRUE(driver.sees("Find a place to stay")) << "the form has closed";
}

TEST_F(LostResponsesTests, StayAppearsOnceItCanBeRead)
{
    loseGuestsOrder();
    reconnect();
    const QString method = "resvanas.getMyResvana";
    injectFault({{"fault", "status"}, {"amount", 503}, {"calls", method}, {"times", 1}});
    // `after` lets one call pass before this fault applies. The first question thus gets status
    // 503, the second an empty list, and the third a proper answer.
    injectFault({{"fault", "body"}, {"body", QVariantList()}, {"calls", method}, {"times", 1}, {"after", 1}});
    // Allows up to four questions, one every 30 seconds, and stops as soon as the confirmation is
    // shown.
    for (int questions = 0; questions < 4 && !driver.sees(heading("Reservation confirmation")); ++questions) {
        driver.wait(30);
        processEventsFor(200);
    }
    waitForOnlyReservation();
}

TEST_F(LostResponsesTests, MemberWhoGoesOnAsGuestLearnsOfReservation)
{
    control("changeAccount",
            {{"email", member}, {"profile", QVariantMap{{"first_name", "Ada"}, {"last_name", "Byron"}}}});
    loseMembersOrder();
    reconnect();
    // Injected after reconnect(), which would have cleared it. The delay keeps the question
    // unanswered until the member has signed out.
    injectFault({{"fault", "delay"}, {"amount", 1000}, {"calls", "resvanas.processResvana"}, {"times", 1}});
    driver.wait(30); // for a question, which is under way when the member signs out
    account().logout();
    driver.waitFor(button("Sign in"));
    driver.settle();
    scrollTo(field("First name"), -160);
    typeContactDetails();
    // Differs from the account's name only in its capitals, and must still count as the same
    // person.
    retype("Guest's full name", "ada byron");
    typeVisaCard();
    confirm();
    dismissAlert("is confirmed");
    // The reservation stays with the member, and the guest's confirmation has added none.
    EXPECT_EQ(reservationsOnServer(member).size(), 1);
    EXPECT_TRUE(reservationsOnServer().isEmpty());
}

TEST_F(LostResponsesTests, TravellerLearnsThatLaterWishIsNotInReservation)
{
    loseGuestsOrder();
    driver.swipeBack();
    retype("Special requests", "I use a wheelchair");
    typeVisaCard();
    reconnect();
    confirm();
    dismissAlert("what you have changed since");
    // The order was sent before the wish was typed, so the server has no comment, and the message
    // has to say so.
    EXPECT_EQ(waitForOnlyReservation()["comments"], "");
    EXPECT_TRUE(driver.sees("Find a place to stay")) << "the form has closed";
}

TEST_F(LostResponsesTests, TapSucceedsWhenQuestionIsLostOnce)
{
    loseGuestsOrder();
    reconnect();
    // Drops one answer only: the app must ask again by itself, so that the traveller need not tap
    // twice.
    injectFault({{"fault", "drop"}, {"calls", "resvanas.processResvana"}, {"times", 1}});
    confirm();
    waitForOnlyReservation();
    EXPECT_TRUE(driver.sees("Find a place to stay")) << "the form has closed";
}

TEST_F(LostResponsesTests, SameOrderInOtherCurrencyIsNotReservedAgain)
{
    loseGuestsOrder();
    CurrencyManager::instance()->loadCurrency(CurrencyCode("JPY"), false);
    // The form has to be in the new currency before it is confirmed, or the test would send the
    // same order as before.
    driver.waitUntil([] { return !CurrencyManager::instance()->isLoading(); });
    reconnect();
    confirm();
    waitForOnlyReservation();
    EXPECT_TRUE(driver.sees("Find a place to stay")) << "the form has closed";
}

TEST_F(LostResponsesTests, ReservationThatWasCheckedInBrowserAppears)
{
    struct Browser : URLOpener
    {
        QUrl opened;
        // Only records the address, so that no real browser opens, and reports success.
        bool open(const QUrl &url) override { return opened = url, true; }
    };
    std::optional<ServerCall> order;
    servers().world().state<CallObserver>().receive = [&](const ServerCall &call) {
        // Keeps just the calls that name a hotel, so that other calls of the same method don't
        // replace the order.
        if (call.has("hotel_id") && call.method() == "resvanas.processResvana")
            order = call;
    };
    const auto browser = std::make_shared<Browser>();
    PluggedIn<URLOpener>::set(browser);
    fillInGuestsForm();
    control("refuseReservation", {{"reason", "fraud"}});
    confirm();
    // An opened page shows that the refusal has arrived, and so that `order` has been filled
    // before it is dereferenced.
    driver.waitUntil([&] { return !browser->opened.isEmpty(); });
    callServerMethod(ServerCall(*order), servers().world()); // what the page does after the check
    // The order was carried out behind the app's back, so only its next question can bring the
    // reservation to light.
    driver.wait(30);
    waitForOnlyReservation();
}
