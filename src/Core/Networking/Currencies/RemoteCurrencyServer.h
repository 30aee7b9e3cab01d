/*
 * Supplies currency data over the network; each call starts one request and returns its handle, by
 * which the caller can cancel it.
 */
#pragma once

#include "Core/Localization/Currencies/CurrencyServer.h"
#include "Platform/Foundation/RequestHandle.h"

// CurrencyServer backed by the real API:
//
//     CurrencyManager::instance()->setServer(std::make_shared<RemoteCurrencyServer>());
class RemoteCurrencyServer : public CurrencyServer
{
public:
    RequestHandle getExchangeRates(const CurrencyCode &base, RatesCompletion completion) override;
    RequestHandle getCurrencies(CurrenciesCompletion completion) override;
};
