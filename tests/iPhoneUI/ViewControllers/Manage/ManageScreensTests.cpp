/*
 * Takes a reservation stored on the device and on a test server through the screens that manage
 * it: new dates, guest names, cancellation, special requests, messages and member perks. A test
 * makes the reservation, opens the screen, then taps its way through while it alters the server's
 * copy or injects network faults. Results are checked in three places that have to agree: the
 * screen, the server and the stored copy. Two themes recur: a change goes through only at the
 * price or fee that was shown, and a lost reply is not reported as a plain failure.
 */
#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Managing/MessagingEntryPoints.h"
#include "Core/Managing/StoredReservation.h"
#include "Core/Support/ApplicationDouble.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Manage/Freebies/RZSpecialRequestsForAirportViewController.h"
#include "iPhoneUI/ViewControllers/Manage/RZManageResvanaViewController.h"
#include "iPhoneUI/ViewControllers/Manage/Requests/RZSpecialRequestSelectionViewController.h"

namespace {

// The buttons above and below a table are items of its list.
ViewQuery row(const QString &name)
{
    return {QAccessible::ListItem, name};
}

class ManageScreensTests : public StoredReservation, public ScreensUnderTest
{
protected:
    // Opens the screen and waits for the reservation's options.
    void openManageScreen(const QVariantMap &values = {})
    {
        reserve(values);
        showManageScreen();
        // This button depends on the options from the server, so seeing it means that they have
        // loaded. Tests in which loading fails or is delayed call showManageScreen() themselves.
        driver.waitFor(row(translatedStringForTag("pb_ios_change_dates_cancel_button")));
    }
    // May be called again in one test to get a fresh screen and stack for the same reservation.
    // With the empty root beneath, the depth is 2 while the screen is open and 1 once it has
    // closed.
    void showManageScreen()
    {
        const auto screen = std::make_shared<RZManageResvanaViewController>(stored());
        screen->didChangeResvana = [this] { ++changes; };
        const auto stack = std::make_shared<ResvanaNavigationController>(std::make_shared<UIViewController>());
        stack->pushViewController(screen, false);
        // Held weakly, so the fixture doesn't keep the stack alive after the window has let it go.
        navigation = stack;
        driver.open(stack);
    }
    // Needs a stack that is still alive; the lock gives null otherwise.
    size_t depth() const { return navigation.lock()->viewControllers().size(); }
    // Wheels count from 0 in the order in which they are found. They are looked up anew at each
    // step, since a step may rebuild them.
    void turnWheel(int wheel, int steps)
    {
        for (int step = 0; step < steps; ++step)
            driver.findAll(QAccessible::Slider).at(size_t(wheel)).increase();
        driver.settle();
    }
    // Wheel 1 holds the day of the month, so the new day has to exist in the same month. Ends with
    // the request for a price, not with the change itself.
    void askForLaterCheckin(int days)
    {
        driver.tap(row("Change dates"));
        driver.tap("Check-in");
        turnWheel(1, days);
        driver.tap(button("Done"));
        driver.tap(row("Check availability"));
    }
    // So that a later day is in the same month.
    static QDate tenthInTwoMonths()
    {
        // From 25 March this gives 25 May, then adds 10 - 25 = -15 days, which is 10 May.
        const QDate later = Calendar::today().addMonths(2);
        return later.addDays(10 - later.day());
    }
    // The old and the new price of a change that is to be confirmed.
    QStringList pricesToConfirm()
    {
        // Relies on the order on the screen: the present price comes first, the new one second.
        QStringList prices;
        for (const Control &price : driver.findAll("Price, "))
            prices << price.name();
        return prices;
    }
    // Builds the same text as the label on the screen, from the stored reservation, so the two can
    // be compared directly.
    QString storedPrice() const
    {
        return "Price, " + formatPriceConverted(stored()->hotel->currencyCode, totalPrice(*stored()));
    }
    // Doesn't wait for the alert to slide away; callers settle before they tap something beneath
    // it.
    void dismissAlert(const char *title)
    {
        driver.waitFor(title);
        driver.tap(button("OK"));
    }

    static constexpr int hotelWithRestaurant = 6936;
    std::weak_ptr<UINavigationController> navigation;
    // Counts the reports from every screen opened in the test, so a refused or lost change must
    // leave it as it was.
    int changes = 0;
};

} // namespace

TEST_F(ManageScreensTests, LoadingDoesNotBlockTheNextScreen)
{
    // Replaces the application with a double whose sheet can be read. It has to be plugged in
    // before the screen opens.
    const auto application = std::make_shared<ApplicationDouble>();
    ApplicationServices::plugIn(application);
    reserve();
    // The options are held up before the screen opens, so they are still on their way when the
    // next screen comes to the front. That screen must not be covered by a sheet.
    injectFault({{"fault", "delay"}, {"amount", 2000}, {"calls", "mobile.getHotelReservationChangeInfo"}});
    showManageScreen();
    driver.tap("Ask the property");
    driver.wait(1);
    driver.settle();
    EXPECT_EQ(application->sheet, "");
}

