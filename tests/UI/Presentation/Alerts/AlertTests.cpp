/*
 * Shows alerts through the driver, taps their buttons and checks the answers, the windows and the
 * logged events. An open alert has a window of its own besides the driver's, so the tests count
 * windows or ask alertWindow() whether it is still open. settle() comes between showing and
 * tapping, so that the alert is in place. Tests that read logged events empty the log with
 * eventsSoFar() first, so that what they find comes from their own errors.
 */
#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Rooms/ReservationDouble.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Tracking/EventsSoFar.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/URLLoading/URLError.h"
#include "Platform/Views/UIApplication.h"
#include "Support/Driver.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Alerts/RZCustomAlertViewController.h"

namespace {

class AlertTests : public ReservationTests
{
protected:
    AlertTests() { driver.open(std::make_shared<UIViewController>()); }

    Driver driver;
};

} // namespace

TEST_F(AlertTests, ButtonIndexesStartAtCancel)
{
    QList<int> chosen;
    // Indexes count from the cancel button if there is one: "Keep it" is 0, "Cancel it" 1, "Change
    // it" 2. With an empty cancel title there is no such button, and "Cancel it" becomes 0.
    const auto choose = [&](const QString &cancel, const QString &title) {
        showMessage("It's free until Friday.", "Cancel your stay?", cancel, {"Cancel it", "Change it"},
                    [&](int index) { chosen << index; });
        driver.settle();
        driver.tap(button(title));
    };
    choose("Keep it", "Keep it");
    choose("Keep it", "Cancel it");
    choose("Keep it", "Change it");
    choose({}, "Cancel it");
    EXPECT_EQ(chosen, (QList{0, 1, 2, 0}));
}

TEST_F(AlertTests, EachAlertHasItsOwnWindowWhileShown)
{
    const auto first = alertWithMessage("First", {}, "OK", {}), second = alertWithMessage("Second", {}, "Fine", {});
    show(first);
    show(second);
    driver.settle();
    // The driver's window plus one for each of the two alerts.
    EXPECT_EQ(UIApplication::shared().windows().size(), 3);
    EXPECT_EQ(UIApplication::shared().keyWindow(), alertWindow(*second).get());
    driver.tap("Fine");
    EXPECT_EQ(alertWindow(*second), nullptr);
    EXPECT_TRUE(driver.sees("First"));
    driver.tap("OK");
    EXPECT_EQ(alertWindow(*first), nullptr);
    EXPECT_EQ(UIApplication::shared().keyWindow(), driver.window().get());
}

TEST_F(AlertTests, CancelsQuestionsButKeepsMessages)
{
    // Optional, so that a handler that has not run differs from one that got index 0.
    std::optional<int> answer;
    showMessage("Discard your review?", {}, "No", {"Yes"}, [&](int index) { answer = index; });
    // The notice stays open although it has two buttons like the question, so the number of
    // buttons does not decide what is cancelled.
    showNotice(alertWithMessage("Your reservation has changed.", {}, "Cancel", {"View"}));
    showMessage("Your review is published.");
    driver.settle();
    cancelQuestions();
    driver.settle();
    // Cancelling calls the handler with index 0, the same as a tap on "No".
    EXPECT_EQ(answer, 0);
    EXPECT_TRUE(driver.sees("Your review is published."));
    driver.tap("OK");
    EXPECT_TRUE(driver.sees("Your reservation has changed."));
    driver.tap("Cancel");
    EXPECT_FALSE(driver.sees("Discard your review?"));
}

TEST_F(AlertTests, CancelsAlertsOfEndedSessionsOnly)
{
    // The first two alerts are shown while this session is open, which is what ties them to it.
    AccountSession::begin("token");
    std::optional<int> answer;
    showMessage("Cancel your stay?", {}, "No", {"Yes"}, [&](int index) { answer = index; });
    showMessage("Saved as Resvana 410158380.pdf");
    driver.settle();
    // The session is still open, so this call must leave both alerts alone.
    cancelAlertsOfEndedSessions();
    driver.settle();
    EXPECT_TRUE(driver.sees("Saved as Resvana 410158380.pdf"));

    AccountSession::end(AccountSession::End::SignedOut);
    // Shown after the session has ended, so the call that cancels the two older alerts keeps this
    // one.
    showMessage("You have signed out.");
    cancelAlertsOfEndedSessions();
    driver.settle();
    EXPECT_EQ(answer, 0);
    EXPECT_FALSE(driver.sees("Saved as Resvana 410158380.pdf"));
    driver.tap("OK");
    EXPECT_EQ(UIApplication::shared().windows().size(), 1);
}

