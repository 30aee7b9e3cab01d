/*
 * Changes the account session first and posts UserProfileChangedNotification afterwards, so
 * observers find the new identity in place. A sign-in over an open session goes through a
 * sign-out, which gives stores both notifications in order.
 */
#pragma once

#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Platform/Foundation/NotificationCenter.h"

// Signs in and out as the profile service does, for tests of stores that don't link it.
namespace TestAccount {

inline void signOut(AccountSession::End reason = AccountSession::End::SignedOut)
{
    // Copied before the session ends, because ending it clears the values that the notification
    // reports as the former ones.
    const RequestIdentity before = RequestIdentity::current();
    AccountSession::end(reason);
    NotificationCenter::post(UserProfileChangedNotification, nullptr,
                             {{UserWasAuthenticatedInfoKey, before.isSignedIn()},
                              {UserIsAuthenticatedInfoKey, false},
                              {UserWasLumaroInfoKey, before.isLumaro},
                              {kUserLoggedOutExplicitlyInfoKey, reason == AccountSession::End::SignedOut}});
}

inline void signIn(const QString &authToken, qint64 userID = 0)
{
    // The reason UserChanged makes the notification say that the user did not log out explicitly.
    if (RequestIdentity::current().isSignedIn())
        signOut(AccountSession::End::UserChanged);
    AccountSession::begin(authToken);
    // Set before posting, so that observers can read the user ID.
    RequestIdentity::change([&](RequestIdentity &identity) { identity.userID = userID; });
    NotificationCenter::post(UserProfileChangedNotification, nullptr,
                             {{UserWasAuthenticatedInfoKey, false}, {UserIsAuthenticatedInfoKey, true}});
}

} // namespace TestAccount
