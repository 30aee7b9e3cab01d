#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Reserving/ReservingJourney.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Views/URLOpener.h"

#include "servers/Methods/CallObserver.h"
#include "servers/Methods/ServerMethods.h"

namespace {

const QString orders = "resvanas.processResvana", readings = "resvanas.getMyResvana";
const QString member = "member@example.com", otherMember = "plain@example.com";

// What the traveller reads in these cases.
constexpr const char *unknownOutcome = "We don't know whether your reservation arrived";
// Fragments that timesRead() looks for inside a message, so they have to follow the application's
// wording.
constexpr const char *earlierIsConfirmed = "Your earlier reservation is confirmed";
constexpr const char *nothingElse = "Nothing else has been reserved";
constexpr const char *nothingWasSent = "Nothing was sent";
constexpr const char *changesAreMissing = "what you have changed since";
constexpr const char *signInToSee = "ign in to see";

// Orders go wrong in every way, and then what the traveller has read is compared with what the servers hold.
class OrderScenarios : public ReservingJourney
{
protected:
    OrderScenarios()
    {
        launch();
        // Questions use the same method as orders, so without the check for "hotel_id" a question
        // would overwrite the last order.
        servers().world().state<CallObserver>().receive = [this](const ServerCall &call) {
            if (call.method() == orders && call.has("hotel_id"))
                lastOrder = call;
        };
    }

    // Faults. An order has the property, the question about it hasn't.

    static void loseResponses() { injectFault({{"fault", "truncate"}, {"calls", orders}}); }
    // Here the servers never see the call, while with "truncate" they carry it out and just the
    // answer is lost: after loseRequests() held() stays empty, after loseResponses() it has the
    // reservation.
    static void loseRequests() { injectFault({{"fault", "drop"}, {"calls", orders}}); }
    // Questions still get their answers, so the application can learn the outcome by asking.
    static void loseResponsesToOrders(int times = -1)
    {
        injectFault({{"fault", "truncate"}, {"calls", orders}, {"with", "hotel_id"}, {"times", times}});
    }
    static void loseQuestions(int times = -1)
    {
        injectFault({{"fault", "drop"}, {"calls", orders}, {"without", "hotel_id"}, {"times", times}});
    }
    // Orders reach the server only when deliverOrders() is called.
    static void delayOrders() { injectFault({{"fault", "hold"}, {"calls", orders}, {"with", "hotel_id"}}); }
    // May come after reconnect(): clearing the fault lets new orders through, while those already
    // held wait for this call.
    static void deliverOrders() { control("deliverHeldRequests"); }
    // The response to each question is that the server is still at work on the order.
    static void keepWorking()
    {
        const QVariantMap answer{{"code", 1109}, {"message", "this request is already processed"}};
        injectFault({{"fault", "body"}, {"calls", orders}, {"without", "hotel_id"}, {"body", answer}});
    }
    static void failReading(int times = -1)
    {
        injectFault({{"fault", "status"}, {"amount", 503}, {"calls", "*getMyResvana*"}, {"times", times}});
    }
    // The reading succeeds but has an empty list, whereas failReading() makes it fail with status
    // 503.
    static void findNothingWhenReading(int times = -1)
    {
        injectFault({{"fault", "body"}, {"calls", readings}, {"body", QVariantList()}, {"times", times}});
    }
    static void refuse(const char *reason) { control("refuseReservation", {{"reason", reason}}); }
    static void reconnect() { servers().faults().clear(); }

    // Filling in

