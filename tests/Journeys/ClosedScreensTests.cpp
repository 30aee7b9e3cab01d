/*
 * Opens screens, lets something else happen to the app and checks which screens have closed, which
 * remain and what they show. The events are links, pushes, a return after an hour, a new day, and
 * sessions that end by sign-out or expiry. Several tests put the screen under another menu entry,
 * so that it is hidden when the event comes; they then examine its navigation stack or return to
 * the entry. Expiry is tested apart from sign-out: a screen may stay for the same user to sign in
 * again, but must close for another one.
 */
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/ReservationActions/ReviewEligibility.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Journeys/Guides/DownloadGuide.h"
#include "Journeys/Reserving/ReservingJourney.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Pictures/SavedPicture.h"
#include "Platform/Views/UIWindow.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/Navigation/Routes/LoyaltyRoutes.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Navigation/Routes/TravelRoutes.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "UI/Navigation/Routes/WishlistRoutes.h"
#include "UI/Navigation/SideMenuViewController.h"
#include "UI/Photos/RUIImagePickerController.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "servers/World/Guides/WorldGuide.h"

namespace {

// What links, pushes, quick actions, other screens and the end of a session do to screens that are open.
class ClosedScreensTests : public ReservingJourney
{
protected:
    void openLink(const QString &link)
    {
        resvana->open(link);
        driver.settle();
    }
    static QString linkTo(qint64 hotel, const QString &query)
    {
        return QString("resvana://hotel/%1?%2").arg(QString::number(hotel), query);
    }
    // As from the side menu, which leaves the other entries' screens open.
    void selectMenuEntry(size_t index)
    {
        // The cast throws if the root is not the side menu, and `at` throws for an index past its
        // entries, so a wrong setup ends the test here.
        auto &menu = dynamic_cast<SideMenuViewController &>(*resvana->window()->rootViewController());
        menu.selectViewController(menu.viewControllers().at(index));
        driver.settle();
    }
    // Signs in, opens the first reservation over the list and returns its number, by which tests
    // recognise the screen. The app must have been launched. The stack is remembered because it
    // can no longer be found through the visible screen once another menu entry is selected.
    QString openConfirmationInList(const QString &email)
    {
        signIn(email);
        driver.waitUntil([] { return !AggregateResvanaCloud::instance()->resvanas().empty(); });
        const auto reservation = AggregateResvanaCloud::instance()->resvanas().front();
        EXPECT_TRUE(RZUI::shared().openScreen("my-resvanas"));
        driver.settle();
        open(*RZUI::shared().visibleScreen(), ConfirmationRoute{reservation, ConfirmationRoute::Origin::List});
        driver.waitFor(reservation->resvana_id);
        reservations_ = navigationController(*RZUI::shared().visibleScreen());
        return reservation->resvana_id;
    }
    // Valid only after `openConfirmationInList()`, which sets the pointer. A size of 1 means that
    // only the root screen is left.
    UINavigationController &reservationsStack() const { return *reservations_; }

private:
    UINavigationController *reservations_ = nullptr; // of the entry in which the confirmation was opened
};

} // namespace

TEST_F(ClosedScreensTests, LinkedDatesReplaceThoseOfOpenDatePicker)
{
    launch();
    driver.tap(button(translatedStringForTag("ios_search_box_enter_dest_hotel_name")));
    driver.find(field()).type("Salzbu");
    driver.waitFor("Salzburg").tap();
    driver.waitFor("Tomorrow"); // the calendar opens by itself
    // The picker is still open for Salzburg, with no dates confirmed. The link brings its own
    // city, 48 days ahead for 2 nights, and these must win over what the picker holds.
    openLink(QString("resvana://searchresults?dest_id=%1&dest_type=city&%2")
                 .arg(QString::number(mostPopularPropertyIn("Lisbon").city->place().id), linkedDates(48, 2)));
    waitForResults();
    EXPECT_EQ(stay().checkin(), Calendar::today().addDays(48));
    EXPECT_EQ(stay().numberOfNights(), 2);
    EXPECT_EQ(HotelResults::instance().place()->string(), "Lisbon");
}