TEST_F(ManageScreensTests, MovesTheStayAndShowsItsNewPrice)
{
    const QDate checkin = tenthInTwoMonths();
    openManageScreen({{"checkin", checkin}, {"nights", 3}});
    Driver::saveScreenshot("manage");
    driver.tap(row("Change dates"));
    driver.tap("Check-in");
    turnWheel(1, 2);
    Driver::saveScreenshot("manage-dates-picker");
    driver.tap(button("Done"));
    // Raised after the reservation was made, so the new price differs from the stored one and the
    // two can be told apart.
    control("raisePrices", {{"hotel_id", onServer()["hotel_id"]}});
    driver.tap(row("Check availability"));
    driver.waitFor("After the change");
    driver.settle();
    Driver::saveScreenshot("manage-dates-confirm");
    // Asking for a price must not move the stay yet.
    EXPECT_EQ(onServer()["checkin"].toDate(), checkin);
    const QStringList prices = pricesToConfirm();
    ASSERT_EQ(prices.size(), 2);
    EXPECT_EQ(prices[0], storedPrice());
    EXPECT_NE(prices[0], prices[1]);

    changeOnServer({{"refuses_changes", true}});
    driver.tap(row("Make these changes"));
    dismissAlert("That didn't go through");
    changeOnServer({{"refuses_changes", false}});
    // The same screen has to allow a second try after a refusal, without a new check of
    // availability.
    driver.tap(row("Make these changes"));
    driver.waitFor("Your dates have been changed");
    const QDate moved = onServer()["checkin"].toDate();
    EXPECT_GT(moved, checkin);
    EXPECT_EQ(onServer()["nights"], 3);

    driver.settle();
    driver.tap(row("Back to reservation"));
    // The stored copy catches up with the server on its own time, hence the wait before its price
    // is compared.
    driver.waitUntil([&] { return stored()->checkin == moved; });
    EXPECT_TRUE(driver.sees(dateStyleDayOfMonth(moved)));
    EXPECT_EQ(prices[1], storedPrice());

    askForLaterCheckin(1);
    driver.waitFor("After the change");
    // The price that was new a moment ago is now the old one. value(0) gives an empty string if no
    // price is found, so the check fails without reading past the end.
    EXPECT_EQ(pricesToConfirm().value(0), prices[1]);
}

TEST_F(ManageScreensTests, OpenFormFollowsLanguage)
{
    openManageScreen();
    driver.tap(row("Change dates"));
    // The language changes while the form is open, so its texts have to be replaced in place. The
    // expected strings are looked up after this and are German too.
    speak("de");
    driver.settle();
    EXPECT_TRUE(driver.sees(heading(translatedStringForTag("pb_ios_change_dates_button"))));
    for (const TranslationTag text :
         {"change_dates_subtitle"_tag, "pb_ios_change_dates_check_in"_tag, "pb_ios_check_availability"_tag})
        EXPECT_TRUE(driver.sees(translatedStringForTag(text))) << qPrintable(text.text());
}

TEST_F(ManageScreensTests, LostDateChangeIsNotShownAsDone)
{
    openManageScreen({{"checkin", tenthInTwoMonths()}, {"nights", 3}});
    askForLaterCheckin(2);
    driver.waitFor("After the change");
    driver.settle();
    // The request is dropped, so the screen must neither report success nor count a change, and
    // the button has to be ready for another try.
    injectFault({{"fault", "drop"}, {"calls", "mobile.changeHotelReservation"}});
    driver.tap(row("Make these changes"));
    driver.waitFor(button("OK"));
    driver.settle();
    driver.tap(button("OK"));
    EXPECT_FALSE(driver.sees("Your dates have been changed"));
    EXPECT_EQ(changes, 0);
    EXPECT_TRUE(driver.find(row("Make these changes")).isEnabled());
}

TEST_F(ManageScreensTests, ChangesDatesOnlyAtThePriceThatWasShown)
{
    const QDate checkin = tenthInTwoMonths();
    openManageScreen({{"checkin", checkin}, {"nights", 3}});
    askForLaterCheckin(2);
    driver.waitFor("After the change");
    driver.settle();
    // Raised after the guest has seen a price. The change must be turned down and the old check-in
    // kept on the server.
    control("raisePrices", {{"hotel_id", onServer()["hotel_id"]}});
    driver.tap(row("Make these changes"));
    dismissAlert("The price for these dates has changed");
    EXPECT_EQ(onServer()["checkin"].toDate(), checkin);

    driver.settle();
    // A new check fetches the raised price; having seen that, the guest can go through with it.
    driver.tap(row("Check availability"));
    driver.waitFor("After the change");
    driver.settle();
    driver.tap(row("Make these changes"));
    driver.waitFor("Your dates have been changed");
}

TEST_F(ManageScreensTests, SaysWhenTheDatesAreSoldOut)
{
    openManageScreen();
    // Sold out after the options have loaded, so that the form itself can still be opened.
    control("sellOut", {{"hotel_id", onServer()["hotel_id"]}});
    askForLaterCheckin(1);
    dismissAlert("Not available");
    EXPECT_FALSE(driver.sees("After the change"));
}