    void fillInAsGuest(const QString &email = "ada@example.com")
    {
        openRoomList();
        openFormWithOneRoom();
        if (scrollTo(field("First name")).value().isEmpty())
            typeContactDetails(email);
        goToStepTwo();
        completeCard();
    }
    void fillInAsMember()
    {
        signIn(member);
        openRoomList();
        openFormWithOneRoom();
        goToStepTwo();
    }
    // After the form was emptied by a sign-out.
    void fillInAgain(const QString &guest = {})
    {
        scrollTo(field("First name"), -160);
        typeContactDetails();
        if (!guest.isEmpty())
            retype("Guest's full name", guest);
        goToStepTwo();
        completeCard();
    }
    void completeCard()
    {
        // findAll() allows for a form without this field, and a number that is already there is
        // left alone.
        const std::vector<Control> numbers = driver.findAll(field("Card number"));
        if (!numbers.empty() && numbers.front().value().isEmpty())
            typeVisaCard();
    }
    // Above or below what is on the screen.
    Control anywhere(const ViewQuery &query)
    {
        // Dragging down by 160 points brings back what is above, at most 12 times or 1920 points;
        // scrollTo() then does the rest.
        for (int drags = 0; drags < 12 && !driver.sees(query); ++drags) {
            driver.drag({370, 260}, {370, 420}, 1);
            driver.settle();
        }
        return scrollTo(query);
    }
    void retype(const char *name, const QString &text)
    {
        anywhere(field(name)).tap();
        driver.press(Qt::Key_A, Qt::ControlModifier);
        typeAndReturn(text);
    }
    // From the second step to the first and back.
    void changeOnFirstStep(const std::function<void()> &change)
    {
        driver.swipeBack();
        change();
        goToStepTwo();
        completeCard();
    }
    void returnToRoomList()
    {
        // From the second step two swipes lead back, from the first just one, so the form is
        // checked before each.
        for (int screens = 0; screens < 2 && isFormOpen(); ++screens)
            driver.swipeBack();
        driver.waitFor(button("Add a room"));
        driver.settle();
    }
    void choose(const RZRoomBlock &offer, int rooms = 1)
    {
        // Cleared first, so that the stay has just this offer and `rooms` is the whole count, not
        // an addition.
        stay().clearBookedCountForAllRooms();
        stay().setBookedCount(rooms, offer);
        driver.settle();
        openForm();
        goToStepTwo();
        completeCard();
    }
    void chooseOtherRoom()
    {
        returnToRoomList();
        // Counts on the last offer not being the one that openFormWithOneRoom() has booked.
        choose(*stay().hotel()->rooms().back());
    }
    // On the form.
    void signOut()
    {
        account().logout();
        driver.waitFor(button("Sign in"));
        driver.settle();
    }

    // Confirms, and types the card's details that the form doesn't keep.
    void order()
    {
        // Each try confirms once. If the form asks for the security code or the card, that is
        // typed and the next try confirms again; with nothing more to ask, whatever is on the
        // screen is left for read().
        for (int tries = 0; tries < 3; ++tries) {
            while (UIApplication::shared().keyWindow()->firstResponder())
                driver.press(Qt::Key_Return); // closes the keyboard
            confirm();
            driver.settle();
            if (driver.sees("The security code has")) {
                driver.tap(button("OK"));
                // As many sevens as the card type wants, so "777" for a Visa card.
                typeAndReturn(QString(stay().creditCard->type->numberOfCVCDigits(), '7'));
            } else if (driver.sees("Please fill in") || driver.sees("Please choose a card")) {
                driver.tap(button("OK"));
                typeVisaCard();
            } else {
                return;
            }
        }
    }

    // Reading

    // Reads and closes the messages and confirmations that appear, at least so many.
    void read(int least = 1)
    {
        const auto isMessage = [this] { return driver.sees(button("OK")); };
        const auto isConfirmation = [this] { return driver.sees(heading("Reservation confirmation")); };
        // The first `least` screens are waited for, each with a limit of 90. After those a short
        // pause is enough to catch followers, and the first pause without one ends the loop. With
        // least = 0 nothing has to appear at all.
        for (int count = 0;; ++count) {
            if (count < least) {
                driver.waitUntil([&] { return isMessage() || isConfirmation(); }, 90);
            } else {
                processEventsFor(100);
                driver.wait(1);
                processEventsFor(100);
            }
            driver.settle();
            if (isMessage()) {
                // The whole screen becomes one entry, so timesRead() counts messages and not
                // occurrences within them.
                messages << driver.names().join(" | ");
                driver.tap(button("OK"));
            } else if (isConfirmation()) {
                const QStringList texts = driver.names();
                // Cancelled reservations are included, so that a confirmation of one is recorded
                // too. A number shown twice is also added twice, which is what lets
                // confirmed.size() reveal a repeated confirmation.
                for (const QString &number : held(true).keys()) {
                    if (!texts.filter(number).isEmpty())
                        confirmed << number;
                }
                driver.tap(button("Done"));
            } else {
                return;
            }
            driver.settle();
        }
    }
    // The application asks every 30 seconds.
    void wait(int seconds = 31)
    {
        // Goes in steps a second longer than the application's interval, so that each full step
        // lets it ask once. wait(62) takes two steps; wait(240) takes seven of 31 and one of 23.
        for (; seconds > 0; seconds -= 31) {
            driver.wait(std::min(seconds, 31));
            processEventsFor(150);
        }
        read(0);
    }
    // The stay may be confirmed again after a sign-in, but must be in the list.
    void readList()
    {
        wait();
        for (const auto &stay : AggregateResvanaCloud::instance()->resvanas()) {
            // Numbers already confirmed aren't added again, so being in the list doesn't look like
            // a second confirmation.
            if (held().contains(stay->resvana_id) && !confirmed.contains(stay->resvana_id))
                confirmed << stay->resvana_id;
        }
    }
    void orderAndRead(int least = 1)
    {
        order();
        read(least);
    }
    // How many messages had this text.
    qsizetype timesRead(const char *text) const { return messages.filter(text, Qt::CaseInsensitive).size(); }
    std::string whatWasRead() const { return messages.join('\n').toStdString(); }
    bool isFormOpen() { return driver.sees("Step 2 of 3") || driver.sees("Step 1 of 3"); }

