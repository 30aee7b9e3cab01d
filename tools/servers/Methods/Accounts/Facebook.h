#pragma once

#include "servers/Methods/Accounts/Accounts.h"

#include <variant>

// An account, or the fault that refuses the login.
using LoginResult = std::variant<Account, QVariantMap>;

// Finds, links or creates the account of the call's "fb_access_token".
LoginResult loginWithFacebook(const ServerCall &call, World &world);