TEST_F(ManageScreensTests, ChangesTheGuestOfOneRoom)
{
    openManageScreen({{"rooms", 2}});
    // A fixed answer, so that the two prices are known: 100 and 120 appear below as €100 and €120.
    respondWith("mobile.canModifyRoomReservation",
                R"({"can_modify": 1, "old_price": 100, "new_price": 120, "currencycode": "EUR"})");
    changeOnServer({{"refuses_changes", true}});
    QStringList announced;
    // Declared after the list it fills, so it is destroyed first and can't write to a list that is
    // gone.
    const Subscription listens =
        NotificationCenter::observe(UIAccessibilityAnnouncementNotification,
                                    [&](const Notification &note) { announced << note.info["text"].toString(); });
    // The last of the buttons belongs to the second room, which the server counts as room 1.
    driver.findAll("Change guest details").back().tap();
    // Nothing has been altered yet, so there is nothing to continue with.
    EXPECT_FALSE(driver.find(row("Continue")).isEnabled());
    driver.tap("Robin Vale");
    // Added at the end of the name, "Robin Vale" becomes "Robin Vales"; the line break ends the
    // typing.
    driver.type("s\n");
    driver.settle();
    Driver::saveScreenshot("manage-guests");
    driver.tap(row("Continue"));
    driver.waitFor(row("Make these changes")).tap();
    dismissAlert("That didn't go through");
    EXPECT_EQ(changes, 0);
    EXPECT_EQ(pricesToConfirm(), QStringList({"Price, €100", "Price, €120"}));
    changeOnServer({{"refuses_changes", false}});
    driver.tap(row("Make these changes"));
    driver.waitUntil([&] { return changes == 1; });
    driver.waitFor("Robin Vales");
    // A single announcement: the refused attempt must not have told screen readers that something
    // was saved.
    EXPECT_EQ(announced, QStringList{"Changes saved"});
    EXPECT_EQ(roomOnServer(1)["guest_name"], "Robin Vales");
    EXPECT_FALSE(roomOnServer(0).contains("guest_name"));
}

TEST_F(ManageScreensTests, ChangesGuestsOnlyAtThePriceThatWasShown)
{
    // A negative price per guest makes a smaller party dearer. Going from 3 guests to 2 adds 10 at
    // first, and 25 once the server's value has changed, so the price rises between the question
    // and the answer.
    reserve({{"price_of_guest", -10}});
    setGuestsOnServer(3);
    showManageScreen();
    driver.waitFor(row(translatedStringForTag("pb_ios_change_dates_cancel_button")));
    driver.tap("Change guest details");
    driver.find("Number of guests").decrease();
    // Used for both tries: the second one has to fetch the price again before the change can be
    // confirmed.
    const auto proceed = [&] {
        driver.tap(row("Continue"));
        driver.waitFor("After the change");
        driver.settle();
    };
    proceed();
    changeOnServer({{"price_of_guest", -25}});
    driver.tap(row("Make these changes"));
    dismissAlert("The price for this change has gone up");
    // The refused change must leave the third guest in place.
    EXPECT_EQ(roomOnServer(0)["guests"], 3);

    driver.settle();
    proceed();
    driver.tap(row("Make these changes"));
    driver.waitUntil([&] { return changes == 1; });
    EXPECT_EQ(roomOnServer(0)["guests"], 2);
}

TEST_F(ManageScreensTests, CancelsOnlyAtTheFeeThatWasShown)
{
    for (const int rooms : {1, 2}) {
        SCOPED_TRACE(rooms);
        openManageScreen({{"rooms", rooms}});
        const auto cancel = row("Cancel the whole reservation");
        driver.tap(row("Cancel reservation"));
        driver.waitForEnabled(cancel);
        // With more than one room, a further step stands between the first tap and the final one.
        // The fee has to change after that step, when the last button is ready.
        if (rooms > 1) {
            driver.tap(cancel);
            driver.settle();
            driver.waitForEnabled(cancel);
        }
        // The free period ends while the screen is open.
        changeOnServer({{"checkin", Calendar::today().addDays(1)}});
        driver.tap(cancel);
        dismissAlert("The cancellation fee has gone up");
        // The guest agreed to a free cancellation, so the room must still be booked. The new fee
        // is now on the screen, and the next tap agrees to that.
        EXPECT_FALSE(roomOnServer(0).contains("cancelled"));
        EXPECT_TRUE(driver.sees(", €")) << "the new fee";
        Driver::saveScreenshot(QString("manage-cancel-fee-rose-%1").arg(rooms));
        driver.settle();
        driver.waitForEnabled(cancel).tap();
        driver.waitFor("Your reservation is cancelled");
    }
}

