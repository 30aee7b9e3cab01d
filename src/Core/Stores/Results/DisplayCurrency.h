#pragma once

#include "Core/Support/CurrencyCode.h"

#include <functional>

class Error;

// Loads the exchange rates, then converts the price filter and notifies the screens. An empty choice needs no rates and
// completes at once. A failure changes nothing. A later change cancels this one, and its completion isn't called.
void changeDisplayCurrency(const CurrencyCode &choice, std::function<void(const Error &)> completion);
