/*
 * Signs in to a demo account with the demo password, for tests that need a user.
 */
#pragma once

#include "Core/Account/RZUserProfileService.h"
#include "Core/Networking/ErrorOf.h"
#include "servers/Methods/Accounts/Accounts.h"

inline void signInToDemoAccount(const QString &email)
{
    const Error error =
        errorOf([&](auto done) { RZUserProfileService::instance().loginWithEmail(email, demoPassword(), done); });
    /* Leaves only this function on a failure; the calling test goes on unless it checks for that
       itself. */
    ASSERT_EQ(error, Error());
}