// The driver fails a test that leaves a screen in memory.
TEST_F(AlertTests, IsFreedWhenApplicationEndsWhileOpen)
{
    // Nothing here closes the alert or keeps a pointer to it, so freeing it falls to the teardown.
    show(alertWithMessage("First", {}, "OK", {}));
    driver.settle();
    EXPECT_TRUE(driver.sees("First"));
}

TEST_F(AlertTests, PasswordIsMaskedAndNotRetained)
{
    QStringList events;
    // Tells a null string from an empty one: Cancel reports null, recorded as "nothing", while OK
    // on an empty field reports "" and is recorded as that.
    const auto hear = [&](const QString &text, bool cancelled) {
        events << (text.isNull() ? "nothing" : text) + (cancelled ? ", cancelled" : "");
    };
    const auto password = passwordInputWithMessage("For your account", "Password", "Sign in", hear);
    show(password);
    driver.settle();
    driver.type("Secret");
    const auto field = password->textFields().front();
    EXPECT_TRUE(field->isSecureTextEntry());
    EXPECT_EQ(field->textInputTraits().autocorrectionType, UITextAutocorrectionType::No);
    driver.tap("Sign in");
    EXPECT_EQ(field->text(), "");

    for (const char *title : {"OK", "Cancel"}) {
        // The empty button title gives the default, "OK".
        show(textInputWithMessage("Your list", "Name", {}, hear));
        driver.settle();
        driver.tap(button(title));
    }
    EXPECT_EQ(events, (QStringList{"Secret", "", "nothing, cancelled"}));
}

TEST_F(AlertTests, ShowsErrorTextAndLogsErrorCode)
{
    const QString url = URLError::domain();
    const struct
    {
        Error error;
        const char *event, *title;
    } cases[] = {
        {{url, URLError::TimedOut}, "timed_out", "That took too long"},
        {{url, URLError::ConnectionLost}, "connection_lost", "Connection lost"},
        {{url, URLError::NotConnectedToInternet}, "no_internet", "No internet connection"},
        {{url, URLError::SecureConnectionFailed}, "network_error", "Network problem"},
        {{url, URLError::CannotWriteToFile}, "data_not_saved_title", "Your device may be full"},
        {{ResvanaErrorDomain, kURLAuthenticationError}, "authentication_error", "No secure connection"},
        {{ResvanaErrorDomain, 7}, "generic_error", "That didn't work"},
        {{}, "generic_error", "That didn't work"},
    };
    for (const auto &[error, event, title] : cases) {
        (void)eventsSoFar();
        // The error is made again with a pin in its user info, and the loop below checks that no
        // logged value contains it.
        showError(Error(error.domain(), error.code(), {{"message", "https://resvana.example/?pin=1234"}}));
        driver.settle();
        EXPECT_TRUE(driver.sees(title));
        // Reading the log also empties it, so the list holds this error's event and none from
        // earlier cases.
        const QVariantMap logged = eventsSoFar();
        EXPECT_EQ(logged["message"].toList(), QVariantList{event});
        const QVariantMap data = logged["data"].toList().value(0).toMap();
        EXPECT_EQ(data["code"], QString::number(error.code()));
        for (const QVariant &value : data)
            EXPECT_FALSE(value.toString().contains("pin"));
        driver.tap("OK");
    }
}

