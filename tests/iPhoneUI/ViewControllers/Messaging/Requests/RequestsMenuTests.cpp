/*
 * Drives the menu of special requests from a tapped row, through one or two steps of choices, to a
 * request stored on the test server. The fixture's Conversation acts as the menu's delegate: it
 * queues created requests on the thread, counts the outcomes and keeps questions for the test to
 * answer. A test first calls openMenu or openMenuFor, then refreshOptions, because the menu has no
 * rows to offer until the options are loaded. Later refreshes bring back what the server recorded,
 * which the tests compare with what was chosen.
 */
#include "Core/Messaging/Threads/MessagingUnderTest.h"
#include "Core/Messaging/Threads/PropertyWithFacility.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/P2GSpecialRequestsController.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Pickers/P2GRequestHorizontalPickerViewController.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reservations/Reservations.h"

namespace {

// The menu below a conversation about two rooms, at a property whose parking spaces must be reserved.
class RequestsMenuTests : public MessagingUnderTest, protected ScreensUnderTest
{
protected:
    // Sends each request, and remembers what it was asked.
    struct Conversation : Object, P2GSpecialRequestsControllerDelegate
    {
        // Counts the request before queueing it, so created runs ahead of sent and failed until
        // the outcome is known. Tests wait for the counts to meet. The callback holds a plain
        // pointer to this object, which the fixture keeps alive.
        void specialRequestsControllerCreatedSpecialRequest(const std::shared_ptr<P2GLocalSpecialRequest> &request,
                                                            const QString &room) override
        {
            ++created;
            thread->queueSpecialRequestForSending(request, room,
                                                  [this](const Error &error) { ++(error ? failed : sent); });
        }
        // Stores the continuation instead of calling it, so a test can look at the menu while the
        // question is open and then confirm by calling repeat.
        void specialRequestsControllerSpecialRequestAlreadySubmitted(const P2GSubmittedRequestInfo &,
                                                                     const QString &title,
                                                                     const std::function<void()> &proceed) override
        {
            question = title;
            repeat = proceed;
        }
        void specialRequestsControllerDidChooseRequestWithoutReservationNeeded(const QString &title) override
        {
            question = title;
        }

        std::shared_ptr<P2GMessageThreadViewModel> thread;
        int created = 0, sent = 0, failed = 0;
        QString question;
        std::function<void()> repeat;
    };

    void openMenu(int rooms = 2, int parking = WorldFacility::parking)
    {
        openMenuFor(propertyWithFacility(servers().world(), parking), rooms);
    }
    // The order matters: the reservation must exist before its thread is opened, and the thread
    // must be set before the menu is built, because the delegate sends through it. The options
    // aren't loaded yet when this returns.
    void openMenuFor(qint64 property, int rooms = 1)
    {
        number = control("addReservation",
                         {{"email", "three@example.com"},
                          {"hotel_id", property},
                          {"values", QVariantMap{{"rooms", rooms}}}})["bn"]
                     .toString();
        conversation->thread = openThread();
        requests = conversation->thread->requestsViewModel();
        menu = std::make_shared<P2GSpecialRequestsController>(conversation->thread, conversation.get());
        const auto &screens = menu->specialRequestsNavigationController();
        driver.open(screens);
        // A strip 260 high, from y 407 to 667, as the menu would sit below a conversation.
        screens->view()->setFrame({0, 407, 375, 260});
        driver.settle();
    }
    void refreshOptions()
    {
        // An empty optional means that the refresh is still running, which a plain Error couldn't
        // tell from success. The error itself isn't checked, so tests can also use this for a
        // refresh that is meant to fail.
        std::optional<Error> ended;
        requests->refreshReservationRequestsInfo([&](const Error &error) { ended = error; });
        driver.waitUntil([&] { return ended.has_value(); });
        driver.settle();
    }
    void tapRow(const char *name) { driver.tap({QAccessible::ListItem, name}); }
    // Takes the second option.
    void choose(const char *buttonName)
    {
        // One increase moves from the preselected first option to the second. When several sliders
        // or buttons are found, such as those of two steps, the last one is used.
        driver.findAll(QAccessible::Slider).back().increase();
        driver.findAll(button(buttonName)).back().tap();
        driver.settle();
    }
    // Returns an empty map if nothing was submitted, so a comparison fails instead of reading from
    // an empty list. The options must have been loaded before.
    QVariantMap lastRequest() const
    {
        const auto &submitted = requests->reservationRequestsInfo()->submittedRequestInfos;
        if (submitted.empty())
            return {};
        const P2GSubmittedRequestInfo &last = submitted.back();
        return {{"type", last.type},
                {"parameters", last.parameters},
                {"rooms", QStringList(last.roomReservationIdentifiers.begin(), last.roomReservationIdentifiers.end())}};
    }