TEST_F(ManageScreensTests, CancelsARoomAtTheConfirmedFeeAndThenTheRest)
{
    openManageScreen({{"rooms", 3}});
    driver.tap("Cancel room");
    Driver::saveScreenshot("manage-cancel-room");
    driver.waitForEnabled(row("Cancel room")).tap();
    // The free period ends while the question is open.
    changeOnServer({{"checkin", Calendar::today().addDays(1)}});
    // Coming to the foreground makes the screen load the fee again while the question is still
    // open.
    NotificationCenter::post(UIApplicationWillEnterForegroundNotification);
    // The fee is now known to the application, yet the open question was asked without it. A yes
    // must therefore be turned down.
    driver.waitUntil([this] { return manager->resvana()->roomReservations.front()->cancellationFee > 0; });
    driver.tap(button("Yes, cancel this room"));
    dismissAlert("The cancellation fee has gone up");
    EXPECT_FALSE(roomOnServer(0).contains("cancelled"));
    driver.settle();

    driver.waitForEnabled(row("Cancel room")).tap();
    driver.tap(button("Yes, cancel this room"));
    driver.waitFor("The room is cancelled");
    EXPECT_TRUE(driver.sees("Cancellation fee, €"));
    EXPECT_TRUE(roomOnServer(0).contains("cancelled"));
    // The second room shows that the request named one room and not the whole reservation.
    EXPECT_FALSE(roomOnServer(1).contains("cancelled"));
    driver.tap(button("Done"));
    driver.waitFor("Cancelled on");

    driver.tap(row("Cancel reservation"));
    Driver::saveScreenshot("manage-cancel");
    driver.waitForEnabled(row("Cancel the whole reservation")).tap();
    const double nights = onServer()["nights"].toInt();
    // The fee is one night of the two rooms that are left, and the cancelled one is not charged
    // again. With prices of 300 and 330 for 3 nights, it is 630 / 3 = 210.
    const double fees = (roomOnServer(1)["price"].toDouble() + roomOnServer(2)["price"].toDouble()) / nights;
    EXPECT_EQ(driver.find("Total, ").name(), "Total, " + formatPriceConverted(stored()->hotel->currencyCode, fees));
    Driver::saveScreenshot("manage-cancel-confirm");
    driver.waitForEnabled(row("Cancel the whole reservation")).tap();
    driver.waitFor("Your reservation is cancelled");
    driver.settle();
    driver.tap(button("Done"));
    EXPECT_EQ(depth(), 1);
    // One change for the single room and one for the rest; the attempt that was turned down
    // doesn't count.
    EXPECT_EQ(changes, 2);
    driver.waitUntil([&] { return stored()->cancelled; });
}

TEST_F(ManageScreensTests, ScreenReadersSayWhichRoomWillBeCancelled)
{
    openManageScreen({{"rooms", 2}});
    changeRoomOnServer(0, {{"guest_name", "Ada Byron"}});
    AggregateResvanaCloud::instance()->refreshResvana(*stored());
    driver.waitFor("Ada Byron");
    // Several rooms have buttons with the same words, so the hint has to add the room's name and
    // its guest, both on the list and on the next screen.
    const QString room = stored()->roomReservations.front()->name + ", Ada Byron";
    EXPECT_EQ(driver.find(row("Cancel room")).view().accessibilityHint(), room);
    driver.tap(row("Cancel room"));
    EXPECT_EQ(driver.waitFor("Cancellation fee").view().accessibilityHint(), room);
}

TEST_F(ManageScreensTests, ClosesQuestionAboutRoomWhenItsFeeCannotBeLoaded)
{
    openManageScreen({{"rooms", 2}});
    driver.tap("Cancel room");
    driver.waitForEnabled(row("Cancel room")).tap();
    // Set after the question has opened, so that only the reload fails. Without a known fee the
    // question can't stay open.
    injectFault({{"fault", "drop"}, {"calls", "mobile.getHotelReservationChangeInfo"}});
    NotificationCenter::post(UIApplicationWillEnterForegroundNotification);
    dismissAlert("Couldn't load");
    driver.settle();
    EXPECT_FALSE(driver.sees(button("Yes, cancel this room")));
    EXPECT_TRUE(driver.sees("Cancel room"));
    // The root and the manage screen are left, so the step for this room has closed as well.
    EXPECT_EQ(depth(), 2);
}

TEST_F(ManageScreensTests, CancelsOnlyWithTheLatestFee)
{
    openManageScreen();
    const auto cancel = row("Cancel the whole reservation");
    driver.tap(row("Cancel reservation"));
    EXPECT_TRUE(driver.sees("Free"));

    // The free period ends while the application is in the background.
    changeOnServer({{"checkin", Calendar::today().addDays(1)}});
    // The delay keeps the reload running long enough to see that the button is blocked meanwhile.
    injectFault({{"fault", "delay"}, {"amount", 300}, {"calls", "mobile.getHotelReservationChangeInfo"}});
    NotificationCenter::post(UIApplicationWillEnterForegroundNotification);
    // Read straight after the notification, without a wait, because the button becomes available
    // again when the fee arrives.
    EXPECT_FALSE(driver.find(cancel).isEnabled());
    driver.waitForEnabled(cancel);
    EXPECT_FALSE(driver.sees("Free"));
    EXPECT_TRUE(driver.sees("Cancellation fee, €"));
    Driver::saveScreenshot("manage-cancel-fee");
    driver.tap(cancel);
    driver.waitFor("Your reservation is cancelled");
    // The closing message has to state the fee that was agreed to, not the earlier offer.
    EXPECT_TRUE(driver.sees("Cancellation fee, €"));
    driver.settle();
    Driver::saveScreenshot("manage-cancelled-fee");
}