    // Comparing

    // The reservations that this test has made on the servers, by number. Their values include the "account".
    static QVariantMap held(bool withCancelled = false)
    {
        QVariantMap reservations;
        for (const QString &email : {QString(), member, otherMember}) {
            for (const QVariant &each : reservationsOnServer(email)) {
                QVariantMap values = each.toMap();
                values["account"] = email;
                const QVariantList rooms = values["rooms"].toList();
                // One room that isn't cancelled is enough. A reservation without rooms counts as
                // not held.
                const bool isHeld = std::ranges::any_of(
                    rooms, [](const QVariant &room) { return !room.toMap().contains("cancelled"); });
                if (isHeld || withCancelled)
                    reservations[values["bn"].toString()] = values;
            }
        }
        return reservations;
    }
    // Empty unless there is exactly one, so that checks of its values don't pick one of several.
    static QVariantMap onlyHeld() { return held().size() == 1 ? held().first().toMap() : QVariantMap(); }

    // Once all is well again, the servers hold so many reservations, and the traveller has read each confirmation,
    // except for those of users who have signed out.
    void expectReservations(int count, int ofOthers = 0)
    {
        // Everything is healed first and two rounds of questions are allowed to pass, so that a
        // duplicate still under way would show up in the count.
        reconnect();
        goOnline();
        wait(62);
        const QVariantMap reservations = held();
        EXPECT_EQ(reservations.size(), count + ofOthers) << whatWasRead();
        QStringList unread;
        for (const QString &number : reservations.keys()) {
            if (!confirmed.contains(number))
                unread << number + ' ' + reservations[number].toMap()["account"].toString();
        }
        // The numbers that were never confirmed must be as many as those of users who have signed
        // out: expectReservations(1, 1) wants two reservations, one of them unread.
        EXPECT_EQ(unread.size(), ofOthers) << "never confirmed: " << qPrintable(unread.join(", ")) << '\n'
                                           << whatWasRead();
        // The opposite direction: nothing may have been confirmed that the servers don't know.
        // Cancelled ones pass, as they did exist.
        for (const QString &number : confirmed)
            EXPECT_TRUE(held(true).contains(number)) << "confirmed, but not reserved: " << qPrintable(number);
    }

    // Tests clear `messages` to count those of the next tap alone; `confirmed` is never cleared
    // and covers the whole test.
    QStringList messages, confirmed;
    std::optional<ServerCall> lastOrder;
};

} // namespace

// The same order again

TEST_F(OrderScenarios, SameOrderAgainAfterLostResponseReservesOnce)
{
    // The first tap has reserved, though the traveller can't know; the second must find that
    // reservation, and as nothing was changed there is nothing to report as missing.
    fillInAsGuest();
    loseResponses();
    orderAndRead();
    EXPECT_EQ(timesRead(unknownOutcome), 1) << whatWasRead();
    reconnect();
    orderAndRead();
    EXPECT_EQ(timesRead(changesAreMissing), 0) << whatWasRead();
    EXPECT_FALSE(isFormOpen());
    expectReservations(1);
}

TEST_F(OrderScenarios, SameOrderAgainAfterLostRequestReservesOnce)
{
    fillInAsGuest();
    loseRequests();
    orderAndRead();
    reconnect();
    orderAndRead();
    EXPECT_EQ(timesRead(earlierIsConfirmed), 0) << whatWasRead();
    EXPECT_FALSE(isFormOpen());
    expectReservations(1);
}

TEST_F(OrderScenarios, LateOrderIsNotReservedBesidesItsRepetition)
{
    fillInAsGuest();
    delayOrders();
    orderAndRead();
    reconnect();
    // A second tap is made just if the first left nothing on the servers. Either way the held
    // order that arrives afterwards must not add a reservation.
    if (held().isEmpty())
        orderAndRead();
    deliverOrders();
    expectReservations(1);
}

