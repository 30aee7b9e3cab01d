/*
 * Checks what becomes of an unfinished reservation when a conversation above it opens a property
 * page that works on the same stay. A test brings one screen of the reserving flow to the top,
 * opens a property through a message thread, perhaps changes the dates or the chosen room there,
 * and closes the conversation. Another property or other dates must close the screens below and
 * drop their room, while a short look at the same property must leave them usable. The fixture's
 * constructor leaves the member signed in on the room list, and its field shown remembers the
 * property there.
 */
#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Reserving/ReservingJourney.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/PropertyDetailRoutes.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"

// While a member reserves, a conversation above the open screen leads to the property of an earlier reservation.
class PropertyInConversationTests : public ReservingJourney
{
protected:
    // The members below are initialised before this body runs, so the messaging experiment is in
    // force when the app launches. The date has to be set before the room list opens, and shown
    // can be read after that, once the stay has a hotel.
    PropertyInConversationTests()
    {
        launch();
        signIn(member);
        stay().setCheckin(Calendar::today().addDays(40)); // for rooms with free cancellation
        openRoomList();
        shown = stay().hotel();
    }

    // Adds an earlier reservation for the member on the server, opens its thread by number and
    // follows the thread's button to the property. The enabled button at the end shows that its
    // rooms can be chosen. A failed assertion here leaves this helper but not the calling test.
    void openPropertyInConversation(qint64 id)
    {
        const QVariantMap made = control("addReservation", {{"email", member}, {"hotel_id", id}});
        ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), MessageThreadRoute{made["bn"].toString()}));
        driver.waitFor(button(servers().world().property(id)->name())).tap();
        driver.waitForEnabled(button("Select rooms"));
    }
    void openOtherPropertyInConversation() { openPropertyInConversation(mostPopularPropertyIn("Lisbon").id); }
    // Back leaves the property page and Close then leaves the thread. The pause lets the screens
    // below react to a changed stay before a test looks at them.
    void closeConversation()
    {
        driver.tap(button("Back"));
        driver.settle();
        driver.tap(button("Close"));
        driver.wait(1);
        driver.settle();
    }

    // Accepts either button, because the room list says Reserve instead of Add a room while the
    // experiment with the separate room selection is on.
    void returnToRoomList()
    {
        driver.waitForEnabled(button("Select rooms")).tap();
        driver.waitUntil([this] { return driver.sees(button("Add a room")) || driver.sees(button("Reserve")); });
        driver.wait(1);
    }
    void openStepTwo()
    {
        openFormWithOneRoom();
        goToStepTwo();
    }
    // Leaves the new card unfinished on purpose, so that the conversation opens above a screen
    // with input that has not been saved.
    void typeHalfOfNewCard()
    {
        openStepTwo();
        driver.tap(stay().creditCard->maskedNumberLastDigits());
        driver.waitFor("Use a new card").tap();
        driver.find(field("Card number")).type("4111");
    }
    // One that can be reserved instantly.
    static void chooseRoom()
    {
        const auto isSuitable = [](const auto &room) {
            return room->refundable && room->maxPersons >= stay().adultsCount();
        };
        const RZRoomBlocks &rooms = stay().hotel()->rooms();
        stay().setBookedCount(1, **std::ranges::find_if(rooms, isSuitable));
    }
    void openInstantReservation()
    {
        // Ends with this helper, so the experiment covers the tap that opens the screen but not
        // the steps that a test takes afterwards.
        const ExperimentVariant instant("lumaro_book_instantly_v2_iphone", 1);
        chooseRoom();
        driver.tap(button("Reserve now"));
        driver.waitFor("Instant reservation");
    }
    void openPanelAboveFirstStep()
    {
        openFormWithOneRoom();
        scrollTo("Bed preference").tap();
    }
    void openPanelAboveInstantReservation()
    {
        openInstantReservation();
        scrollTo(button("What is the security code?")).tap();
    }
    // Goes back to the property page first, so that the room list opens anew under the experiment.
    void openListThatAddsRoom()
    {
        const ExperimentVariant modalSelection("room_list_new_room_selection_iphone", 1);
        driver.swipeBack();
        returnToRoomList();
        driver.tap(button("Reserve"));
        waitForForm();
        driver.tap(button("Add another room"));
        driver.waitFor(button("Add room"));
    }
    void reserve()
    {
        typeMissingSecurityCode();
        confirm();
        // The reservation must be for the property below the conversation, not for the one that
        // was looked at in it.
        EXPECT_EQ(waitForOnlyReservation(member)["hotel_id"], shown->hotel_id);
    }

    const ExperimentVariant messaging{"pb_enable_p2g_iphone", 1};
    const QString member = "member@example.com";
    std::shared_ptr<Hotel> shown; // below the conversation
};

