#pragma once

#include "Core/Account/RZUserProfileService.h"
#include "Core/Notifications/Dispatch/PushNotificationAndFetchManager.h"
#include "Journeys/Journey.h"
#include "Platform/TextInput/UITextField.h"
#include "UI/CutOffTexts.h"

// For journeys in which signing in is only a step on the way.
class AccountJourney : public Journey
{
protected:
    static RZUserProfileService &account() { return RZUserProfileService::instance(); }

    void signIn(const QString &email)
    {
        std::optional<Error> result;
        account().loginWithEmail(email, demoPassword(), [&](const Error &error) { result = error; });
        driver.waitUntil([&] { return result.has_value(); });
        ASSERT_EQ(result, Error());
    }

    // The sign-in methods must be on the screen.
    void signInOnScreen(const QString &email, const QString &password = demoPassword())
    {
        driver.tap(button("Sign in with email"));
        driver.settle();
        submitPassword(email, password);
    }
    // In a form that asks for an email address and a password.
    void submitPassword(const QString &email, const QString &password)
    {
        driver.find(field("Email address")).view<UITextField>().setText(email);
        driver.find(field("Password")).type(password);
        driver.press(Qt::Key_Return);
    }

    // Taps a push of each action, which opens the screen, and then the button that closes it.
    void expectPushesOpen(const QString &reservation,
                          std::initializer_list<std::tuple<const char *, ViewQuery, const char *>> screens)
    {
        for (const auto &[action, screen, close] : screens) {
            tapPush(control("notify", {{"email", "member@example.com"}, {"action", action}, {"bn", reservation}}));
            driver.waitFor(screen);
            driver.settle();
            screenshot(QString("push ") + action);
            driver.tap(button(close));
            driver.settle();
            EXPECT_FALSE(driver.sees(screen)) << action;
        }
    }
    // Those that this test has made, with their number as "bn". Without an address, those that belong to no account.
    static QVariantList reservationsOnServer(const QString &email = {})
    {
        QVariantList reservations;
        for (const auto &[number, values] : control("listReservations", {{"email", email}}).toStdMap()) {
            QVariantMap reservation = values.toMap();
            reservation["bn"] = number;
            if (reservation.contains("card_last_digits"))
                reservations << reservation;
        }
        return reservations;
    }

    // As if the user had tapped the notification on the desktop.
    static void tapPush(const QVariantMap &payload)
    {
        PushNotificationAndFetchManager::sharedManager().executeHandlersForNotification(
            {.payload = payload, .state = UIApplicationState::Inactive});
    }

    // Takes a screenshot, too.
    void expectWholeTexts(const QString &step)
    {
        screenshot(step);
        EXPECT_EQ(cutOffTexts(*resvana->window()), QStringList()) << qPrintable(step);
    }

    // Returns to the foreground, which repeats the start-up request.
    void reopen()
    {
        application->setState(UIApplicationState::Background);
        keepStayInProgressClosed();
        application->setState(UIApplicationState::Active);
    }
    // Begins a new session.
    void returnAfterAnHour()
    {
        application->setState(UIApplicationState::Background);
        Calendar::setNow(Calendar::now().addSecs(3601));
        reopen();
        driver.settle();
    }
};