TEST_F(OrderScenarios, LateOrderOfClosedApplicationReservesNothing)
{
    fillInAsGuest();
    delayOrders();
    loseQuestions();
    orderAndRead();
    reconnect();
    restart();
    wait();
    // By now the restarted application has been able to ask about the order, so the servers must
    // turn it away when it arrives late.
    deliverOrders();
    expectReservations(0);
}

TEST_F(OrderScenarios, OrderThatArrivesBeforeQuestionAppearsByItself)
{
    fillInAsGuest();
    delayOrders();
    loseQuestions();
    orderAndRead();
    // The reverse of the previous test: the order arrives before the first question gets through,
    // so it counts and is confirmed without another tap.
    deliverOrders();
    reconnect();
    wait();
    EXPECT_FALSE(isFormOpen());
    expectReservations(1);
}

TEST_F(OrderScenarios, OrderInSameFormThatWasLeftAndReopenedReservesOnce)
{
    fillInAsGuest();
    loseResponses();
    orderAndRead();
    returnToRoomList();
    openForm();
    goToStepTwo();
    completeCard();
    reconnect();
    orderAndRead();
    expectReservations(1);
}

TEST_F(OrderScenarios, ThirdTapAfterTwoLostResponsesReservesOnce)
{
    fillInAsGuest();
    loseResponses();
    orderAndRead();
    orderAndRead();
    reconnect();
    orderAndRead();
    EXPECT_FALSE(isFormOpen());
    expectReservations(1);
}

TEST_F(OrderScenarios, NothingIsReservedForTapThatWaitedInVain)
{
    fillInAsGuest();
    loseRequests();
    orderAndRead();
    messages.clear();
    orderAndRead();
    EXPECT_EQ(timesRead(nothingWasSent), 1) << whatWasRead();
    // The connection is healed in here, and still neither tap may be sent afterwards by itself.
    expectReservations(0);
}

TEST_F(OrderScenarios, OfflineTapReservesNothingUntilNextTap)
{
    fillInAsGuest();
    goOffline();
    orderAndRead();
    goOnline();
    wait();
    EXPECT_TRUE(held().isEmpty());
    orderAndRead();
    expectReservations(1);
}

// The server takes long

TEST_F(OrderScenarios, OrderThatTakesMinutesIsConfirmedWhenItIsMade)
{
    fillInAsGuest();
    keepWorking();
    loseResponsesToOrders();
    order();
    // Eight rounds of questions, answered with work in progress, must not bring up a confirmation.
    wait(240);
    EXPECT_TRUE(confirmed.isEmpty());
    reconnect();
    wait();
    EXPECT_EQ(confirmed.size(), 1);
    expectReservations(1);
}

TEST_F(OrderScenarios, OtherRoomWaitsForOrderInProgress)
{
    fillInAsGuest();
    keepWorking();
    // Only the answers to the first three orders are lost. keepWorking() stays in force until
    // expectReservations(), so questions about the first order remain undecided when the other
    // room is ordered.
    loseResponsesToOrders(3);
    orderAndRead();
    chooseOtherRoom();
    messages.clear();
    orderAndRead();
    EXPECT_EQ(timesRead(nothingWasSent), 1) << whatWasRead();
    EXPECT_EQ(held().size(), 1);
    expectReservations(1);
}

TEST_F(OrderScenarios, OtherRoomIsReservedAfterTenMinutesOfWork)
{
    fillInAsGuest();
    keepWorking();
    loseResponsesToOrders(3);
    orderAndRead();
    // 660 seconds, just past the ten minutes after which the first order must no longer hold up
    // another.
    wait(11 * 60);
    chooseOtherRoom();
    orderAndRead();
    // This is the second order's; the first is confirmed once expectReservations() has cleared the
    // fault.
    EXPECT_EQ(confirmed.size(), 1) << whatWasRead();
    expectReservations(2);
}

TEST_F(OrderScenarios, AlreadyProcessedTapIsConfirmed)
{
    fillInAsGuest();
    // This refusal goes with a reservation that exists, so the traveller must get a confirmation
    // and not an error.
    refuse("already_processed");
    orderAndRead();
    EXPECT_FALSE(isFormOpen());
    expectReservations(1);
}

// Refusals

TEST_F(OrderScenarios, RoomIsReservedOnceAfterRefusedCardAndLostResponse)
{
    fillInAsGuest();
    refuse("cc_number");
    orderAndRead();
    loseResponses();
    orderAndRead();
    reconnect();
    orderAndRead();
    EXPECT_FALSE(isFormOpen());
    expectReservations(1);
}