TEST_F(PropertyInConversationTests, OtherPropertyClosesScreensAboveFirstPage)
{
    // The room list is open at this point. Swiping back reaches the property page, from which
    // these routes are opened.
    const auto openFromPage = [this](const auto &route) {
        driver.swipeBack();
        driver.settle();
        open(*RZUI::shared().visibleScreen(), route);
    };
    // An entry starts on the room list and leaves one particular screen on top. The loop returns
    // to the room list after each round, so the next entry finds the same start.
    const struct
    {
        const char *name;
        std::function<void()> open;
    } screens[] = {
        {"room list", [this] { driver.tap(button("Add a room")); }},
        {"room", [this] { driver.tap(stay().hotel()->rooms().front()->nameWithoutPolicies); }},
        {"map", [&] { openFromPage(HotelMapRoute{shown, stay().searchOptions()}); }},
        {"facilities", [&] { openFromPage(HotelFacilitiesRoute{shown, Resvana::currentResvana()}); }},
        {"first step", [this] { openFormWithOneRoom(); }},
        {"second step", [this] { openStepTwo(); }},
        {"new card", [this] { typeHalfOfNewCard(); }},
        {"another room", [this] { openListThatAddsRoom(); }},
        {"instant reservation", [this] { openInstantReservation(); }},
        {"panel above the first step", [this] { openPanelAboveFirstStep(); }},
        {"panel above the instant reservation", [this] { openPanelAboveInstantReservation(); }},
        {"calendar above the page",
         [this] {
             driver.swipeBack();
             driver.settle();
             scrollToEnd();
             driver.tap("Check-in date");
         }},
        {"captcha",
         [this] {
             openStepTwo();
             typeMissingSecurityCode();
             control("refuseReservation", {{"reason", "captcha"}});
             confirm();
             driver.waitFor(field("Digits"));
         }},
    };
    for (const auto &[name, open] : screens) {
        SCOPED_TRACE(name);
        // Calls the function from the table, which hides the fixture's open() inside this loop.
        open();
        driver.settle();
        openOtherPropertyInConversation();
        closeConversation();
        if (driver.sees("Dismiss popup"))
            driver.press(Qt::Key_Escape);
        // Stops the test on failure, because the next round relies on this page. The hotels are
        // compared by value, since the stay may hold a newly loaded object for the same property.
        ASSERT_TRUE(driver.sees(heading(shown->name)));
        EXPECT_EQ(*stay().hotel(), *shown);
        EXPECT_EQ(totalNumberOfRooms(stay()), 0);
        returnToRoomList();
    }
    // After all rounds the flow must still work from beginning to end for the first property.
    openStepTwo();
    reserve();
}

TEST_F(PropertyInConversationTests, EarlierOrderAppearsOnceAboveOtherProperty)
{
    openStepTwo();
    typeMissingSecurityCode();
    injectFault({{"fault", "truncate"}, {"calls", "resvanas.processResvana"}});
    confirm();
    dismissAlert("We don't know whether your reservation arrived");
    openOtherPropertyInConversation();
    // Answers come through again only once the other property is open, so the app learns of its
    // earlier order while the stay belongs to a different hotel.
    servers().faults().clear();
    driver.wait(30);
    EXPECT_EQ(waitForOnlyReservation(member)["hotel_id"], shown->hotel_id);
    driver.settle();
    closeConversation();
    EXPECT_TRUE(driver.sees(heading(shown->name)));
    // A long pause after closing gives a second confirmation time to appear. The order has been
    // reported already, so none may come.
    driver.wait(30);
    EXPECT_FALSE(driver.sees(heading("Reservation confirmation")));
}