    // The menu gets a plain pointer to the conversation. Members are destroyed in reverse order,
    // so the fixture lets go of the menu first.
    std::shared_ptr<Conversation> conversation = std::make_shared<Conversation>();
    std::shared_ptr<P2GMessageThreadRequestsViewModel> requests;
    std::shared_ptr<P2GSpecialRequestsController> menu;
};

} // namespace

TEST_F(RequestsMenuTests, EachKindOfRequestReachesTheProperty)
{
    openMenu();
    EXPECT_TRUE(driver.sees("Requests aren't available"));
    refreshOptions();
    driver.saveScreenshot("Requests, menu");
    // A room's identifier is the reservation number with the room's digit appended: 123 would give
    // 1232 for the second room, the one that choose takes.
    const QStringList secondRoom{number + '2'};
    const WorldProperty &property = *propertyOf(*Reservations(servers().world()).find(number), servers().world());
    // Since choose moves one step on, a window that starts at 15 must lead to a request for "16".
    const int usualHour = firstHourOf(checkinWindow(property)); // is preselected
    // Requests with two steps ask for the room first and so name it. Those with one step apply to
    // the whole reservation, and their list of rooms is empty.
    const struct
    {
        const char *row, *type;
        int steps;
        QVariantMap parameters;
        QStringList rooms;
    } kinds[] = {
        {"Beds", "bed_preference", 2, {{"configuration_id", "two_single_beds"}}, secondRoom},
        {"Extra Bed", "extra_bed", 2, {{"option_id", "extra_bed_child"}}, secondRoom},
        {"Parking", "parking_place", 1, {{"quantity", 2}}, {}},
        {"Check-in Time", "checkin_time", 1, {{"checkin", QString::number(usualHour + 1)}}, {}},
        {"Check-out Time", "checkout_time", 1, {{"checkout", "9"}}, {}},
    };
    for (const auto &kind : kinds) {
        SCOPED_TRACE(kind.row);
        tapRow(kind.row);
        EXPECT_FALSE(menu->isRootViewControllerVisible());
        driver.saveScreenshot(QString("Requests, %1").arg(kind.row));
        // Here the first choice is the room and the second is the option, each being the second
        // one offered.
        if (kind.steps == 2) {
            choose("Continue");
            driver.saveScreenshot(QString("Requests, %1, step 2").arg(kind.row));
        }
        choose("Send");
        EXPECT_TRUE(menu->isRootViewControllerVisible());
        const int sent = conversation->created;
        // Every request so far must have been sent. One that failed would leave sent behind
        // created, and the wait would not be met.
        driver.waitUntil([&] { return conversation->sent == sent; });
        // Both checks below read what the server returned, not what the menu remembers of the
        // choice.
        refreshOptions();
        const QVariantMap expected{{"type", kind.type}, {"parameters", kind.parameters}, {"rooms", kind.rooms}};
        EXPECT_EQ(lastRequest(), expected);
        EXPECT_TRUE(driver.sees({QAccessible::ListItem, QString(kind.row) + ", Sent"}));
    }
    EXPECT_EQ(conversation->created, 5);
    driver.saveScreenshot("Requests, menu after requests");
}

TEST_F(RequestsMenuTests, AsksBeforeRepeatingARequest)
{
    openMenu(3);
    control("cancelReservation", {{"bn", number}, {"rooms", 1}});
    refreshOptions();
    tapRow("Check-in Time");
    EXPECT_TRUE(driver.sees({QAccessible::Slider, "When would you like to check in?"}));
    choose("Send");
    driver.waitUntil([this] { return conversation->sent == 1; });
    refreshOptions();
    tapRow("Check-in Time");
    // Calling an empty std::function throws, so the test stops here if no question was asked.
    ASSERT_TRUE(conversation->repeat);
    // A check-in time belongs to no particular room, so the question carries no title of its own.
    EXPECT_EQ(conversation->question, "");
    EXPECT_TRUE(menu->isRootViewControllerVisible());
    // Confirming opens the flow but sends nothing, so going back leaves the count of requests as
    // it was.
    conversation->repeat();
    driver.settle();
    EXPECT_FALSE(menu->isRootViewControllerVisible());
    driver.tap(button("Back"));
    driver.settle();
    EXPECT_TRUE(menu->isRootViewControllerVisible());

    // The flow asks about the room that was chosen, and goes on only if the guest confirms.
    tapRow("Extra Bed");
    choose("Continue");
    choose("Send");
    driver.waitUntil([this] { return conversation->sent == 2; });
    refreshOptions();
    tapRow("Extra Bed");
    choose("Continue");
    // The question can't come when the row is tapped, because the room is known only after
    // Continue. Until it is answered, the flow stays at the choice of room.
    EXPECT_EQ(conversation->question, "You've asked for this already: 2. Studio - Sent");
    EXPECT_TRUE(driver.sees("Which room needs an extra bed?"));
    conversation->repeat();
    driver.settle();
    EXPECT_TRUE(driver.sees("Who is the extra bed for?"));
    driver.findAll(button("Back")).back().tap();
    driver.settle();
    EXPECT_TRUE(driver.sees("Which room needs an extra bed?"));
    // One check-in time and one extra bed. The two repeats were confirmed but not sent.
    EXPECT_EQ(conversation->created, 2);
}