TEST_F(ManageScreensTests, CancellationWithLostResponsesIsShownAsDone)
{
    openManageScreen();
    // A truncated reply differs from a dropped call: the server has carried out the cancellation,
    // but the answer is unreadable. The screen has to find out what happened and show it as done.
    injectFault({{"fault", "truncate"}, {"calls", "mobile.cancelResvana"}});
    driver.tap(row("Cancel reservation"));
    driver.waitForEnabled(row("Cancel the whole reservation")).tap();
    driver.waitFor("Your reservation is cancelled");
    EXPECT_EQ(changes, 1);
    driver.settle();
    driver.press(Qt::Key_Escape);
    driver.settle();
    // Escape closes the result and the manage screen with it, since there is nothing left to
    // manage.
    EXPECT_EQ(depth(), 1);
}

TEST_F(ManageScreensTests, LostRequestForARoomIsNotCalledUnsent)
{
    openManageScreen();
    driver.waitFor("Special requests").tap();
    driver.tap("Bed preference");
    driver.tap("Two single beds");
    // The server stores the request although its reply is cut short, so the alert may say "not
    // confirmed" but not that it failed.
    injectFault({{"fault", "truncate"}, {"calls", "mobile.specialChangeRequest2"}});
    driver.tap(row("Send request"));
    dismissAlert("Request not confirmed");
    servers().faults().clear();
    driver.tap(row("Send request"));
    driver.waitFor("We've passed your request");
    // Sending the same request again must not leave a second copy with the property.
    EXPECT_EQ(onServer()["requests"].toList().size(), 1);
    EXPECT_EQ(lastRequestOnServer()["bed"], "twin");
}

TEST_F(ManageScreensTests, RequestCanBeMadeAgainAfterThePropertyRemovedIt)
{
    hotelID = hotelWithRestaurant;
    openManageScreen();
    driver.waitFor("Special requests").tap();
    // Sends the same request twice, with its removal by the property in between. The caller passes
    // the taps that choose it, starting from the list of requests. If the application took the
    // first request as still standing, the second would not be sent and the list would stay empty.
    const auto requestTwice = [this](const auto &choose) {
        const auto request = [&] {
            choose();
            driver.tap(row("Send request"));
        };
        injectFault({{"fault", "truncate"}, {"calls", "mobile.specialChangeRequest2"}});
        request();
        dismissAlert("Request not confirmed");
        EXPECT_EQ(onServer()["requests"].toList().size(), 1);
        servers().faults().clear();
        // Empties the list as the property would, so that the 1 expected below can only come from
        // the second request.
        changeOnServer({{"requests", QVariantList()}});
        driver.settle();
        driver.swipeBack();
        request();
        driver.waitFor("We've passed your request");
        EXPECT_EQ(onServer()["requests"].toList().size(), 1);
    };
    requestTwice([this] {
        driver.tap("Meals");
        driver.tap("Breakfast");
    });
    driver.settle();
    driver.tap(row("OK"));
    driver.settle();
    // Clears what the meal request left behind; otherwise the first count for the next kind would
    // be 2.
    changeOnServer({{"requests", QVariantList()}});
    requestTwice([this] {
        driver.tap("Check-in and check-out");
        driver.tap("Check-in, ");
        turnWheel(0, 1);
        driver.tap(button("Done"));
    });
}

TEST_F(ManageScreensTests, LostRequestsToThePropertyAreNotCalledUnsent)
{
    openManageScreen();
    driver.waitFor("Special requests").tap();
    // The star covers the calls of both forms below, whatever follows this beginning of the name.
    injectFault({{"fault", "truncate"}, {"calls", "mobile.specialChangeRequest*"}});
    driver.tap("Check-in and check-out");
    driver.tap("Check-in, ");
    turnWheel(0, 1);
    driver.tap(button("Done"));
    driver.tap(row("Send request"));
    dismissAlert("Request not confirmed");
    driver.settle();
    // The first swipe leaves the form, the second the list of requests.
    driver.swipeBack();
    driver.swipeBack();

    driver.tap("Ask the property");
    driver.type("A quiet room, please");
    driver.tap(row("Send request"));
    driver.tap(button("Send"));
    dismissAlert("Request not confirmed");
}

