#pragma once

#include "Core/Localization/CurrencyManager.h"
#include "FoundationExtensions/CancelBlock.h"

// Answers when the test says so.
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

// From now on the user reads prices in this currency, with these units of others to one of it.
inline void readPricesIn(const CurrencyCode &currency, const QHash<CurrencyCode, double> &units)
{
    const auto server = std::make_shared<CurrencyServerDouble>();
    CurrencyManager &manager = *CurrencyManager::instance();
    manager.setServer(server);
    manager.loadCurrency(currency, false);
    server->respondWithRates({currency, units}, {});
    manager.setServer(nullptr);
}