TEST_F(RequestsMenuTests, EarlierBedCanStillBeWithdrawnAfterLaterOne)
{
    // With one room there is no choice of room, so the flow for an extra bed has a single step.
    openMenu(1);
    refreshOptions();
    // Sends from the open step and returns the identifier of the newest request. The refresh has
    // to come first, as the identifier is read from the loaded list.
    const auto sendExtraBed = [this] {
        choose("Send");
        driver.waitUntil([this] { return conversation->sent == conversation->created; });
        refreshOptions();
        return requests->reservationRequestsInfo()->submittedRequestInfos.back().identifier;
    };
    tapRow("Extra Bed");
    // The request is sent while the arguments are evaluated, so it exists by the time it is
    // answered.
    control("answerRequest", {{"bn", number}, {"request_id", sendExtraBed()}, {"status", "approved_charge"}});
    // Gives the second request a later time than the first, so which one is newer doesn't depend
    // on how fast the test runs.
    Calendar::setNow(Calendar::now().addSecs(60));
    refreshOptions();
    tapRow("Extra Bed");
    conversation->repeat();
    driver.settle();
    const qint64 later = sendExtraBed();
    const auto withdrawAndTapRow = [this](qint64 request) {
        EXPECT_FALSE(errorOf([&](auto done) { requests->cancelRequestWithIdentifier(request, done); }));
        refreshOptions();
        // Without this, the text of an earlier question could pass for a new one.
        conversation->question.clear();
        tapRow("Extra Bed");
    };
    // With the later request gone, the earlier one counts again, and the question shows its
    // status.
    withdrawAndTapRow(later);
    EXPECT_EQ(conversation->question, "You've asked for this already: 1. Studio - Confirmed, at a charge");
    EXPECT_TRUE(menu->isRootViewControllerVisible());

    // Now neither request stands in the way, so the row opens the flow without asking.
    withdrawAndTapRow(requests->reservationRequestsInfo()->submittedRequestInfos.front().identifier);
    EXPECT_EQ(conversation->question, "");
    EXPECT_FALSE(menu->isRootViewControllerVisible());
}

TEST_F(RequestsMenuTests, DeclinedRequestCanBeMadeAgainAlthoughItsResponsesWereLost)
{
    openMenu();
    refreshOptions();
    // The request reaches the server but its response is cut off, so the app counts a failure for
    // something that was in fact recorded.
    injectFault({{"fault", "truncate"}, {"calls", "mobile.sendRequest"}});
    // Keeps the options from loading as well until the faults are cleared.
    injectFault({{"fault", "drop"}, {"calls", "mobile.getRequestOptions"}});
    tapRow("Parking");
    choose("Send");
    driver.waitUntil([this] { return conversation->failed == 1; });
    servers().faults().clear();
    refreshOptions();
    // This is the request that was reported as failed; it turns up in the list after the refresh.
    control("answerRequest",
            {{"bn", number},
             {"request_id", requests->reservationRequestsInfo()->submittedRequestInfos[0].identifier},
             {"status", "declined_by_hotel"}});
    tapRow("Parking");
    conversation->repeat();
    driver.settle();
    choose("Send");
    // One and not two, because the first attempt was counted in failed.
    driver.waitUntil([this] { return conversation->sent == 1; });
    refreshOptions();
    // The declined request stays in the list beside the new one.
    EXPECT_EQ(requests->reservationRequestsInfo()->submittedRequestInfos.size(), 2u);
}

