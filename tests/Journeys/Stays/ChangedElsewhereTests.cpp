/*
 * Plays the app against test servers whose copy of a stay is altered while the app has that stay
 * open, then checks what the screen says and what the servers hold. The fixture signs in, has the
 * servers make a reservation and opens its manage screen by a link, so a test starts there with
 * number and pin filled in. Tests alter the stay through control() and, where the app should know
 * of it, call refreshResvanas() and wait for the store. Injected faults lose, cut short or delay
 * calls, so that the app and the servers disagree at a chosen moment.
 */
#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Stores/Results/DisplayCurrency.h"
#include "Journeys/Stays/ManagingSteps.h"
#include "Journeys/Stays/TripsJourney.h"
#include "Platform/Foundation/Calendar.h"

// The traveller changes the stay on the web site, or the currency in the settings, while the stay is open here.
class ChangedElsewhereTests : public TripsJourney
{
protected:
    ChangedElsewhereTests()
    {
        // With the check-in on 4 January 2027, today becomes 15 December 2026.
        setToday(checkin.addDays(-20)); // on other days, rooms can be sold out after the check-in
        launch();
        signIn(email);
        // The reservation is made for the account that has just signed in. Its number and pincode
        // exist only from here on, and the link below needs both.
        const QVariantMap made =
            control("addReservation", {{"email", email}, {"values", QVariantMap{{"checkin", checkin}}}});
        number = made["bn"].toString();
        pin = made["pincode"].toString();
        resvana->open(QString("resvana://manage?bn=%1&pincode=%2").arg(number, pin));
        driver.waitFor(heading("Manage reservation"));
        driver.settle();
    }

    // The first attempt doesn't arrive, and the price has risen by the second.
    void confirmWhilePriceRises(const char *method, const char *name, const std::function<void()> &raisePrice)
    {
        injectFault({{"fault", "drop"}, {"calls", method}, {"times", 1}});
        driver.waitForEnabled({QAccessible::ListItem, name});
        driver.settle();
        driver.tap({QAccessible::ListItem, name});
        // The single drop leaves the list once it has been used, which shows that the first
        // attempt was made. raisePrice() therefore runs between that attempt and the next. Nothing
        // here taps again, so the second attempt has to come from the app itself.
        driver.waitUntil([] { return servers().faults().list().isEmpty(); });
        raisePrice();
    }
    // Asks the servers anew on each call, so the answer doesn't depend on what the store has
    // downloaded. An unknown number gives an empty map.
    QVariantMap onServer() const { return control("listReservations", {{"email", email}})[number].toMap(); }

    const QString email = "plain@example.com";
    const QDate checkin{2027, 1, 4};
    QString number, pin;
    // Keeps a reference to the inherited driver, which is constructed before it and destroyed
    // after it.
    ManagingSteps managing{driver};
};

TEST_F(ChangedElsewhereTests, ChangeOfDatesStartsFromLatestOnes)
{
    // The servers move the stay from 4 to 9 January, and the picker is then turned on by one day.
    // A result of 10 January shows that it started from the new date; from the old one it would be
    // 5 January.
    const QDate moved = checkin.addDays(5);
    control("changeReservation", {{"bn", number}, {"values", QVariantMap{{"checkin", moved}}}});
    store().refreshResvanas();
    driver.waitUntil([&] { return store().storedResvanaWithIdentifier(number)->checkin == moved; });
    managing.chooseLaterCheckin(1);
    managing.confirmNewDates();
    EXPECT_EQ(onServer()["checkin"].toDate(), moved.addDays(1));
}