TEST_F(ManageScreensTests, LostCancellationIsNotShownAsDone)
{
    openManageScreen();
    injectFault({{"fault", "drop"}, {"calls", "mobile.cancelResvana"}});
    driver.tap(row("Cancel reservation"));
    driver.waitForEnabled(row("Cancel the whole reservation")).tap();
    dismissAlert("Cancellation not confirmed");
    // The dropped call has changed nothing, so no change may be reported. Once the network works,
    // the same button has to do the job.
    EXPECT_EQ(changes, 0);

    servers().faults().clear();
    driver.waitForEnabled(row("Cancel the whole reservation")).tap();
    driver.waitFor("Your reservation is cancelled");
}

TEST_F(ManageScreensTests, RefusedCancellationDoesNotStartAgainWhenScreenReappears)
{
    openManageScreen();
    driver.tap(row("Cancel reservation"));
    // The fault strikes once, so a second cancellation sent by mistake would succeed and show up
    // on the server.
    injectFault({{"fault", "fault"}, {"amount", 1000}, {"calls", "mobile.cancelResvana"}, {"times", 1}});
    driver.waitForEnabled(row("Cancel the whole reservation")).tap();
    // The fault leaves the list when it is used up, which shows that the cancellation has reached
    // the server and been refused.
    driver.waitUntil([] { return servers().faults().list().isEmpty(); });
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "mobile.getHotelReservationChangeInfo"}});
    const auto stack = navigation.lock();
    // Covering and uncovering the screen makes it appear a second time, while the reload of the
    // fee is still held up.
    stack->presentViewController(std::make_shared<UIViewController>(), true);
    driver.settle();
    stack->dismissViewController(true);
    driver.waitFor(button("OK")).tap();
    driver.waitForEnabled(row("Cancel the whole reservation"));
    // Gives a repeated cancellation some time to arrive, and expects that none does.
    EXPECT_FALSE(waitFor([this] { return roomOnServer(0).contains("cancelled"); }, 300));
}

TEST_F(ManageScreensTests, LeavesAReservationCancelledElsewhere)
{
    openManageScreen();
    driver.tap(row("Change dates"));
    // Cancelled on the server while the dates form is in front. The manage screen has to notice
    // when the guest swipes back to it.
    control("cancelReservation", {{"bn", number}});
    driver.swipeBack();
    dismissAlert("Reservation cancelled");
    driver.waitUntil([&] { return depth() == 1 && stored()->cancelled; });
}

TEST_F(ManageScreensTests, ClosesWhenRefreshShowsCancellation)
{
    openManageScreen();
    control("cancelReservation", {{"bn", number}});
    // Here the news comes with a refresh while the screen is in front, without a tap by the guest.
    AggregateResvanaCloud::instance()->refreshResvana(*stored());
    dismissAlert("Reservation cancelled");
    driver.waitUntil([&] { return depth() == 1; });
}

TEST_F(ManageScreensTests, StoresCancellationThatWasFoundWithTheFee)
{
    openManageScreen();
    // Waits for the refresh that the screen has started.
    bool isRefreshed = false;
    // If that refresh were still running, it could bring the cancellation itself, and the test
    // would no longer show that the answer with the fee is enough to update the stored copy.
    AggregateResvanaCloud::instance()->refreshResvana(*stored(),
                                                      [&](const auto &, const Error &) { isRefreshed = true; });
    driver.waitUntil([&] { return isRefreshed; });
    control("cancelReservation", {{"bn", number}});
    driver.tap(row("Cancel reservation"));
    driver.waitFor("Your reservation is cancelled");
    driver.waitUntil([&] { return stored()->cancelled; });
}

TEST_F(ManageScreensTests, UpdatesPricesThatTellRoomsApart)
{
    openManageScreen({{"rooms", 2}});
    // The second room's price is awaited because both are written before the refresh. Calling this
    // twice proves that the prices on the screen are replaced and not just filled in once.
    const auto expectPrices = [this](int first, int second) {
        changeRoomOnServer(0, {{"price", first}});
        changeRoomOnServer(1, {{"price", second}});
        AggregateResvanaCloud::instance()->refreshResvana(*stored());
        driver.waitUntil([&] { return stored()->roomReservations.back()->price == second; });
        driver.settle();
        for (const int price : {first, second})
            EXPECT_TRUE(driver.sees(" · " + formatPriceConverted(stored()->hotel->currencyCode, price))) << price;
    };
    expectPrices(201, 202);
    expectPrices(301, 302);
}

TEST_F(ManageScreensTests, LoadsOptionsWhenConnectionReturns)
{
    reserve();
    // The screen is opened without openManageScreen(), which would wait for options that can't
    // arrive.
    injectFault({{"fault", "drop"}, {"calls", "mobile.getHotelReservationChangeInfo"}});
    showManageScreen();
    dismissAlert("Couldn't load");
    servers().faults().clear();
    // The notice that the connection is back must start the load by itself, as nothing is tapped
    // here.
    NotificationCenter::post(kConnectionStatusNotification);
    driver.waitFor(row("Cancel reservation"));
}