TEST_F(ClosedScreensTests, QuestionForDestinationOpensNoListWhenItIsClosed)
{
    launch();
    const ViewQuery list = field("Where are you going?");
    // Without a destination, Search asks for one by opening the list. The helper is used twice,
    // because the list is closed in two ways: by a long absence and by a link.
    const auto search = [&] {
        stay().setDestination(nullptr);
        driver.tap(button("Search"));
        driver.waitFor("Where are you going?");
        driver.settle();
    };
    search();
    application->setState(UIApplicationState::Background);
    // 3601 seconds are one more than an hour. The clock moves while the app is in the background,
    // so the absence is noticed on the return.
    Calendar::setNow(Calendar::now().addSecs(3601));
    keepStayInProgressClosed();
    application->setState(UIApplicationState::Active);
    driver.settle();
    EXPECT_FALSE(driver.sees(list));

    search();
    openLink(QString("resvana://searchresults?dest_id=%1&dest_type=city&%2")
                 .arg(QString::number(mostPopularPropertyIn("Lisbon").city->place().id), linkedDates(48, 2)));
    // Checked before the wait for results, so the list must go with the link and not only when the
    // results arrive.
    EXPECT_FALSE(driver.sees(list));
    waitForResults();
    EXPECT_EQ(HotelResults::instance().place()->string(), "Lisbon");
}

TEST_F(ClosedScreensTests, LinkReplacesSearchThatIsRefreshedAfterSignIn)
{
    launch();
    openRoomList();
    // Holds back the availability response by 500, so that the search repeated after the sign-in
    // is still unanswered when the link starts another one.
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "resvanas.getHotelAvailabilityMobile"}});
    signIn("member@example.com");
    openLink(QString("resvana://searchresults?dest_id=%1&dest_type=city&%2")
                 .arg(QString::number(mostPopularPropertyIn("Lisbon").city->place().id), linkedDates(48, 2)));
    // There may be no place while the results are being replaced, hence `orEmpty`.
    driver.waitUntil([] { return orEmpty(HotelResults::instance().place()).string() == "Lisbon"; });
    waitForResults();
    EXPECT_EQ(stay().destination()->string(), "Lisbon");
    // The place alone could be right while the offers are those of the earlier search, so the
    // results are also compared with the options of the current stay.
    EXPECT_TRUE(HotelResults::instance().areCompleteFor(*stay().searchOptions()));
}

TEST_F(ClosedScreensTests, PropertyPageLoadsOffersAgainWhenStayHasChanged)
{
    launch();
    openRoomList();
    // Keeps the hotel object itself, so that its offers can be examined after the stay has
    // changed.
    const std::shared_ptr<Hotel> forOneNight = stay().hotel();
    ASSERT_FALSE(forOneNight->rooms().empty());

    selectMenuEntry(1);
    // Changes the stay while the property's screens are hidden under the first entry. The old
    // offers must go at once, since their prices were for one night; -1 is the amount when there
    // is no price.
    stay().setNumberOfNights(3);
    EXPECT_TRUE(forOneNight->rooms().empty());
    EXPECT_EQ(minPriceAmount(*forOneNight), -1);

    selectMenuEntry(0);
    // Asks the stay for its hotel on each poll, because the reload may put another object in place
    // of the one held above.
    driver.waitUntil([] { return !stay().hotel()->rooms().empty(); });
    driver.settle();
    EXPECT_TRUE(driver.sees(heading(stay().hotel()->localizedName()))) << "the room list has closed";
    screenshot("property after the stay has changed");
    // Null when there are no offers, so it is checked before its amount is used.
    const Price *lowest = minPrice(*stay().hotel());
    ASSERT_TRUE(lowest);
    EXPECT_TRUE(driver.sees(formatPriceConverted(stay().hotel()->currencyCode, lowest->amount)));
    driver.tap(button("Select rooms"));
    driver.waitFor(button("Add a room"));
}

