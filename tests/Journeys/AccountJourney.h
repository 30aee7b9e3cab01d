#pragma once

#include "Core/Account/RZUserProfileService.h"
#include "Journeys/Journey.h"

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

    // Returns to the foreground, which repeats the start-up request.
    void reopen()
    {
        application->setState(UIApplicationState::Background);
        application->setState(UIApplicationState::Active);
    }
};
