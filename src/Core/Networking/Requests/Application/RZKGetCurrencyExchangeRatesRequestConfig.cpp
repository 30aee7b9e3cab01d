#include "Core/Networking/Requests/Application/RZKGetCurrencyExchangeRatesRequestConfig.h"

RZKGetCurrencyExchangeRatesRequestConfig::RZKGetCurrencyExchangeRatesRequestConfig(const CurrencyCode &baseCurrency)
    : baseCurrency(baseCurrency)
{
}

const Fields &RZKGetCurrencyExchangeRatesRequestConfig::fields() const
{
    using Self = RZKGetCurrencyExchangeRatesRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("base_currency", &Self::baseCurrency),
        field("all_currencies", &Self::allCurrencies),
    });
    return table;
}
