/*
 * Sends reservation pushes to the component, either as tapped while the app was inactive or as
 * received in the foreground, and checks what opens, what is asked and which stays are refreshed.
 * The fixture makes a reservation on the test server and keeps its number and PIN as the arguments
 * of a push. Tests about refreshing store the reservation first and cancel it on the server
 * afterwards, so the stored copy can turn cancelled only through a new download.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "UI/Navigation/ConfirmationScreen.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"
#include "UI/Notifications/NotificationsUI.h"
#include "UI/Notifications/RZNotificationResvanaComponent.h"

namespace {

// A screen that declares which reservation it shows, so the component can compare that number with
// the one in a push.
class VisibleConfirmation : public UIViewController, public ConfirmationScreen
{
public:
    explicit VisibleConfirmation(const QString &number) : ConfirmationScreen(number) {}
};

class ReservationPushesTests : public NotificationsUI
{
protected:
    ReservationPushesTests()
    {
        provide<ConfirmationRoute>([](const auto &to) { return to.resvana->resvana_id; });
        const QVariantMap made = control("addReservation");
        number = made["bn"].toString();
        reservation = {number, made["pincode"]};
    }

    QVariantMap push(const QString &action, const QVariantList &about) const
    {
        const QVariantMap alert{{"loc-key", "KEY"}, {"loc-args", QVariantList{"Hotel Sol"}}};
        // The arguments are a list inside a list: for a reservation, args is [[number, PIN]] and
        // not [number, PIN]. Wrapping about in a QVariant keeps it as one nested element.
        return {{"aps", QVariantMap{{"alert", alert}}},
                {"data", QVariantMap{{"action", action}, {"args", QVariantList{QVariant(about)}}}}};
    }
    void waitUntilOpened()
    {
        driver.waitUntil([this] { return !opened.empty(); });
        // Empties opened while comparing it, so a later wait or check sees only what opened since.
        EXPECT_EQ(std::exchange(opened, {}), QStringList{number});
    }

    void storeReservation()
    {
        AggregateResvanaCloud::instance()->addResvana(number, reservation[1].toString());
        // The reservation is fetched from the server, so it is not there at once. Tests must not
        // cancel it before the uncancelled copy is stored.
        driver.waitUntil([this] { return stored() != nullptr; });
    }
    std::shared_ptr<RZCompletedResvana> stored() const
    {
        return AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(number);
    }

    RZNotificationResvanaComponent component;
    QString number;
    QVariantList reservation;
};

} // namespace

TEST_F(ReservationPushesTests, TappedPushOpensConfirmation)
{
    component.handleInactiveNotification({.payload = push("rsv-confirm", reservation)});
    waitUntilOpened();
    // None of these four may open anything: the first has a third value, the second a map where
    // the number belongs, the third an unrelated action, and the last was dismissed by the user.
    component.handleInactiveNotification({.payload = push("rsv-confirm", reservation + QVariantList{"3"})});
    component.handleInactiveNotification({.payload = push("rsv-confirm", {QVariantMap(), "1"})});
    component.handleInactiveNotification({.payload = push("other", reservation)});
    component.handleInactiveNotification({.payload = push("rsv-confirm", reservation), .action = "dismiss"});
    driver.settle();
    EXPECT_TRUE(opened.isEmpty());
}

TEST_F(ReservationPushesTests, RefreshesStayAfterDownloadThatIsOlderThanItsPush)
{
    storeReservation();
    // Delays one answer, so that it is requested before the cancellation and arrives after it. The
    // push handled in between has to cause a further download, or the old answer would leave the
    // stay uncancelled.
    injectFault({{"fault", "delay"}, {"calls", "*getMyResvana*"}, {"times", 1}});
    AggregateResvanaCloud::instance()->refreshResvanas();
    ASSERT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); })); // the response is on its way
    control("cancelReservation", {{"bn", number}});
    component.handleForegroundNotification({.payload = push("rsv-cancellation", reservation)});
    driver.waitUntil([this] { return stored()->cancelled; });
}

TEST_F(ReservationPushesTests, RefreshesAllStaysWhenPushIsAboutUnknownOne)
{
    storeReservation();
    control("cancelReservation", {{"bn", number}});
    // Reservation 1 is not stored, so there is no single stay to refresh. The cancellation of the
    // other stay becomes visible only if all of them are loaded again.
    component.handleForegroundNotification({.payload = push("rsv-confirmation", {"1", "2"})});
    driver.waitUntil([this] { return stored()->cancelled; });
}

TEST_F(ReservationPushesTests, LeavesVisibleConfirmationOfTheReservation)
{
    show(std::make_shared<VisibleConfirmation>(number));
    component.handleInactiveNotification({.payload = push("rsv-modification", reservation)});
    EXPECT_EQ(trackedActions(), QStringList{"resvanaNumber same as viewed"});
    // With another number on the screen, the same push has to open the confirmation after all.
    show(std::make_shared<VisibleConfirmation>("1"));
    component.handleInactiveNotification({.payload = push("rsv-modification", reservation)});
    waitUntilOpened();
}

TEST_F(ReservationPushesTests, AsksBeforeOpeningWhileActive)
{
    const std::pair<const char *, const char *> questions[] = {
        {"rsv-cancellation", "Your reservation at Hotel Sol has been cancelled."},
        {"rsv-modification", "Your reservation at Hotel Sol has changed."},
        {"rsv-confirm", "Would you like to see the confirmation?"},
    };
    for (const auto &[action, question] : questions) {
        component.handleForegroundNotification({.payload = push(action, reservation)});
        driver.settle();
        EXPECT_TRUE(driver.sees(question)) << action;
        driver.tap(button("Cancel"));
        EXPECT_TRUE(opened.isEmpty());
    }
    // Not the same action as rsv-confirm: this one offers no View button in the foreground, while
    // the one below does.
    component.handleForegroundNotification({.payload = push("rsv-confirmation", reservation)});
    driver.settle();
    EXPECT_FALSE(driver.sees(button("View")));

    component.handleForegroundNotification({.payload = push("rsv-confirm", reservation)});
    driver.settle();
    driver.tap(button("View"));
    waitUntilOpened();
}
