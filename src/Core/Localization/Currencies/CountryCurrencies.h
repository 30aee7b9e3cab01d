#pragma once

#include "Core/Support/CurrencyCode.h"

#include <vector>

// The currency of a country ("de") or language ("pt-br"); empty if unknown.
CurrencyCode currencyForCountryCode(const QString &countryCode);
CurrencyCode currencyForLanguageCode(const QString &languageCode);
// All currencies that these two functions can return.
std::vector<CurrencyCode> knownCurrencies();
