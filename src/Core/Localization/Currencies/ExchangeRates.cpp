/*
 * Converts through the base currency: with 1.25 USD and 0.75 GBP per EUR, USD to GBP is 0.75 /
 * 1.25 = 0.6.
 */
#include "Core/Localization/Currencies/ExchangeRates.h"

// A currency without a rate gives 0, which conversionRate() rejects.
static double unitsOf(const CurrencyCode &currency, const ExchangeRates &rates)
{
    return currency == rates.base ? 1 : rates.units.value(currency);
}

std::optional<double> ExchangeRates::conversionRate(const CurrencyCode &from, const CurrencyCode &to) const
{
    if (!from || !to)
        return {};
    if (from == to)
        return 1;
    const double source = unitsOf(from, *this), target = unitsOf(to, *this);
    return source > 0 && target > 0 ? std::optional(target / source) : std::nullopt;
}
