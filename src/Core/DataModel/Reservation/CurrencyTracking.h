#pragma once

#include "Platform/Foundation/Subscription.h"

// Logs an event, with the property being reserved, whenever the user's currency is cleared.
Subscription trackCurrencyChanges();
