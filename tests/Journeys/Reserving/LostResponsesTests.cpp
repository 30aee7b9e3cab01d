#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Journeys/Reserving/ReservingJourney.h"

// The order arrives, but its responses don't.
class LostResponsesTests : public ReservingJourney
{
protected:
    LostResponsesTests() { launch(); }

    void loseOrder(const QString &fault = "truncate",
                   const char *message = "We don't know whether your reservation arrived")
    {
        const QString method = "resvanas.processResvana";
        injectFault({{"fault", fault}, {"amount", 500}, {"calls", method}});
        // Ends with the question that follows the order and its two repeats.
        injectFault({{"fault", "delay"}, {"amount", 0}, {"calls", method}, {"times", 4}});
        confirm();
        dismissAlert(message);
        driver.waitUntil([] { return servers().faults().list().size() == 1; });
        processEventsFor(100); // until the application notices
    }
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
        typeVisaCard();
    }
    void loseGuestsOrder(const QString &email = "ada@example.com")
    {
        fillInGuestsForm(email);
        loseOrder();
    }
    void nameFriendAsGuest()
    {
        scrollTo(field("Guest's full name")).tap();
        driver.press(Qt::Key_A, Qt::ControlModifier);
        typeAndReturn("Grace Hopper");
        goToStepTwo();
    }

    static QString numberOnServer()
    {
        const QVariantMap reservations = control("listReservations");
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
    EXPECT_FALSE(driver.sees(heading("Reservation confirmation")));
}

TEST_F(LostResponsesTests, StayAppearsAfterRestart)
{
    loseGuestsOrder();
    reconnect();
    restart();
    waitForOnlyReservation();
    EXPECT_TRUE(driver.sees("Find a place to stay"));
}

TEST_F(LostResponsesTests, StayAppearsAsItWasMovedOnWebSite)
{
    loseGuestsOrder();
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
    loseOrder("status", "Connection lost");
    reconnect();
    confirm();
    waitForOnlyReservation();
}

TEST_F(LostResponsesTests, FormForFriendStaysOpenWhenOwnStayAppears)
{
    loseGuestsOrder();
    driver.swipeBack();
    nameFriendAsGuest();
    reconnectAndWaitForReservation();
    EXPECT_TRUE(driver.sees("Step 2 of 3"));
}

TEST_F(LostResponsesTests, GuestWhoSignsInAndTriesAgainReservesOnce)
{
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
    const QVariantList made = reservationsOnServer() + reservationsOnServer(member);
    ASSERT_EQ(made.size(), 1);
    const auto isInList = [pin = made.first().toMap()["pincode"].toString()] {
        return std::ranges::count(AggregateResvanaCloud::instance()->resvanas(), pin,
                                  [](const auto &each) { return each->resvana_pincode; })
            == 1;
    };
    bool isRefreshed = false;
    AggregateResvanaCloud::instance()->refreshResvanas([&](const auto &, const Error &) { isRefreshed = true; });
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
    stay().setBookedCount(1, *stay().hotel()->rooms().back());
    driver.settle();
    openForm();
    goToStepTwo();
    typeVisaCard();
    reconnect();
    confirm();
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
    reconnectAndWaitForReservation(member);

    fillInForm();
    nameFriendAsGuest();
    typeMissingSecurityCode();
    confirm();
    driver.waitFor(heading("Reservation confirmation"));
    QStringList guests;
    for (const QVariant &reservation : reservationsOnServer(member))
        guests << reservation.toMap()["rooms"].toList().value(0).toMap()["guest_name"].toString();
    EXPECT_EQ(guests.size(), 2);
    EXPECT_EQ(guests.count("Grace Hopper"), 1) << qPrintable(guests.join(u','));
}