TEST_F(OrderScenarios, OtherRoomIsReservedAfterRoomWasTaken)
{
    fillInAsGuest();
    refuse("room_full");
    orderAndRead();
    chooseOtherRoom();
    orderAndRead();
    EXPECT_EQ(timesRead(earlierIsConfirmed), 0) << whatWasRead();
    EXPECT_FALSE(isFormOpen());
    expectReservations(1);
}

TEST_F(OrderScenarios, RefusalAfterLostAttemptLeavesNothingBehind)
{
    fillInAsGuest();
    // Only the first attempt is held; the application's next one gets the refusal, so a single tap
    // has both an order under way and an answer.
    injectFault({{"fault", "hold"}, {"calls", orders}, {"with", "hotel_id"}, {"times", 1}});
    refuse("room_full");
    orderAndRead();
    wait();
    deliverOrders();
    EXPECT_TRUE(held().isEmpty()) << "the refused order was made afterwards";
    chooseOtherRoom();
    orderAndRead();
    expectReservations(1);
}

TEST_F(OrderScenarios, InternalErrorAfterReservingIsNotCalledFailure)
{
    fillInAsGuest();
    const QVariantMap error{{"code", 1000}, {"message", "internal error"}};
    // Replaces just the answer: the order is carried out all the same, whereas
    // refuse("internal_error") in the next test reserves nothing.
    injectFault({{"fault", "body"}, {"calls", orders}, {"with", "hotel_id"}, {"body", error}});
    orderAndRead();
    reconnect();
    wait();
    EXPECT_EQ(confirmed.size(), 1) << whatWasRead();
    EXPECT_FALSE(isFormOpen());
    expectReservations(1);
}

TEST_F(OrderScenarios, InternalErrorWithoutReservationAllowsNextTap)
{
    fillInAsGuest();
    refuse("internal_error");
    orderAndRead();
    EXPECT_TRUE(held().isEmpty());
    orderAndRead();
    expectReservations(1);
}

TEST_F(OrderScenarios, RaisedPriceAfterLostRequestIsShownBeforeReserving)
{
    fillInAsGuest();
    loseRequests();
    orderAndRead();
    reconnect();
    control("raisePrices", {{"hotel_id", stay().hotel()->hotel_id}});
    orderAndRead();
    EXPECT_EQ(timesRead("The price has changed"), 1) << whatWasRead();
    // The traveller has seen the new price but not tapped again, so nothing may be reserved.
    expectReservations(0);
}

TEST_F(OrderScenarios, OrderCheckedInBrowserIsConfirmedOnce)
{
    struct Browser : URLOpener
    {
        std::function<void()> check;
        bool open(const QUrl &) override { return check(), true; }
    };
    const auto browser = std::make_shared<Browser>();
    // Plays the part of the check in the browser by giving the servers a copy of the last order
    // once more. `lastOrder` is set by then, since an order is what leads to the browser.
    browser->check = [this] { callServerMethod(ServerCall(*lastOrder), servers().world()); };
    PluggedIn<URLOpener>::set(browser);
    fillInAsGuest();
    refuse("fraud");
    order();
    driver.waitUntil([] { return !held().isEmpty(); });
    wait();
    EXPECT_EQ(confirmed.size(), 1) << whatWasRead();
    expectReservations(1);
}

// Changes between two taps

enum class Change { Wish, Email, Purpose, Card };

static const char *nameOf(Change change)
{
    // The names must keep the order of the enumerators.
    return std::array{"Wish", "Email", "Purpose", "Card"}.at(size_t(change));
}

class ChangedOrderScenarios : public OrderScenarios, public testing::WithParamInterface<Change>
{
protected:
    void change()
    {
        // The card is on the second step, where the test already is; the other changes are made on
        // the first.
        if (GetParam() == Change::Card)
            return retype("Card number", "4012888888881881");
        changeOnFirstStep([this] {
            switch (GetParam()) {
            case Change::Wish: return retype("Special requests", "I use a wheelchair");
            case Change::Email: return retype("Email address", "ada.byron@example.com");
            default: return anywhere("Business").tap();
            }
        });
    }
};

