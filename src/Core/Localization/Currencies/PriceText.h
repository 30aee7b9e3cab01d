#pragma once

#include "Core/Support/CurrencyCode.h"

// Formats prices in the application's language, converted with CurrencyManager's rates. Amounts aren't converted if a
// rate is missing or the user chose the property's currency. Main thread only.

// Unconverted, with at most this many decimals.
QString formatPriceWithDigits(const CurrencyCode &currency, int fractionDigits, double amount);
// In the display currency, without decimals.
QString formatPriceConverted(const CurrencyCode &currency, double amount);
// Appends the amount in the other currency if they differ: "€90 (US$100)" and "US$100 (€90)".
QString formatPriceWithConversion(const CurrencyCode &currency, double amount);
QString formatPriceWithConversionReversed(const CurrencyCode &currency, double amount);

// For sums: convert with convertToUserCurrency(), then format with formatPriceInDisplayCurrency().
double convertToUserCurrency(const CurrencyCode &currency, double amount);
QString formatPriceInDisplayCurrency(const CurrencyCode &hotelCurrency, double convertedAmount);

// The symbol, disambiguated for the user's locale: "€", "US$", "CHF".
QString currencySymbolForCode(const CurrencyCode &currency);