TEST_F(AlertTests, IgnoresCancelledRequestsAndEndedSession)
{
    (void)eventsSoFar();
    showError({URLError::domain(), URLError::Cancelled});
    const Error endedSession(RPCErrorDomain, RPCErrorCodeAuthTokenInvalid);
    showError(endedSession);
    bool isDeclined = false;
    // An ended session counts as declined at once, before settle(), and the retry action must not
    // run.
    showErrorWithRetry(endedSession, [] { ADD_FAILURE(); }, [&] { isDeclined = true; });
    EXPECT_TRUE(isDeclined);
    driver.settle();
    EXPECT_FALSE(driver.sees(button("OK")) || driver.sees(button("Try again")));
    // This message opens an alert without logging an event, so the log must still be empty at the
    // end.
    showNoInternetMessage();
    driver.settle();
    driver.tap("OK");
    EXPECT_TRUE(eventsSoFar().isEmpty());
}

TEST_F(AlertTests, EmptySearchErrorNamesDestination)
{
    reservation_->firstDay = QDate(2027, 3, 1);
    reservation_->lastDay = QDate(2027, 3, 4);
    const auto search = [this](const std::shared_ptr<const Location> &place, const char *name) {
        reservation_->place = place;
        (void)eventsSoFar();
        showError({ResvanaErrorDomain, kURLErrorNoHotelsFound});
        driver.settle();
        EXPECT_TRUE(driver.sees(QString("Nothing is free around %1 for your dates").arg(name)));
        driver.tap("OK");
        return eventsSoFar()["data"].toList().value(0).toMap();
    };
    const QVariantMap dates{{"checkin", "2027-03-01"}, {"checkout", "2027-03-04"}};
    QVariantMap city = dates;
    // Latitude comes first and both numbers get six decimals: 52 and 4.36 become
    // "52.000000,4.360000".
    city.insert({{"destination name", "Delft"}, {"location", "52.000000,4.360000"}});
    const auto delft = std::make_shared<City>(7, "Delft", "", CountryCode("nl"), CLLocationCoordinate2D{52, 4.36});
    EXPECT_EQ(search(delft, "Delft"), city);
    // Without a place the text falls back to "Current location", and the log holds the dates but
    // no destination or location.
    EXPECT_EQ(search(nullptr, "Current location"), dates);

    reservation_->place = std::make_shared<City>(8, "Vostok", "", CountryCode("aq"), CLLocationCoordinate2D{-78, 107});
    showError({ResvanaErrorDomain, kURLErrorNoHotelsFound});
    driver.settle();
    EXPECT_TRUE(driver.sees("We don't have any properties in this country yet."));
    driver.tap("OK");
}

TEST_F(AlertTests, CustomAlertRunsActionAfterDismissal)
{
    const auto alert = std::make_shared<RZCustomAlertViewController>("May we use your location?");
    QStringList events;
    const auto hear = [&](const RZCustomAlertAction &action) {
        // Visibility is read while the action runs, so an action called before the dismissal would
        // leave " too early" in the list.
        events << action.title() + (alert->isVisible() ? " too early" : "");
    };
    const auto allow = std::make_shared<RZCustomAlertAction>("Allow", RZCustomAlertActionStyle::Main, hear);
    allow->setEnabled(false);
    alert->addAction(allow);
    alert->addAction(std::make_shared<RZCustomAlertAction>("Later", RZCustomAlertActionStyle::Secondary, hear));
    // The same alert object is shown three times, so closing it must leave it ready to be shown
    // again.
    const auto open = [&] {
        alert->show();
        driver.settle();
    };
    open();
    EXPECT_FALSE(driver.find("Allow").isEnabled());
    EXPECT_EQ(driver.find("Later").frame().top(), driver.find("Allow").frame().bottom() + 8);
    // No action was added for "Close": the alert has this button itself, and it runs neither
    // handler.
    driver.tap("Close");
    EXPECT_TRUE(events.isEmpty());
    EXPECT_EQ(alertWindow(*alert), nullptr);
    open();
    // Changed while the alert is open: its button must follow the action, or the tap below would
    // have no effect.
    allow->setEnabled(true);
    driver.tap("Allow");
    open();
    driver.tap("Later");
    EXPECT_EQ(events, (QStringList{"Allow", "Later"}));
}
