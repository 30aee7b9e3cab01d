#pragma once

#include "servers/Methods/Accounts/Accounts.h"

struct WorldProperty;

// "pref_match_score" and "pref_match_details" for a search result. Empty if the account has no saved preferences.
QVariantMap preferenceMatch(const WorldProperty &property, const Account &account);
