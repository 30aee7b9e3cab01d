#pragma once

#include "Core/Account/RZUserProfileService.h"
#include "Journeys/Journey.h"
#include "Platform/TextInput/UITextField.h"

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
    void signInOnScreen(const QString &email)
    {
        driver.tap(button("Sign in with email"));
        driver.settle();
        driver.find(field("Email address")).view<UITextField>().setText(email);
        driver.find(field("Password")).type(demoPassword());
        driver.press(Qt::Key_Return);
    }

    // Returns to the foreground, which repeats the start-up request.
    void reopen()
    {
        application->setState(UIApplicationState::Background);
        keepStayInProgressClosed();
        application->setState(UIApplicationState::Active);
    }
};