TEST_F(RequestsMenuTests, RepeatedTapsMakeOneRequest)
{
    openMenu();
    refreshOptions();
    tapRow("Extra Bed");
    // The button is looked up once and triggered twice with no settling in between, as a quick
    // double tap would do.
    const auto proceed = driver.find(button("Continue"));
    proceed.view<UIControl>().sendActions(TouchUpInside);
    proceed.view<UIControl>().sendActions(TouchUpInside);
    driver.settle();
    // The second tap must not carry over to the next step and send the request there.
    EXPECT_EQ(conversation->created, 0);
    const auto send = driver.findAll(button("Send")).back();
    send.view<UIControl>().sendActions(TouchUpInside);
    send.view<UIControl>().sendActions(TouchUpInside);
    driver.settle();
    EXPECT_EQ(conversation->created, 1);
    // Lets the request finish before the test ends.
    driver.waitUntil([this] { return conversation->sent == 1; });
}

TEST_F(RequestsMenuTests, FailedRefreshShowsErrorButLeavesTheFlow)
{
    openMenu(1);
    refreshOptions();
    tapRow("Beds");
    EXPECT_TRUE(driver.sees("Which beds would you like?"));
    EXPECT_FALSE(driver.sees("Step 2"));
    // Fails one call, so the refresh after it succeeds again without clearing the faults.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.getRequestOptions"}, {"times", 1}});
    refreshOptions();
    // The error must not take away a choice that the guest is in the middle of. It appears once
    // they return to the menu.
    EXPECT_TRUE(driver.sees("Which beds would you like?"));
    driver.tap(button("Back"));
    driver.settle();
    EXPECT_TRUE(driver.sees("Requests aren't available"));
    driver.saveScreenshot("Requests, error");
    refreshOptions();
    EXPECT_TRUE(driver.sees({QAccessible::ListItem, "Beds"}));
}

TEST_F(RequestsMenuTests, OffersOnlyWhatIsStillPossible)
{
    openMenu();
    // The clock moves after the reservation is made, so the same stay goes from upcoming to under
    // way.
    Calendar::setNow(Calendar::now().addDays(15)); // during the stay
    refreshOptions();
    EXPECT_TRUE(driver.sees({QAccessible::ListItem, "Check-out Time"}));
    EXPECT_FALSE(driver.sees({QAccessible::ListItem, "Check-in Time"}));
}

TEST_F(RequestsMenuTests, BedInDormitoryHasNoBedRequests)
{
    World &world = servers().world();
    const auto &properties = world.city(world.atlas().cities().front()).properties();
    const auto hostel = std::ranges::find(properties, PropertyKind::Hostel, &WorldProperty::kind);
    // The iterator is dereferenced below, which needs a hostel to have been found.
    ASSERT_NE(hostel, properties.end());
    openMenuFor(hostel->id);
    refreshOptions();
    // Shows that the options did load, so the missing rows below aren't due to an empty menu.
    EXPECT_TRUE(driver.sees({QAccessible::ListItem, "Check-in Time"}));
    EXPECT_FALSE(driver.sees({QAccessible::ListItem, "Beds"}));
    EXPECT_FALSE(driver.sees({QAccessible::ListItem, "Extra Bed"}));
}

TEST_F(RequestsMenuTests, ParkingWithoutReservationIsOnlyAnnounced)
{
    openMenu(1, WorldFacility::freeParking);
    refreshOptions();
    tapRow("Parking");
    // The delegate is told of this without a continuation, so there is nothing to confirm and no
    // step opens.
    EXPECT_EQ(conversation->question, "You can park here without reserving a space.");
    EXPECT_TRUE(menu->isRootViewControllerVisible());
}

TEST_F(RequestsMenuTests, ChoicesSideBySideShareTheWidth)
{
    // Two choices of 180 with 5 between them fill the same 365 as a single one. Four of 157.5 come
    // to 630 even without gaps, more than fits, so they can't all be in view at once.
    const std::pair<QStringList, double> rows[] = {
        {{"One"}, 365}, {{"One", "Two"}, 180}, {{"One", "Two", "Three", "Four"}, 157.5}};
    for (const auto &[options, width] : rows) {
        const auto picker = std::make_shared<P2GRequestHorizontalPickerViewController>("How many?", "", options);
        int picked = -1;
        picker->setPickHandler([&](int index) { picked = index; });
        driver.open(picker);
        EXPECT_NEAR(driver.find(button("One")).frame().width(), width, 0.5);
        // Tapping the last choice checks the index as well: of four choices it must report 3.
        // Starting from -1 shows a handler that wasn't called.
        driver.tap(button(options.last()));
        EXPECT_EQ(picked, options.size() - 1);
    }
}
