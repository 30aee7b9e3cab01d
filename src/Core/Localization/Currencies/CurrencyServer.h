#pragma once

#include "Core/Localization/Currencies/ExchangeRates.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

#include <QVariantList>

#include <functional>
#include <memory>

// The currency manager's server interface. Each call completes once, asynchronously, on the main thread.
class CurrencyServer
{
public:
    using RatesCompletion = std::function<void(const ExchangeRates &rates, const Error &error)>;
    using CurrenciesCompletion = std::function<void(const QVariantList &items, const Error &error)>;

    virtual ~CurrencyServer() = default;
    virtual RequestHandle getExchangeRates(const CurrencyCode &base, RatesCompletion completion) = 0;
    // Each with its "code" and its "name" in the application's language, in the order in which lists show them.
    virtual RequestHandle getCurrencies(CurrenciesCompletion completion) = 0;
};