// The first order is confirmed, and the traveller learns that the change isn't in it.
TEST_P(ChangedOrderScenarios, ChangeAfterLostResponseIsReportedAsMissing)
{
    fillInAsGuest();
    loseResponses();
    orderAndRead();
    change();
    reconnect();
    messages.clear();
    orderAndRead();
    EXPECT_GE(timesRead(changesAreMissing), 1) << whatWasRead();
    EXPECT_FALSE(isFormOpen()) << "one more tap could reserve again";
    expectReservations(1);
    // The reservation keeps the values of the first tap, whichever of them was changed.
    EXPECT_EQ(onlyHeld()["email"], "ada@example.com");
    EXPECT_EQ(onlyHeld()["card_last_digits"], "1111");
}

// Nothing of the first order has arrived, so the changed one is reserved.
TEST_P(ChangedOrderScenarios, ChangeAfterLostRequestIsReserved)
{
    fillInAsGuest();
    loseRequests();
    orderAndRead();
    change();
    reconnect();
    messages.clear();
    orderAndRead();
    EXPECT_EQ(timesRead(changesAreMissing), 0) << whatWasRead();
    expectReservations(1);
    const QVariantMap made = onlyHeld();
    // Counts which of the four possible changes arrived. Exactly 1 means that the chosen one did
    // and none of the other three.
    const int changed = int(made["comments"].toString().contains("I use a wheelchair"))
        + int(made["email"] == "ada.byron@example.com") + int(made["travel_purpose"] == "business")
        + int(made["card_last_digits"] == "1881");
    EXPECT_EQ(changed, 1);
}

INSTANTIATE_TEST_SUITE_P(Changes, ChangedOrderScenarios,
                         testing::Values(Change::Wish, Change::Email, Change::Purpose, Change::Card),
                         [](const auto &info) { return nameOf(info.param); });

TEST_F(OrderScenarios, OtherGuestIsReservedWithSecondTap)
{
    fillInAsGuest();
    loseResponses();
    orderAndRead();
    changeOnFirstStep([this] { retype("Guest's full name", "Grace Hopper"); });
    reconnect();
    // Another guest makes it another reservation, not a change of the first. So this tap just
    // settles the earlier order and leaves the form open, and the next one reserves.
    orderAndRead();
    EXPECT_EQ(timesRead(nothingElse), 1) << whatWasRead();
    EXPECT_TRUE(isFormOpen());
    EXPECT_EQ(held().size(), 1);
    orderAndRead();
    expectReservations(2);
}

TEST_F(OrderScenarios, SecondRoomOfSameOfferIsReservedWithSecondTap)
{
    fillInAsGuest();
    loseResponses();
    orderAndRead();
    returnToRoomList();
    choose(*stay().roomBlocks().front(), 2);
    reconnect();
    orderAndRead();
    EXPECT_EQ(timesRead(nothingElse), 1) << whatWasRead();
    EXPECT_EQ(held().size(), 1);
    orderAndRead();
    expectReservations(2);
}

TEST_F(OrderScenarios, ReservationThatWasCancelledElsewhereIsMadeAgain)
{
    fillInAsGuest();
    loseResponses();
    orderAndRead();
    // Ends the test if there is nothing to cancel, as firstKey() needs a map that isn't empty.
    ASSERT_EQ(held().size(), 1);
    control("cancelReservation", {{"bn", held().firstKey()}});
    reconnect();
    orderAndRead();
    // This is the new reservation. held(true) in read() knows the cancelled number as well, so a
    // confirmation of it would raise the count to 2.
    EXPECT_EQ(confirmed.size(), 1) << whatWasRead();
    expectReservations(1);
}

TEST_F(OrderScenarios, ReservationThatWasCancelledElsewhereIsNotConfirmedAfterRestart)
{
    fillInAsGuest();
    loseResponses();
    orderAndRead();
    ASSERT_EQ(held().size(), 1);
    control("cancelReservation", {{"bn", held().firstKey()}});
    reconnect();
    restart();
    wait();
    EXPECT_TRUE(confirmed.isEmpty()) << whatWasRead();
    expectReservations(0);
}

// The reservation can't be read

TEST_F(OrderScenarios, ReservesOnceWhenReadingFailsAtSecondTap)
{
    fillInAsGuest();
    loseResponses();
    orderAndRead();
    reconnect();
    failReading(1);
    orderAndRead();
    expectReservations(1);
}

TEST_F(OrderScenarios, ReservesOnceWhenReadingFindsNothingAtSecondTap)
{
    fillInAsGuest();
    loseResponses();
    orderAndRead();
    reconnect();
    findNothingWhenReading(1);
    orderAndRead();
    expectReservations(1);
}

