#pragma once

#include "Core/Support/CurrencyCode.h"

#include <QHash>

#include <optional>

// Exchange rates against a base currency.
struct ExchangeRates
{
    CurrencyCode base = {};
    QHash<CurrencyCode, double> units = {}; // per unit of the base currency

    // The factor that converts between the two currencies, if both have a rate.
    std::optional<double> conversionRate(const CurrencyCode &from, const CurrencyCode &to) const;
};