TEST_F(ChangedElsewhereTests, StayIsMovedAgainAfterItWasMovedBack)
{
    const QDate moved = checkin.addDays(2);
    const auto waitForCheckin = [&](QDate day) {
        driver.waitUntil([&] { return store().storedResvanaWithIdentifier(number)->checkin == day; });
        driver.settle();
    };
    injectFault({{"fault", "truncate"}, {"calls", "mobile.changeHotelReservation"}});
    // Both rounds ask for the same move, from 4 to 6 January. If the app or the servers took the
    // second request for a repeat of the first, the stay would remain on 4 January and the check
    // would fail in round 1.
    for (int round = 0; round < 2; ++round) {
        managing.chooseLaterCheckin(2);
        managing.confirmNewDates();
        EXPECT_EQ(onServer()["checkin"].toDate(), moved) << round;
        waitForCheckin(moved);
        // Puts the stay back without the app's doing. The store has to show 4 January again before
        // the next round, or the picker would be turned on from 6 January.
        control("changeReservation", {{"bn", number}, {"values", QVariantMap{{"checkin", checkin}}}});
        store().refreshResvanas();
        waitForCheckin(checkin);
    }
}

TEST_F(ChangedElsewhereTests, GuestIsRenamedAgainAfterNameWasChangedBack)
{
    const QString before = "Paula Lindqvist", renamed = "Grace Hopper";
    const auto waitForGuest = [&](const QString &name) {
        // Waits for the store first and then for the name on the screen, because the screen can
        // lag behind the store.
        driver.waitUntil(
            [&] { return store().storedResvanaWithIdentifier(number)->roomReservations.front()->guestName == name; });
        driver.waitFor(name);
        driver.settle();
    };
    injectFault({{"fault", "truncate"}, {"calls", "mobile.changeRoomReservation"}});
    for (int round = 0; round < 2; ++round) {
        managing.renameGuest(before, renamed);
        waitForGuest(renamed);
        // The room is taken from the servers and sent back with its name altered, so its other
        // values are kept. If there is no room, value(0) gives an empty map and the check of the
        // name fails without a crash.
        QVariantMap room =
            control("listReservations", {{"email", email}})[number].toMap()["rooms"].toList().value(0).toMap();
        EXPECT_EQ(room["guest_name"], renamed) << round;
        room["guest_name"] = before;
        control("changeReservation", {{"bn", number}, {"values", QVariantMap{{"rooms", QVariantList{room}}}}});
        store().refreshResvanas();
        waitForGuest(before);
    }
}

TEST_F(ChangedElsewhereTests, CancelledStayIsNotReportedAsMoved)
{
    // The dates are chosen before the cancellation and confirmed after it. No refresh is asked for
    // in between, so the app confirms a change to a stay that it still holds as active.
    managing.chooseLaterCheckin(2);
    control("cancelReservation", {{"bn", number}});
    driver.tap({QAccessible::ListItem, "Make these changes"});
    dismissAlert("That didn't go through");
    EXPECT_FALSE(driver.sees("Your dates have been changed"));
}

TEST_F(ChangedElsewhereTests, StayIsNotMovedAtHigherPriceThanShown)
{
    managing.chooseLaterCheckin(2);
    confirmWhilePriceRises("mobile.changeHotelReservation", "Make these changes",
                           [&] { control("raisePrices", {{"hotel_id", onServer()["hotel_id"]}}); });
    dismissAlert("The price for these dates has changed");
    // The second attempt would have moved the stay to 6 January. It is still on 4 January, so the
    // servers didn't carry out the change at the raised price.
    EXPECT_EQ(onServer()["checkin"].toDate(), checkin);
}

TEST_F(ChangedElsewhereTests, StayIsNotCancelledAtHigherFeeThanShown)
{
    managing.askToCancel();
    confirmWhilePriceRises("mobile.cancelResvana", "Cancel the whole reservation", [&] {
        // Today is 15 December, so the check-in jumps from 4 January to 16 December, while the
        // screen still shows the fee for the old date.
        const QVariantMap values{{"checkin", Calendar::today().addDays(1)}}; // free cancellation has ended
        control("changeReservation", {{"bn", number}, {"values", values}});
    });
    dismissAlert("The cancellation fee has gone up");
    EXPECT_FALSE(onServer()["rooms"].toList().value(0).toMap().contains("cancelled"));
}

