#pragma once

#include "Core/Support/CurrencyCode.h"

// Prices as texts in the application's language, converted by the rates of CurrencyManager. Where a rate is missing, or
// the user reads prices in each property's own currency, they stay as they are. Main thread.

// In its own currency, with up to so many decimals.
QString formatPriceWithDigits(const CurrencyCode &currency, int fractionDigits, double amount);
// In whole units of what the user reads prices in.
QString formatPriceConverted(const CurrencyCode &currency, double amount);
// With the same amount in the other currency behind it, where there are two: "€90 (US$100)", and "US$100 (€90)".
QString formatPriceWithConversion(const CurrencyCode &currency, double amount);
QString formatPriceWithConversionReversed(const CurrencyCode &currency, double amount);

// For sums: what convertToUserCurrency() makes of a property's prices, formatPriceInDisplayCurrency() writes.
double convertToUserCurrency(const CurrencyCode &currency, double amount);
QString formatPriceInDisplayCurrency(const CurrencyCode &hotelCurrency, double convertedAmount);

// The sign alone, as distinct as it has to be where the user is: "€", "US$", "CHF".
QString currencySymbolForCode(const CurrencyCode &currency);