TEST_F(ClosedScreensTests, RoomListClosesAtMidnightForOffersOfNewDay)
{
    launch();
    openRoomList();
    setToday(Calendar::today().addDays(1));
    driver.wait(61); // the day is checked every minute
    driver.waitFor(button("Select rooms"));
    driver.waitUntil([] { return !stay().hotel()->rooms().empty(); });
    driver.settle();
    // The dates are written out, so this text depends on the date at which the tests' calendar
    // starts and has to change with it.
    EXPECT_TRUE(driver.sees("Price for 1 night (31 Dec – 01 Jan)"));
    EXPECT_TRUE(driver.sees(formatPriceConverted(stay().hotel()->currencyCode, minPriceAmount(*stay().hotel()))));
}

TEST_F(ClosedScreensTests, LinkWithOtherDatesClearsChosenRooms)
{
    launch();
    openRoomList();
    openFormWithOneRoom();
    // The link leads to the same property, so only the different dates, 7 nights from 26 days
    // ahead, can be the reason for dropping the chosen rooms.
    const qint64 hotel = stay().hotel()->hotel_id;
    openLink(linkTo(hotel, linkedDates(26, 7)));
    driver.waitFor(button("Select rooms"));
    EXPECT_EQ(totalNumberOfRooms(stay()), 0);
    EXPECT_FALSE(stay().priceBreakdown());
    EXPECT_EQ(stay().numberOfNights(), 7);
}

TEST_F(ClosedScreensTests, NewSessionClosesFormUnderAnotherMenuEntry)
{
    launch();
    openRoomList();
    driver.tap(button("Add a room"));
    selectMenuEntry(1);
    // Puts the form on the second entry's stack, while the room list stays open on the first. The
    // return after an hour has to clear both.
    ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), ReservationFormRoute{Resvana::currentResvana()}));
    waitForForm();
    returnAfterAnHour();
    EXPECT_EQ(stay().destination()->string(), "Salzburg");
    EXPECT_TRUE(driver.sees(button("Search"))) << "without the number of properties that were found before";
    // The return has led back to the search, so the second entry must be selected again to see
    // that its form has closed too.
    selectMenuEntry(1);
    EXPECT_FALSE(driver.sees(heading("Check your reservation")));
}

TEST_F(ClosedScreensTests, SignOutClosesConfirmationOnAnotherStack)
{
    launch();
    const QString number = openConfirmationInList("plain@example.com");
    selectMenuEntry(0);
    account().logout();
    driver.settle();
    EXPECT_EQ(reservationsStack().viewControllers().size(), 1U) << qPrintable(number);
}

TEST_F(ClosedScreensTests, SignOutClosesScreenBetweenSharedOnes)
{
    launch();
    signIn("plain@example.com");
    openRoomList();
    const UINavigationController &stack = *navigationController(*RZUI::shared().visibleScreen());
    // A copy of the screens from before the wishlists, which becomes the expected result. If the
    // stack is [A, B], it grows to [A, B, wishlists, property]; `shared` gets the property added
    // and has 3 screens against 4. After the sign-out the stack must equal `shared`: the wishlists
    // are taken out from the middle and the property above them stays.
    auto shared = stack.viewControllers();
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(MyWishlistsRoute{}));
    driver.settle();
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(HotelRoute{.hotel = stay().hotel()}));
    driver.settle();
    shared.push_back(stack.topViewController());
    ASSERT_EQ(stack.viewControllers().size(), shared.size() + 1);
    account().logout();
    driver.settle();
    EXPECT_EQ(stack.viewControllers(), shared);
}

TEST_F(ClosedScreensTests, SignOutDuringBackSwipeClosesConfirmation)
{
    launch();
    const QString number = openConfirmationInList("plain@example.com");
    driver.settle();
    // Starts at the left edge and drags the screen partly away. The sign-out then comes in the
    // middle of the gesture, when the stack is between two states.
    driver.touch({1, 300});
    driver.moveTo({150, 300});
    account().logout();
    // Goes back towards the edge slowly before lifting, so the swipe is abandoned. An abandoned
    // swipe would normally put the confirmation back, which must not happen after the sign-out.
    driver.moveTo({10, 300}, 0.5);
    driver.lift();
    driver.settle();
    EXPECT_FALSE(driver.sees(number));
}

