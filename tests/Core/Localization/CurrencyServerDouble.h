#pragma once

#include "Core/Localization/CurrencyManager.h"
#include "FoundationExtensions/CancelBlock.h"

// Responds when the test tells it to.
class CurrencyServerDouble : public CurrencyServer
{
public:
    std::shared_ptr<Cancellable> getExchangeRates(const CurrencyCode &base, RatesCompletion completion) override
    {
        requestedCurrency = base;
        respondWithRates = std::move(completion);
        return CancelBlock::onCancel([this] { respondWithRates = nullptr; });
    }
    std::shared_ptr<Cancellable> getCurrencies(CurrenciesCompletion completion) override
    {
        respondWithCurrencies = std::move(completion);
        return CancelBlock::onCancel([this] { respondWithCurrencies = nullptr; });
    }

    CurrencyCode requestedCurrency;
    RatesCompletion respondWithRates;
    CurrenciesCompletion respondWithCurrencies;
};

// Sets the display currency and its exchange rates.
inline void readPricesIn(const CurrencyCode &currency, const QHash<CurrencyCode, double> &units)
{
    const auto server = std::make_shared<CurrencyServerDouble>();
    CurrencyManager &manager = *CurrencyManager::instance();
    manager.setServer(server);
    manager.loadCurrency(currency, false);
    server->respondWithRates({currency, units}, {});
    manager.setServer(nullptr);
}
