#pragma once

#include "Core/Support/CurrencyCode.h"

#include <QHash>

#include <optional>

// What currencies are worth, quoted against one of them.
struct ExchangeRates
{
    CurrencyCode base = {};
    QHash<CurrencyCode, double> units = {}; // that one unit of the base buys

    // What an amount in one currency is multiplied by to be worth the same in the other, where both have a rate.
    std::optional<double> conversionRate(const CurrencyCode &from, const CurrencyCode &to) const;
};
