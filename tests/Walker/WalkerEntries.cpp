/*
 * Holds the steps that don't begin with a control on the screen: links, notifications, settings,
 * accounts, time and errands. Links and notifications are built from the properties and
 * reservations in the servers' world, so they refer to what exists there. If the traveller has no
 * fitting reservation, the step ends without doing anything. An errand opens such a link and then
 * repeats one round: fill in a field, or else press the errand's next control, or else scroll.
 * Some of its responses may be made to fail on the way.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Stores/Results/DisplayCurrency.h"
#include "Support/AccessibleControls.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "Walker/Errands.h"
#include "Walker/Walker.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Reservations/Reservations.h"

#include <QClipboard>
#include <QGuiApplication>

// What reaches the application from outside, at any time.

void Walker::openSomething()
{
    if (dice_.chance(25))
        return tapNotification();
    const QString link = drawLink();
    // Happens if a link to a reservation was drawn and there is none to choose.
    if (link.isEmpty())
        return;
    report("open " + link);
    resvana->open(link);
    driver.settle();
}

QString Walker::drawLink()
{
    const QString actions[] = {"shortcut_resvanas", "shortcut_recent_searches", "shortcut_favorites"};
    // The later chances share what the earlier ones leave: of 100 draws, about 30 are shortcuts,
    // 56 stays and 14 reservations.
    return dice_.chance(30) ? dice_.oneOf(actions)
        : dice_.chance(80)  ? linkToStay(dice_.chance(60))
                            : linkToReservation(dice_.chance(50));
}

// To a property, its town or the results there, with dates and guests or without.
QString Walker::linkToStay(bool isToProperty)
{
    const WorldProperty &property = mostPopularPropertyIn(dice_.oneOf(std::array{"Salzburg", "Lisbon", "Berlin"}));
    // From today to 59 days ahead, and below for 1 to 7 nights.
    const QDate checkin = Calendar::today().addDays(qint64(dice_.below(60)));
    // Its parts begin with "&", so they have to follow a first parameter, which both links below
    // have.
    QString stay;
    if (dice_.chance(70)) {
        stay =
            QString("&checkin=%1&checkout=%2")
                .arg(checkin.toString(Qt::ISODate), checkin.addDays(qint64(1 + dice_.below(7))).toString(Qt::ISODate));
    }
    if (dice_.chance(50))
        stay += QString("&numberOfGuests=%1").arg(1 + dice_.below(4));
    if (isToProperty)
        return QString("resvana://hotel/%1?aid=304%2").arg(property.id).arg(stay);
    // The results are listed twice to come up more often than the landing page.
    return QString("resvana://%1?dest_type=city&dest_id=%2%3")
        .arg(dice_.oneOf(std::array{"searchresults", "searchresults", "landingpage"}))
        .arg(property.city->place().id)
        .arg(stay);
}

QStringList Walker::ownReservations(bool canBeChanged)
{
    QStringList numbers;
    // Without an account there are no own reservations, which also keeps notifications from a
    // signed-out user.
    if (!account().isAuthenticated())
        return numbers;
    const auto user = Accounts(servers().world()).findByEmail(account().authEmail());
    for (const StoredRecord &each : Reservations(servers().world()).ofAccount(user ? user->id : 0)) {
        // Check-in has to be more than three days away: on 30 December, 2 January is too early and
        // 3 January will do.
        if (!canBeChanged || (hasHeldRoom(each) && each.values["checkin"].toDate() > Calendar::today().addDays(3)))
            numbers << each.key;
    }
    return numbers;
}

QString Walker::linkToReservation(bool isForManaging)
{
    const QStringList numbers = ownReservations(isForManaging);
    if (numbers.isEmpty())
        return {};
    // The number was read from the same world just before, so the reservation is found.
    const StoredRecord reservation = Reservations(servers().world()).find(dice_.oneOf(numbers)).value();
    return QString("resvana://%1?bn=%2&pincode=%3")
        .arg(isForManaging ? "manage" : "confirmation", reservation.key, reservation.values["pincode"].toString());
}

void Walker::tapNotification()
{
    const QStringList numbers = ownReservations(false);
    if (numbers.isEmpty())
        return;
    const char *const actions[] = {"open-confirmation", "open-resvana-actions", "review-posted", "cico-action",
                                   "open-url",          "travel-guide",         "rate-checkin",  "upload-photos",
                                   "helpful-vote",      "recommendation"};
    const QString action = dice_.oneOf(actions), number = dice_.oneOf(numbers);
    report(QString("tap the notification %1 about %2").arg(action, number));
    tapPush(control("notify", {{"email", account().authEmail()}, {"action", action}, {"bn", number}}));
    driver.settle();
}

// What a user changes in the settings or the account menu, whatever the open screen is.

void Walker::changeCurrency()
{
    const QString code = dice_.oneOf(std::array{"", "USD", "JPY", "GBP", "EUR"});
    report("show prices in " + (code.isEmpty() ? "the property's currency" : code));
    // An error is ignored, because the servers may be failing on purpose at this point.
    changeDisplayCurrency(CurrencyCode(code), [](const Error &) {});
    driver.settle();
}

void Walker::signInAs(const QString &email)
{
    report("sign in as " + email);
    // A sign-in that is meant to succeed needs servers without faults and a connection.
    servers().faults().clear();
    goOnline();
    signIn(email);
    driver.settle();
}

// The visible screen may be the one on which the user signs in or out, so it stays. Those that show an account's data
// have no such button.
void Walker::changeAccount()
{
    leaveScreens();
    // Asked after leaving the screens, because the controls used there can have signed in or out.
    if (!account().isAuthenticated())
        return signInAs(dice_.oneOf(std::array{"plain", "member", "business", "frequent"}) + QString("@example.com"));
    report("sign out");
    usersSinceIdle_ << account().authEmail(); // leaving the screens can have signed in
    account().logout();
    QGuiApplication::clipboard()->clear(); // the next user could paste what this one has copied
    driver.settle();
}

void Walker::changeTime()
{
    const QDateTime now = Calendar::now();
    // Up to 30 hours, so the date can change once or twice, and the clock goes forward only.
    const qint64 hours = qint64(1 + dice_.below(30));
    report(QString("let %1 hours pass").arg(hours));
    Calendar::setNow(now.addSecs(hours * 3600));
    driver.settle();
}

// Errands

void Walker::runErrand()
{
    // Most errands need an account's reservations. Some walks stay signed out, and then just a new
    // reservation is possible.
    if (!account().isAuthenticated() && dice_.chance(80))
        changeAccount();
    const Errand &errand = *dice_.oneOf(
        std::array{&Errand::reserve, &Errand::reserve, &Errand::changeDates, &Errand::cancel, &Errand::write});
    QString link;
    // The errands are single static objects, so their addresses tell them apart.
    if (&errand == &Errand::reserve)
        link = linkToStay(true);
    else if (&errand == &Errand::write)
        link = linkToReservation(false);
    else
        link = linkToReservation(true);
    // Can't happen for a new reservation, whose link always leads to a property.
    if (link.isEmpty())
        return;
    report(QString("%1, from %2").arg(errand.name, link));
    resvana->open(link);
    driver.settle();
    expectSoundScreen();
    // The number is cut out of the link: "…?bn=123&pincode=9" gives "123&pincode" between the
    // equals signs, then "123" before the "&". The errand ends if the messages can't be opened.
    if (&errand == &Errand::write
        && !open(*RZUI::shared().visibleScreen(), MessageThreadRoute{link.section('=', 1, 1).section('&', 0, 0)}))
        return;
    pursue(errand);
}

void Walker::pursue(const Errand &errand)
{
    // The fault concerns just the errand's own method, so the screens on the way there load as
    // usual.
    if (dice_.chance(50)) {
        const int times = int(1 + dice_.below(4));
        report(QString("lose %1 responses of %2").arg(times).arg(errand.method));
        injectFault({{"fault", dice_.chance(70) ? "truncate" : "drop"}, {"calls", errand.method}, {"times", times}});
    }
    // Counts presses for this pursuit alone, so a control that was given up gets another try in
    // the next errand.
    Errand::Presses presses;
    // Ends after 25 rounds, after 4 scrolls without a press in between, or once the test has
    // failed.
    for (int steps = 0, scrolls = 0; steps < 25 && scrolls < 4 && !HasFailure(); ++steps) {
        waitForResponses();
        // Collected anew in each round, since the last press may have changed the screen.
        const AccessibleControls controls;
        // Fields come before buttons, so that a form isn't sent while a known field is empty.
        if (fillIn(controls))
            continue;
        if (AccessibleView *const control = errand.next(controls, presses)) {
            perform(*control, control->actionNames().first());
            turnWheel();
            scrolls = 0;
            expectSoundScreen();
        } else {
            // Drags the content up by 250 to show controls further down.
            driver.drag({180, 400}, {180, 150});
            driver.settle();
            ++scrolls;
        }
        // Now and then something else comes up, and the errand is left unfinished.
        if (dice_.chance(3))
            return openSomething();
    }
}

void Walker::turnWheel()
{
    const AccessibleControls controls;
    // Turns the first slider, if there is one, so that a choice on a wheel differs from what it
    // proposed.
    const auto wheel = std::ranges::find(controls.usable(), QAccessible::Slider, &AccessibleView::role);
    if (wheel != controls.usable().end())
        perform(**wheel, QAccessibleActionInterface::increaseAction());
}

// Types into one field that the errand needs, and returns whether there was one.
bool Walker::fillIn(const AccessibleControls &controls)
{
    for (AccessibleView *control : controls.usable()) {
        // Filled fields are passed over, so repeated calls get on to the next field and then
        // return false.
        if (!control->state().editable || !control->text(QAccessible::Value).isEmpty())
            continue;
        const QString name = control->text(QAccessible::Name);
        QString text;
        // Names are compared in the present language, so this works after the language has
        // changed.
        if (name == translatedStringForTag("cvc_code"))
            text = "737";
        else if (name == translatedStringForTag("type_message_here"))
            text = QString("Note %1").arg(++notes_);
        // A field that the errands don't know stays empty and doesn't count.
        if (text.isEmpty())
            continue;
        typeInto(*control, text);
        // Stops after one field, so the caller looks at the screen again before the next.
        return true;
    }
    return false;
}
