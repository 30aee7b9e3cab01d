#pragma once

#include "servers/Methods/Accounts/Accounts.h"

class WorldCity;

// What the account's company allows for a stay in the city, as an entry of "bb_budget_types". Empty if the account
// doesn't use the company travel tool.
QVariantMap companyBudget(const Account &account, const WorldCity &city, int nights);
