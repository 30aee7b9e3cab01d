/*
 * Fetches exchange rates and the list of currencies, and turns answers without usable data into
 * errors, so that the completions needn't tell an empty success from a failure. Rates come through
 * one of two clients, chosen by an experiment, and both end in the same handler.
 */
#include "Core/Networking/Currencies/RemoteCurrencyServer.h"

#include "Core/DataModel/Responses/Application/RZJSONCurrencies.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Application/RZKGetCurrenciesRequestConfig.h"
#include "Core/Networking/Requests/Application/RZKGetCurrencyExchangeRatesRequestConfig.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

RequestHandle RemoteCurrencyServer::getExchangeRates(const CurrencyCode &base, RatesCompletion completion)
{
    const auto responded = [=](const std::shared_ptr<const RZJSONCurrencies> &response, const Error &error) {
        ExchangeRates rates{base};
        // A failed request may have no response; orEmpty() then leaves the rates empty, and the
        // completion still learns the base.
        for (const auto &currency : orEmpty(response).exchange_rates)
            rates.units.insert(CurrencyCode(currency->currency), currency->exchange_rate_buy);
        const bool isEmptyResponse = !error && rates.units.isEmpty();
        completion(rates, isEmptyResponse ? Error("GetCurrencyManager", 1099) : error);
    };
    const RZKGetCurrencyExchangeRatesRequestConfig request(base);
    if (trackVariant("use_mobile_backend_for_currencies") != 0)
        return backend().send<RZJSONCurrencies>(request, responded);
    // This client hands over plain JSON, which must be parsed before the shared handler can take
    // it.
    return RPCManager::sendRequest(request, [=](const QVariant &response, const Error &error) {
        responded(RZJSONWrapper::fromJSON<RZJSONCurrencies>(response), error);
    });
}

RequestHandle RemoteCurrencyServer::getCurrencies(CurrenciesCompletion completion)
{
    const auto responded = [=](const QVariant &response, const Error &error) {
        const QVariant items = response.toMap().value("content");
        // Unlike the rates, an empty list is accepted here; missing or differently typed "content"
        // is an error.
        const bool isEmptyResponse = !error && items.typeId() != QMetaType::QVariantList;
        completion(items.toList(), isEmptyResponse ? badResponseError() : error);
    };
    return backend().send(RZKGetCurrenciesRequestConfig(), responded);
}