TEST_F(ClosedScreensTests, NextSignInClosesScreensOfExpiredSession)
{
    launch();
    const QString number = openConfirmationInList("plain@example.com");
    account().invalidateAuthToken();
    driver.settle();
    // Hides the confirmation before the next user signs in, so it has to be closed on a stack that
    // is not on the screen.
    selectMenuEntry(0);
    signIn("member@example.com");
    driver.settle();
    EXPECT_EQ(reservationsStack().viewControllers().size(), 1U) << qPrintable(number);
}

TEST_F(ClosedScreensTests, VisibleReservationClosesForNextUserAfterExpiredSession)
{
    launch();
    const QString number = openConfirmationInList("plain@example.com");
    account().invalidateAuthToken();
    driver.settle();
    // Expiry alone closes nothing here: the number stays through the expiry and through a new
    // sign-in of the same user. Only the second expiry, followed by another user, removes it.
    EXPECT_TRUE(driver.sees(number)) << "The same user may sign in again";
    signIn("plain@example.com");
    driver.settle();
    EXPECT_TRUE(driver.sees(number));

    account().invalidateAuthToken();
    signIn("member@example.com");
    driver.settle();
    EXPECT_FALSE(driver.sees(number));
    EXPECT_EQ(reservationsStack().viewControllers().size(), 1U);
}

TEST_F(ClosedScreensTests, UnsentInputClosesForNextUserOnly)
{
    launch();
    const WorldProperty &property = mostPopularPropertyIn("Lisbon");
    openLink(linkTo(property.id, linkedDates(10, 2)));
    driver.waitFor(heading(property.name()));
    driver.settle();
    // Gives the picture screens below something to show; both are recognised by the name "Front".
    savePicture("Front");
    // Returns an opener rather than opening at once, because the property and the visible screen
    // are to be taken when the loop reaches the row.
    const auto post = [](HotelPostRoute::Kind kind) {
        return [kind](UIViewController &from) { return open(from, HotelPostRoute{stay().hotel(), kind}); };
    };
    const auto import = [](UIViewController &from) { return open(from, ImportResvanaRoute{.alwaysPushes = true}); };
    const auto introduction = [](UIViewController &from) { return open(from, LumaroIntroductionRoute{}); };
    // Presents the picker directly at its crop step, with no route involved.
    const auto crop = [](UIViewController &from) {
        const auto picker = std::make_shared<RUIImagePickerController>();
        picker->setCropStep(PictureCropShape::Circle);
        return presentScreen(from, [&] { return picker; });
    };
    // Pairs an opener with a view that proves its screen is open. The same view is looked for
    // after each sign-in.
    const struct
    {
        std::function<bool(UIViewController &from)> open;
        ViewQuery input;
    } screens[] = {{post(HotelPostRoute::Kind::Review), field("What other guests should know")},
                   {post(HotelPostRoute::Kind::CheckIn), field("How do you like it here?")},
                   {post(HotelPostRoute::Kind::Picture), "Front"},
                   {crop, "Front"},
                   {import, field("Reservation number")},
                   {introduction, button("Cancel")}};
    // A round has two halves. The session expires and the same user returns, so the input must
    // still be there; then it expires again and another user comes, so it must be gone. The next
    // round begins by signing in the first user again.
    for (const auto &[open, input] : screens) {
        signIn("plain@example.com");
        driver.settle();
        ASSERT_TRUE(open(*RZUI::shared().visibleScreen()));
        driver.waitFor(input);
        driver.settle();
        // Some of these screens have no text field, so typing is left out for them.
        if (driver.sees(field()))
            driver.findAll(field()).front().type("123");
        account().invalidateAuthToken();
        signIn("plain@example.com");
        driver.settle();
        EXPECT_TRUE(driver.sees(input)) << &open - &screens[0].open;
        account().invalidateAuthToken();
        signIn("member@example.com");
        driver.settle();
        EXPECT_FALSE(driver.sees(input));
    }
    // The other user is signed in now. The review screen must open empty, so the first user's
    // "123" was not kept as a draft for whoever comes next.
    ASSERT_TRUE(screens[0].open(*RZUI::shared().visibleScreen()));
    EXPECT_EQ(driver.waitFor(screens[0].input).value(), "");
}