TEST_F(ChangedElsewhereTests, PushOpensStayWhoseDatesAreJustChanging)
{
    managing.chooseLaterCheckin(2);
    // The delay has to outlast the processing of events below, so that the push arrives while the
    // change is still under way.
    injectFault({{"fault", "delay"}, {"amount", 1000}, {"calls", "mobile.changeHotelReservation"}});
    driver.tap({QAccessible::ListItem, "Make these changes"});
    processEventsFor(300); // lets the servers receive the request
    // The reservation is a list inside the list of arguments. Wrapping it in a QVariant keeps the
    // nesting, as braces around a bare QVariantList could be taken for a copy of it.
    const QVariant reservation(QVariantList{number, pin});
    tapPush({{"data", QVariantMap{{"action", "rsv-modification"}, {"args", QVariantList{reservation}}}}});
    driver.waitFor("Reservation confirmation");
    driver.waitUntil([&] { return store().storedResvanaWithIdentifier(number)->checkin == checkin.addDays(2); });
    driver.wait(1); // until the response to the change arrives
    driver.settle();
    EXPECT_TRUE(driver.sees(weekdayDateText(checkin.addDays(2))));
    EXPECT_FALSE(driver.sees(button("OK"))) << "the closed screens report nothing";
}

TEST_F(ChangedElsewhereTests, ViewingNotificationKeepsTheOneBelow)
{
    // Hands the notification straight to the handlers in the active state, as if it had arrived
    // while the app was in front.
    const auto receive = [](const QString &action, const QString &property, const QVariantList &reservation) {
        const QVariantMap alert{{"loc-key", "KEY"}, {"loc-args", QVariantList{property}}};
        const QVariantMap data{{"action", action}, {"args", QVariantList{QVariant(reservation)}}};
        PushNotificationAndFetchManager::sharedManager().executeHandlersForNotification(
            {.payload = {{"aps", QVariantMap{{"alert", alert}}}, {"data", data}}, .state = UIApplicationState::Active});
    };
    // The later alert lies on top, so the change is seen first and the cancellation is uncovered
    // by View. The reservation that View opened comes into sight once Cancel has closed the
    // remaining alert.
    receive("rsv-cancellation", "Hotel Mar", {"1", "1234"});
    receive("rsv-modification", "Hotel Sol", {number, pin});
    driver.settle();
    EXPECT_TRUE(driver.sees("Your reservation at Hotel Sol has changed."));
    driver.tap(button("View"));
    driver.settle();
    EXPECT_TRUE(driver.sees("Your reservation at Hotel Mar has been cancelled."));
    driver.tap(button("Cancel"));
    driver.waitFor("Reservation confirmation"); // an alert hides what is below it
}

TEST_F(ChangedElsewhereTests, PriceFollowsCurrency)
{
    // Looks the stay up in the store on each call, so the same lambda gives the text before and
    // after the change of currency.
    const auto price = [this] {
        const auto stay = store().storedResvanaWithIdentifier(number);
        return formatPriceConverted(stay->hotel->currencyCode, totalPrice(*stay));
    };
    const QString before = price();
    EXPECT_TRUE(driver.sees(before));
    // The handler ignores errors. A failed change would leave price() as it was, and the condition
    // below would not be met.
    changeDisplayCurrency(CurrencyCode("JPY"), [](const Error &) {});
    driver.waitUntil([&] { return price() != before; });
    driver.settle();
    EXPECT_TRUE(driver.sees(price()));

    // The room is sent twice, once as it is and once marked as cancelled with a charge of 30. The
    // stay so keeps a room that is still booked and has a fee to show as well.
    const QVariantMap held = onServer()["rooms"].toList().value(0).toMap();
    QVariantMap cancelled = held;
    cancelled.insert({{"cancelled", Calendar::now().toSecsSinceEpoch()}, {"charged", 30}});
    control("changeReservation", {{"bn", number}, {"values", QVariantMap{{"rooms", QVariantList{held, cancelled}}}}});
    store().refreshResvanas();
    driver.waitUntil([&] { return chargedCancellationFees(*store().storedResvanaWithIdentifier(number)) > 0; });
    resvana->open(QString("resvana://confirmation?bn=%1&pincode=%2").arg(number, pin));
    driver.waitFor("Reservation confirmation");
    driver.settle();
    screenshot("confirmation, cancellation fee");
    // The text breaks off before the converted amount, which depends on the rate.
    EXPECT_TRUE(driver.sees("€30 (JP¥"));
}