TEST_F(ManageScreensTests, RequestsAChildBedAndAnEarlierCheckIn)
{
    openManageScreen();
    driver.waitFor("Special requests").tap();
    Driver::saveScreenshot("manage-requests");
    driver.tap("Extra bed");
    driver.tap("For an adult");
    // Replaces the choice of an adult; the age is asked for a child.
    driver.tap("For a child");
    // The wheel starts at 0, so seven steps give the age 7 that the server receives.
    turnWheel(0, 7);
    driver.tap(button("Done"));
    Driver::saveScreenshot("manage-extra-bed");
    driver.tap(row("Request extra bed"));
    driver.waitFor("We've passed your request");
    EXPECT_EQ(lastRequestOnServer()["extrabed_age"], "7");
    driver.settle();
    driver.tap(row("OK"));

    // Created before the form opens, so that the form offers whole hours.
    const ExperimentVariant hourly("rhpb_ios_cico_screen_hourly_basis", 1);
    driver.tap("Check-in and check-out");
    driver.tap("Check-in, No change");
    // Step 0 is "No change" and step n covers the hour that ends at n:00. Eleven steps give 10:00
    // - 11:00, and the request carries the end of it, 11.
    turnWheel(0, 11);
    driver.tap(button("Done"));
    EXPECT_TRUE(driver.sees("10:00 - 11:00"));
    driver.tap(row("Send request"));
    driver.waitFor("We've passed your request");
    EXPECT_EQ(lastRequestOnServer()["hour_in"], "11");
    // The check-out was not touched, so it has to be left out of the request.
    EXPECT_FALSE(lastRequestOnServer().contains("hour_out"));
}

TEST_F(ManageScreensTests, MarksIncludedMeals)
{
    reserve();
    const QVariantMap dinner{{"price", 20}, {"amount", 20}, {"currency", "EUR"}, {"included", 1}};
    const RZSpecialRequestSelectionViewController::Context context{
        stored(), stored()->roomReservations.front(),
        RZSpecialRequestsInfo({{"mealplan_info", QVariantMap{{"dinner", dinner}}}})};
    // The details of the meals are passed in directly, so this form needs neither the manage
    // screen nor a reply from the server. A meal that is included must say so although it carries
    // a price.
    driver.open(std::make_shared<RZSpecialRequestSelectionViewController>(RoomRequestType::MealPlan, context));
    EXPECT_TRUE(driver.sees("Dinner, Included"));
    EXPECT_FALSE(driver.sees("$"));
}

TEST_F(ManageScreensTests, OffersNoMealsOnceAllAreRequested)
{
    const ExperimentVariant meals("pb_meal_as_addon_iphone", 1);
    email = "plain@example.com";
    hotelID = hotelWithRestaurant;
    openManageScreen();
    driver.waitFor("Add meals").tap();
    driver.tap("Breakfast");
    driver.tap("Dinner");
    driver.tap(row("Send request"));
    driver.waitFor("We've passed your request");
    driver.settle();
    driver.tap(row("OK"));
    // With breakfast and dinner both requested, nothing is left to add, so the entry has to go
    // once the options are fresh.
    driver.waitUntil([&] { return !driver.sees("Add meals"); });
}

TEST_F(ManageScreensTests, OffersNoMealsThatThePriceContains)
{
    const ExperimentVariant meals("pb_meal_as_addon_iphone", 1);
    constexpr int breakfast = 1, fullBoard = 4;
    hotelID = hotelWithRestaurant;
    reserve();
    // Written after the reservation is made but before the screen opens, so the first load already
    // sees it.
    changeRoomOnServer(0, {{"meals", breakfast}});
    showManageScreen();
    driver.waitFor("Add meals").tap();
    EXPECT_TRUE(driver.sees("Dinner, €"));
    EXPECT_FALSE(driver.sees("Breakfast"));
    Driver::saveScreenshot("manage-meals");

    // Full board leaves no meal to sell. A second screen is opened to load the new value.
    changeRoomOnServer(0, {{"meals", fullBoard}});
    showManageScreen();
    driver.waitFor("Special requests");
    EXPECT_FALSE(driver.sees("Add meals"));
}

TEST_F(ManageScreensTests, KeepsTheMessageUntilItIsSent)
{
    openManageScreen({{"refuses_changes", true}});
    driver.tap("Ask the property");
    driver.type("A quiet room");
    driver.swipeBack();
    driver.tap("Ask the property");
    // Continues the text that was there before the guest swiped back. The server later receives "A
    // quiet room, please", so the draft has outlived both the swipe and the refusal.
    driver.type(", please");
    Driver::saveScreenshot("manage-ask");
    const auto send = [&] {
        driver.tap(row("Send request"));
        driver.tap(button("Send"));
    };
    send();
    dismissAlert("That didn't go through");
    changeOnServer({{"refuses_changes", false}});
    send();
    driver.waitFor("Your message has been sent");
    EXPECT_EQ(lastRequestOnServer()["message"], "A quiet room, please");
    driver.swipeBack();
    driver.tap("Ask the property");
    // Once sent, the draft is gone, and an empty message can't be sent.
    EXPECT_FALSE(driver.find(row("Send request")).isEnabled());
}