TEST_F(OrderScenarios, ShowsReservationWhenItCanBeReadAfterSecondRestart)
{
    fillInAsGuest();
    loseResponses();
    orderAndRead();
    reconnect();
    failReading();
    restart();
    wait();
    EXPECT_TRUE(confirmed.isEmpty());
    reconnect();
    restart();
    wait();
    EXPECT_EQ(confirmed.size(), 1);
    expectReservations(1);
}

TEST_F(OrderScenarios, OtherRoomWaitsWhileReservationCannotBeRead)
{
    fillInAsGuest();
    loseResponses();
    orderAndRead();
    reconnect();
    failReading();
    chooseOtherRoom();
    messages.clear();
    orderAndRead();
    EXPECT_EQ(timesRead(nothingWasSent), 1) << whatWasRead();
    EXPECT_EQ(held().size(), 1);
    expectReservations(1);
}

TEST_F(OrderScenarios, OtherRoomIsReservedAfterDayWithoutRecord)
{
    fillInAsGuest();
    loseResponses();
    orderAndRead();
    reconnect();
    findNothingWhenReading();
    restart();
    wait();
    // Moves the clock past a day instead of waiting. The restart after it lets the application
    // meet the old order at the new time.
    Calendar::setNow(Calendar::now().addSecs(25 * 3600));
    restart();
    wait();
    fillInAsGuest();
    orderAndRead();
    EXPECT_EQ(confirmed.size(), 1) << whatWasRead();
    expectReservations(2);
}

// Restarts

TEST_F(OrderScenarios, ReservationAppearsWhenConnectionReturnsAfterRestart)
{
    fillInAsGuest();
    loseResponses();
    orderAndRead();
    reconnect();
    restartOffline();
    wait();
    EXPECT_TRUE(confirmed.isEmpty());
    goOnline();
    read();
    expectReservations(1);
}

TEST_F(OrderScenarios, SameOrderAfterRestartWithoutAnswerReservesOnce)
{
    fillInAsGuest();
    loseResponses();
    orderAndRead();
    restart();
    fillInAsGuest();
    reconnect();
    orderAndRead();
    expectReservations(1);
}

TEST_F(OrderScenarios, ApplicationThatEndsWhileSendingShowsReservation)
{
    fillInAsGuest();
    injectFault({{"fault", "delay"}, {"amount", 60000}, {"calls", orders}});
    order();
    // Asks the servers and not the screen: the order has been carried out while its delayed answer
    // keeps the application sending, and that is the moment to end it.
    driver.waitUntil([] { return !held().isEmpty(); });
    reconnect();
    restart();
    read();
    expectReservations(1);
}

// Changes of user

TEST_F(OrderScenarios, GuestLearnsOfOwnReservationAsMember)
{
    // Gives the member the name of the traveller who later fills in the form as a guest, so that
    // both count as one person; the next test uses another name.
    control("changeAccount",
            {{"email", member}, {"profile", QVariantMap{{"first_name", "Ada"}, {"last_name", "Byron"}}}});
    fillInAsMember();
    loseResponses();
    orderAndRead();
    signOut();
    fillInAgain();
    reconnect();
    messages.clear();
    orderAndRead();
    // The guest is told where to look but gets no confirmation, as that belongs to the account.
    EXPECT_EQ(timesRead(signInToSee), 1) << whatWasRead();
    EXPECT_EQ(held().size(), 1) << whatWasRead();
    EXPECT_TRUE(confirmed.isEmpty());
    signIn(member);
    readList();
    expectReservations(1);
}

TEST_F(OrderScenarios, GuestReservesOtherRoomAfterOneMessage)
{
    fillInAsMember();
    loseResponses();
    orderAndRead();
    signOut();
    fillInAgain("Grace Hopper");
    reconnect();
    messages.clear();
    orderAndRead();
    EXPECT_EQ(messages.size(), 1) << whatWasRead();
    // The number of a member's reservation must not be shown to a guest with another name.
    EXPECT_EQ(timesRead(held().firstKey().toUtf8()), 0) << whatWasRead();
    EXPECT_EQ(held().size(), 1) << whatWasRead();
    orderAndRead();
    expectReservations(1, 1);
}

TEST_F(OrderScenarios, MemberWhoSignsOutDuringQuestionIsNotReservedTwice)
{
    fillInAsMember();
    loseResponses();
    orderAndRead();
    reconnect();
    injectFault({{"fault", "delay"}, {"amount", 5000}, {"calls", orders}, {"without", "hotel_id"}});
    // Long enough for the next question to be sent. Its answer is delayed by 5000, so the sign-out
    // after 100 comes in between.
    driver.wait(31);
    processEventsFor(100);
    signOut();
    read(0);
    EXPECT_TRUE(confirmed.isEmpty()) << "a guest sees a member's reservation";
    signIn(member);
    readList();
    expectReservations(1);
}

