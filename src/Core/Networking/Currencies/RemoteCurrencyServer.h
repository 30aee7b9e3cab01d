#pragma once

#include "Core/Localization/CurrencyServer.h"

// CurrencyServer backed by the real API:
//
//     CurrencyManager::instance()->setServer(std::make_shared<RemoteCurrencyServer>());
class RemoteCurrencyServer : public CurrencyServer
{
public:
    std::shared_ptr<Cancellable> getExchangeRates(const CurrencyCode &base, RatesCompletion completion) override;
    std::shared_ptr<Cancellable> getCurrencies(CurrenciesCompletion completion) override;
};