TEST_F(ClosedScreensTests, AlertClosesForNextUserOnly)
{
    launch();
    signIn("plain@example.com");
    showMessage("Saved as Resvana 410158380.pdf");
    driver.settle();
    account().invalidateAuthToken();
    signIn("plain@example.com");
    driver.settle();
    EXPECT_TRUE(driver.sees("Saved as Resvana 410158380.pdf"));
    // After an expired session the alert waited for its user, but a sign-out closes it without
    // anyone signing in.
    account().logout();
    driver.settle();
    EXPECT_FALSE(driver.sees("Saved as Resvana 410158380.pdf"));
}

TEST_F(ClosedScreensTests, PushesAboutReservationsLeaveFormOpen)
{
    launch();
    signIn("plain@example.com");
    // Adds a reservation on the server with each call and returns the push that reports a change
    // to it, so two calls give pushes about different reservations.
    const auto changeReservation = [] {
        const QVariantMap made = control("addReservation", {{"email", "plain@example.com"}});
        // Wrapped in a QVariant to remain one nested element: the push's `args` become [[bn,
        // pincode]], from which `numberIn` takes the first item of the first item.
        const QVariant reservation(QVariantList{made["bn"], made["pincode"]});
        return QVariantMap{
            {"aps", QVariantMap{{"alert", QVariantMap{{"loc-key", "KEY"}, {"loc-args", QVariantList{"Hotel Sol"}}}}}},
            {"data", QVariantMap{{"action", "rsv-modification"}, {"args", QVariantList{reservation}}}}};
    };
    const auto numberIn = [](const QVariantMap &push) { return pushArguments(push)[0].toList()[0].toString(); };
    // Delivers a push in the given state and then brings the app to the foreground. With
    // `Background` this is like a push that was opened from outside, with `Active` like one that
    // arrives during use.
    const auto receive = [this](const QVariantMap &push, UIApplicationState state) {
        application->setState(state);
        PushNotificationAndFetchManager::sharedManager().executeHandlersForNotification(
            {.payload = push, .state = state});
        driver.wait(2);
        keepStayInProgressClosed();
        application->setState(UIApplicationState::Active);
        driver.settle();
    };
    const ViewQuery form = heading("Check your reservation");
    const QVariantMap first = changeReservation(), second = changeReservation();
    // First the plain case, with no form open: the push may open the confirmation, and Done
    // uncovers the list of reservations.
    receive(first, UIApplicationState::Background);
    driver.waitFor(numberIn(first));
    driver.tap(button("Done"));
    driver.settle();
    EXPECT_FALSE(driver.sees(button("Search"))) << "the list of reservations is below";
    RZUI::shared().openHomePage();
    driver.settle();

    openRoomList();
    openFormWithOneRoom();
    // The same push with a form open must not cover it, as the guest would lose sight of a booking
    // in progress.
    receive(first, UIApplicationState::Background);
    EXPECT_TRUE(driver.sees(form));
    // In the foreground the push only offers "View". The tap is the guest's own choice, so now the
    // confirmation may open above the form.
    receive(first, UIApplicationState::Active);
    driver.tap(button("View"));
    driver.waitFor(numberIn(first));
    screenshot("confirmation from push");
    // The second push must not replace the confirmation that is already open either. Done then has
    // to lead back to the form.
    receive(second, UIApplicationState::Background);
    EXPECT_TRUE(driver.sees(numberIn(first)));
    driver.tap(button("Done"));
    driver.settle();
    EXPECT_TRUE(driver.sees(form));
}

TEST_F(ClosedScreensTests, LinkAnswersQuestionOfClosedScreen)
{
    launch();
    signIn("plain@example.com");
    driver.waitUntil([] { return !AggregateResvanaCloud::instance()->resvanas().empty(); });
    const auto stays = AggregateResvanaCloud::instance()->resvanas();
    // The user must have at least one stay that can be reviewed, since the result of the search is
    // used directly.
    const auto past =
        *std::ranges::find_if(stays, [](const auto &each) { return resvanaEligibleForWritingReview(*each); });
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(ReviewComposeRoute{past->resvana_id, past->reviewInvitationID}));
    driver.settle();
    // Answers six questions in turn; settling after each tap lets the next one appear before it is
    // answered.
    for (int question = 0; question < 6; ++question) {
        driver.tap("Great");
        driver.settle();
    }
    // Unsent text makes Cancel ask before it closes the screen. The link then arrives with that
    // question open and must take it away.
    driver.find(field("What did you like?")).type("We loved the garden");
    driver.tap(button("Cancel"));
    driver.waitFor("Discard your review?");
    const WorldProperty &property = mostPopularPropertyIn("Lisbon");
    openLink(linkTo(property.id, linkedDates(10, 2)));
    driver.waitFor(heading(property.name()));
    EXPECT_FALSE(driver.sees("Discard your review?"));
}