TEST_F(ManageScreensTests, RequestsTheShuttleWithItsFlight)
{
    const QVariantMap declined{{"requested", 1}, {"status_code", 3}, {"hotel_response", 2}};
    openManageScreen({{"freebies",
                       QVariantMap{{"b_lumaro_perks_widget_shuttle", QVariantMap()},
                                   {"b_lumaro_perks_widget_drink", QVariantMap()},
                                   {"b_lumaro_perks_widget_bike", declined}}}});
    driver.tap("Request member perks");
    EXPECT_TRUE(driver.sees("The property can't offer this"));
    Driver::saveScreenshot("manage-freebies");
    driver.tap(translatedStringForTag("hotel_lumaro_freebie_shuttle"));
    driver.tap("Airport, Select");
    driver.tap(button("Done"));
    driver.tap("Flight number");
    driver.type("XY 123\n");
    driver.settle();
    // An airport and a flight number are not enough; the arrival time is still missing.
    EXPECT_FALSE(driver.find(row("Send request")).isEnabled());
    driver.tap("Arrival");
    // Done accepts the time that the wheel starts with, which the server receives as 12:00:00 on
    // the day of check-in.
    driver.tap(button("Done"));
    Driver::saveScreenshot("manage-shuttle");
    driver.tap(row("Send request"));
    driver.waitFor("Requested; waiting");

    const QVariantMap sent = onServer()["freebies"].toMap()["b_lumaro_perks_widget_shuttle"].toMap();
    EXPECT_EQ(sent["requested_params"].toMap()["b_lumaro_freebie_time"],
              onServer()["checkin"].toString() + " 12:00:00");
    driver.tap("Requested; waiting");
    EXPECT_TRUE(driver.sees("XY 123"));
    // A request that has been sent can be read but not sent again.
    EXPECT_FALSE(driver.sees(row("Send request")));

    // A minute later, a newly opened screen offers the shuttle again instead of showing the
    // request as waiting.
    Calendar::setNow(Calendar::now().addSecs(60));
    showManageScreen();
    driver.waitFor("Request member perks").tap();
    EXPECT_TRUE(driver.sees(translatedStringForTag("hotel_lumaro_freebie_shuttle")));
    EXPECT_FALSE(driver.sees("Requested; waiting"));
}

TEST_F(ManageScreensTests, CorrectsTheNameOfAnUnlistedAirport)
{
    const QVariantMap airport{{"name", "Vienna"}, {"translated_label", "Vienna"}, {"english_label", "Vienna"}};
    // The list of airports holds Vienna alone, so "Linnz" can only be a name that the guest typed.
    const QVariantMap typed{{"b_lumaro_freebie_airport", "Linnz"},
                            {"b_lumaro_freebie_flight_number", "XY 123"},
                            {"b_lumaro_freebie_time", "2030-05-01 12:00:00"}};
    const auto shuttle = std::make_shared<RZSpecialRequestAirportShuttle>(
        "b_lumaro_perks_widget_shuttle",
        QVariantMap{{"b_additional_tags", QVariantMap{{"b_airports", QVariantList{airport}}}},
                    {"requested_params", typed}});
    driver.open(std::make_shared<ResvanaNavigationController>(
        std::make_shared<RZSpecialRequestsForAirportViewController>(shuttle, QDate(2030, 5, 1), [] {})));
    driver.tap("Airport, Linnz");
    // Accepting the wheel as it stands keeps the typed name and has to lead to the field where it
    // can be corrected.
    driver.tap(button("Done"));
    driver.waitFor(translatedStringForTag("pb_lumaro_enter_airport_name"));
}

TEST_F(ManageScreensTests, MessagingReplacesTheRequestForms)
{
    struct AlwaysShown : MessagingEntryPoints
    {
        bool shouldShowEntryPointForResvana(const RZCompletedResvana &) const override { return true; }
    };
    // Plugged in before the screen is built, so that messaging is offered for this reservation
    // from the start.
    PluggedIn<MessagingEntryPoints>::set(std::make_shared<AlwaysShown>());
    const ExperimentVariant meals("pb_meal_as_addon_iphone", 1), call("cs_add_call_property_to_manage_resvana_ios", 1);
    QString thread;
    // Catches the route in place of a message screen and notes which reservation it was opened
    // for.
    const Subscription route = provideRoute<MessageThreadRoute>([&](UIViewController &, const MessageThreadRoute &to) {
        thread = to.resvanaNumber;
        return true;
    });
    // The texts below are looked up by their tags, so they follow the language that is set here.
    speak("ar");
    hotelID = hotelWithRestaurant;
    openManageScreen({{"rooms", 2}});
    driver.waitFor(translatedStringForTag("pb_ios_special_request_add_meal_room"));
    Driver::saveScreenshot("manage-arabic");
    EXPECT_TRUE(driver.sees(translatedStringForTag("ios_pb_option_call_property")));
    EXPECT_FALSE(driver.sees(translatedStringForTag("ios_pb_personalise_header")));
    driver.tap(translatedStringForTag("ios_p2g_entrypoint_resvana_msg_cta"));
    EXPECT_EQ(thread, number);
}
