#pragma once

#include "servers/Methods/Accounts/Accounts.h"

#include <variant>

// An account, or the fault that refuses the login.
using LoginResult = std::variant<Account, QVariantMap>;

struct SocialNetworkUser
{
    QString token, id, email, firstName, lastName;

    QString name() const { return firstName + ' ' + lastName; }
};

// The simulated social network knows a few users, each with a fixed access token.
const std::vector<SocialNetworkUser> &facebookUsers();

// Finds, links or creates the account of the call's "fb_access_token".
LoginResult loginWithFacebook(const ServerCall &call, World &world);