TEST_F(PropertyInConversationTests, LookAtMapWhileRoomsLoadKeepsChosenRoom)
{
    driver.tap(button("Add a room"));
    // The delay keeps new offers from arriving while the map is opened and closed. Leaving the
    // page in that state must not cost the room chosen below.
    injectFault({{"fault", "delay"}, {"amount", 60000}, {"calls", "resvanas.getBlockAvailability"}});
    openPropertyInConversation(shown->hotel_id);
    driver.tap(shown->address);
    driver.settle();
    driver.swipeBack();
    driver.settle();
    closeConversation();
    EXPECT_EQ(totalNumberOfRooms(stay()), 1);
    openForm();
}

TEST_F(PropertyInConversationTests, OtherDatesCloseScreensThatReserve)
{
    const struct
    {
        const char *name;
        std::function<void()> open;
        // Says whether a room is chosen for the new dates before the conversation closes. The
        // screens below must close in both cases, as they were opened for the old dates.
        bool choosesRoom;
    } screens[] = {
        {"first step", [this] { openFormWithOneRoom(); }, false},
        {"first step, with a new room", [this] { openFormWithOneRoom(); }, true},
        {"second step", [this] { openStepTwo(); }, true},
        {"instant reservation", [this] { openInstantReservation(); }, true},
        {"panel above the first step", [this] { openPanelAboveFirstStep(); }, true},
        {"panel above the instant reservation", [this] { openPanelAboveInstantReservation(); }, false},
    };
    for (const auto &[name, open, choosesRoom] : screens) {
        SCOPED_TRACE(name);
        open();
        openPropertyInConversation(shown->hotel_id);
        // Moves on from the dates of the round before. The constructor sets check-in 40 days
        // ahead, so the first round picks days 41 to 43, the second 42 to 44, and so on.
        const QDate checkin = stay().checkin().addDays(1), checkout = checkin.addDays(2);
        pickDates(checkin, checkout);
        driver.waitUntil([] { return !stay().hotel()->rooms().empty(); });
        if (choosesRoom)
            chooseRoom();
        closeConversation();
        if (!driver.sees(heading(shown->name))) { // below a panel, the screen stays until its button is tapped
            driver.press(Qt::Key_Escape);
            driver.settle();
            // The first step has Continue and the instant reservation has Reserve now. Tapping it
            // must close the outdated screen instead of going on with it.
            driver.tap(button(driver.sees(button("Continue")) ? "Continue" : "Reserve now"));
            driver.settle();
        }
        ASSERT_TRUE(driver.sees(heading(shown->name)));
        EXPECT_EQ(stay().checkin(), checkin);
        EXPECT_EQ(stay().checkout(), checkout);
        returnToRoomList();
    }
}

// The counterpart to the tests above: with the same property and dates the chosen room stays, and
// the reservation can be completed from there.
TEST_F(PropertyInConversationTests, ShortLookAtSamePropertyKeepsChosenRoom)
{
    driver.tap(button("Add a room"));
    openPropertyInConversation(shown->hotel_id);
    closeConversation();
    EXPECT_EQ(totalNumberOfRooms(stay()), 1);
    openForm();
    goToStepTwo();
    reserve();
}

TEST_F(PropertyInConversationTests, ReservedRoomIsNotReservedAgainAboveItsConfirmation)
{
    const auto reserveRoom = [this] {
        openStepTwo();
        // Must be 1 in the second run too. A room left over from the first reservation would make
        // it 2, and the server would then show a reservation with two rooms.
        EXPECT_EQ(totalNumberOfRooms(stay()), 1);
        typeMissingSecurityCode();
        confirm();
        driver.waitFor(heading("Reservation confirmation"));
        driver.settle();
    };
    reserveRoom();
    openPropertyInConversation(shown->hotel_id);
    returnToRoomList();
    reserveRoom();
    const QVariantList made = reservationsOnServer(member);
    EXPECT_EQ(made.size(), 2);
    for (const QVariant &each : made)
        EXPECT_EQ(each.toMap()["rooms"].toList().size(), 1);
    // Closes the second confirmation, then the conversation, then the first confirmation that has
    // stayed below it.
    for (const char *close : {"Done", "Close", "Done"}) {
        driver.tap(button(close));
        driver.settle();
    }
    EXPECT_TRUE(driver.sees("Find a place to stay"));
}
