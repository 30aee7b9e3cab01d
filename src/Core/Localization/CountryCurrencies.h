#pragma once

#include "Core/Support/CurrencyCode.h"

#include <vector>

// What people pay with in a country ("de"), or where a language is spoken ("pt-br"); empty when we don't say.
CurrencyCode currencyForCountryCode(const QString &countryCode);
CurrencyCode currencyForLanguageCode(const QString &languageCode);
// All that these two know.
std::vector<CurrencyCode> knownCurrencies();