TEST_F(ClosedScreensTests, SignOutClosesScreensOfPushes)
{
    // Kept for the whole test, because the recommendation is the last push in the loop.
    const ExperimentVariant recommendations(QString::fromStdString(tagForDevice("pb_attraction_weather_notification")),
                                            1);
    const QString member = "member@example.com";
    // Added before the launch, so the reservation is there at the first sign-in. All the pushes
    // below refer to it.
    const QString number =
        control("addReservation", {{"email", member}, {"values", QVariantMap{{"rating", 9}}}})["bn"].toString();
    launch();
    for (const auto &[action, screen] :
         std::initializer_list<std::pair<const char *, ViewQuery>>{{"open-confirmation", number},
                                                                   {"open-resvana-actions", heading("Your stay in")},
                                                                   {"cico-action", heading("Check-in")},
                                                                   {"rate-checkin", heading("Rate your check-in")},
                                                                   {"upload-photos", heading("Your photos")},
                                                                   {"helpful-vote", heading("Your review")},
                                                                   {"recommendation", "A good day to go out"}}) {
        signIn(member);
        // The sign-out at the end of the previous round has ended the session, so each round waits
        // until the reservation is stored again before the push refers to it.
        driver.waitUntil(
            [&] { return AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(number) != nullptr; });
        tapPush(control("notify", {{"email", member}, {"action", action}, {"bn", number}}));
        driver.waitFor(screen);
        driver.settle();
        account().logout();
        driver.settle();
        EXPECT_FALSE(driver.sees(screen)) << action;
    }
}

TEST_F(ClosedScreensTests, SignOutClosesMapsAndGuideOfStay)
{
    launch();
    const qint64 city = WorldGuide::cityIds().first();
    downloadGuide(driver, servers().world(), city);
    // Takes a function that builds the route, because the stay is looked up anew after each
    // sign-in. A failed ASSERT leaves only this lambda, and the test goes on with the next screen.
    const auto expectClosed = [&](const ViewQuery &screen, const auto &makeRoute) {
        signIn("member@example.com");
        const GuideStays &stays = *GuideStays::instance();
        // The stay in this city becomes known some time after the sign-in. Waiting for it also
        // makes sure that the optional read on the next line has a value.
        driver.waitUntil([&] { return stays.currentResvanaInfoForUFI(city).has_value(); });
        const QString number = stays.currentResvanaInfoForUFI(city)->resvanaID;
        const auto stay = AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(number);
        ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), makeRoute(stay)));
        driver.waitFor(screen);
        driver.settle();
        account().logout();
        driver.settle();
        EXPECT_FALSE(driver.sees(screen));
    };
    expectClosed(heading("Location"), [](const auto &stay) { return ReservedPropertyMapRoute{stay}; });
    expectClosed(heading("Location"), [](const auto &stay) { return DestinationMapRoute{stay}; });
    expectClosed(heading("Getting there"), [](const auto &stay) { return TransportInfoRoute{stay}; });
    // These two routes carry only the city. They must close all the same, since they were opened
    // while the user had a stay there.
    expectClosed("About the city", [=](const auto &) { return CityGuideRoute{city}; });
    expectClosed(heading("Need to know"), [=](const auto &) { return GuidePracticalsRoute{city}; });

    // Opened after the sign-out, with no user's stay behind it, so a sign-in must leave the guide
    // open.
    ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), CityGuideRoute{city}));
    driver.waitFor("About the city");
    signIn("plain@example.com");
    driver.settle();
    EXPECT_TRUE(driver.sees("About the city")) << "it belongs to no stay";
}
