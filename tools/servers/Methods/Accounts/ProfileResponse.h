#pragma once

#include "servers/Methods/Accounts/Accounts.h"

// The profile as it is sent, with the optional parts that the call asks for by flag or in its "return" list.
QVariantMap profileResponse(const Account &account, const ServerCall &call, World &world);
