#include "Core/Networking/Currencies/RemoteCurrencyServer.h"

#include "Core/DataModel/Answers/Application/RZJSONCurrencies.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Application/RZKGetCurrenciesRequestConfig.h"
#include "Core/Networking/Requests/Application/RZKGetCurrencyExchangeRatesRequestConfig.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

std::shared_ptr<Cancellable> RemoteCurrencyServer::getExchangeRates(const CurrencyCode &base,
                                                                    RatesCompletion completion)
{
    const auto answered = [=](const std::shared_ptr<const RZJSONCurrencies> &answer, const Error &error) {
        ExchangeRates rates{base};
        for (const auto &currency : orEmpty(answer).exchange_rates)
            rates.units.insert(CurrencyCode(currency->currency), currency->exchange_rate_buy);
        const bool isUseless = !error && rates.units.isEmpty();
        completion(rates, isUseless ? Error("GetCurrencyManager", 1099) : error);
    };
    const RZKGetCurrencyExchangeRatesRequestConfig request(base);
    if (trackVariant("use_mobile_backend_for_currencies") != 0) {
        return RZMobileBackendService::instance().sendRequestWithConfiguration<RZJSONCurrencies>(
            request, DispatchQueue::main(), answered);
    }
    return RPCManager::sendRequest(request, [=](const QVariant &answer, const Error &error) {
        answered(RZJSONWrapper::fromJSON<RZJSONCurrencies>(answer), error);
    });
}

std::shared_ptr<Cancellable> RemoteCurrencyServer::getCurrencies(CurrenciesCompletion completion)
{
    const auto answered = [=](const QVariant &answer, const Error &error) {
        const QVariant items = answer.toMap().value("content");
        const bool isUseless = !error && items.typeId() != QMetaType::QVariantList;
        completion(items.toList(), isUseless ? badResponseError() : error);
    };
    return RZMobileBackendService::instance().send(RZKGetCurrenciesRequestConfig(), DispatchQueue::main(), answered);
}