TEST_F(OrderScenarios, OtherAccountLearnsNothingAndReservesItsOwnRoom)
{
    fillInAsMember();
    loseResponses();
    orderAndRead();
    signOut();
    messages.clear();
    signIn(otherMember);
    reconnect();
    wait();
    EXPECT_TRUE(messages.isEmpty()) << whatWasRead();
    goToStepTwo();
    completeCard();
    orderAndRead();
    EXPECT_EQ(timesRead(earlierIsConfirmed), 0) << whatWasRead();
    expectReservations(1, 1);
}

TEST_F(OrderScenarios, MemberFindsReservationAfterOthersAndRestart)
{
    fillInAsMember();
    loseResponses();
    orderAndRead();
    signOut();
    reconnect();
    restart();
    wait();
    EXPECT_TRUE(confirmed.isEmpty()) << "a guest sees a member's reservation";
    signIn(member);
    readList();
    expectReservations(1);
}

TEST_F(OrderScenarios, MemberWhoSignsOutWithoutArrivedOrderReservesAsGuest)
{
    fillInAsMember();
    loseRequests();
    orderAndRead();
    signOut();
    fillInAgain();
    reconnect();
    messages.clear();
    orderAndRead();
    // Nothing of the member's order had arrived, so the guest's first tap reserves without a word
    // about it.
    EXPECT_TRUE(messages.isEmpty()) << whatWasRead();
    expectReservations(1);
    EXPECT_EQ(onlyHeld()["account"], "");
}

TEST_F(OrderScenarios, GuestWhoSignsInReservesOtherRoomWithSecondTap)
{
    fillInAsGuest();
    loseResponses();
    orderAndRead();
    signIn(member);
    driver.settle();
    chooseOtherRoom();
    reconnect();
    orderAndRead();
    EXPECT_EQ(timesRead(nothingElse), 1) << whatWasRead();
    orderAndRead();
    // Both count as the traveller's own, though the first was made as a guest before signing in.
    expectReservations(2);
}

TEST_F(OrderScenarios, ExpiredSessionReservesNothingUntilNextSignIn)
{
    fillInAsMember();
    refuse("session_expired");
    orderAndRead();
    EXPECT_TRUE(held().isEmpty());
    signIn(member);
    driver.settle();
    if (!driver.sees("Step 2 of 3"))
        goToStepTwo();
    orderAndRead();
    expectReservations(1);
}

// Without the form

class InstantOrderScenarios : public OrderScenarios
{
protected:
    // Uses ASSERT_NE, which leaves just this method, so the tests wrap the call in
    // ASSERT_NO_FATAL_FAILURE to stop as well.
    void openInstantReservation()
    {
        signIn(member);
        stay().setCheckin(Calendar::today().addDays(40));
        openRoomList();
        const auto room = std::ranges::find_if(stay().hotel()->rooms(), [](const auto &room) {
            return room->refundable && room->maxPersons >= stay().adultsCount();
        });
        ASSERT_NE(room, stay().hotel()->rooms().end());
        stay().setBookedCount(1, **room);
        driver.settle();
        driver.tap(button("Reserve now"));
        driver.waitFor("Instant reservation");
        driver.waitUntil([] { return !ApplicationServices::shared().isLoading(); });
        driver.settle();
    }

    // Set after the base has launched the application, as members are constructed after the base.
    const ExperimentVariant instant{"lumaro_book_instantly_v2_iphone", 1};
};

TEST_F(InstantOrderScenarios, SameRoomInFormAfterLostResponseReservesOnce)
{
    ASSERT_NO_FATAL_FAILURE(openInstantReservation());
    loseResponses();
    reserveInstantly();
    read();
    waitForForm();
    goToStepTwo();
    reconnect();
    messages.clear();
    orderAndRead();
    EXPECT_EQ(timesRead(changesAreMissing), 0) << whatWasRead();
    EXPECT_FALSE(isFormOpen());
    expectReservations(1);
}

TEST_F(InstantOrderScenarios, LostRequestIsReservedInForm)
{
    ASSERT_NO_FATAL_FAILURE(openInstantReservation());
    delayOrders();
    loseQuestions();
    reserveInstantly();
    read();
    waitForForm();
    goToStepTwo();
    reconnect();
    orderAndRead();
    // The instant order arrives only now, after the form's has reserved, and must not be carried
    // out as well.
    deliverOrders();
    expectReservations(1);
}
